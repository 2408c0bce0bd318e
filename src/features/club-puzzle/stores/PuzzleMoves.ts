import { runInAction } from 'mobx';
import { kStoreForesightPowerupProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { isObject } from '@/core/utils/isObject';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { askTwice } from '@/net/request/askTwice';
import { isRefusal } from '@/net/request/isRefusal';
import { RequestFailure } from '@/net/request/RequestFailure';
import type { GuildsDailyPuzzleGameModel } from '../models/GuildsDailyPuzzleGameModel';
import { GuildsDailyPuzzleMoveModel } from '../models/GuildsDailyPuzzleMoveModel';
import { GuildsDailyPuzzleGameState, GuildsDailyPuzzleMoveType } from '../models/puzzleNames';
import { type GameRecord, readGame, readMove } from '../models/puzzleRecords';
import type { GuildsDailyPuzzleStore } from './GuildsDailyPuzzleStore';
import type { PuzzleCopy } from './PuzzleCopy';

const { Loss, NotStarted, Win } = GuildsDailyPuzzleGameState;
const { Foresight, Move } = GuildsDailyPuzzleMoveType;
const { BadRequest400, Gone410, NotFound404 } = HttpStatusCodes;
const kAlphabet = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ';

const statusOf = (error: unknown) => (error instanceof RequestFailure ? error.status : undefined);

/** The server refuses a move on a puzzle that has changed meanwhile, and sends it along. */
export function gameInRefusal(error: unknown): GameRecord | undefined {
  const body = statusOf(error) === BadRequest400 && (error as RequestFailure).response?.data;
  return isObject(body) ? readGame(body.data) : undefined;
}

/** The puzzle has changed, or is over. */
const isAnswer = (error: unknown): boolean => gameInRefusal(error) !== undefined || statusOf(error) === Gone410;

/** Guesses and foresights on their way to the server. */
export class PuzzleMoves {
  constructor(
    private readonly store: GuildsDailyPuzzleStore,
    private readonly copy: PuzzleCopy,
    private readonly guildsService = inject(ServiceTypes.Guilds),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  /** Null where there is nothing to send. Fails with the server's refusal, or without an answer. */
  readonly submitCurrentGuess = async (): Promise<GuildsDailyPuzzleMoveModel | null> => {
    const { canSubmitCurrentGuess, currentGame: game } = this.store;
    if (!game?.board || !canSubmitCurrentGuess) return null;
    const { guesses, winningWord } = game.board;
    const guess = game.currentGuess;
    const move = new GuildsDailyPuzzleMoveModel({ data: guess, index: game.moves.length, type: Move });
    const isLastRow = game.guessMoves.length >= guesses - 1;
    if (this.store.isDebugMode) {
      this.play(game, move, guess === winningWord ? Win : isLastRow ? Loss : NotStarted);
      return move;
    }
    const isSamePlayer = samePlayer();
    // How it ends is for the server to say.
    const isFinal = guess === winningWord || isLastRow || this.store.hasPuzzleExpired;
    if (!isFinal) this.play(game, move);
    this.copy.noteChange();
    try {
      const send = () => this.guildsService.sendDailyPuzzleMove(move.record);
      const answer = readGame(await askTwice(send, isAnswer));
      if (!isSamePlayer()) return null;
      this.copy.noteChange();
      await this.conclude(game, move, answer, isFinal);
      this.awaitReward(game);
      return move;
    } catch (error) {
      if (!isSamePlayer()) return null;
      this.loggingService.error('GuildsDailyPuzzleStore.submitCurrentGuess: ', error);
      const isKnown = await this.recover(game, error, statusOf(error) === Gone410);
      game.clearCurrentGuess();
      this.awaitReward(game);
      // Only its answer got lost.
      if (isKnown && game.moves.some(({ index, moveData }) => index === move.index && moveData === guess)) return move;
      throw error;
    }
  };

  /** Nobody claims it: the server books it with the word, and its answer may say nothing of it, or get lost. */
  private awaitReward({ state }: GuildsDailyPuzzleGameModel): void {
    if (state === Win) DependencyContainer.get(DomainStoreTypes.Economy).refreshInventory();
  }

  private play(game: GuildsDailyPuzzleGameModel, move: GuildsDailyPuzzleMoveModel, state = game.state): void {
    runInAction(() => {
      game.addMove(move);
      game.clearCurrentGuess();
      game.state = state;
    });
  }

  /** An answer that says nothing leaves open whether the server has the guess. */
  private async conclude(
    game: GuildsDailyPuzzleGameModel,
    move: GuildsDailyPuzzleMoveModel,
    answer: GameRecord | undefined,
    isFinal: boolean,
  ): Promise<void> {
    const isSame = ({ ends_at }: GameRecord) => ends_at === game.ends_at;
    if (!answer || !isSame(answer)) {
      const record = await this.copy.refresh(isSame);
      if (!record?.moves.some(({ data, index }) => data.toUpperCase() === move.moveData && index === move.index)) {
        throw new Error('The server does not have the guess');
      }
    } else if (isFinal) this.updateGameFromMoveResponse(game, answer);
    if (isFinal) game.clearCurrentGuess();
  }

  /** The guess and what it has brought come in one step, or its tiles would turn twice. */
  private updateGameFromMoveResponse(game: GuildsDailyPuzzleGameModel, answer: GameRecord): void {
    runInAction(() => {
      game.clearCurrentGuess();
      this.copy.take(answer);
    });
  }

  /** Fails like `submitCurrentGuess`. */
  readonly useForesightPowerup = async (): Promise<GuildsDailyPuzzleMoveModel> => {
    const { currentGame: game } = this.store;
    if (!game) throw new Error('There is no puzzle');
    if (this.store.isDebugMode) return this.foresee(game);
    const isSamePlayer = samePlayer();
    const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
    const countHeld = () => economyStore.inventoryItemMap.get(kStoreForesightPowerupProductId)?.uses;
    const before = countHeld();
    const { length: place } = game.moves;
    this.copy.noteChange();
    try {
      const record = readMove(await askTwice(() => this.guildsService.useDailyPuzzlePowerup(Foresight), isAnswer));
      if (!record) throw new Error('The answer is no move');
      const move = new GuildsDailyPuzzleMoveModel(record);
      this.copy.noteChange();
      // The purse's own news may have come before this answer.
      if (countHeld() === before) {
        economyStore.locallyDecrementInventoryItem({ product_identifier: kStoreForesightPowerupProductId });
      }
      game.addMove(move);
      return move;
    } catch (error) {
      if (!isSamePlayer()) throw error;
      this.loggingService.error('GuildsDailyPuzzleStore.useForesightPowerup: ', error);
      const isKnown = await this.recover(game, error, statusOf(error) === NotFound404);
      // It may have been used, although no answer says so.
      if (!isRefusal(error)) economyStore.refreshInventory();
      const move = game.moves[place];
      if (isKnown && move?.type === Foresight) return move;
      throw error;
    }
  };

  /** For developers. */
  private foresee(game: GuildsDailyPuzzleGameModel): GuildsDailyPuzzleMoveModel {
    const seen = [game.board?.winningWord, ...game.moves.map(({ moveData }) => moveData)].join('');
    const data = Array.from(kAlphabet)
      .filter(letter => !seen.includes(letter))
      .map(letter => ({ letter, place: Math.random() }))
      .toSorted((one, other) => one.place - other.place)
      .slice(0, game.power_ups.foresight.number_of_letters)
      .map(({ letter }) => letter)
      .join('');
    const move = new GuildsDailyPuzzleMoveModel({ data, index: game.moves.length, type: Foresight });
    game.addMove(move);
    return move;
  }

  /** After a failure the server alone knows which moves count. Answers whether it has said so. Never fails. */
  private async recover(game: GuildsDailyPuzzleGameModel, error: unknown, isOver: boolean): Promise<boolean> {
    const sent = gameInRefusal(error);
    if (sent) {
      this.copy.take(sent);
      return true;
    }
    const isSamePlayer = samePlayer();
    this.copy.noteChange();
    const isSame = ({ ends_at }: GameRecord) => ends_at === game.ends_at;
    const record = await this.copy.refresh(isSame).catch(() => undefined);
    if (!isSamePlayer()) return false;
    if (!record && !isOver) this.copy.doubt();
    if (isOver && game.state === NotStarted) runInAction(() => (game.state = Loss));
    return record !== undefined;
  }
}
