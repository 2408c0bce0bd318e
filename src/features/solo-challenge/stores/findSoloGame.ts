import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';

/** After a launch by a notification the board can be there before the ladders. */
const kPatience = 5 * kSecondInMillis;

/** A game with all that it belongs to. Nothing for one whose ladder is not known, or over. */
export function findSoloGame(gameId: number | undefined, goalIndex?: number) {
  const game = DependencyContainer.get(DomainStoreTypes.Game).getGame(gameId ?? 0);
  if (!game?.isSoloSeries || !game.game_data.challenge_id) return undefined;
  const series = DependencyContainer.get(ScreenStoreTypes.SoloChallengeCommon).selectStoreByGame(game);
  const sequence = series.soloChallengeStore.currentChallengeSequence;
  const ladder = sequence?.getChallengeForGame(game);
  const goal = ladder?.getGoalForIndex(goalIndex ?? game.game_data.goal_index ?? -1);
  return ladder && sequence && goal ? { game, goal, ladder, sequence, series } : undefined;
}

export type SoloGame = NonNullable<ReturnType<typeof findSoloGame>>;

/** Whether `findSoloGame` finds it. Where it does not, the server is asked for all ladders first. */
export async function isSoloGameKnown(gameId: number | undefined, goalIndex?: number): Promise<boolean> {
  const isKnown = () => findSoloGame(gameId, goalIndex) !== undefined;
  if (isKnown()) return true;
  const challengesStore = DependencyContainer.get(DomainStoreTypes.Challenges);
  const answer = challengesStore.fetchClassicChallenges({ force: true });
  await Promise.race([comesTrue(isKnown, kPatience), answer]);
  if (!isKnown()) {
    const isGameThere = DependencyContainer.get(DomainStoreTypes.Game).getGame(gameId) !== undefined;
    const reason = isGameThere ? 'no challenge goal' : `no matching gameModel found for gameId: ${gameId}`;
    DependencyContainer.get(ServiceTypes.Logging).error('SoloChallengeStartOfGameOverlay', reason);
  }
  return isKnown();
}
