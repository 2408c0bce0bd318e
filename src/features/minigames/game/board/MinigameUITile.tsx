/*
 * Shows one tile and runs what happens to it, with its movements kept in one TileMotion that lives
 * as long as the component. A press is either refused with a shake, or reserves the tile with the
 * game and starts the turn. Half a turn later, when the tile stands on its edge, the owner is
 * told, and the tile's flipped flag decides which face is seen. Hidden tiles of a won board take
 * the same way without a reservation. Separate effects reset the motion for another game or tile
 * and let the tile fall.
 */
import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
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
import { TileBurst } from './TileBurst';
import { TileFace } from './TileFace';
import { kHalfTurn, TileMotion } from './TileMotion';
import { kSpark, play, restingOpacity, useFoundWords, useTurnBack } from './tileReactions';

/** Between two tiles. */
const kTileGap = 3;

interface MinigameUITileProps {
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

/**
 * Counts from 1: index 7 on a board 5 wide is column 3, row 2. The label of a hidden tile does not
 * give away what lies beneath.
 */
function labelOf({ boardWidth }: MinigameEventsGameModel, { flipped, index, letter, sparkType }: MinigameBoardTile) {
  const place = [(index % boardWidth) + 1, Math.floor(index / boardWidth) + 1] as const;
  if (!flipped) return sprintf(loc('minigame_events_board_hidden_tile'), ...place);
  if (letter) return sprintf(loc('minigame_events_board_letter_tile'), ...place, letter);
  return sprintf(loc(sparkType ? 'minigame_events_board_spark_tile' : 'minigame_events_board_blank_tile'), ...place);
}

/** One tile of a board: it turns over, hops with its word, turns back or falls. */
export const MinigameUITile = observer(function MinigameUITile(props: MinigameUITileProps) {
  const { dropTileDelay, dropTileDistance, event, game, tile, tileSize } = props;
  // Created once by the initializer; a new one on each render would lose the running animations.
  const [motion] = useState(() => new TileMotion(restingOpacity(game, tile)));
  const [isBursting, setBursting] = useState(false);
  const burst = () => setBursting(true);
  useEffect(() => {
    // Another board has come, or the same one as the server has it.
    motion.reset(restingOpacity(game, tile));
    return () => motion.stop();
  }, [game, tile, motion]);
  useTurnBack(event, game, tile, motion);
  useFoundWords(event, game, tile, motion, burst);
  const press = useFlip(props, motion, burst);
  // Rows become a length here: 4 rows of 60 are a drop of 240.
  useFall(motion, dropTileDelay, dropTileDistance * tileSize, () => restingOpacity(game, tile));

  const styles = styleCache.getOrCreateStyle(tileSize);
  // The press area is a sibling of the moving face and lies above it, so it keeps its place and
  // size while the tile turns, shakes or hops.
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

/** Answers what a press does. When the board is won, the tile turns over by itself. */
function useFlip(props: MinigameUITileProps, motion: TileMotion, burst: () => void): () => void {
  const { event, flipAndFadeNow, game, onPressedTile, tile } = props;
  const around = DependencyContainer.get(ScreenStoreTypes.MinigameEventsGame);
  const turning = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A function, so that the lock and the resources are read at the moment of the press. Only word
  // flips need a resource left, and a tour lets through just the tile it points at.
  const canFlip = () =>
    (!event.isWordFlip || event.resourceAmount > 0) &&
    [-1, tile.index].includes(props.showFTUEHandAtIndex) &&
    !around.isLockedAnimationState;

  const flip = () => {
    // A pair bursts once both are found.
    if (tile.letter && event.isWordFlip) burst();
    // This sound comes as the turn starts; word flips play theirs at the half turn, in
    // noteFlipped. Once the game is winning, tiles turn over without it.
    if (event.isMemoryMatch && !game.isWinning) {
      play(tile.letter ? Sound.MemoryMatchTileMatchable : Sound.MinigameEventsFlipEmpty);
    }
    motion.flip(() => tile.flipped && !tile.letter && tile.sparkType && motion.fadeTo(kSpark));
    // If the board is won while this tile is still turning, flip runs a second time. Without this
    // the owner would be told twice.
    clearTimeout(turning.current);
    turning.current = setTimeout(() => {
      onPressedTile(tile);
      // On a won board the flag is set here, whatever the owner did with the press. Otherwise the
      // flag shows whether the press has turned the tile over, and only then is it noted.
      if (flipAndFadeNow) runInAction(() => (tile.flipped = true));
      else if (tile.flipped) noteFlipped(event, game, tile);
    }, kHalfTurn);
  };
  const flipNow = useEffectEvent(() => {
    if (flipAndFadeNow && !tile.flipped) flip();
  });
  useEffect(() => flipNow(), [flipAndFadeNow]);
  useEffect(
    () => () => {
      // A tile that goes away in mid-turn must neither report its press later nor keep its
      // reservation.
      clearTimeout(turning.current);
      game.releaseFlip(tile);
    },
    [game, tile],
  );
  return () => {
    // canFlip is asked first, so that a press it refuses reserves nothing. The owner still hears
    // of a refused press, at once instead of after the half turn.
    if (canFlip() && game.reserveFlip(tile)) return flip();
    onPressedTile(tile);
    return motion.shake();
  };
}

function noteFlipped(event: MinigameEvent, game: MinigameEventsGameModel, tile: MinigameBoardTile): void {
  if (event.isWordFlip) play(flipSoundOf(tile));
  if (tile.letter || tile.sparkType) return;
  MinigameEventsTaxonomy.trackTileOutcomeMatchTypeBlankCleared(game, null, event.eventIdAndStageForTaxonomy);
}

/** `delay` comes once the tile falls, in milliseconds. */
function useFall(motion: TileMotion, delay: number | undefined, distance: number, opacityAtRest: () => number): void {
  // Only the change between falling and not falling starts or undoes a fall; another delay or
  // distance alone does not. A delay of 0 still counts as falling.
  const isFalling = delay !== undefined;
  const fall = useEffectEvent(() => {
    if (!isFalling) return undefined;
    motion.fall(delay, distance);
    return () => motion.reset(opacityAtRest());
  });
  useEffect(() => fall(), [isFalling]);
}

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

/**
 * For a tile of 60 the padding is 1.5 on each side and the face 57, so two neighbouring faces lie
 * 3 apart.
 */
const styleCache = new StyleCache((size: number) =>
  StyleSheet.create({
    place: { width: size, height: size, padding: kTileGap / 2 },
    face: { width: size - kTileGap, height: size - kTileGap, pointerEvents: 'none' },
  }),
);
