/** Builds a path whose every filled-in value is one segment, whatever it holds. */
export const path = (texts: TemplateStringsArray, ...values: (string | number)[]): string =>
  texts.reduce(
    (whole, text, index) => whole + encodeURIComponent(String(values[index - 1] ?? '')) + text,
  );
