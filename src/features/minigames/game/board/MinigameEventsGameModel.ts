import { action, computed, observable, observableRef } from 'mobx';
import { Model, raw, serialisable } from '@/core/model';
import { TimeUtils } from '@/core/time/TimeUtils';
import { MinigameEventType } from '../../models/minigameNames';
import type { MovesAnswer } from '../../services/MinigameEventsService';
import type { CountedBoard } from '../../taxonomy/CountedBoard';
import { type BoardFields, emptyBoard, isSameMoves, type MinigameMove, readBoard, readState } from './boardDocument';
import {
  associationsOf,
  lettersOf,
  type LetterTiles,
  memoryMatchTiles,
  type WordAssociation,
  wordHuntTiles,
} from './boardTiles';
import { type MinigameBoardTile, turnBackSoon } from './MinigameBoardTile';
import { huntFlipTypeOf, MinigameEventsFlipType } from './MinigameEventsFlipType';
import { TurningTiles } from './TurningTiles';

/** How long the board holds all tiles after the second one of a couple, in milliseconds. */
const kCoupleRest = 1200;

/**
 * A board as the player sees it: the server's, with the moves on top that it has yet to hear of. Hidden words are found
 * letter by letter, and sparks take hearts. Pairs are found two tiles at a time, and each tile takes a turn.
 */
export class MinigameEventsGameModel extends Model implements BoardFields, CountedBoard {
  @serialisable() @observable accessor challengeId = 0;
  @serialisable() @observable accessor eventType: MinigameEventType = MinigameEventType.WordHunt;

  // As the server sends it

  @serialisable() @observable accessor id = emptyBoard.id;
  @serialisable() @observable accessor version = emptyBoard.version;
  @serialisable(raw()) @observableRef accessor config = emptyBoard.config;
  @serialisable(raw()) @observableRef accessor words = emptyBoard.words;
  @serialisable(raw()) @observableRef accessor sparks = emptyBoard.sparks;
  @serialisable(raw()) @observableRef accessor moves = emptyBoard.moves;
  @serialisable(raw()) @observableRef accessor state = emptyBoard.state;
  @serialisable() @observable accessor play_expiration = emptyBoard.play_expiration;
  @serialisable(raw()) @observableRef accessor metadata = emptyBoard.metadata;

  // Known on this device only

  /** Made here, and yet to reach the server. */
  @serialisable(raw()) @observableRef accessor pendingMoves: readonly MinigameMove[] = [];
  /** The board stays until its last moves are sent and the next one is there. */
  @serialisable() @observable accessor isWinSeen = false;
  @observableRef accessor board: readonly MinigameBoardTile[] = [];
  @observableRef accessor letterTiles: LetterTiles = {};
  /** The tile that waits for its partner; -1 for none. */
  @observable accessor memoryMatchFirstTileFlippedIndex = -1;
  @observable accessor memoryMatchBlockFlip = false;
  private readonly turning = new TurningTiles(this);
  private blockTimer: ReturnType<typeof setTimeout> | undefined;

  get isWordHunt(): boolean {
    return this.eventType === MinigameEventType.WordHunt;
  }

  // How the game stands

  get boardWidth(): number {
    return this.config.board_width;
  }
  get boardHeight(): number {
    return this.config.board_height;
  }
  /** Hearts or turns of the whole board. */
  get fuseLength(): number {
    return (this.isWordHunt ? this.config.fuse_length : this.config.turns_config?.target_turn_count) ?? 0;
  }
  get damage(): number {
    return this.state.damage;
  }
  get isCompleted(): boolean {
    return this.state.completed;
  }
  @computed get isLosing(): boolean {
    return this.damage >= this.fuseLength;
  }
  @computed get wordsFound(): BoardFields['words'] {
    return Object.fromEntries(Object.entries(this.words).filter(([, tiles]) => tiles.every(this.hasPressed)));
  }
  @computed get totalWordsFound(): number {
    return Object.keys(this.wordsFound).length;
  }
  @computed get isWinning(): boolean {
    const { number_of_words: wanted } = this.config;
    return wanted !== undefined && this.board.length > 0 && this.totalWordsFound >= wanted;
  }
  /** Lost, and the player has yet to choose what follows. */
  get isLost(): boolean {
    return this.isLosing && !this.isWinning && !this.isCompleted;
  }
  /** Hearts that are left. */
  get currentFuseLength(): number {
    return this.fuseLength - this.tileTotals.foundSparks;
  }
  get memoryMatchRemainingFlips(): number {
    return this.fuseLength - this.damage;
  }
  get memoryMatchPairsLeftToFind(): number {
    return (this.config.number_of_words ?? 0) - this.totalWordsFound;
  }
  get numberOfPendingMoves(): number {
    return this.pendingMoves.length;
  }
  get pairTileImages(): Readonly<Record<string, string>> | null {
    return this.config.pair_tile_urls ?? null;
  }
  get isExtraTurnsEnabled(): boolean {
    return this.config.extra_turns_enabled ?? false;
  }
  get extraTurnsCost(): number {
    return this.config.turns_config?.extra_turns_cost ?? 0;
  }
  get extraTurnsCount(): number {
    return this.config.turns_config?.extra_turns_count ?? 0;
  }
  /** Counted from 0. */
  get stage(): number {
    return Number.parseInt(String(this.metadata.stage), 10) || 0;
  }
  @computed get tileTotals() {
    const { board } = this;
    const tiles = [...this.moves, ...this.pendingMoves].map(({ p }) => board[p]);
    return {
      foundLetters: tiles.filter(tile => tile?.letter && tile.flipped).length,
      foundSparks: tiles.filter(tile => tile?.sparkType && !(tile.letter && tile.flipped)).length,
      totalLetters: Object.keys(this.letterTiles).length,
      totalSparks: this.sparks.length,
    };
  }

  // Its tiles

  readonly hasPressed = (index: number): boolean => this.board[index]?.flipped ?? false;
  readonly isSparkPosition = (index: number): boolean => this.sparkPlaces.has(index);
  /** Every word that goes through the tile; null where there is none. */
  readonly getTileWordAssociations = (index: number): readonly WordAssociation[] | null =>
    this.associations.get(index) ?? null;

  @computed private get sparkPlaces(): ReadonlySet<number> {
    return new Set(this.sparks);
  }
  @computed private get associations() {
    return associationsOf(this.words);
  }

  /** Builds the tiles anew, from the words and all moves. */
  @action recompute(): void {
    if (this.isWordHunt) this.recomputeWordHuntBoardState();
    else this.recomputeMemoryMatchBoardState();
    this.turning.clear();
  }
  @action recomputeWordHuntBoardState(): void {
    this.board = wordHuntTiles(this.readGrid(), this.isSparkPosition);
  }
  @action recomputeMemoryMatchBoardState(): void {
    const { board, waiting } = memoryMatchTiles(this.readGrid());
    this.board = board;
    this.memoryMatchFirstTileFlippedIndex = waiting;
  }
  private readGrid() {
    this.letterTiles = lettersOf(this.words);
    const { boardHeight, boardWidth, letterTiles } = this;
    return { size: boardWidth * boardHeight, letterTiles, moves: [...this.moves, ...this.pendingMoves] };
  }

  // What the server says

  /** Takes the server's document. Moves that it does not have yet stay on top, with what they cost. */
  @action handleServerUpdate(
    challengeId: number,
    eventType: MinigameEventType,
    document: object,
    shouldDropPendingMoves: boolean,
  ): void {
    const before = [...this.moves, ...this.pendingMoves];
    const { config, words } = this;
    const fields = readBoard(document, this);
    Object.assign(this, fields, { challengeId, eventType });
    this.pendingMoves = shouldDropPendingMoves ? [] : this.pendingMoves.filter(({ i, p }) => fields.moves[i]?.p !== p);
    const isOldGrid =
      this.board.length > 0 &&
      JSON.stringify([config, words]) === JSON.stringify([fields.config, fields.words]) &&
      isSameMoves(before, [...this.moves, ...this.pendingMoves]);
    // Tiles that are moving just now go on.
    if (!isOldGrid) this.recompute();
    this.addPendingDamage();
  }

  /** More turns were bought. */
  @action handleMemoryMatchRestoreGameUpdate({ state }: { readonly state?: unknown }): void {
    this.state = readState(state, this.state);
    this.addPendingDamage();
  }

  /** The server has taken the first moves of those that wait. */
  @action handleMoveSubmissionResult({ completed, total_damage }: MovesAnswer, accepted: number): void {
    this.moves = [...this.moves, ...this.pendingMoves.slice(0, accepted)];
    this.pendingMoves = this.pendingMoves.slice(accepted);
    const damage = total_damage ?? this.damage - this.pendingDamage;
    this.state = { ...this.state, completed, damage };
    this.addPendingDamage();
  }

  private get pendingDamage(): number {
    if (!this.isWordHunt) return this.pendingMoves.length;
    return this.pendingMoves.filter(({ p }) => this.isSparkPosition(p)).length;
  }
  /** The server knows nothing yet of what these moves cost, nor that one of them has won. */
  private addPendingDamage(): void {
    const { pendingDamage, state } = this;
    const completed = state.completed || (this.pendingMoves.length > 0 && this.isWinning);
    this.state = { ...state, completed, damage: state.damage + pendingDamage };
  }

  /** As they are sent: by their numbers. */
  trimAndGetPendingMovesForFlush(): Readonly<Record<number, MinigameMove>> {
    return Object.fromEntries(this.pendingMoves.map(move => [move.i, move]));
  }

  @action markCompleted(): void {
    this.state = { ...this.state, completed: true };
  }

  // Turning tiles over

  get isOver(): boolean {
    return this.isCompleted || this.isWinning || this.isLosing;
  }

  /** Flips of the event that this board has used and that the server has not taken yet. */
  get unbookedFlips(): number {
    return this.isWordHunt ? this.pendingMoves.length + this.turning.count : 0;
  }

  get isTurning(): boolean {
    return this.turning.count > 0;
  }
  /** Whether the tile may begin to turn over. From then on nobody else gets what it costs. */
  reserveFlip(tile: MinigameBoardTile): boolean {
    return this.turning.reserve(tile);
  }
  /** Answers whether the tile had a turn. */
  releaseFlip(tile: MinigameBoardTile): boolean {
    return this.turning.release(tile);
  }

  @action flipTile(tile: MinigameBoardTile): MinigameEventsFlipType {
    this.turning.release(tile);
    // A board that has come meanwhile has tiles of its own.
    if (tile.flipped || this.isOver || this.board[tile.index] !== tile) return MinigameEventsFlipType.RejectFlip;
    return this.isWordHunt ? this.flipTypeWordHunt(tile) : this.flipTypeMemoryMatch(tile);
  }

  private record(tile: MinigameBoardTile, damage: number): void {
    const i = this.moves.length + this.pendingMoves.length;
    this.pendingMoves = [...this.pendingMoves, { i, p: tile.index, t: TimeUtils.serverTime }];
    tile.flipped = true;
    if (damage > 0) this.state = { ...this.state, damage: this.damage + damage };
  }

  private flipTypeWordHunt(tile: MinigameBoardTile): MinigameEventsFlipType {
    const foundBefore = this.totalWordsFound;
    this.record(tile, tile.sparkType ? 1 : 0);
    const { isLosing, isWinning } = this;
    if (isWinning) this.markCompleted();
    const isWord = this.totalWordsFound > foundBefore;
    return huntFlipTypeOf({ isLosing, isSpark: Boolean(tile.sparkType), isWinning, isWord });
  }

  private flipTypeMemoryMatch(tile: MinigameBoardTile): MinigameEventsFlipType {
    if (this.memoryMatchBlockFlip) return MinigameEventsFlipType.RejectFlip;
    const first = this.board[this.memoryMatchFirstTileFlippedIndex];
    let result: MinigameEventsFlipType = MinigameEventsFlipType.NormalFlip;
    if (tile.letter && !first) this.memoryMatchFirstTileFlippedIndex = tile.index;
    if (tile.letter && first) {
      this.memoryMatchFirstTileFlippedIndex = -1;
      this.setMemoryMatchBlockFlipWithDelay(kCoupleRest);
      if (first.letter === tile.letter) result = MinigameEventsFlipType.WordCompletionFlip;
      else turnBackSoon(tile, first);
    }
    this.record(tile, 1);
    if (this.isWinning) {
      this.markCompleted();
      result = MinigameEventsFlipType.WinningFlip;
    }
    return this.isLosing ? MinigameEventsFlipType.LosingFlip : result;
  }

  @action setMemoryMatchBlockFlip(isBlocked: boolean): void {
    clearTimeout(this.blockTimer);
    this.memoryMatchBlockFlip = isBlocked;
  }
  setMemoryMatchBlockFlipWithDelay(milliseconds: number): void {
    this.setMemoryMatchBlockFlip(true);
    this.blockTimer = setTimeout(() => this.setMemoryMatchBlockFlip(false), milliseconds);
  }
}
