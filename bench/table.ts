export interface Row {
  name: string;
  value: number;
  unit?: string;
  /** What the value must not exceed. */
  most?: number;
  /** What the value must reach. */
  least?: number;
  /** The measured time, which depends on the machine and therefore has no limit. */
  milliseconds?: number;
}

const isReached = ({ value, most = Infinity, least = -Infinity }: Row) =>
  value <= most && value >= least;

const toMark = (row: Row) => {
  const { most, least } = row;
  if (most === undefined && least === undefined) return '';
  const mark = most === least ? `= ${most}` : most === undefined ? `≥ ${least}` : `≤ ${most}`;
  return `${isReached(row) ? '✓' : '✗'} ${mark}`;
};

export const printTable = (rows: Row[]) => {
  for (const row of rows) {
    const value = Number.isInteger(row.value) ? String(row.value) : row.value.toFixed(2);
    const time = row.milliseconds === undefined ? '' : `(${row.milliseconds.toFixed(0)} ms)`;
    console.log([toMark(row).padEnd(7), value.padStart(9), row.unit, time, row.name].join(' '));
  }
};
