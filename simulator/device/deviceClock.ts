/*
 * Shifts the page's `Date` by `clockOffset`: a proxy changes `new Date()` and `Date.now()`, while
 * `new Date(0)` keeps its argument.
 */
import { simulatedDevice } from './simulatedDevice';

/**
 * Kept from before the swap, so that the offset is added to the machine's time only once.
 */
const MachineDate = Date;

/** Lets the page's `Date` run with the device's clock, which the panel can move. */
export function runDeviceClock(): void {
  const now = () => MachineDate.now() + simulatedDevice.settings.clockOffset;
  const DeviceDate = new Proxy(MachineDate, {
    construct: (Target, values: [], NewTarget) =>
      Reflect.construct(Target, values.length ? values : [now()], NewTarget),
    get: (Target, key) => (key === 'now' ? now : Reflect.get(Target, key)),
  });
  const install = () => {
    globalThis.Date = simulatedDevice.settings.clockOffset ? DeviceDate : MachineDate;
  };
  install();
  // Installs first, so that `lookAtClocks` runs with the new time.
  simulatedDevice.subscribe('clockOffset', async () => {
    install();
    const { lookAtClocks } = await import('@/core/time/observeClock');
    lookAtClocks();
  });
}
