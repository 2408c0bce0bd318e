/** Players to begin a game with. */
import type { GameCreateType } from '@/core/bridge/GameCreateType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { GameModel } from '@/features/games';
import type { UserModel } from '@/features/players';
import type { AfterTurnPressResult } from '../slots';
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

/** Without a game the player chooses again. */
export const outcomeOf = (game: GameModel | undefined): AfterTurnPressResult => ({
  shouldRemoveCell: false,
  isInVain: !game,
});

export async function beginGameWith({ user }: OpponentCellData, createType: GameCreateType) {
  const userGameUIStore = DependencyContainer.get(ScreenStoreTypes.UserGame);
  return outcomeOf(await userGameUIStore.startCreateGameFlow({ createType, opponentId: user.hubixId }));
}
