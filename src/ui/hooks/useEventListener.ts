import { useEffect, useEffectEvent } from 'react';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import type { EventListener } from '@/core/events/EventPayloads';

/** Tells `listener`, as it was last drawn, of an event on the app's event bus for as long as the component is there. */
export function useEventListener<Event extends string>(event: Event | undefined, listener: EventListener<Event>): void {
  const hear = useEffectEvent(listener);
  useEffect(() => {
    if (!event) return undefined;
    const events = DependencyContainer.get(ServiceTypes.EventEmitter);
    const tell: EventListener<Event> = (...payload) => hear(...payload);
    events.addListener(event, tell);
    return () => events.removeListener(event, tell);
  }, [event]);
}
