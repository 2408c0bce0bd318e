import { useSyncExternalStore } from 'react';
import { DeviceChannel } from '../device/DeviceChannel';
import { DeviceNotifications } from '../device/deviceNotifications';
import { appStates, needsRestart, type DeviceSettings } from '../device/deviceSettings';
import { deviceStorage, DeviceStorage, kWaitingPush } from '../device/deviceStorage';
import { SimulatedDevice } from '../device/simulatedDevice';
import { kUnreadableRow } from '../device/unreadableRow';

/** Milliseconds between an app's way to the background and its end. */
const kWayOut = 200;

/** One device as the panel holds it: its switches and the frame that its app runs in. */
export class PanelDevice {
  readonly simulated: SimulatedDevice;
  readonly channel: DeviceChannel;
  readonly notifications: DeviceNotifications;
  private frame: HTMLIFrameElement | null = null;

  constructor(readonly id: string) {
    this.simulated = new SimulatedDevice(new DeviceStorage(id));
    this.channel = new DeviceChannel(id);
    this.notifications = new DeviceNotifications(this.simulated.storage);
    this.simulated.subscribeAll(before => {
      if (needsRestart(before, this.simulated.settings)) this.restart();
    });
  }

  get name(): string {
    return `Device ${this.id.toUpperCase()}`;
  }

  hold = (frame: HTMLIFrameElement | null): void => {
    this.frame = frame;
  };

  restart = (): void => {
    if (this.simulated.settings.isRunning) this.frame?.contentWindow?.location.reload();
    this.open();
  };

  /** As on a phone, the app goes to the background before it is closed, and saves what it has to save. */
  private async leaveApp(): Promise<void> {
    this.simulated.change(appStates.back);
    await new Promise(resolve => setTimeout(resolve, kWayOut));
  }

  async startAgain(): Promise<void> {
    await this.leaveApp();
    this.restart();
  }

  /** The app starts again, and can't read what it has stored under this name. */
  async startWithoutRow(name: string): Promise<void> {
    await this.leaveApp();
    this.simulated.storage.set(kUnreadableRow, name);
    this.restart();
  }

  /** As a touch on the app's icon does: where it was, or anew if it was closed. */
  open = (): void => this.simulated.change(appStates.front);

  /** A push that concerns the app itself wakes it where the player does not see it, or starts it there. */
  wake(data: object): void {
    const { settings, storage } = this.simulated;
    if (!settings.hasWidget || settings.platform !== 'ios') return;
    if (settings.isRunning) return this.channel.post({ to: 'app', do: 'takePush', data });
    storage.set(kWaitingPush, JSON.stringify(data));
    this.simulated.change(appStates.back);
  }

  openNotification(id: number): void {
    const link = this.notifications.now.shown.find(notification => notification.id === id)?.link;
    if (link) {
      this.notifications.cancel(id);
      return this.openLink(link);
    }
    this.notifications.open(id);
    return this.open();
  }

  /** The app is gone first, or it would write its state back. */
  async erase(): Promise<void> {
    const { frame } = this;
    if (!frame) return this.simulated.storage.erase();
    const address = frame.src;
    const isGone = new Promise(resolve => frame.addEventListener('load', resolve, { once: true }));
    frame.src = 'about:blank';
    await isGone;
    await this.simulated.storage.erase();
    frame.src = address;
  }

  /** As a touch on it in another app does: the app comes to the front, or starts if it was closed. */
  openLink(url: string): void {
    if (!this.simulated.settings.isRunning) return this.startWithLink(url);
    this.channel.post({ to: 'app', do: 'openLink', url });
    this.open();
  }

  startWithLink(url: string): void {
    this.simulated.storage.set('launchLink', url);
    this.restart();
  }
}

/** The device of this page, and the one that can be put beside it. */
export const ownDevice = new PanelDevice(deviceStorage.deviceId);
export const otherDevice = new PanelDevice(ownDevice.id === 'b' ? 'a' : 'b');

export const useSettings = ({ simulated }: PanelDevice): DeviceSettings =>
  useSyncExternalStore(
    listener => simulated.subscribeAll(listener),
    () => simulated.settings,
  );
