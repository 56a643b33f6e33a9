/** One button of an appliance's own remote. */
export interface IrButton {
  id?: string;
  /** What the controller sends. */
  code: string | null;
  buttonname?: string;
}

/** The remote of one model. */
export interface IrPreset {
  header: { deviceId: string; devtype: string; maker: string; model: string };
  signal: { button?: IrButton | IrButton[] };
}

const toPreset = (
  deviceId: string,
  model: string,
  buttons: [id: number, name: string][],
): IrPreset => ({
  header: {
    deviceId,
    model,
    devtype: String(Number(deviceId.slice(0, 2))),
    maker: String(parseInt(deviceId.slice(2, 4), 16)),
  },
  signal: {
    button: buttons.map(([id, buttonname]) => ({
      id: String(id),
      buttonname,
      code: `${deviceId}${id.toString(16).padStart(4, '0').toUpperCase()}`,
    })),
  },
});

/** Buttons with consecutive ids, one for each degree. */
const toDegrees = (id: number, from: number, to: number): [number, string][] =>
  Array.from({ length: to - from + 1 }, (_, index) => [id + index, `${from + index}℃`]);

const power: [number, string] = [82, '電源'];
const tv: [number, string][] = [
  [0, '電源'],
  [18, 'チャンネル＋'],
  [19, 'チャンネル－'],
  [20, '音量＋'],
  [21, '音量－'],
];

/**
 * Made-up presets, which only the local cloud understands. A release brings the database of the
 * controllers' maker in the same format.
 */
export const presetData: { items: { remocon: readonly IrPreset[] } } = {
  items: {
    remocon: [
      toPreset('00010001', 'TV-100', [...tv, [17, '入力切替']]),
      toPreset('00050001', 'TV-7', tv),
      toPreset('02100001', 'AC-2100', [
        power,
        ...toDegrees(83, 16, 30),
        ...toDegrees(98, 16, 30),
        ...toDegrees(113, 18, 28),
        ...toDegrees(146, 18, 28),
      ]),
      toPreset('0210000D', 'AC-2113', [power]),
      toPreset('020E000B', 'AC-14', [power, ...toDegrees(84, 26, 27), ...toDegrees(99, 20, 21)]),
      toPreset('03000006', 'LT-6', [
        [74, '全灯'],
        [81, '消灯'],
      ]),
      toPreset('03130001', 'LT-1', [[183, '点灯／消灯']]),
    ],
  },
};
