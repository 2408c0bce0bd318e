/*
 * Connects the moments to the board: after a move the board asks the store what is due, and later
 * hands the chosen key's text back to show, which loads the dialogs and opens the right one. The
 * dialogs' module is imported only then; up here just its type is used.
 */
import type { ReactElement } from 'react';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { dueDialogs, GameboardNotificationDialogType } from '@/features/board';
import { celebrations } from '@/ui/popups/celebrations';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import type * as momentDialogs from './momentDialogs';
import { momentsStore, ShareableMomentsUIStore } from './ShareableMomentsUIStore';

type Dialogs = typeof momentDialogs;

/** The board hands back what it was offered, as text. */
const show =
  (draw: (dialogs: Dialogs, numberOf: (name: string) => number) => ReactElement) =>
  async (metaData: string | undefined): Promise<void> => {
    // Taken before the wait, so that the check after loading can tell whether the player has
    // changed meanwhile. If so, nothing is shown.
    const isSamePlayer = samePlayer();
    // Absent text becomes an empty object. The text "null" parses to null, hence the optional
    // access below.
    const data = JSON.parse(metaData ?? '{}') as Readonly<Record<string, unknown>> | null;
    const dialogs = await loadedWithTexts(import('./momentDialogs'));
    // A missing or unreadable number becomes 0: "7" gives 7, undefined gives 0.
    const numberOf = (name: string) => Number(data?.[name]) || 0;
    if (isSamePlayer()) DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => draw(dialogs, numberOf));
  };

const {
  ShareableMomentsDailyMoves,
  ShareableMomentsHighScoringWord,
  ShareableMomentsLifetimeMoves,
  ShareableMomentsStreak,
} = GameboardNotificationDialogType;

/** Great moments of the player's own, over the board. */
export function registerMoments(): void {
  // Bound first, because the callbacks below fetch the store from the container when they are
  // called.
  DependencyContainer.bind(ScreenStoreTypes.ShareableMoments, ShareableMomentsUIStore);
  // Asks the same question as isDue, so both change together once a dialog was seen.
  celebrations.register(() => momentsStore().getDialogInfosToShow().length > 0);
  // The names given to numberOf must match those the store writes, as in
  // {"streak":7,"opponentId":42}. A name that differs raises no error but gives 0.
  dueDialogs.register({
    group: PopupGroup.Owed,
    afterMove: { place: 1, isDue: () => momentsStore().getDialogInfosToShow() },
    show: {
      [ShareableMomentsHighScoringWord]: show(({ HighScoringWordDialog }, numberOf) => (
        <HighScoringWordDialog score={numberOf('score')} />
      )),
      [ShareableMomentsLifetimeMoves]: show(({ LifetimeMovesMomentDialog }, numberOf) => (
        <LifetimeMovesMomentDialog moves={numberOf('moves')} />
      )),
      [ShareableMomentsDailyMoves]: show(({ DailyMovesMomentDialog }, numberOf) => (
        <DailyMovesMomentDialog moves={numberOf('moves')} />
      )),
      [ShareableMomentsStreak]: show(({ StreakMomentDialog }, numberOf) => (
        <StreakMomentDialog streak={numberOf('streak')} opponentId={numberOf('opponentId')} />
      )),
    },
  });
}
