import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { registry } from '@/core/slots/registry';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import { popupContents } from '@/ui/popups/first-use/popupContents';
import { pvpMoveCount } from '@/ui/popups/first-use/pvpMoves';
import { PopupEventsLocalConfig } from '@/ui/popups/first-use/PopupEventsLocalConfig';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import type { IGameboardStore } from '../stores/GameboardStore';

/** By the names that the native board knows. */
export type BoardTool = 'heatMap' | 'finder' | 'swapPlus' | 'hindsight' | 'meter' | 'stickers';

/** Explains something of the board, once. The native part draws it beside what it is about. */
export interface BoardTip {
  readonly key: PopupContentKey;
  /** Comes to a newcomer's board with this tip. */
  readonly tool?: BoardTool;
  /** Observable. A tool whose tip never comes is there from the beginning. */
  readonly isOffered?: () => boolean;
  /** Whether this is its moment. */
  readonly fits: (board: IGameboardStore) => boolean;
}

const tips = registry<BoardTip>('boardTips');
const popupEvents = () => DependencyContainer.get(ScreenStoreTypes.PopupEvents);

const isOffered = (tip: BoardTip): boolean => tip.isOffered?.() ?? true;

export const boardTips = {
  register(...added: readonly BoardTip[]): void {
    tips.register(...added);
    for (const tip of added) {
      const shouldShow = async () => {
        const board = DependencyContainer.get(ScreenStoreTypes.Gameboard);
        const { attachedGameId } = board;
        // The game comes first: it bears one explanation.
        const isTaken = attachedGameId !== undefined && popupEvents().hasExplained(attachedGameId);
        return !isTaken && !board.isAttachedToOnboarding && isOffered(tip) && tip.fits(board);
      };
      popupContents.register({
        [tip.key]: { group: PopupGroup.Answer, shouldShow, show: PopupEventsLocalConfig.showGameboardPopup(tip.key) },
      });
    }
  },
};

/** In moves: each game brings one tool, and after some eight games nobody is new to them. */
const kNewcomerMoves = 100;

/** The tools that a newcomer has yet to meet. */
export function toolsToCome(): readonly BoardTool[] {
  if (pvpMoveCount.get()() >= kNewcomerMoves) return [];
  const store = popupEvents();
  const { isGameboardPopupEventsEnabled } = DependencyContainer.get(DomainStoreTypes.PopupEvents);
  // At a start without a network only this device tells who is new: no tool comes and goes meanwhile.
  const isKnown = store.isReadyToHandleTrigger || store.popupOrder > 0;
  if (!isKnown || store.migratedNonNewUser || !isGameboardPopupEventsEnabled) return [];
  const isToCome = (tip: BoardTip) => isOffered(tip) && store.isPopupContentKeyPending(tip.key);
  return tips.all().flatMap(tip => (tip.tool && isToCome(tip) ? tip.tool : []));
}

/** Whether the player can use what helps with the next word. Practice games have a word of their own. */
export const isOwnClassicTurn = ({ attachedGame, isAttachedToClassic }: IGameboardStore): boolean =>
  isAttachedToClassic && Boolean(attachedGame?.isLocalPlayersTurn && !attachedGame.isPracticeMode);

/** Long enough after its first tip for another one: the player still has some of it. */
export function isReminderDue(firstTip: PopupContentKey, days: number): boolean {
  const { lastShownTime, shownCount } = popupEvents().getShownPopupForKey(firstTip);
  return days >= 0 && shownCount > 0 && TimeUtils.serverTime - lastShownTime >= days * kDayInMillis;
}
