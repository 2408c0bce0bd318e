import type { LocalNotification } from '@/core/native/RNLocalNotifications';
import type { AuthorizationStatus } from '@/shell/notifications/push-opt-in/optInStatuses';
import { deviceStorage, type DeviceStorage } from './deviceStorage';

/** One that a server or the native part has made brings the link along that a touch on it opens. */
export type Notification = LocalNotification & { readonly link?: string; readonly picture?: string };

type Kept = {
  readonly permission: AuthorizationStatus;
  readonly scheduled: readonly Notification[];
  /** On screen until the player touches them. */
  readonly shown: readonly Notification[];
};

const kKey = 'notifications';
const kOpenedKey = 'openedNotification';
const atFirst: Kept = { permission: 'NotDetermined', scheduled: [], shown: [] };

/** What the device's system knows of the app's notifications. It goes on when the app is closed. */
export class DeviceNotifications {
  constructor(private readonly storage: DeviceStorage) {}

  get now(): Kept {
    return { ...atFirst, ...(JSON.parse(this.text) as Partial<Kept>) };
  }

  /** All of it, to compare with an earlier state. */
  get text(): string {
    return this.storage.get(kKey) ?? '{}';
  }

  allow(permission: AuthorizationStatus): void {
    this.change({ permission });
  }

  schedule(notification: Notification): void {
    this.cancel(notification.id);
    this.change({ scheduled: [...this.now.scheduled, notification] });
  }

  cancel(id: number): void {
    const others = (list: readonly Notification[]) => list.filter(notification => notification.id !== id);
    this.change({ scheduled: others(this.now.scheduled), shown: others(this.now.shown) });
  }

  cancelAll(): void {
    this.change({ scheduled: [], shown: [] });
  }

  /** Removes those whose time has come by the device's clock, and returns them to be shown. */
  takeDue(time: number): readonly Notification[] {
    const { scheduled } = this.now;
    const due = scheduled.filter(({ date }) => date <= time);
    if (due.length > 0) this.change({ scheduled: scheduled.filter(({ date }) => date > time) });
    return due;
  }

  show(notifications: readonly Notification[]): void {
    this.change({ shown: [...this.now.shown, ...notifications] });
  }

  /** The player touches one. The app finds it when it is there. */
  open(id: number): void {
    this.cancel(id);
    this.storage.set(kOpenedKey, String(id));
  }

  takeOpened(): number | undefined {
    const id = this.storage.get(kOpenedKey);
    this.storage.remove(kOpenedKey);
    return id === null ? undefined : Number(id);
  }

  watchOpened(listener: () => void): void {
    this.storage.watch(kOpenedKey, id => id !== null && listener());
  }

  private change(changes: Partial<Kept>): void {
    this.storage.set(kKey, JSON.stringify({ ...this.now, ...changes }));
  }
}

/** Those of the device that this page plays. */
export const deviceNotifications = new DeviceNotifications(deviceStorage);
