/** How much larger than designed the phone's setting draws texts: 2 is 200 %. */
export type UseSystemFontScale = () => number;
