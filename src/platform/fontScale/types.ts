/** The factor by which the phone's settings enlarge texts: 2 is 200 %. */
export type UseSystemFontScale = () => number;
