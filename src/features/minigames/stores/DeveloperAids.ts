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

/** What developers can see and do where the build has their menu. */
export class DeveloperAids {
  constructor(private readonly store: MinigameEventsStore) {}

  readonly showAlert = action((gameId: number, message: string): void => {
    const { store } = this;
    const isAllowed = DependencyContainer.find(DomainStoreTypes.Debug)?.supportsDebugMenu;
    if (!isAllowed || !store.debugDooberAlerts || !message) return;
    Alert.alert(message);
    const entry = `${String(TimeUtils.serverDate)}\n${gameId}\n${message}`;
    store.debugDooberRollLedger = [{ entry, gameId }, ...(store.debugDooberRollLedger ?? []).slice(0, kKept)];
  });

  /** As many full meters as it takes: the server takes no more at once than a word can bring. */
  readonly grantResources = async (challengeId: number, wanted: number): Promise<void> => {
    const { store } = this;
    const event = store.getMinigameEvent(challengeId);
    if (!event?.eventDooberId) return;
    const points = { [event.eventDooberId]: store.getEventPointsRequiredConfig(event.eventType) };
    const fills = Math.ceil(wanted / store.getResourceEarnedConfig());
    for (let fill = 0; fill < fills; fill++) await store.sendTileDoobersToServerAndSync(points, true);
  };

  /** Every event ends so many milliseconds from now. */
  readonly endEventsIn = action((milliseconds: number): void => {
    const end = new Date(TimeUtils.serverTime + milliseconds).toISOString();
    for (const { challengeModel } of this.store.minigameEvents) challengeModel.ended_at = end;
  });
}
