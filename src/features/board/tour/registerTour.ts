import type { ComponentType } from 'react';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import type { GameModel } from '@/features/games';
import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import { popupContents } from '@/ui/popups/first-use/popupContents';
import { PopupEventsLocalConfig } from '@/ui/popups/first-use/PopupEventsLocalConfig';
import { pvpMoveCount } from '@/ui/popups/first-use/pvpMoves';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import type * as TourSteps from './tourSteps';

/** Players with this many moves need no tour. */
const kNewcomerMoves = 10;

/** A step that loads when its moment has come. */
function step(
  key: PopupContentKey,
  choose: (steps: typeof TourSteps) => ComponentType,
  fits: (game: GameModel) => boolean,
) {
  const open = async () => {
    const steps = await loadedWithTexts(import('./tourSteps'));
    steps.openTourStep(choose(steps));
  };
  const shouldShow = async () => {
    const { attachedGame, isAttachedToOnboarding } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
    const isNewcomer = pvpMoveCount.get()() < kNewcomerMoves;
    return isNewcomer && attachedGame !== undefined && !isAttachedToOnboarding && fits(attachedGame);
  };
  popupContents.register({
    [key]: { group: PopupGroup.Answer, shouldShow, show: PopupEventsLocalConfig.showGameboardPopup(key, open) },
  });
}

/** The tour of the board for new players. */
export function registerTour(): void {
  step(
    PopupContentKey.SpellAWordFtue,
    steps => steps.SpellWordDialog,
    game => game.isLocalPlayersTurn,
  );
  step(
    PopupContentKey.BonusTilesFtue,
    steps => steps.BonusTilesInfoDialog,
    // A player who has just found a word wants to play it.
    game => game.isActive && !DependencyContainer.get(ScreenStoreTypes.Gameboard).hasValidMove,
  );
  step(
    PopupContentKey.LetterTileFtue,
    steps => steps.LetterTileDialog,
    game => game.isActive,
  );
}
