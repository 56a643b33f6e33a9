type Rounding = (value: number) => number;

/**
 * Formats numbers with a pattern: "0,0" groups thousands, and each 0 after the point is a decimal.
 * Halves are rounded up by default.
 */
export const numberFormat = (input: number | string) => {
  const value = typeof input === 'number' ? input : Number(input.replaceAll(',', ''));
  return {
    value: () => value,
    format: (pattern = '0,0', round: Rounding = Math.round) => {
      const decimals = pattern.split('.')[1]?.length ?? 0;
      const scale = 10 ** decimals;
      // 1.005 * 100 is slightly less than 100.5. Fifteen significant digits remove such errors.
      const rounded = round(Number((value * scale).toPrecision(15))) / scale;
      const text = Math.abs(rounded).toFixed(decimals);
      const grouped = pattern.includes(',')
        ? text.replace(/\B(?=(\d{3})+(?!\d))/g, groupWhole(text))
        : text;
      return rounded < 0 ? `-${grouped}` : grouped;
    },
  };
};

/** Returns a replacer that inserts commas only before the decimal point. */
const groupWhole = (text: string) => {
  const point = text.indexOf('.');
  return (_: string, __: string, offset: number) => (point < 0 || offset < point ? ',' : '');
};
