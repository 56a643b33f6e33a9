/** An imported SVG file is an image's `source`: a number on phones, an object in browsers. */
declare module '*.svg' {
  const source: number;
  export default source;
}
