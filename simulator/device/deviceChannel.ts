import { deviceId } from './deviceStorage';

/** What the panel does to the device, and what the device's own hardware tells the panel. */
export type DeviceMessage =
  | { readonly to: 'app'; readonly do: 'openLink'; readonly url: string }
  | { readonly to: 'app'; readonly do: 'pressBack' }
  | { readonly to: 'app'; readonly do: 'sendEvent'; readonly name: string; readonly body: unknown }
  | { readonly to: 'panel'; readonly title: string; readonly details?: unknown };

const channel =
  globalThis.window && globalThis.BroadcastChannel ? new BroadcastChannel(`device-${deviceId}`) : undefined;

export const post = (message: DeviceMessage): void => channel?.postMessage(message);

export const listen = (listener: (message: DeviceMessage) => void): (() => void) => {
  const forward = (event: MessageEvent<DeviceMessage>) => listener(event.data);
  channel?.addEventListener('message', forward);
  return () => channel?.removeEventListener('message', forward);
};

/** Writes a line into the panel's console: a sound played, a vibration, a notification set. */
export const noteOnDevice = (title: string, details?: unknown): void => post({ to: 'panel', title, details });
