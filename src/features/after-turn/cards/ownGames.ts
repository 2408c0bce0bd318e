/** The player's games that the cards are about. */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { GameModel } from '@/features/games';
import { PvpSortingMethod } from '../models/AfterTurnConfigModel';
import { deadlineOf, isStreakValid, rivalryWith } from './streaks';

const gamesIn = (section: 'YourTurn' | 'TheirTurn' | 'CompletedGames' | 'Results') =>
  DependencyContainer.get(ScreenStoreTypes.GameList).getGamesInSection(section);

/** Games against others that wait for the player, the one on the board left out, in the order in which they are offered. */
export function sortedYourTurnGames(): readonly GameModel[] {
  const { attachedGameId } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  const games = gamesIn('YourTurn').filter(
    ({ id, isPracticeMode, isSoloSeries }) => !isSoloSeries && !isPracticeMode && id !== attachedGameId,
  );
  const { pvpSortingMethod } = DependencyContainer.get(ScreenStoreTypes.AfterTurn).config;
  return pvpSortingMethod === PvpSortingMethod.StreakExpiration
    ? games.toSorted((a, b) => endOfStreak(a) - endOfStreak(b))
    : games;
}

/** The same without those that the player keeps passing over. */
export function filteredYourTurnGames(): readonly GameModel[] {
  const { excludedGames } = DependencyContainer.get(DomainStoreTypes.AfterTurn);
  return sortedYourTurnGames().filter(({ id }) => !excludedGames.includes(id));
}

export const nudgeableGames = (): readonly GameModel[] => gamesIn('TheirTurn').filter(game => game.isNudgeAvailable);

/** Tests whether the opponent of a finished game is free for another one. */
function rematchTest(): (game: GameModel) => boolean {
  const games = DependencyContainer.get(DomainStoreTypes.Game).getActiveGames();
  const opponents = new Set(games.map(({ opponent }) => opponent?.id));
  return game => !opponents.has(game.opponent?.id) && game.isRematchAvailable;
}

/** Somebody may have begun the next game meanwhile. */
export const canRematch = (game: GameModel | undefined): boolean =>
  game !== undefined &&
  game.isRematchAvailable &&
  !DependencyContainer.get(DomainStoreTypes.Game).hasActiveGameWithUser(game.opponent?.id ?? 0);

const finishedSections = ['CompletedGames', 'Results'] as const;

export function hasRematchCandidate(): boolean {
  const isCandidate = rematchTest();
  return finishedSections.some(section => gamesIn(section).some(isCandidate));
}

export const rematchCandidates = (): readonly GameModel[] => finishedSections.flatMap(gamesIn).filter(rematchTest());

/** The opponents whom the player knows least come first: those with the shortest streak, then with the fewest games. */
export function compareRematches(a: GameModel, b: GameModel): number {
  const [one, other] = [rivalryWith(a.opponent), rivalryWith(b.opponent)];
  if (!one || !other) return Number(!one) - Number(!other);
  if (one.streak === 0 && other.streak === 0) {
    return one.totalGamesPlayedWithCurrentPlayer - other.totalGamesPlayedWithCurrentPlayer;
  }
  return one.streak - other.streak || deadlineOf(one) - deadlineOf(other);
}

function endOfStreak({ opponent }: GameModel): number {
  const rivalry = rivalryWith(opponent);
  return deadlineOf(isStreakValid(rivalry) ? rivalry : undefined);
}
