/** Players to begin a game with. */
import type { GameCreateType } from '@/core/bridge/GameCreateType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { UserModel } from '@/features/players';
import type { AfterTurnCellData, AfterTurnUserData } from '../models/AfterTurnCellData';

export interface OpponentCellData extends AfterTurnCellData {
  readonly user: AfterTurnUserData;
}

/** The suggested players whom the player does not play now. */
export function discoverUsersWithoutGame(): readonly UserModel[] {
  const gameStore = DependencyContainer.get(DomainStoreTypes.Game);
  const { discoverUsers } = DependencyContainer.get(DomainStoreTypes.Discover);
  return discoverUsers.filter(({ id }) => !gameStore.hasActiveGameWithUser(id));
}

/** Not for players with too many games, nor for those who do not want to be matched. */
export function canMeetSomebody(): boolean {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const { isAtMaxGames } = DependencyContainer.get(DomainStoreTypes.Game);
  return !isAtMaxGames && !loggedInUser?.playingNowOptOut && discoverUsersWithoutGame().length > 0;
}

export async function beginGameWith({ user }: OpponentCellData, createType: GameCreateType): Promise<void> {
  await DependencyContainer.get(ScreenStoreTypes.UserGame).startCreateGameFlow({
    createType,
    opponentId: user.hubixId,
  });
}
