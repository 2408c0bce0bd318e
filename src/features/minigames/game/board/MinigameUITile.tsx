import { compareStructural, reaction, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, follow, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { Sound, type SoundName } from '@/core/sound/Sound';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { StyleCache } from '@/ui/theme/StyleCache';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import type { MinigameBoardTile } from './MinigameBoardTile';
import type { MinigameEventsGameModel } from './MinigameEventsGameModel';
import { pairTileNameOf } from './pairTileNameOf';
import { TileBurst } from './TileBurst';
import { TileFace } from './TileFace';
import { kHalfTurn, TileMotion } from './TileMotion';

/** Between two tiles. */
export const kTileGap = 3;
/** The tiles that differ are heard a moment after they begin to turn back. */
const kUntilMismatchSound = 50;

const kFoundPair = 0.6;
const kSpark = 0.5;

export interface MinigameUITileProps {
  tile: MinigameBoardTile;
  game: MinigameEventsGameModel;
  event: MinigameEvent;
  onPressedTile: (tile: MinigameBoardTile) => void;
  /** The board is won: what is still hidden turns over. */
  flipAndFadeNow: boolean;
  /** In milliseconds, and in rows. */
  dropTileDelay: number | undefined;
  dropTileDistance: number;
  /** The tile that a tour points at; -1 for none. */
  showFTUEHandAtIndex: number;
  /** With the gap to the next one. */
  tileSize: number;
}

const play = (sound: SoundName) => void DependencyContainer.get(ServiceTypes.Sound).playSound(sound);

/** The words through a tile, and which of them are complete. */
const wordStatesOf = (game: MinigameEventsGameModel, { index }: MinigameBoardTile) =>
  (game.getTileWordAssociations(index) ?? []).map(({ letterWordIndex, word }) => ({
    found: game.words[word]!.every(game.hasPressed),
    letterWordIndex,
    word,
  }));
const isAllFound = (states: ReturnType<typeof wordStatesOf>) => states.every(({ found }) => found);

/** How pale a tile is that has been turned over and is done with. */
function restingOpacity(game: MinigameEventsGameModel, tile: MinigameBoardTile): number {
  if (!tile.flipped) return 1;
  // Found letters are gold instead.
  if (tile.letter) return !game.isWordHunt && isAllFound(wordStatesOf(game, tile)) ? kFoundPair : 1;
  return tile.sparkType ? kSpark : 1;
}

function labelOf({ boardWidth }: MinigameEventsGameModel, { flipped, index, letter, sparkType }: MinigameBoardTile) {
  const place = [(index % boardWidth) + 1, Math.floor(index / boardWidth) + 1] as const;
  if (!flipped) return sprintf(loc('minigame_events_board_hidden_tile'), ...place);
  if (letter) return sprintf(loc('minigame_events_board_letter_tile'), ...place, letter);
  return sprintf(loc(sparkType ? 'minigame_events_board_spark_tile' : 'minigame_events_board_blank_tile'), ...place);
}

/** One tile of a board: it turns over, hops with its word, turns back or falls. */
export const MinigameUITile = observer(function MinigameUITile(props: MinigameUITileProps) {
  const { dropTileDelay, dropTileDistance, event, flipAndFadeNow, game, onPressedTile, tile, tileSize } = props;
  const around = DependencyContainer.get(ScreenStoreTypes.MinigameEventsGame);
  const [motion] = useState(() => new TileMotion(restingOpacity(game, tile)));
  const [isBursting, setBursting] = useState(false);
  const turning = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stage = event.eventIdAndStageForTaxonomy;

  const canFlip = () =>
    (!event.isWordFlip || event.resourceAmount > 0) &&
    [-1, tile.index].includes(props.showFTUEHandAtIndex) &&
    !around.isLockedAnimationState;

  const flipTile = () => {
    if (tile.letter) setBursting(true);
    if (event.isMemoryMatch && !game.isWinning) {
      play(tile.letter ? Sound.MemoryMatchTileMatchable : Sound.MinigameEventsFlipEmpty);
    }
    motion.flip(() => tile.flipped && !tile.letter && tile.sparkType && motion.fadeTo(kSpark));
    clearTimeout(turning.current);
    turning.current = setTimeout(() => {
      onPressedTile(tile);
      if (flipAndFadeNow) runInAction(() => (tile.flipped = true));
      if (!tile.flipped || flipAndFadeNow) return;
      if (event.isWordFlip) play(flipSoundOf(tile));
      if (!tile.letter && !tile.sparkType) {
        MinigameEventsTaxonomy.trackTileOutcomeMatchTypeBlankCleared(game, null, stage);
      }
    }, kHalfTurn);
  };
  const press = () => {
    if (canFlip() && game.reserveFlip(tile)) return flipTile();
    onPressedTile(tile);
    return motion.shake();
  };

  useEffect(() => {
    // Another board has come, or the same one as the server has it.
    motion.reset(restingOpacity(game, tile));
    return () => {
      clearTimeout(turning.current);
      game.releaseFlip(tile);
      motion.stop();
    };
  }, [game, tile]);

  useEffect(
    () =>
      follow(
        'MinigameUITile.shouldUnflip',
        () => tile.shouldUnflip,
        isDue => {
          if (!isDue) return;
          motion.turnBack();
          if (tile.shouldPlayUnflipSound) setTimeout(() => play(Sound.MemoryMatchNonMatching), kUntilMismatchSound);
          setTimeout(() => {
            runInAction(() => {
              tile.flipped = false;
              tile.shouldUnflip = false;
            });
            MinigameEventsTaxonomy.trackTileOutcomeMatchTypeNoMatch(game, pairTileNameOf(game, tile), stage);
          }, kHalfTurn);
        },
      ),
    [game, tile],
  );

  useEffect(() => {
    let before = wordStatesOf(game, tile);
    if (!tile.letter || isAllFound(before)) return undefined;
    return reaction(
      () => wordStatesOf(game, tile),
      now => {
        if (!tile.flipped) return;
        const found = now.findLast((state, index) => state.found && !before[index]?.found);
        before = now;
        if (!found) return;
        const resting = isAllFound(now) ? restingOpacity(game, tile) : undefined;
        if (game.isWordHunt) return motion.hop(found.letterWordIndex, found.word.length, resting);
        // One of the two is heard.
        if (found.letterWordIndex === 0) play(Sound.MemoryMatchTwoMatching);
        setBursting(true);
        MinigameEventsTaxonomy.trackTileOutcomeMatchTypeRevealMatch(game, pairTileNameOf(game, tile), stage);
        return motion.hop(0, found.word.length, resting);
      },
      { equals: compareStructural },
    );
  }, [game, tile]);

  useEffect(() => {
    if (flipAndFadeNow && !tile.flipped) flipTile();
  }, [flipAndFadeNow]);

  const isFalling = dropTileDelay !== undefined;
  useEffect(() => {
    if (!isFalling) return undefined;
    motion.fall(dropTileDelay, dropTileDistance * tileSize);
    return () => motion.reset(restingOpacity(game, tile));
  }, [isFalling]);

  const styles = styleCache.getOrCreateStyle(tileSize);
  return (
    <View style={styles.place}>
      <Animated.View style={[styles.face, motion.style]}>
        <TileFace tile={tile} game={game} event={event} size={tileSize - kTileGap} />
        <DebugText tile={tile} />
      </Animated.View>
      {isBursting && <TileBurst event={event} size={tileSize} onEnd={() => setBursting(false)} />}
      <BetterTouchableOpacity
        accessibilityLabel={labelOf(game, tile)}
        activeOpacity={1}
        // Its neighbours begin right beside it.
        hitSlop={0}
        debounceDuration={400}
        onPress={press}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
});

function flipSoundOf({ letter, sparkType }: MinigameBoardTile): SoundName {
  if (letter) return Sound.MinigameEventsFlipLetter;
  return sparkType ? Sound.MinigameEventsFlipHeart : Sound.MinigameEventsFlipEmpty;
}

/** What lies beneath, for developers. */
const DebugText = observer(function DebugText({ tile }: Pick<MinigameUITileProps, 'tile'>) {
  const { debugViewsEnabled } = DependencyContainer.get(ScreenStoreTypes.MinigameEventsGame);
  const isAllowed = debugViewsEnabled && DependencyContainer.find(DomainStoreTypes.Debug)?.supportsDebugMenu;
  if (!isAllowed || tile.flipped) return null;
  return <Text style={debugStyles.text}>{tile.letter ?? (tile.sparkType ? '[!]' : '')}</Text>;
});

const debugStyles = StyleSheet.create({
  text: {
    position: 'absolute',
    top: 2,
    left: 4,
    fontFamily: FontNames.museo700,
    fontSize: 11,
    color: NeutralColors.white,
  },
});

const styleCache = new StyleCache((size: number) =>
  StyleSheet.create({
    place: { width: size, height: size, padding: kTileGap / 2 },
    face: { width: size - kTileGap, height: size - kTileGap, pointerEvents: 'none' },
  }),
);
