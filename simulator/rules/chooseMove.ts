import { codesOf } from './Move';
import { rankedPlays } from './rankedPlays';
import { kRackSize, type Position } from './replay';
import { placed } from './spell';
import type { WordList } from './words/WordList';

/** How far down from the best word a friendly player may go. */
const kShareOfPlays = 0.25;

/** What a friendly player does now: an everyday word, seldom the best one; without a word other tiles, or a pass. */
export function chooseMove(
  position: Position,
  words: WordList,
  everyday: ReadonlySet<string>,
  random: () => number = Math.random,
  reach: number = kShareOfPlays,
) {
  const found = rankedPlays(position, position.turn, words);
  const known = found.filter(play => play.words.every(word => everyday.has(word)));
  const plays = known.length > 0 ? known : found;
  const chosen = plays[Math.floor(random() * plays.length * reach)];
  if (chosen) {
    const { line, laid, words: spelled, points } = chosen;
    return { ...placed(position, line, laid), words: spelled, points };
  }
  const rack = position.racks[position.turn];
  return { ...(position.bag.length >= kRackSize ? codesOf.swap(rack) : codesOf.pass()), points: 0 };
}
