import { DOMAIN_CONSTANT } from '@/store/domain/constant';
import type { HomeCard } from '@/store/domain/service/homeCard';
import { findRuleData } from '@/store/domain/service/rule/ruleData';

import { toExampleUrl, toPicture } from './invented';

/** The home's cards in all of their states, for tests. */

const { ENERTALK, NORITZ, PURPOSE, SONY_MFL, TAMSEN_ENERGY } =
  DOMAIN_CONSTANT.EXTERNAL_SERVICE.TYPE;

const BLUE = '#2E9EFF';
const RED = '#F33737';
const GREY = '#999999';
const TEAL = '#02B4B7';
const YELLOW = '#CAAB06';
const ORANGE = '#EC881B';

type State = [content: string | string[], color: string];

const OUTSIDE: State = ['時間外', GREY];
const UNUSED: State = ['利用しない', GREY];

const toRules = (templateId: string, title: string, ...states: State[]): HomeCard[] => {
  const { icon, image } = findRuleData(templateId);
  return states.map(([content, color], index) => ({
    id: String(index + 1),
    type: 'rule',
    ruleId: 'abcdefgh',
    templateId,
    title,
    name: title,
    content,
    color,
    icon,
    image,
    timestamp: content === '感知' ? '8/23 09:00 更新' : '8/23 07:00 更新',
  }));
};

const rules = [
  ...toRules(
    'kanni001',
    '簡易セキュリティ',
    ...([OUTSIDE, ['監視中', BLUE], ['感知', RED], OUTSIDE, UNUSED] as State[]),
  ),
  ...toRules('kitaku002', '帰宅確認', ['在宅', BLUE]),
  ...toRules('zaita003', '帰宅確認', ['外出中', RED], OUTSIDE, UNUSED),
  ...toRules(
    'seika004',
    '生活みまもり',
    OUTSIDE,
    ['みまもり中', BLUE],
    ...[3, 6, 9].map((hours): State => [`${hours}時間以上活動なし`, RED]),
    OUTSIDE,
    UNUSED,
  ),
  ...toRules(
    'nechu005',
    '熱中症予防',
    ['計測中', BLUE],
    ['ほぼ安全', BLUE],
    ['注意', TEAL],
    ['警戒', YELLOW],
    ['厳重警戒', ORANGE],
    ['危険', RED],
    UNUSED,
  ),
  ...toRules('kanki006', '換気状態', [['1235ppm', '換気をおすすめ'], YELLOW]),
  ...toRules('heats006', 'ヒートショック予防', ['温度差なし', BLUE]),
  ...toRules('kicho007', '貴重品みまもり', ['監視中', BLUE]),
];

const EVENT_AT = Date.parse('2020-02-06T16:41+09:00') / 1000;
const times = {
  dateType: 'event',
  eventAt: EVENT_AT,
  executedAt: EVENT_AT,
  statusDate: '2/6 16:41',
};

const congestion = (
  [
    [0, '余裕', BLUE],
    [4, '混雑', RED],
  ] as const
).map(([status, text, color]): HomeCard => ({
  id: `orvel3__status_${status}`,
  type: 'orvel3',
  model: 'orvel3',
  title: 'orvel3',
  templateId: 'device_orvel3',
  ruleId: '_status',
  deviceId: '000000000e01',
  name: '混雑状況',
  status,
  content: [text],
  color,
  image: null,
  ...times,
  timestamp: '2/6 16:41 更新',
}));

const dealer = {
  display: true,
  enable: true,
  label: '販売店に連絡',
  actionUrl: toExampleUrl('dealer'),
};

type AlarmState = [status: number | string, name: string, color: string, ...lines: string[]];

const toAlarms = (ruleId: string, ...states: AlarmState[]): HomeCard[] =>
  states.map(([status, name, color, ...lines]) => ({
    id: `gasAlarm_${ruleId}_${status}`,
    type: 'gasAlarm',
    title: 'gas',
    icon: null,
    image: null,
    ruleId,
    templateId: ruleId,
    status,
    name,
    color,
    message: lines,
    content: lines,
    ...times,
    timestamp: '2/6 16:41',
    buttons: lines.some((line) => /故障|期限切れ/.test(line)) ? [dealer] : [],
  }));

const BROKEN = ['故障しています', '正しく検知できません'] as const;
const PAUSED = '警報音を停止しています';
const GAS = 'ガスセンサ';
const LEAK = 'ガスが漏れています';
const CLOSE = '元栓を閉めて\n窓を開けてください';
const CO = 'COセンサ';
const AIR = '窓を開けて\n換気してください';
const LIFE = '熱中症/乾燥 おしらせ';
const COOL = '風通しをよくして\n水分と塩分をとりましょう';
const MOIST = '加湿と手洗い\nうがいをしましょう';

const alarms = [
  ...toAlarms(
    '_status',
    [0, 'ガス警報器', BLUE, '正常です', 'あと3年11か月使えます'],
    [1, 'ガス警報器', RED, ...BROKEN],
    [2, 'ガス警報器', RED, '期限切れです'],
  ),
  ...toAlarms(
    '_gasAlarm',
    [0, GAS, BLUE, '監視中'],
    [1, GAS, ORANGE, '少しガスが漏れています', CLOSE],
    [2, GAS, RED, LEAK, CLOSE],
    [4, GAS, RED, LEAK, CLOSE, PAUSED],
    [5, GAS, RED, LEAK, CLOSE],
    ['E', GAS, RED, ...BROKEN],
    ['N', GAS, GREY, 'ガスの検知機能がありません'],
  ),
  ...toAlarms(
    '_coAlarm',
    [0, CO, BLUE, '監視中'],
    [1, CO, ORANGE, '少し一酸化炭素があります', AIR],
    [2, CO, RED, '少し一酸化炭素があります', AIR],
    [3, CO, RED, '一酸化炭素があります', AIR],
    [4, CO, RED, '少し一酸化炭素があります', AIR, PAUSED],
    [5, CO, RED, '少し一酸化炭素があります', AIR],
    [6, CO, RED, '一酸化炭素があります', AIR],
    ['E', CO, RED, ...BROKEN],
    ['N', CO, GREY, '一酸化炭素の検知機能がありません'],
  ),
  ...toAlarms(
    '_life',
    [0, LIFE, BLUE, '監視中'],
    [1, '熱中症', RED, '厳重警戒', COOL],
    [2, '熱中症', RED, '危険', COOL],
    [3, '乾燥', ORANGE, '注意', MOIST],
    [4, '乾燥', RED, '警戒', MOIST],
    ['E', LIFE, RED, ...BROKEN],
    ['N', LIFE, GREY, 'お知らせ機能がありません'],
  ),
];

export const mockIotCards = [...rules, ...congestion, ...alarms];

const contents = { card: { buttons: [{ label: 'エコ電気' }] } };
const meter = { type: ENERTALK, siteId: '00000e01' };

/** A card for challenges. The home doesn't show it, because challenges have a tab. */
export const mockDrCards: HomeCard[] = [{ id: 'energy_dr_1', type: 'dr', name: '節電チャレンジ' }];

export const mockExternalServiceCards: HomeCard[] = [
  { ...meter, id: 'enertalk_1', name: '今月の電気料金' },
  { ...meter, id: 'enertalk_2', name: 'エアコン電気料金', tagId: '26834' },
  { id: 'noritz_1', type: NORITZ, kind: 'bath', name: 'ふろ' },
  { id: 'noritz_2', type: NORITZ, kind: 'floorHeating', name: '床暖房' },
  { id: 'purpose_1', type: PURPOSE, kind: 'bath', name: 'ふろ' },
  { id: 'purpose_2', type: PURPOSE, kind: 'floorHeating', name: '床暖房' },
  { id: 'sony_mfl_1', type: SONY_MFL, name: 'リビング', deviceId: 'device1' },
  { id: 'sony_mfl_2', type: SONY_MFL, name: 'リビング2', deviceId: 'device2' },
  {
    id: '1',
    type: TAMSEN_ENERGY,
    kind: 'advertisement',
    contents: {
      card: { image: { uri: toPicture('#F6E7C8', '#B05600') } },
      actionUrl: toExampleUrl('retail'),
    },
  },
  { id: '2', type: TAMSEN_ENERGY, kind: 'auth' },
  { id: '3', type: TAMSEN_ENERGY, kind: 'forecast', contents },
  { id: '4', type: TAMSEN_ENERGY, kind: 'point', contents },
];
