import { at, circle, colour, rect, shape, stroke } from './markup';

const { brand, ink, skin, white } = colour;

type Look = { top: string; hair: string; legs?: string };

/** A face turned a little to the right; `mood` is the line of the mouth. */
const face = (hair: string, mood = 'M0 6q4 4 8 0') =>
  [
    circle(0, 0, 14, skin),
    shape('M-14.5 2C-17-18 14-20 14.5-2 8-3 3-6 1-9-3-5-8-1-9 5c-3 1-5 0-5.5-3z', hair),
    circle(2, 0, 1.6, ink),
    circle(9, 0, 1.6, ink),
    stroke(mood, ink, 1.6),
  ].join('');

/** Someone who stands, 104 high. */
export const person = ({ top, hair, legs = ink }: Look, mood?: string) =>
  [
    stroke('M-7-32v26M7-32v26', legs, 11),
    stroke('M-9-3h4M6-3h4', legs, 7),
    shape('M-17-28v-24a17 17 0 0 1 34 0v24z', top),
    stroke('M-16-50l-5 20M16-50l5 20', top, 9),
    circle(-21, -27, 4.5, skin),
    circle(21, -27, 4.5, skin),
    at(0, -84, face(hair, mood)),
  ].join('');

/** A school bag seen from the side, 26 high, with room for a sensor. */
export const schoolBag = [
  rect(-12, -15, 24, 30, 7, colour.red),
  shape('M-12-8a7 7 0 0 1 7-7h10a7 7 0 0 1 7 7v8h-24z', '#B93636'),
  rect(-3, -3, 6, 6, 1.5, colour.sun),
].join('');

/** A child on its way to the right, the bag on its back. */
export const schoolChild = [
  stroke('M-3-26l-9 20M4-26l8 20', colour.night, 9),
  stroke('M-13-4h5M11-4h5', ink, 6),
  at(-19, -42, schoolBag, 1.05),
  shape('M-13-24v-20a13 13 0 0 1 26 0v20z', colour.sun),
  stroke('M2-44l13 12', colour.sun, 8),
  circle(16, -31, 4, skin),
  at(1, -70, face('#5B4636')),
  shape('M-14-74a15 15 0 0 1 29-2l7 2q1 3-2 3h-34z', brand),
].join('');

/** A grandmother: grey hair in a bun, glasses. */
export const grandmother = [
  circle(-11, -98, 7, '#B9C3C9'),
  person({ top: '#8E7CB8', hair: '#B9C3C9', legs: '#5D6A72' }),
  `<g fill="none" stroke="${ink}" stroke-width="1.2"><circle cx="2" cy="-84" r="4"/><circle cx="10" cy="-84" r="4"/></g>`,
].join('');

export const father = person({ top: brand, hair: '#3B4A54' });
export const mother = person({ top: colour.orange, hair: '#6B4A36', legs: colour.night });
export const hotPerson = [
  person({ top: white, hair: '#3B4A54' }, 'M1 7q3-3 6 0'),
  shape('M18-96c3 4 4 6 4 8a4 4 0 0 1-8 0c0-2 1-4 4-8z', colour.accent),
].join('');
