import { DependencyContainer } from '../container/DependencyContainer';
import { ServiceTypes } from '../container/ServiceTypes';
import { AppLifeCycleEvent } from './AppLifeCycleEvent';
import type { EventEmitterService } from './EventEmitterService';

type Listener = () => unknown;

const shared = new WeakMap<EventEmitterService, Listener[]>();

/** Calls back whenever the player comes back to the app. For stores, which stay: all of them share one listener. */
export function onReturn(listener: Listener): void {
  const events = DependencyContainer.get(ServiceTypes.EventEmitter);
  const listeners = shared.get(events);
  if (listeners) return void listeners.push(listener);
  const all = [listener];
  shared.set(events, all);
  events.addListener(AppLifeCycleEvent.WarmLaunch, () => {
    for (const each of all) callSafely(each);
  });
}

/** One that fails does not keep the others from their work. */
function callSafely(listener: Listener): void {
  try {
    listener();
  } catch (error) {
    DependencyContainer.get(ServiceTypes.Logging).error('onReturn', error);
  }
}
