import { action } from 'mobx';
import { Alert } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { MinigameEventsStore } from './MinigameEventsStore';

export interface RollLedgerEntry {
  readonly entry: string;
  readonly gameId: number;
}

/** Alerts that are kept, beside the latest. */
const kKept = 10;

/** All of it reaches into real games and accounts. */
const isAllowed = (): boolean => DependencyContainer.find(DomainStoreTypes.Debug)?.supportsDebugMenu === true;

/** What developers can see and do where the build has their menu. */
export class DeveloperAids {
  constructor(private readonly store: MinigameEventsStore) {}

  readonly showAlert = action((gameId: number, message: string): void => {
    const { store } = this;
    if (!isAllowed() || !store.debugDooberAlerts || !message) return;
    Alert.alert(message);
    const entry = `${String(TimeUtils.serverDate)}\n${gameId}\n${message}`;
    store.debugDooberRollLedger = [{ entry, gameId }, ...(store.debugDooberRollLedger ?? []).slice(0, kKept)];
  });

  /** As many full meters as it takes. */
  readonly grantResources = async (challengeId: number, wanted: number): Promise<void> => {
    const { store } = this;
    const event = store.getMinigameEvent(challengeId);
    if (!event?.eventDooberId || !isAllowed()) return;
    const fills = Math.ceil(wanted / store.getResourceEarnedConfig());
    const points = fills * store.getEventPointsRequiredConfig(event.eventType);
    await store.sendTileDoobersToServerAndSync({ [event.eventDooberId]: points }, true);
  };

  /**
   * Every event ends so many milliseconds from now. The server, which is asked as soon as one has ended, still names the
   * true end: it does not count until the app starts again.
   */
  readonly endEventsIn = action((milliseconds: number): void => {
    if (!isAllowed()) return;
    const end = new Date(TimeUtils.serverTime + milliseconds).toISOString();
    for (const { challengeModel } of this.store.minigameEvents) {
      Reflect.deleteProperty(challengeModel, 'ended_at');
      challengeModel.ended_at = end;
      Object.defineProperty(challengeModel, 'ended_at', { configurable: true, get: () => end, set: () => {} });
    }
  });
}
