import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { PartyGameboardCreateType, PartyState } from './partyWords';

const running: readonly unknown[] = [PartyState.SearchingForPlayers, PartyState.InProgress];

/** The player has a duel of quick play to go on with, such as one that the app was closed in. Observable. */
export function isQuickPlayDuelRunning(): boolean {
  const { partyGameStateModel, partyModel } = DependencyContainer.get(DomainStoreTypes.Party);
  const isRunning = running.includes(partyGameStateModel?.state);
  return isRunning && partyModel?.create_type === PartyGameboardCreateType.QuickPlayDuel;
}
