import { when } from 'mobx';
import type { GameType } from '@/core/bridge/GameType';
import type { GameUIState } from '@/core/bridge/GameUIState';
import { DependencyContainer, follow, ScreenStoreTypes } from '@/core/container';

/** What popups watch of the board. All of it is observable. */
interface BoardState {
  /** Its rise is the moment after a move. */
  readonly isShowingAd: boolean;
  readonly isAttachedToLightningRound: boolean;
  readonly isAttachedToOnboarding: boolean;
  /** The board has come to rest. */
  readonly canShowPopups: boolean;
  readonly gameUIState: { readonly gameState: GameUIState };
  readonly isAgainstClock: boolean;
  readonly attachedGameId: number | undefined;
  /** Also where the game is not among the player's. */
  readonly attachedGameType: GameType | undefined;
}

/** The board store, once the board is there. */
export const findBoard = (): Partial<BoardState> | undefined => DependencyContainer.find(ScreenStoreTypes.Gameboard);

const nextFrame = () => new Promise(requestAnimationFrame);

/**
 * Calls `handle` each time a moment of the board has come and the board is ready for popups. A moment is over when another
 * game has begun meanwhile.
 */
export function onBoardMoment(
  name: string,
  isMoment: (board: Partial<BoardState>) => boolean | undefined,
  handle: () => unknown,
): void {
  const announce = async () => {
    const gameId = findBoard()?.attachedGameId;
    await when(() => Boolean(findBoard()?.canShowPopups));
    await nextFrame();
    if (findBoard()?.attachedGameId === gameId) handle();
  };
  follow(
    name,
    () => Boolean(isMoment(findBoard() ?? {})),
    isNow => isNow && announce(),
  );
}

export const isAfterMove = (board: Partial<BoardState>) =>
  board.isShowingAd && !board.isAttachedToLightningRound && !board.isAttachedToOnboarding;
