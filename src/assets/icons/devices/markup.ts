/** Creates a device picture, with a declared size unless its callers always set one. */
export const picture = (width: number, height: number, body: string, sized = true) =>
  `<svg xmlns="http://www.w3.org/2000/svg"${sized ? ` width="${width}" height="${height}"` : ''} viewBox="0 0 ${width} ${height}">${body}</svg>`;

/** Lines without a fill. Dark details have to be lines, because callers fill the devices white. */
export const lines = (width: number, d: string, colour = '#000000') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** A white face with its outline. */
export const face = (width: number, d: string, colour = '#000000') =>
  `<path d="${d}" fill="#FFFFFF" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** The path of a dot matrix: one square for every "#". */
export const dotMatrix = (
  rows: string[],
  { x, y, pitch, dot }: { x: number; y: number; pitch: number; dot: number },
) =>
  rows
    .flatMap((row, line) =>
      [...row].map((mark, column) =>
        mark === '#'
          ? `M${(x + column * pitch).toFixed(2)} ${(y + line * pitch).toFixed(2)}h${dot}v${dot}h-${dot}z`
          : '',
      ),
    )
    .join('');
