import { afterEach, expect, it, vi } from 'vitest';
import { simulatedDevice } from '@simulator/device/simulatedDevice';
import { AppLifeCycleEvent } from '../events/AppLifeCycleEvent';
import { EventEmitterService } from '../events/EventEmitterService';
import { LoggingService } from '../logging/LoggingService';
import { ApplicationState } from './ApplicationState';
import { AppLifeCycleStore } from './AppLifeCycleStore';

afterEach(() => simulatedDevice.change({ foreground: true }));

const create = async () => {
  const eventEmitterService = new EventEmitterService(new LoggingService());
  const store = new AppLifeCycleStore(eventEmitterService);
  await store.whenInitialized;
  return { store, eventEmitterService };
};

it('tells of the background and of the way back, with its state already changed', async () => {
  const { store, eventEmitterService } = await create();
  const heard: string[] = [];
  for (const event of Object.values(AppLifeCycleEvent)) {
    eventEmitterService.addListener(event, () => heard.push(`${event} ${store.appState}`));
  }
  expect(store.appState).toBe(ApplicationState.Active);
  simulatedDevice.change({ foreground: false });
  simulatedDevice.change({ foreground: true });
  expect(heard).toEqual(['Background Background', 'WarmLaunch Active']);
});

it('knows that it was launched in the background', async () => {
  simulatedDevice.change({ foreground: false });
  const { store } = await create();
  expect(store.appState).toBe(ApplicationState.Background);
});

it('ends its cold launch once', async () => {
  const { store } = await create();
  const launched = vi.fn();
  void store.whenColdLaunched.then(launched);
  await Promise.resolve();
  expect(launched).not.toHaveBeenCalled();
  await store.endColdLaunch();
  await store.whenColdLaunched;
  expect(launched).toHaveBeenCalledOnce();
});
