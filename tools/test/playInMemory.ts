import { afterEach, vi } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
import { AuthenticationMethod } from '@/net/login/AuthenticationMethod';
import { controls } from '@simulator/server/control';
import type { ServerState } from '@simulator/server/control';
import { MemoryNetwork } from './MemoryNetwork';
import { launch, phone, signInAs } from './player';

/** Lets time pass. Everything that happens in it happens at once. */
export const pass = (milliseconds: number): Promise<unknown> => vi.advanceTimersByTimeAsync(milliseconds);

/** Turns a switch of the simulator's panel. */
export const turn = (service: string, name: string, value: unknown): unknown =>
  controls['PUT switch']!({ body: { service, name, value } });

export const readSwitch = (service: string, name: string): unknown => {
  const { services } = controls['GET state']!({ body: null }) as ServerState;
  return services.find(({ title }) => title === service)!.switches.find(each => each.name === name)!.value;
};

/** The app ends, wherever it is. */
export function killApp(): void {
  phone.killApp();
  vi.clearAllTimers();
}

/**
 * Starts the app up to its first screen, on a network in memory and with a clock that stands until the test lets time
 * `pass`. One app runs at a time: `killApp` first, to start it again.
 */
export async function playInMemory() {
  vi.useFakeTimers();
  for (const level of ['log', 'debug', 'info', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  const network = new MemoryNetwork();
  const stores = await launch();
  const { simulatedDevice } = await import('@simulator/device/simulatedDevice');
  await stores.app.get(DomainStoreTypes.AppLifeCycle).endColdLaunch();
  return {
    ...stores,
    network,
    signIn: (name: string) => signInAs(stores, name, AuthenticationMethod.Facebook),
    setForeground: (foreground: boolean) => simulatedDevice.change({ foreground }),
    setOnline(online: boolean) {
      network.setOnline(online);
      simulatedDevice.change({ online });
    },
  };
}

afterEach(killApp);
