import type { HostInstance } from 'react-native';

/** What comes with an event that asks for a view, to point at it. */
export interface ViewRequest {
  readonly refCallback: (view: HostInstance | null) => void;
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [view: `${string}RefRequest`]: [request: ViewRequest];
  }
}
