import type { GestureResponderEvent, HostInstance } from 'react-native';

/** The event is missing when the press comes from code. */
export type PressHandler = (event: GestureResponderEvent | null) => unknown;

/** What a touchable's `ref` gives. */
export interface TouchableHandle {
  /** Presses it from code, as a tap would: not while it debounces. */
  onPress(event: GestureResponderEvent | null): void;
  startDebounce(milliseconds: number): void;
  endDebounce(): void;
  /** The native view, to measure it or to anchor something on it. */
  readonly view: HostInstance | null;
}
