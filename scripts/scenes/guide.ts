import { at, circle, colour, rect, shape, stroke } from './markup';

const { brand, ink, white } = colour;
const GLASS = '#FFD970';
const BLUSH = '#F5A58A';

/** The head of the friendly light bulb that explains things. `mouth` is a line. */
const head = (eyes: string, mouth: string) =>
  [
    shape('M-17 44c0-9-25-17-25-44a42 42 0 0 1 84 0c0 27-25 35-25 44z', GLASS),
    stroke('M-27-16a32 32 0 0 1 15-13', white, 6),
    eyes,
    circle(-25, 11, 5.5, BLUSH),
    circle(25, 11, 5.5, BLUSH),
    stroke(mouth, ink, 3.5),
  ].join('');

const collar = rect(-19, 44, 38, 7, 3.5, colour.grey) + rect(-16, 53, 32, 7, 3.5, colour.grey);

const openEyes = circle(-13, 0, 4.5, ink) + circle(13, 0, 4.5, ink);
const closedEyes = stroke('M-19-1q6 6 12 0M7-1q6 6 12 0', ink, 3.5);

const body = shape(
  'M-24 94V78a18 18 0 0 1 18-18H6a18 18 0 0 1 18 18v16a8 8 0 0 1-8 8h-32a8 8 0 0 1-8-8z',
  brand,
);
const bolt = shape('M3 66l-10 15h7l-3 12 11-16h-7z', white);

export const portrait = at(50, 45, body + bolt + collar + head(openEyes, 'M-8 12q8 8 16 0'), 0.82);

/** The light bulb bows, with closed eyes. */
export const apology = [
  stroke('M-11 96v24M11 96v24', colour.night, 12),
  stroke('M-13 122h6M9 122h6', ink, 9),
  body,
  at(2, 8, collar + head(closedEyes, 'M-6 16q6-6 12 0'), 1, 9),
  stroke('M-23 76q4 16 20 12M23 76q-4 16-20 12', '#0A688A', 9),
  circle(-3, 88, 6, GLASS),
  circle(4, 88, 6, GLASS),
  shape('M48-34c4 6 7 9 7 13a7 7 0 0 1-14 0c0-4 3-7 7-13z', colour.accent),
].join('');
