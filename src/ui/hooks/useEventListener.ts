import { useEffect } from 'react';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import type { EventListener } from '@/core/events/EventPayloads';
import { useLatest } from './useLatest';

/** Tells `listener`, as it was last drawn, of an event on the app's event bus for as long as the component is there. */
export function useEventListener<Event extends string>(event: Event | undefined, listener: EventListener<Event>): void {
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  const latest = useLatest(listener);
  useEffect(() => {
    if (!event) return undefined;
    const hear: EventListener<Event> = (...payload) => latest.current(...payload);
    eventEmitterService.addListener(event, hear);
    return () => eventEmitterService.removeListener(event, hear);
  }, [event]);
}
