import { findPlays } from './findPlays';
import type { LaidTile, Position, Seat } from './replay';
import { spell, type Spelling } from './spell';
import type { WordList } from './words/WordList';

export type Play = Spelling & { readonly laid: readonly LaidTile[] };

/** Every word that a player can lay now, the one that brings most first. */
export const rankedPlays = (position: Position, seat: Seat, words: WordList): Play[] =>
  findPlays(position, seat, words)
    .flatMap((laid): Play[] => {
      const spelling = spell(position, laid);
      return spelling ? [{ ...spelling, laid }] : [];
    })
    .sort((a, b) => b.points - a.points);
