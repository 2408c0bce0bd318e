/*
 * Shows the way for the first move: an outlined starting square with a tooltip, and a hand that
 * carries the second tile of the rack there. Positions come as shares of their parent and are
 * turned into points with the measured size of one container. The step closes itself when the
 * positions do not come in time or when a valid word lies on the board, and the turn hook is asked
 * to end it too. Once a move exists, the target disappears and the hand fades.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import {
  type BoardPositionProps,
  GameboardPositionableContent,
} from '@/ui/dialog/blockers/GameboardPositionableContent';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialogAnimation } from '@/ui/dialog/standard/StandardDialogAnimation';
import { AccentColors } from '@/ui/theme/tokens';
import { NuxGuidedTourArrowTooltip } from '@/ui/tooltip/NuxGuidedTourArrowTooltip';
import { GameboardComponentKeys, useGameboardComponentPosition } from '../screens/useGameboardComponentPosition';
import { MoveHandToOffsetAnim } from './MoveHandToOffsetAnim';
import './texts/tourTexts';
import { TourStep } from './TourStep';
import { useBoardArea } from './useBoardArea';
import { useDismissAfterTurn } from './useDismissAfterTurn';

/**
 * Kept outside the component so that the hook gets the same array at every render.
 */
const components = [GameboardComponentKeys.StartingTile, GameboardComponentKeys.RackSecondTile];
/** Milliseconds. A step that is not drawn by then closes. */
const kPatience = 3000;

/** The second step: a hand carries a tile of the rack to the square on which every game begins. */
export const FirstMoveOnCenterDialog = observer(() => {
  const { layout, size, onLayout } = useBoardArea();
  const { attachedGame, hasValidMove } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  const positions = useGameboardComponentPosition(components);
  const start = positions?.startingTilePositionProps;
  const tile = positions?.secondPiecePositionProps;
  // Does not include size: the outline may appear before the container is measured, while the hand
  // waits for the offset.
  const isKnown = Boolean(layout && start && tile);
  useEndWithout(isKnown);
  useEndWith(hasValidMove);
  useDismissAfterTurn();

  const hasBegun = (attachedGame?.moves.length ?? 0) > 0;
  const viewport = layout?.boardViewport;
  // With a container 400 points wide, a tile at left 0.2 and a starting square at 0.5 of the
  // container, x is (0.5 - 0.2) * 400 = 120 points.
  const offset = size && viewport && start && tile && offsetBetween(tile, within(viewport, start), size);
  const letter = positions?.secondPieceLetter;
  // The square's width is a share of the viewport, so it takes one more factor than the tile's. In
  // a container of 400 points, a tile of 0.12 is 48 wide; a square of 0.1 in a viewport of 0.9 is
  // 36.
  const carried = letter !== undefined &&
    offset && {
      letter,
      side: (tile.width ?? 0) * size.width,
      sideOnBoard: (start.width ?? 0) * viewport.width * size.width,
    };
  // Stays below the hooks: they must run at every render, and the timer has to run just while
  // nothing is drawn.
  if (!isKnown) return null;
  return (
    <TourStep onLayout={onLayout}>
      {!hasBegun && (
        <GameboardPositionableContent {...viewport}>
          <GameboardPositionableContent {...start} style={styles.square}>
            <View style={styles.outline} />
            <View style={styles.above}>
              <StandardDialogAnimation style={styles.tooltip}>
                <NuxGuidedTourArrowTooltip description="first_move_on_center" />
              </StandardDialogAnimation>
            </View>
          </GameboardPositionableContent>
        </GameboardPositionableContent>
      )}
      {offset && (
        <MoveHandToOffsetAnim
          initialPositionProps={tile!}
          offsetX={offset.x}
          offsetY={offset.y}
          shouldFade={hasBegun}
          tile={carried || undefined}
        />
      )}
    </TourStep>
  );
});

function useEndWithout(isKnown: boolean): void {
  const dialogController = useDialogController();
  useEffect(() => {
    // Once the positions are known the cleanup has stopped the timer. Should they get lost again,
    // a new full wait begins.
    if (isKnown) return undefined;
    const timer = setTimeout(() => void dialogController?.dismiss(), kPatience);
    return () => clearTimeout(timer);
  }, [isKnown, dialogController]);
}

/** Players who lay words without touching the board never press the step away. */
function useEndWith(hasWord: boolean): void {
  const dialogController = useDialogController();
  useEffect(() => {
    if (hasWord) void dialogController?.dismiss();
  }, [hasWord, dialogController]);
}

type Corner = { readonly top: number; readonly left: number };
/**
 * A missing top or left counts as 0, the parent's own edge.
 */
const cornerOf = ({ top = 0, left = 0 }: BoardPositionProps): Corner => ({ top, left });

/** The corner of a part of the board's view, in shares of the container. */
const within = (
  outer: Required<Pick<BoardPositionProps, 'top' | 'left' | 'width' | 'height'>>,
  inner: BoardPositionProps,
) => {
  // A viewport at top 0.1 with height 0.6 and a square at 0.5 inside it give 0.1 + 0.5 * 0.6 = 0.4
  // of the container.
  const { top, left } = cornerOf(inner);
  return { top: outer.top + top * outer.height, left: outer.left + left * outer.width };
};

/** All from one measured container: positions on the screen would differ by notches and by what stands beside the board. */
const offsetBetween = (from: BoardPositionProps, to: Corner, { width, height }: { width: number; height: number }) => ({
  x: (to.left - cornerOf(from).left) * width,
  y: (to.top - cornerOf(from).top) * height,
});

/**
 * The outline is 135% of the square, so -17.5% centres it sideways, while -21.5% lifts it
 * slightly. The tooltip's 121.5% from the bottom is that same upper edge, plus a margin of 10
 * points.
 */
const styles = StyleSheet.create({
  square: { alignItems: 'center', justifyContent: 'center' },
  outline: {
    position: 'absolute',
    top: '-21.5%',
    left: '-17.5%',
    width: '135%',
    height: '135%',
    borderWidth: 3,
    borderRadius: 10,
    borderColor: AccentColors.merlot,
  },
  /** Its lower edge is where the tip of the tail goes. */
  above: { position: 'absolute', bottom: '121.5%', width: 282, height: 0, marginBottom: 10 },
  tooltip: { position: 'absolute', bottom: 0, width: 282 },
});
