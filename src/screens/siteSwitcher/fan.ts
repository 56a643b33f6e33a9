import { hp } from '@/view/sizes';

export const TOGGLE = hp(9.36);
export const ENTRY = hp(5.35);
const START_HEIGHT = hp(4.01);

const ARC = { from: 165, width: 150 };

/** An entry's position from the centre of the button. The entries share the arc evenly. */
export const toPlace = (index: number, count: number) => {
  const slot = ARC.width / count;
  const angle = ((ARC.from - slot * (index + 0.5)) * Math.PI) / 180;
  return { x: TOGGLE * Math.cos(angle), y: TOGGLE * Math.sin(angle) + START_HEIGHT };
};
