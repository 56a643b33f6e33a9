/** One of the floors that a heater may warm. */
export interface FloorAirRow {
  /** Names the floor in orders, and in the eco timers. */
  code: string;
  name: string;
  /** "1" while it runs. Unknown until the machine has told. */
  state?: string;
  /** 1 to 9, as the machine tells it. */
  temperature?: string | number;
  /** "1" for a floor that is there. */
  flag?: string;
}

export const existsFloorHeating = ({ flag }: FloorAirRow) => flag === '1';
