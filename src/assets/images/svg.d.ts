/** A drawn picture file: what the bundler gives for it, ready as the `source` of an image. */
declare module '*.svg' {
  const source: number;
  export default source;
}
