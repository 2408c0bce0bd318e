import { kindOf, type Move } from '../../rules/Move';
import type { LaidTile, PlayedGame, Position, Seat } from '../../rules/replay';
import type { Spelling } from '../../rules/spell';
import type { WordList } from '../../rules/words/WordList';
import type { Draft } from './draft';

type BoardPlayer = { readonly id: number; readonly name?: string };

/** A game as the native part keeps it. */
export type BoardGame = PlayedGame & {
  readonly id: number;
  readonly create_type?: string;
  readonly created_at?: string;
  readonly users?: readonly BoardPlayer[];
};

/** What the board needs of the device around it. */
export type BoardPorts = {
  readonly games: {
    readonly all: readonly BoardGame[];
    subscribe(listener: () => void): () => void;
  };
  userId(): number | undefined;
  wordsFor(language: Position['language']): Promise<WordList>;
  /** Keeps the move in the copy of the games and brings it to the server. */
  send(move: Move): void;
  /** Asks for a game whose moves are not all there. */
  mend(gameId: number): void;
  now(): number;
};

/** What goes on: nothing, a word that has just been played, an ad after the own one. */
export type Phase = 'resting' | 'playing' | 'showingAd';

/** The open board, worked out anew after each change. */
export type Board = {
  readonly game: BoardGame;
  readonly position: Position;
  /** The player's own. */
  readonly seat: Seat;
  readonly draft: Draft;
  /** What the laid tiles spell. */
  readonly spelling?: Spelling | undefined;
  /** The tiles that the game wants the player to lay now: no others can be played. */
  readonly planned?: readonly LaidTile[] | undefined;
  readonly canPlay: boolean;
  readonly phase: Phase;
  /** It ended while the player looked on, who has not yet turned back to the board. */
  readonly hasJustEnded: boolean;
};

export const isOwnTurn = ({ position, seat, phase }: Pick<Board, 'phase' | 'position' | 'seat'>): boolean =>
  position.turn === seat && phase === 'resting' && !position.result && !position.isMoveOffered && !position.draft;

/** Tiles sink one after the other, then the points fly to the seat. */
export const kTileDelay = 40;
export const kFlight = 600;
const kSinking = 180;

export const playingTimeOf = (move: Move | undefined): number =>
  move && kindOf(move) === 'play' ? (move.text?.length ?? 0) * kTileDelay + kSinking + kFlight : kSinking;
