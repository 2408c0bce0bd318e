/**
 * Tests and flows begin at one moment, whatever the machine's clock says: weeks and leagues change at hours of their own,
 * goals at seven in the morning, universal time, and a run across one of them would meet what no test expects.
 * `BEGIN_AT=2026-12-31T12:00:00Z npm test` begins at another moment.
 */
const kBegin = Date.parse(process.env.BEGIN_AT ?? '2027-02-10T12:00:00Z');

/** By how much the tests' clock is ahead of the machine's. */
export const aheadOfMachine = (): number => kBegin - Date.now();

/** Sets the clock ahead, of this process or of a page, which is sent the function's text: it can use nothing from outside. */
export function setClockAhead(milliseconds: number): void {
  const MachineDate = Date;
  const now = () => MachineDate.now() + milliseconds;
  globalThis.Date = new Proxy(MachineDate, {
    construct: (target, values: unknown[], heir) =>
      Reflect.construct(target, values.length ? values : [now()], heir) as Date,
    apply: () => new MachineDate(now()).toString(),
    get: (target, name) => (name === 'now' ? now : (Reflect.get(target, name) as unknown)),
  });
}
