export interface TimeInfo {
  hour: number;
  minute: number;
  second: number;
}

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;

/** The time left until a moment. Hours go on counting beyond a day. */
export const toTimeInfo = (targetTime: number): TimeInfo => {
  const left = Math.max(0, targetTime - Date.now());
  return {
    hour: Math.floor(left / HOUR),
    minute: Math.floor(left / MINUTE) % 60,
    second: Math.floor(left / SECOND) % 60,
  };
};

export const isOver = ({ hour, minute, second }: TimeInfo) => !hour && !minute && !second;

export const toClock = ({ hour, minute, second }: TimeInfo) =>
  [hour, minute, second].map((part) => String(part).padStart(2, '0')).join(':');
