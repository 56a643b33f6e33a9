/** The bundler replaces an SVG file with a number, which is the `source` of an image. */
declare module '*.svg' {
  const source: number;
  export default source;
}
