import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { GameModel } from '@/features/games';
import { kAutoStart } from '../auto-start/AutoStartStore';
import { SoloChallengeFeatureTaxonomy } from '../SoloChallengeFeatureTaxonomy';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';

/** A ladder's game was opened from home. */
export function countPressOnGame(game: GameModel): void {
  const store = DependencyContainer.get(ScreenStoreTypes.SoloChallengeCommon).selectStoreByGame(
    game,
  ).soloChallengeStore;
  const level = store.getEventAndLevelString();
  const isUnasked = DependencyContainer.get(kAutoStart).isAutoStartGame(game);
  if (isUnasked) SoloChallengeTaxonomy.trackAutoCreateCellClicked(level, game.id);
  const place = isUnasked ? SoloChallengeFeatureTaxonomy.autoStart : 'your_move';
  SoloChallengeTaxonomy.trackGameListCellClicked(place, level, game.id, store.multiSoloChallengeType);
}
