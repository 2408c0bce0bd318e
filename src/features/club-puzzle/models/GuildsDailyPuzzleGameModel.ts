import { action, computed, observable, observableRef } from 'mobx';
import { GuildsDailyPuzzleBoardModel } from './GuildsDailyPuzzleBoardModel';
import { GuildsDailyPuzzleMoveModel } from './GuildsDailyPuzzleMoveModel';
import { GuildsDailyPuzzleGameState, GuildsDailyPuzzleMoveType } from './puzzleNames';
import type { GameRecord } from './puzzleRecords';

/** As many letters as the words here can have. */
const kAlphabet = 26;

/** A player's puzzle: its board, what they have played on it, and what they type. */
export class GuildsDailyPuzzleGameModel {
  @observableRef accessor board: GuildsDailyPuzzleBoardModel | undefined;
  @observableRef accessor moves: readonly GuildsDailyPuzzleMoveModel[] = [];
  @observable accessor currentGuess = '';
  /** In seconds. */
  @observable accessor ends_at = 0;
  @observable accessor state: GuildsDailyPuzzleGameState = GuildsDailyPuzzleGameState.NotStarted;
  @observable accessor streak = 0;
  @observableRef accessor power_ups: GameRecord['power_ups'];
  @observableRef accessor rewards_config: GameRecord['rewards_config'];

  constructor({ board, ends_at, moves, power_ups, rewards_config, state, streak }: GameRecord) {
    this.board = board && new GuildsDailyPuzzleBoardModel(board);
    this.moves = moves.map(move => new GuildsDailyPuzzleMoveModel(move));
    this.ends_at = ends_at;
    this.state = state;
    this.streak = streak;
    this.power_ups = power_ups;
    this.rewards_config = rewards_config;
  }

  /** What the server knows takes the place of what the device knows, down to the last move. */
  @action update(record: GameRecord): void {
    const { board, moves } = record;
    if (board && this.board) this.board.update(board);
    else this.board = board && new GuildsDailyPuzzleBoardModel(board);
    this.moves = moves.map((move, place) => {
      const held = this.moves[place];
      const isSame = held?.record.data === move.data && held.type === move.type && held.index === move.index;
      return isSame ? held : new GuildsDailyPuzzleMoveModel(move);
    });
    this.ends_at = record.ends_at;
    this.state = record.state;
    this.streak = record.streak;
    this.power_ups = record.power_ups;
    this.rewards_config = record.rewards_config;
  }

  @action addMove(move: GuildsDailyPuzzleMoveModel): void {
    if (this.moves.some(({ index }) => index === move.index)) {
      throw new Error(`Move already exists for index: ${move.index}`);
    }
    this.moves = [...this.moves, move];
  }

  @computed get guessMoves(): readonly GuildsDailyPuzzleMoveModel[] {
    return this.moves.filter(({ type }) => type === GuildsDailyPuzzleMoveType.Move);
  }
  get numForesightPowerupMoves(): number {
    return this.moves.length - this.guessMoves.length;
  }

  /** The row in play. After a win it is that of the word. */
  @computed get currentActiveRowIndex(): number {
    const { guesses = 1, winningWord = '' } = this.board ?? {};
    return Math.min(guesses - 1, this.guessMoves.filter(({ moveData }) => moveData !== winningWord).length);
  }

  @computed get areAllLettersRevealed(): boolean {
    const seen = [this.board?.winningWord ?? '', ...this.moves.map(({ moveData }) => moveData)];
    return new Set(seen.join('')).size >= kAlphabet;
  }

  @action addLetterToGuess(letter: string): void {
    const { guesses = 0, letters = 0 } = this.board ?? {};
    if (letter.length > 1 || this.currentGuess.length >= letters || this.guessMoves.length >= guesses) return;
    this.currentGuess += letter.toUpperCase();
  }
  @action removeLetterFromGuess(): void {
    this.currentGuess = this.currentGuess.slice(0, -1);
  }
  @action clearCurrentGuess(): void {
    this.currentGuess = '';
  }
}
