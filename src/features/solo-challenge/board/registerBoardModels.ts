/*
 * Binds the two models of a ladder's game in the container and offers their serialized values to
 * the native board, one for the goal and one for the end page. The values are functions, so the
 * models are fetched when the board's data is read, and just for games of a ladder.
 */
import { DependencyContainer, ScreenStoreTypes, UtilTypes } from '@/core/container';
import { boardData } from '@/features/board';
import { GameboardSoloChallengeEOGModel } from './GameboardSoloChallengeEOGModel';
import { GameboardSoloChallengeModel } from './GameboardSoloChallengeModel';

/** What the native board draws of a ladder's game. */
export function registerBoardModels(): void {
  const { GameboardSoloChallengeEOGModel: endPage, GameboardSoloChallengeModel: goal } = UtilTypes;
  DependencyContainer.bind(goal, GameboardSoloChallengeModel).bind(endPage, GameboardSoloChallengeEOGModel);
  const isWanted = () => DependencyContainer.get(ScreenStoreTypes.Gameboard).isAttachedToSoloChallenge;
  boardData.register({
    soloChallengeModel: { value: () => DependencyContainer.get(goal).serializedModel, isWanted },
    soloChallengeEOGModel: { value: () => DependencyContainer.get(endPage).serializedModel, isWanted },
  });
}
