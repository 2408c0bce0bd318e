import { findPlays } from './findPlays';
import { codesOf } from './Move';
import { kRackSize, type LaidTile, type Position } from './replay';
import { placed, spell, type Spelling } from './spell';
import type { WordList } from './words/WordList';

type Found = Spelling & { readonly laid: readonly LaidTile[] };

/** How far down from the best word a bot may go. */
const kShareOfPlays = 0.25;

/** What a friendly player does now: an everyday word, seldom the best one; without a word other tiles, or a pass. */
export function chooseMove(
  position: Position,
  words: WordList,
  everyday: ReadonlySet<string>,
  random: () => number = Math.random,
) {
  const found = findPlays(position, position.turn, words).flatMap((laid): Found[] => {
    const spelling = spell(position, laid);
    return spelling ? [{ ...spelling, laid }] : [];
  });
  const known = found.filter(play => play.words.every(word => everyday.has(word)));
  const plays = (known.length > 0 ? known : found).sort((a, b) => b.points - a.points);
  const chosen = plays[Math.floor(random() * plays.length * kShareOfPlays)];
  if (chosen) {
    const { line, laid, words: spelled, points } = chosen;
    return { ...placed(position, line, laid), words: spelled, points };
  }
  const rack = position.racks[position.turn];
  return { ...(position.bag.length >= kRackSize ? codesOf.swap(rack) : codesOf.pass()), points: 0 };
}
