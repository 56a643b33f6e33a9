export interface Floor {
  /** The maker's code for the room. */
  code: string;
  isOn: boolean;
  /** 1 to 9. */
  level: number;
}

/** A home's water heater, of any maker. */
export interface Heater {
  isOn: boolean;
  /** Filling and reheating exclude each other. */
  bath: 'still' | 'filling' | 'keeping' | 'reheating';
  /** Degrees Celsius. */
  temperature: number;
  /** 0 to 11. */
  level: number;
  floors: Floor[];
  /** Whether the heater accepts commands from apps. This is set on its panel. */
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

/** Switching off also stops the bath, but not the floor heating, which has its own pump. */
export const switchPower = (heater: Heater, isOn: boolean) => {
  heater.isOn = isOn;
  if (!isOn) heater.bath = 'still';
};

export const runBath = (heater: Heater, work: 'filling' | 'reheating', isOn: boolean) => {
  const isRunning = heater.bath === work || (work === 'filling' && heater.bath === 'keeping');
  if (isOn && heater.isOn) heater.bath = work;
  if (!isOn && isRunning) heater.bath = 'still';
};
