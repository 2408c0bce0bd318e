/**
 * What each event brings its listeners, by its name. Whoever owns an event adds it:
 * `declare module '@/core/events/EventPayloads' { interface EventPayloads { [AppEvents.CoinsLanded]: [count: number] } }`
 * An event that nobody has added brings nothing.
 */
export interface EventPayloads {}

/** Names put together at run time, as those of single rows, can bring anything. Tests say `emit<string>` for that. */
type IsKnown<Event extends string> = {} extends Record<Event, true> ? false : true;
type Payload<Event extends string> = Event extends keyof EventPayloads ? EventPayloads[Event] : [];

/** What the event is sent with. */
export type Sent<Event extends string> = IsKnown<Event> extends true ? Payload<Event> : unknown[];
/** Is told of the event. */
export type EventListener<Event extends string> = (
  ...payload: IsKnown<Event> extends true ? Payload<Event> : never[]
) => unknown;
export type EventListeners<Event extends string> = { readonly [Each in Event]: EventListener<Each> };
