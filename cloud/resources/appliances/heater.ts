export interface Floor {
  /** As one of the makers names the room. */
  code: string;
  isOn: boolean;
  /** 1 to 9. */
  level: number;
}

/** A water heater as it stands in a home, whoever has made it. */
export interface Heater {
  isOn: boolean;
  /** One thing at a time: filling and reheating exclude each other. */
  bath: 'still' | 'filling' | 'keeping' | 'reheating';
  /** Degrees Celsius. */
  temperature: number;
  /** 0 to 11. */
  level: number;
  floors: Floor[];
  /** Whether somebody has allowed at its panel that apps give it orders. */
  obeysApps: boolean;
}

export const toHeater = (more: Partial<Heater> = {}): Heater => ({
  isOn: true,
  bath: 'still',
  temperature: 41,
  level: 7,
  floors: [
    { code: '011', isOn: true, level: 5 },
    { code: '051', isOn: false, level: 3 },
  ],
  obeysApps: true,
  ...more,
});

/** Without power nothing runs in the bath. The floors have a pump of their own. */
export const switchPower = (heater: Heater, isOn: boolean) => {
  heater.isOn = isOn;
  if (!isOn) heater.bath = 'still';
};

export const runBath = (heater: Heater, work: 'filling' | 'reheating', isOn: boolean) => {
  const isRunning = heater.bath === work || (work === 'filling' && heater.bath === 'keeping');
  if (isOn && heater.isOn) heater.bath = work;
  if (!isOn && isRunning) heater.bath = 'still';
};
