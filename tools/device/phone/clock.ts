import { fail, host } from './engine';

type Timer = { readonly run: () => void; due: number; readonly every: number };

const realNow = Date.now;
const begun = realNow();
/** Milliseconds that nobody has waited for. */
let skipped = 0;
let nextId = 1;
const timers = new Map<number, Timer>();
/** Requests on their way: meanwhile the clock goes as everywhere. */
const pending = new Set<object>();

/** Since the launch. */
export const now = (): number => realNow() - begun + skipped;

function add(run: () => void, delay: unknown, repeats = false): number {
  // Dates have no parts of milliseconds.
  const time = Math.max(0, Math.ceil(Number(delay) || 0));
  timers.set(nextId, { run, due: now() + time, every: repeats ? Math.max(1, time) : 0 });
  return nextId++;
}

export const later = (run: () => void, delay = 0): number => add(run, delay);
export const cancel = (id: number): void => void timers.delete(id);
export const sleep = (time: number): Promise<void> => new Promise(resolve => void later(resolve, time));

/** Keeps the clock from skipping until `work` has settled. */
export async function waitFor<T>(work: Promise<T>): Promise<T> {
  pending.add(work);
  try {
    return await work;
  } finally {
    pending.delete(work);
  }
}

/** Where nothing is on its way, time skips to the next timer: a phone that rests for a minute takes no minute here. */
function runNext(): void {
  const next = [...timers].reduce<[number, Timer] | undefined>(
    (first, each) => (first && first[1].due <= each[1].due ? first : each),
    undefined,
  );
  if (!next) return;
  const [id, timer] = next;
  const wait = timer.due - now();
  if (wait > 0 && pending.size > 0) return;
  skipped += Math.max(0, wait);
  if (timer.every) timer.due = now() + timer.every;
  else timers.delete(id);
  try {
    timer.run();
  } catch (error) {
    fail('a timer', error);
  }
}

export function runUntil(isOver: () => boolean, end: () => void): void {
  const turn = () => {
    if (isOver()) return end();
    runNext();
    return host.hostTurn(turn);
  };
  turn();
}

type Callback = (...values: unknown[]) => void;

/** The engine has no timers, and its dates must keep step with ours. */
export function installClock(): void {
  const RealDate = Date;
  RealDate.now = () => realNow() + skipped;
  const construct = (target: DateConstructor, args: unknown[], as: Function) =>
    Reflect.construct(target, args.length > 0 ? args : [RealDate.now()], as) as object;
  globalThis.Date = new Proxy(RealDate, { construct });
  Object.assign(host, {
    setTimeout: (run: Callback, delay: unknown, ...values: unknown[]) => add(() => run(...values), delay),
    setInterval: (run: Callback, delay: unknown, ...values: unknown[]) => add(() => run(...values), delay, true),
    clearTimeout: cancel,
    clearInterval: cancel,
    requestAnimationFrame: (run: Callback) => later(() => run(now()), 16),
    cancelAnimationFrame: cancel,
    nativePerformanceNow: now,
  });
}
