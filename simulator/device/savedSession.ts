import type { SavedSession } from '@/net/identity/RNAuthBridge';
import { deviceId, deviceStorage, type DeviceStorage } from './deviceStorage';

type Kept = { readonly session?: SavedSession; readonly isEndedByPlayer?: boolean };

const kKey = 'session';
const starters: (() => void)[] = [];
const forgetters: (() => void)[] = [];
const read = (storage = deviceStorage): Kept => JSON.parse(storage.get(kKey) ?? '{}') as Kept;
const write = (kept: Kept): void => deviceStorage.set(kKey, JSON.stringify(kept));

/** Whether anybody is signed in on a device, also while its app is closed. */
export const isInUse = (storage: DeviceStorage): boolean => Boolean(read(storage).session?.userId);

/** The session that the native part keeps between launches. */
export const savedSession = {
  get now(): SavedSession {
    return {
      anonymousId: String(7000 + deviceId.charCodeAt(0)),
      deviceToken: `push-${deviceId}`,
      deviceTokenType: 'simulated',
      ...read().session,
    };
  },
  get isEndedByPlayer(): boolean {
    return read().isEndedByPlayer ?? false;
  },
  begin(session: SavedSession): void {
    write({ session });
    for (const start of starters) start();
  },
  end(isEndedByPlayer: boolean): void {
    write({ isEndedByPlayer });
    for (const forget of forgetters) forget();
  },
  /** Also after each renewal. */
  whenBegun: (start: () => void): void => void starters.push(start),
  /** For modules that keep data of the player. */
  whenEnded: (forget: () => void): void => void forgetters.push(forget),
};
