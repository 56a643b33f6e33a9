/** The phone was put away an hour ago, and is taken up now. */
export const putAway = () => {
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now - 60 * 60 * 1000);
  lumadexLevers.appState.set('background');
  clock.mockRestore();
  lumadexLevers.appState.set('active');
};
