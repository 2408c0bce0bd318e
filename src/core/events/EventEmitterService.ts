import { inject } from '../container/inject';
import { ServiceTypes } from '../container/ServiceTypes';
import type { EventListener, EventListeners, Sent } from './EventPayloads';

const kTag = 'EventEmitterService';
const kManyListeners = 30;

/** The channel on which stores, services and components meet that do not know each other. Delivery is synchronous. */
export class EventEmitterService {
  /** The lists are replaced, never changed, so that a listener may add or remove others while an event is delivered. */
  private readonly listeners = new Map<string, readonly EventListener<string>[]>();
  private readonly recentData = new Map<string, unknown>();

  constructor(private readonly loggingService = inject(ServiceTypes.Logging)) {}

  emit<Event extends string>(event: Event, ...args: Sent<Event>): void {
    for (const listener of this.listeners.get(event) ?? []) this.call(event, listener, args);
    this.loggingService.info(kTag, `Emitting Event ${event}`);
  }

  /** Emits one payload; with `remember`, late listeners can ask for it. */
  emitWithType<Event extends string>(event: Event, payload: Sent<Event>[0], remember = false): void {
    this.emit<string>(event, payload);
    if (remember) this.recentData.set(event, payload);
  }

  /** Keep the very function: it is needed to remove the listener. `replay` hands over the remembered payload at once. */
  addListener<Event extends string>(event: Event, listener: EventListener<Event>, replay = false): void {
    const listeners = [...(this.listeners.get(event) ?? []), listener];
    this.listeners.set(event, listeners);
    this.loggingService.info(kTag, `Adding listener for event ${event}`);
    if (listeners.length === kManyListeners + 1) {
      this.loggingService.warn(kTag, `More than ${kManyListeners} listeners for event ${event}: is one never removed?`);
    }
    const recent = replay && this.recentData.get(event);
    if (recent) this.call(event, listener, [recent]);
  }

  /** Several listeners, each by the name of its event. */
  addListeners<Event extends string>(listeners: EventListeners<Event>): void {
    for (const [event, listener] of Object.entries<EventListener<string>>(listeners)) this.addListener(event, listener);
  }

  removeListeners<Event extends string>(listeners: EventListeners<Event>): void {
    for (const [event, listener] of Object.entries<EventListener<string>>(listeners))
      this.removeListener(event, listener);
  }

  removeListener<Event extends string>(event: Event, listener: EventListener<Event>): void {
    const listeners = this.listeners.get(event) ?? [];
    const index = listeners.lastIndexOf(listener);
    if (index >= 0)
      this.listeners.set(
        event,
        listeners.filter((_, place) => place !== index),
      );
    this.loggingService.info(kTag, `Removing listener for event ${event}`);
  }

  hasListener(event: string): boolean {
    return Boolean(this.listeners.get(event)?.length);
  }

  /** A listener that throws stops neither the other listeners nor the sender. */
  private call(event: string, listener: EventListener<string>, args: readonly unknown[]): void {
    try {
      (listener as (...given: readonly unknown[]) => unknown)(...args);
    } catch (error) {
      this.loggingService.error(`${kTag} listener of ${event}`, error);
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    EventEmitterService: EventEmitterService;
  }
}
