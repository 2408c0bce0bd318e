/*
 * Counts a drafted tile in analytics. Whether the time had run out decides the phylum, and the
 * game's id goes along as text only where there is one: for undefined the spread adds no attribute
 * at all.
 */
import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

export const WordRivalsFeatureTaxonomy = {
  draft: 'draft',
  player: 'player',
  timeOut: 'time_out',
  wordRivals: 'word_rivals',
} as const;

const { draft, player, timeOut, wordRivals } = WordRivalsFeatureTaxonomy;

export class WordRivalsTaxonomy {
  /** `duration` in seconds. */
  static trackTileDrafted = (letter: string, hasTimedOut: boolean, duration: number, gameId: number | undefined) =>
    count({
      counter: wordRivals,
      kingdom: draft,
      phylum: hasTimedOut ? timeOut : Taxonomy.success,
      family: player,
      genus: letter,
      value: duration,
      ...(gameId !== undefined && { attribute: String(gameId) }),
    });
}
