/** The real time: unit tests run in the cloud's process and change `Date.now` for the phone. */
const getRealTime = Date.now;

/** The cloud's time, for seeds, responses and tokens. It goes on from the time that was set. */
export const createClock = () => {
  let offset = 0;
  const now = () => getRealTime() + offset;
  return {
    now,
    seconds: () => Math.floor(now() / 1000),
    set: (time: Date | number | null) => {
      offset = time === null ? 0 : Number(time) - getRealTime();
    },
    /** The beginning of a day in Japan, in Unix seconds; -1 is yesterday. */
    day: (days = 0) => {
      const zone = 9 * 3600;
      const today = Math.floor((Math.floor(now() / 1000) + zone) / 86400);
      return (today + days) * 86400 - zone;
    },
  };
};

export type Clock = ReturnType<typeof createClock>;
