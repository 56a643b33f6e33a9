/** Builds a path whose every filled-in value is one segment, whatever it holds. */
export const path = (texts: TemplateStringsArray, ...values: (string | number)[]): string =>
  texts.reduce((whole, text, index) => whole + toSegment(values[index - 1]) + text);

const toSegment = (value: string | number = '') => {
  // No encoding keeps these from leading to another place.
  if (value === '.' || value === '..') throw new Error('A record has an id that is none');
  return encodeURIComponent(value);
};
