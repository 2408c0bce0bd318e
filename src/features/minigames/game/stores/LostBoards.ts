/*
 * Brings a lost board back into play for coins, or ends it, and answers whether that worked. Both
 * ways find the lost board, force out its unsent moves and only then ask the server. After a
 * success the local board is changed and the game store is told of it. After a failure
 * resyncOnGameError asks for the server's board, and the answer is read from whatever the store
 * holds then.
 */
import { runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { LogServiceLevel } from '@/core/remote-logs/LogServiceLevel';
import { LogSource } from '@/core/remote-logs/LogSource';
import { isLastingRefusal } from '@/net/request/isRefusal';
import { failureText } from '../../stores/EventLogs';
import type { MinigameEventsGameModel } from '../board/MinigameEventsGameModel';
import { BoardFailure, gameStatusOf } from './boardFailures';
import type { MinigameEventsGameStore } from './MinigameEventsGameStore';

/** What followed a lost board, for logs. */
export const MinigameMovesLogAction = { GiveUp: 'GiveUp', Recover: 'Recover' } as const;
/**
 * The union 'GiveUp' | 'Recover', derived from the object above, so an entry added there widens it
 * too.
 */
export type MinigameMovesLogAction = (typeof MinigameMovesLogAction)[keyof typeof MinigameMovesLogAction];

/** The two ways out of a lost board: going on for coins, or giving up. */
export class LostBoards {
  constructor(
    private readonly store: MinigameEventsGameStore,
    private readonly minigameEventsStore = inject(DomainStoreTypes.MinigameEvents),
    private readonly minigameEventsService = inject(ServiceTypes.MinigameEvents),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  /** Answers whether the board goes on. Where the answer got lost, the server's board and coins tell. */
  readonly handlePlayerRecover = async (challengeId: number): Promise<boolean> => {
    const board = this.findLostBoard(challengeId, 'handlePlayerRecover', 'recover');
    if (!board) return false;
    // Taken before the first wait, so that the catch block can tell whether the player has changed
    // in the meantime.
    const isSamePlayer = samePlayer();
    if (!(await this.hasHeardOfAllMoves(board))) return false;
    // Read before the deal, since the balance is overwritten below and the log reports both
    // values.
    const beforeCoinBalance = this.economyStore.coinBalance;
    try {
      // The coins are asked for anew where nobody can say what has become of them.
      const answer = await this.economyStore.deal(() => this.minigameEventsService.restoreLostMinigame(challengeId));
      // Without an answer nothing is changed or logged here.
      if (!answer) return false;
      // One action, so that observers see the board and the coins change together.
      runInAction(() => {
        if (board.isWordHunt) board.handleServerUpdate(challengeId, board.eventType, answer.game, false);
        else board.handleMemoryMatchRestoreGameUpdate(answer.game);
        this.economyStore.takeCoinsLeft(answer.coin_balance);
      });
      this.store.noteBoardChange(challengeId);
      // Leaves the list of moves out of the logged response; the log carries their number instead.
      const { moves: _, ...response } = answer.game as { readonly moves?: unknown };
      this.log(LogServiceLevel.Info, MinigameMovesLogAction.Recover, board, () => ({
        beforeCoinBalance,
        afterCoinBalance: this.economyStore.coinBalance,
        response,
      }));
      return true;
    } catch (error) {
      if (!isSamePlayer()) return false;
      // For this cause the resync keeps the local board even after a lasting refusal, so the lost
      // board stays in place if no newer one arrives.
      await this.store.resyncOnGameError(challengeId, BoardFailure.Recover, error);
      this.log(LogServiceLevel.Error, MinigameMovesLogAction.Recover, board, () => ({
        beforeCoinBalance: this.economyStore.coinBalance,
        error: failureText(error),
      }));
      // Looked up again, because the resync may have put another object in the map. If board 7 was
      // lost and the store now has 7 no longer losing, the recovery did go through; a board 8 is a
      // different game and answers false.
      const now = this.store.minigameBoardData.get(challengeId);
      return isSamePlayer() && now?.id === board.id && !now.isLosing;
    }
  };

  /** Answers whether the board is given up. Where the answer got lost, the server's board tells. */
  readonly handlePlayerGiveUp = async (challengeId: number): Promise<boolean> => {
    const board = this.findLostBoard(challengeId, 'handlePlayerGiveUp', 'give up');
    if (!board) return false;
    const isSamePlayer = samePlayer();
    if (!(await this.hasHeardOfAllMoves(board))) return false;
    try {
      await this.minigameEventsService.refreshLostMinigame(challengeId);
      // The server has acted, but a board must not be marked or logged once another player is
      // signed in.
      if (!isSamePlayer()) return false;
      this.log(LogServiceLevel.Info, MinigameMovesLogAction.GiveUp, board);
      board.markCompleted();
      this.store.noteBoardChange(challengeId);
      return true;
    } catch (error) {
      if (!isSamePlayer()) return false;
      await this.store.resyncOnGameError(challengeId, BoardFailure.GiveUp, error);
      this.log(LogServiceLevel.Error, MinigameMovesLogAction.GiveUp, board, () => ({ error: failureText(error) }));
      const now = this.store.minigameBoardData.get(challengeId);
      // With board 7 given up, a board 8 or a completed 7 counts as proof; an open 7 or no board
      // at all does not.
      const isGivenUp = now !== undefined && (now.id !== board.id || now.isCompleted);
      // A lasting refusal makes the resync delete the local board and fetch anew, so another board
      // appearing then does not prove that the giving up worked.
      return isSamePlayer() && !isLastingRefusal(error) && isGivenUp;
    }
  };

  /** The server only knows that the board is lost once it has the last move. */
  private async hasHeardOfAllMoves(board: MinigameEventsGameModel): Promise<boolean> {
    // The second argument forces the sending, so that it does not hold back for more moves.
    await this.store.flushPendingMovesToHubixIfNecessary(board.challengeId, true);
    // Moves still pending mean that the server lacks some. The map keeps boards as they are,
    // without wrapping them, so the comparison tells whether the caller still holds the current
    // board and not one that was replaced or removed during the wait.
    return board.numberOfPendingMoves === 0 && this.store.minigameBoardData.get(board.challengeId) === board;
  }

  /**
   * Also refuses a lost board whose event is no longer known. The last two parameters only word
   * the warning.
   */
  private findLostBoard(challengeId: number, step: string, action: string): MinigameEventsGameModel | undefined {
    const board = this.store.minigameBoardData.get(challengeId);
    if (board?.isLost && this.minigameEventsStore.getMinigameEvent(challengeId)) return board;
    this.loggingService.warn(`${this.store.name}.${step}`, `Attempted to ${action} when player is not losing`);
    return undefined;
  }

  /**
   * The details are built in a callback, so status and number of moves are those at the time it
   * runs. Entries from more are spread last and would win over a field of the same name.
   */
  private log(
    level: LogServiceLevel,
    action: MinigameMovesLogAction,
    board: MinigameEventsGameModel,
    more: () => object = () => ({}),
  ): void {
    this.minigameEventsStore.logToCentral(LogSource.MinigameMoves, level, () => ({
      action,
      challengeId: board.challengeId,
      gameId: board.id,
      gameStatus: gameStatusOf(board),
      numberOfMovesBefore: board.moves.length,
      ...more(),
    }));
  }
}
