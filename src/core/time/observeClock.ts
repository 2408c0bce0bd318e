import { _isComputingDerivation, createAtom, type IAtom, runInAction } from 'mobx';
import { kDayInMillis, kSecondInMillis } from './TimeConstants';

/** The clocks that have observers, one a resolution. */
const clocks = new Map<number, IAtom>();

function startClock(resolution: number): IAtom {
  let timer: ReturnType<typeof setInterval> | undefined;
  const clock = createAtom(
    `clock of ${resolution} ms`,
    () => {
      clocks.set(resolution, clock);
      timer = setInterval(() => clock.reportChanged(), resolution);
    },
    () => {
      clocks.delete(resolution);
      clearInterval(timer);
    },
  );
  return clock;
}

/** Has the reaction or computed value that is running run again after `resolution` ms. Elsewhere it does nothing. */
export function observeClock(resolution: number): void {
  if (!_isComputingDerivation()) return;
  // Some callers pass the time that remains: none left must not spin, and timers hold no more than 24 days.
  const interval = resolution > 0 ? Math.min(resolution, kDayInMillis) : kSecondInMillis;
  (clocks.get(interval) ?? startClock(interval)).reportObserved();
}

/** Tells all who observe a clock that it may have jumped: the device has slept, or its time was set. */
export function lookAtClocks(): void {
  runInAction(() => clocks.forEach(clock => clock.reportChanged()));
}
