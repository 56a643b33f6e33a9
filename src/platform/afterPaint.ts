/** Runs work after the next paint. Returns a function that cancels it. */
export const afterPaint = (run: () => void, delay = 0) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const frame = requestAnimationFrame(() => {
    timer = setTimeout(run, delay);
  });
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
  };
};
