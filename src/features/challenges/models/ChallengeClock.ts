import { _isComputingDerivation, createAtom } from 'mobx';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';

/** How often times of challenges are read anew, in milliseconds. */
export const kActiveRefreshRateInMillis = kMinuteInMillis;

/** One clock for all challenges: it ticks each minute, and when the next of them begins or ends. */
class ChallengeClock {
  private timer: ReturnType<typeof setTimeout> | undefined;
  /** On the device's clock. */
  private ticksAt = Infinity;
  private readonly atom = createAtom('ChallengeClock', undefined, () => this.stop());

  /** The server's time. Observers run again with each tick. */
  now(): number {
    this.observe(kActiveRefreshRateInMillis);
    return TimeUtils.serverTime;
  }

  /** What is left until then, down to 0. Observers run again with each tick, and at that time. */
  timeUntil(time: number): number {
    const remaining = Math.max(time - TimeUtils.serverTime, 0);
    this.observe(remaining || kActiveRefreshRateInMillis);
    return remaining;
  }

  /** For a device that has slept: its timers stood still. */
  tick(): void {
    this.stop();
    this.atom.reportChanged();
  }

  private observe(delay: number): void {
    if (!_isComputingDerivation()) return;
    this.atom.reportObserved();
    const next = Date.now() + Math.min(delay, kActiveRefreshRateInMillis);
    if (next >= this.ticksAt) return;
    clearTimeout(this.timer);
    this.ticksAt = next;
    this.timer = setTimeout(() => this.tick(), next - Date.now());
  }

  private stop(): void {
    clearTimeout(this.timer);
    this.ticksAt = Infinity;
  }
}

export const challengeClock = new ChallengeClock();
