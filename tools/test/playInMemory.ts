import { setImmediate as nextTurn } from 'node:timers/promises';
import { afterEach, vi } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { AuthenticationMethod } from '@/net/login/AuthenticationMethod';
import { controls } from '@simulator/server/control';
import type { ServerState } from '@simulator/server/control';
import { MemoryNetwork } from './MemoryNetwork';
import { launch, phone, signInAs } from './player';

/** Waits for modules on their way, and for files that the simulated server reads: both take real time. */
async function everythingLoaded(): Promise<void> {
  do {
    await vi.dynamicImportSettled();
    await nextTurn();
  } while (process.getActiveResourcesInfo().includes('FSReqPromise'));
}

/**
 * Lets time pass. Everything that happens in it happens at once. What the app loads on the way takes next to none of it,
 * however long the machine needs.
 */
export async function pass(milliseconds: number): Promise<void> {
  for (let left = milliseconds, slice = 50; ; slice *= 2) {
    const step = Math.min(left, slice);
    await vi.advanceTimersByTimeAsync(step);
    await everythingLoaded();
    left -= step;
    if (left <= 0) break;
  }
  await vi.advanceTimersByTimeAsync(0);
}

async function passUntil(end: Promise<unknown>): Promise<void> {
  let hasEnded = false;
  const stop = () => void (hasEnded = true);
  end.then(stop, stop);
  while (!hasEnded) await pass(kSecondInMillis);
}

/**
 * Moves the clock on, as a phone that has slept does: no timer runs meanwhile. Hours and days pass this way, since each
 * day of `pass` runs thousands of polls.
 */
export function skip(milliseconds: number): Promise<unknown> {
  vi.setSystemTime(Date.now() + milliseconds);
  return pass(kSecondInMillis);
}

/** Turns a switch of the simulator's panel. */
export const turn = (service: string, name: string, value: unknown): unknown =>
  controls['PUT switch']!({ body: { service, name, value } });

export const readSwitch = (service: string, name: string): unknown => {
  const { services } = controls['GET state']!({ body: null }) as ServerState;
  return services.find(({ title }) => title === service)!.switches.find(each => each.name === name)!.value;
};

let network: MemoryNetwork | undefined;

/** The app ends, wherever it is, and the clock goes on. */
export function killApp(): void {
  phone.killApp();
  network?.leave();
  network = undefined;
  if (!vi.isFakeTimers()) return;
  const now = Date.now();
  // This alone would take the clock back to where it began.
  vi.clearAllTimers();
  vi.setSystemTime(now);
}

/**
 * Starts the app up to its first screen, on a network in memory and with a clock that stands until the test lets time
 * `pass`. One app runs at a time: `killApp` first, to start it again.
 */
export async function playInMemory(...how: Parameters<typeof launch>) {
  vi.useFakeTimers();
  for (const level of ['log', 'debug', 'info', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  const ownNetwork = (network = new MemoryNetwork());
  const launching = launch(...how);
  // The clock stands.
  if (phone.isStorageFaulty) await passUntil(launching);
  const stores = await launching;
  const { simulatedDevice } = await import('@simulator/device/simulatedDevice');
  await stores.app.get(DomainStoreTypes.AppLifeCycle).endColdLaunch();
  return {
    ...stores,
    network: ownNetwork,
    signIn: (name: string) => signInAs(stores, name, AuthenticationMethod.Facebook),
    setForeground: (foreground: boolean) => simulatedDevice.change({ foreground }),
    setOnline(online: boolean) {
      ownNetwork.setOnline(online);
      simulatedDevice.change({ online });
    },
  };
}

afterEach(() => {
  killApp();
  MemoryNetwork.takeDown();
  vi.useRealTimers();
});
