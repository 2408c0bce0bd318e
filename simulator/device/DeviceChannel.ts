import type { BridgeObservableName } from '@/core/bridge/BridgeObservableNames';
import { deviceId } from './deviceStorage';

/** What the panel does to the app, as the device's system would, and what the device tells the panel. */
type DeviceMessage =
  | { readonly to: 'app'; readonly do: 'openLink'; readonly url: string }
  | { readonly to: 'app'; readonly do: 'pressBack' | 'showNativePopup' }
  | { readonly to: 'app'; readonly do: 'damageGame'; readonly part: 'move' | 'player' }
  | { readonly to: 'app'; readonly do: 'changeOption'; readonly name: BridgeObservableName; readonly value: boolean }
  | { readonly to: 'app'; readonly do: 'takePush'; readonly data: object }
  | { readonly to: 'app'; readonly do: 'hearOfGame'; readonly gameId: number }
  | { readonly to: 'app'; readonly do: 'openBoardDialog'; readonly name: string; readonly props: object }
  | { readonly to: 'app'; readonly do: 'holdPositions'; readonly isHeld: boolean }
  | { readonly to: 'app'; readonly do: 'requestRematch'; readonly opponentId: number }
  | { readonly to: 'app'; readonly do: 'sendEvent'; readonly name: string; readonly body?: unknown }
  | { readonly to: 'panel'; readonly title: string; readonly details?: unknown };

/** Between the panel and the app of one device. Silent outside a browser. */
export class DeviceChannel {
  private readonly channel: BroadcastChannel | undefined;

  constructor(id: string) {
    this.channel = globalThis.window && globalThis.BroadcastChannel ? new BroadcastChannel(`device-${id}`) : undefined;
  }

  post = (message: DeviceMessage): void => this.channel?.postMessage(message);

  listen(listener: (message: DeviceMessage) => void): () => void {
    const forward = ({ data }: MessageEvent<DeviceMessage>) => listener(data);
    this.channel?.addEventListener('message', forward);
    return () => this.channel?.removeEventListener('message', forward);
  }
}

export const deviceChannel = new DeviceChannel(deviceId);

/** Writes a line into the panel's console: a sound played, a vibration, a notification set. */
export const noteOnDevice = (title: string, details?: unknown): void =>
  deviceChannel.post({ to: 'panel', title, details });
