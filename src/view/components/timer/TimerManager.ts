import { isOver, toTimeInfo, type TimeInfo } from './timeInfo';

interface Options {
  /** The end of the countdown: Unix time in milliseconds. */
  timestamp: number;
  /** The time between two ticks. */
  milliseconds?: number;
  /** Called once when the time is up. */
  onStoppedTimer?: () => void;
}

/** Counts down to a moment. Each tick reads the clock, so it is right after the phone has slept. */
export class TimerManager {
  private time: TimeInfo;
  private interval: ReturnType<typeof setInterval> | undefined;

  constructor(private readonly options: Options) {
    this.time = toTimeInfo(options.timestamp);
  }

  start(onTick?: (time: TimeInfo) => void) {
    this.stop();
    this.interval = setInterval(() => {
      const time = toTimeInfo(this.options.timestamp);
      if (isOver(time)) this.stop({ isStopped: true });
      this.time = time;
      onTick?.(time);
    }, this.options.milliseconds ?? 1000);
  }

  stop({ isStopped = false } = {}) {
    clearInterval(this.interval);
    this.interval = undefined;
    if (isStopped) this.options.onStoppedTimer?.();
  }

  getTime(): TimeInfo {
    return this.time;
  }
}
