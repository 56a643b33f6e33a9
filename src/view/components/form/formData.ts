/** Takes white space off both ends of every text of a form. The record itself is changed. */
export const convertData = <Data extends object>(data: Data): Data => {
  const fields = data as Record<string, unknown>;
  for (const [key, value] of Object.entries(fields)) {
    if (typeof value === 'string') fields[key] = value.trim();
  }
  return data;
};

export const isNumber = (value: unknown) => /^[+-]?(\d+|\d*\.\d+)$/.test(String(value));
