/*
 * Turns changes in the observable state of a board into the motion and sound of one tile. One hook
 * waits for shouldUnflip, starts the turn back and clears the tile's flags half a turn later. The
 * other compares the states of the tile's words before and after a change and lets the tile hop
 * when one is newly complete. Both drive the TileMotion they are given, and both read their words
 * and style names through the same helpers.
 */
import { compareStructural, reaction, runInAction } from 'mobx';
import { useEffect, useEffectEvent } from 'react';
import { DependencyContainer, follow, ServiceTypes } from '@/core/container';
import { Sound, type SoundName } from '@/core/sound/Sound';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import type { MinigameBoardTile } from './MinigameBoardTile';
import type { MinigameEventsGameModel } from './MinigameEventsGameModel';
import { pairTileNameOf } from './pairTileNameOf';
import { kHalfTurn, type TileMotion } from './TileMotion';

/** The tiles that differ are heard a moment after they begin to turn back. */
const kUntilMismatchSound = 50;

const kFoundPair = 0.6;
export const kSpark = 0.5;

export const play = (sound: SoundName) => void DependencyContainer.get(ServiceTypes.Sound).playSound(sound);

/** The words through a tile, and which of them are complete. */
const wordStatesOf = (game: MinigameEventsGameModel, { index }: MinigameBoardTile) =>
  (game.getTileWordAssociations(index) ?? []).map(({ letterWordIndex, word }) => ({
    found: game.words[word]!.every(game.hasPressed),
    letterWordIndex,
    word,
  }));
/**
 * True for a tile without words as well, since every() holds for an empty list.
 */
const isAllFound = (states: ReturnType<typeof wordStatesOf>) => states.every(({ found }) => found);

/** How pale a tile is that has been turned over and is done with. */
export function restingOpacity(game: MinigameEventsGameModel, tile: MinigameBoardTile): number {
  if (!tile.flipped) return 1;
  // Found letters are gold instead.
  if (tile.letter) return !game.isWordHunt && isAllFound(wordStatesOf(game, tile)) ? kFoundPair : 1;
  return tile.sparkType ? kSpark : 1;
}

/** Two tiles that differ turn back. */
export function useTurnBack(
  event: MinigameEvent,
  game: MinigameEventsGameModel,
  tile: MinigameBoardTile,
  motion: TileMotion,
): void {
  const turnBack = (isDue: boolean) => {
    if (!isDue) return;
    motion.turnBack();
    if (tile.shouldPlayUnflipSound) setTimeout(() => play(Sound.MemoryMatchNonMatching), kUntilMismatchSound);
    // The flags change only after kHalfTurn, so the tile's letter stays face up in the state while
    // the turn begins. Both change in one action, so observers never see one without the other.
    // Setting shouldUnflip to false starts no second turn, as turnBack ignores false.
    setTimeout(() => {
      runInAction(() => {
        tile.flipped = false;
        tile.shouldUnflip = false;
      });
      const { eventIdAndStageForTaxonomy: stage } = event;
      MinigameEventsTaxonomy.trackTileOutcomeMatchTypeNoMatch(game, pairTileNameOf(game, tile), stage);
    }, kHalfTurn);
  };
  const unflip = useEffectEvent(turnBack);
  useEffect(
    () =>
      follow(
        'MinigameUITile.shouldUnflip',
        () => tile.shouldUnflip,
        isDue => unflip(isDue),
      ),
    [game, tile],
  );
}

/** A tile hops with each word that it completes, and bursts with its pair. */
export function useFoundWords(
  event: MinigameEvent,
  game: MinigameEventsGameModel,
  tile: MinigameBoardTile,
  motion: TileMotion,
  burst: () => void,
): void {
  const followWords = useEffectEvent(() => {
    let before = wordStatesOf(game, tile);
    if (!tile.letter || isAllFound(before)) return undefined;
    const hop = (now: typeof before) => {
      if (!tile.flipped) return;
      // A word counts as new if it is complete now and was not in `before`. If one press completes
      // two words through this tile, the last one decides the hop. A tile that is face down
      // returns earlier and leaves `before` alone, so its word is still new at the next change.
      const found = now.findLast((state, index) => state.found && !before[index]?.found);
      before = now;
      if (!found) return;
      const resting = isAllFound(now) ? restingOpacity(game, tile) : undefined;
      if (game.isWordHunt) return motion.hop(found.letterWordIndex, found.word.length, resting);
      // One of the two is heard.
      if (found.letterWordIndex === 0) play(Sound.MemoryMatchTwoMatching);
      burst();
      const { eventIdAndStageForTaxonomy: stage } = event;
      MinigameEventsTaxonomy.trackTileOutcomeMatchTypeRevealMatch(game, pairTileNameOf(game, tile), stage);
      return motion.hop(0, found.word.length, resting);
    };
    // wordStatesOf builds new objects on each run, so only a structural comparison keeps unrelated
    // presses from calling hop.
    return reaction(() => wordStatesOf(game, tile), hop, { equals: compareStructural });
  });
  useEffect(() => followWords(), [game, tile]);
}
