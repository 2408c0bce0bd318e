/*
 * Draws a whole board: a frame over a strip of shadow, the tiles in wrapping rows and, during a
 * tour, a hand above the tile it points at. The tiles run their own movements and learn from here
 * when and how far to fall and whether to turn over. A press comes back from a tile through one
 * callback, which drops it if a tour points elsewhere and otherwise hands it to the owner. Row and
 * column follow from a tile's index and the board's width.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnimatedFTUEHand, type AnimatedFTUEHandHandle } from '@/ui/tour/AnimatedFTUEHand';
import { Gradient } from '@/ui/layout/Gradient';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import { StyleCache } from '@/ui/theme/StyleCache';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { BoardColors } from '../featureColours';
import type { MinigameEvent } from '../../models/MinigameEvent';
import type { MinigameBoardTile } from './MinigameBoardTile';
import type { MinigameEventsGameModel } from './MinigameEventsGameModel';
import { MinigameUITile } from './MinigameUITile';

interface MinigameUIBoardProps {
  game: MinigameEventsGameModel;
  minigameEvent: MinigameEvent;
  onPressedTile: (tile: MinigameBoardTile) => void;
  shouldFlipRemainingTiles: boolean;
  shouldDropTiles: boolean;
  /** The tile that a tour points at; -1 for none. */
  showFTUEHandAtIndex: number;
  tileSize: number;
}

/** Around the tiles, on both sides together. */
export const kFrame = 14;
/**
 * The shadow strip sticks out this far below the frame. The board's bottom margin is as large,
 * which keeps that room free.
 */
const kBack = 5;
const kUntilFall = 1000;
/**
 * Each tile starts this much later than the one before it: tile 0 waits 1000 + 1 * 10 = 1010 ms,
 * tile 24 waits 1250.
 */
const kFallStagger = 10;
const kHandSize = 70;
/** Milliseconds before a tour's hand taps, and that the tap takes. */
export const kPointerAnimDelay = 830;
export const kPointerAnimDuration = 200;

/** Its finger lies on the tile. */
const handPlace = (index: number, boardWidth: number, step: number) => ({
  top: Math.floor(index / boardWidth) * step + 16,
  left: (index % boardWidth) * step + step / 4 + 3,
});

const kUsualBackground = 'event_board_bg';

/** A board in its frame. */
export const MinigameUIBoard = observer(function MinigameUIBoard(props: MinigameUIBoardProps) {
  const {
    game,
    minigameEvent: event,
    shouldDropTiles,
    shouldFlipRemainingTiles,
    showFTUEHandAtIndex,
    tileSize,
  } = props;
  const hand = useRef<AnimatedFTUEHandHandle>(null);
  // Written on each render, so that the callback below can keep an empty dependency list and still
  // see the newest props. A new callback on each render would defeat the memo that observer puts
  // around the tiles.
  const latest = useRef(props);
  latest.current = props;
  /** While a tour points at one tile, all others rest. */
  const onPressedTile = useCallback((tile: MinigameBoardTile) => {
    const { onPressedTile: press, showFTUEHandAtIndex: pointedAt } = latest.current;
    if (pointedAt !== -1 && pointedAt !== tile.index) return;
    if (pointedAt !== -1) hand.current?.stopAnimation();
    press(tile);
  }, []);
  // The hand is mounted by the same render that brings the index, and refs are filled before
  // effects run, so it can be started here.
  useEffect(() => {
    if (showFTUEHandAtIndex !== -1) hand.current?.startAnimation();
  }, [showFTUEHandAtIndex]);

  const { board, boardHeight, boardWidth, config } = game;
  const { gameboardBottomColor, gameboardTopColor, gameboardTopShadowColor } = event.themeConfig;
  const styles = styleCache.getOrCreateStyle(boardWidth * tileSize, boardHeight * tileSize, gameboardTopShadowColor);
  const background = event.getAssetSourceByKey((config.board_bg_url ?? '') || kUsualBackground);
  return (
    <View style={styles.board}>
      <View style={styles.back} />
      <Gradient colors={[gameboardTopColor, gameboardBottomColor]} style={styles.frame}>
        {background && <RemoteImage uri={background.uri} resizeMode="cover" style={StyleSheet.absoluteFill} />}
      </Gradient>
      <View style={styles.tiles}>
        {board.map(tile => {
          // Counted from the top. On a board 5 wide and 6 high, tile 7 is in row 1 and has 6 - 1 -
          // 1 = 4 rows to fall until it reaches the last one.
          const row = Math.floor(tile.index / boardWidth);
          return (
            <MinigameUITile
              key={tile.index}
              tile={tile}
              game={game}
              event={event}
              onPressedTile={onPressedTile}
              flipAndFadeNow={shouldFlipRemainingTiles}
              dropTileDelay={shouldDropTiles ? kUntilFall + (tile.index + 1) * kFallStagger : undefined}
              dropTileDistance={shouldDropTiles ? boardHeight - row - 1 : 0}
              showFTUEHandAtIndex={showFTUEHandAtIndex}
              tileSize={tileSize}
            />
          );
        })}
      </View>
      {showFTUEHandAtIndex !== -1 && (
        <AnimatedFTUEHand
          ref={hand}
          autoPlay
          size={kHandSize}
          style={[styles.hand, handPlace(showFTUEHandAtIndex, boardWidth, tileSize + 2)]}
        />
      )}
    </View>
  );
});

export const MinigameUIBoardWithTooltip = withTooltip(MinigameUIBoard);

/**
 * The factory reads kRadius, which is declared below it, so no style may be asked for while this
 * module still loads. Half of kFrame, 7, goes to each side of the tiles.
 */
const styleCache = new StyleCache((width: number, height: number, shadow: string) =>
  StyleSheet.create({
    board: { width: width + kFrame, height: height + kFrame, marginBottom: kBack },
    back: { ...StyleSheet.absoluteFill, top: kBack, bottom: -kBack, borderRadius: kRadius, backgroundColor: shadow },
    frame: {
      ...StyleSheet.absoluteFill,
      borderRadius: kRadius,
      borderWidth: 1,
      borderColor: BoardColors.frameEdge,
      overflow: 'hidden',
      boxShadow: `2px 2px 2px ${BoardColors.frameShadow}`,
    },
    tiles: { flexDirection: 'row', flexWrap: 'wrap', width, height, margin: kFrame / 2 },
    hand: { position: 'absolute' },
  }),
);
const kRadius = 14;
