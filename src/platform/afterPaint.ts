/** For what the member doesn't wait for: the screen can be seen before. Answers with the way to call it off. */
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
