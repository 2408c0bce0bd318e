import type { GameboardLayout } from '@/core/bridge/GameboardReport';
import type { Board } from '../Gameboard';

const shareOf = (rect: DOMRect, whole: DOMRect) => ({
  top: (rect.top - whole.top) / whole.height,
  left: (rect.left - whole.left) / whole.width,
  width: rect.width / whole.width,
  height: rect.height / whole.height,
});

const page = () => new DOMRect(0, 0, innerWidth, innerHeight);
const rectOf = (root: Element, selector: string) => root.querySelector(selector)?.getBoundingClientRect();
/** A band over the whole width. */
const between = (top: number, bottom: number) => new DOMRect(0, top, innerWidth, bottom - top);

/** Where the script puts what it shows over the board. */
export function layoutOf(root: Element): GameboardLayout | undefined {
  const [board, rack] = [rectOf(root, '.lens'), rectOf(root, '.rack')];
  if (!board?.width || !rack) return undefined;
  const aboveRack = between(board.bottom, rack.top);
  const parts = {
    boardViewport: board,
    board,
    rack: between(rack.top, rack.bottom),
    footer: between(rack.bottom, innerHeight),
    powerupBar: rectOf(root, '.tools') ?? aboveRack,
    aboveRackBlockerProps: between(0, rack.top),
  };
  return Object.fromEntries(
    Object.entries(parts).map(([name, rect]) => [name, shareOf(rect, page())]),
  ) as unknown as GameboardLayout;
}

export type Component = 'bonusTiles' | 'rackSecondTile' | 'startingTile';

/** Single parts, for the tour: squares as shares of the board, tiles of the rack as shares of the window. */
export function positionsOf(root: Element, { position }: Board, components: readonly Component[]) {
  const board = rectOf(root, '.lens') ?? new DOMRect();
  const squareAt = (square: number) => shareOf(rectOf(root, `[data-square="${square}"]`) ?? new DOMRect(), board);
  const { bonuses, start } = position.layout;
  const found: Readonly<Record<Component, () => object>> = {
    bonusTiles: () => ({
      bonusTilesPositionProps: bonuses.flatMap((bonusTileType, square) =>
        bonusTileType ? { bonusTileType, bonusTilePositionProps: squareAt(square) } : [],
      ),
    }),
    startingTile: () => ({ startingTilePositionProps: squareAt(start) }),
    rackSecondTile: () => ({
      secondPiecePositionProps: shareOf(rectOf(root, '[data-tile="slot-1"]') ?? new DOMRect(), page()),
    }),
  };
  return Object.assign({}, ...components.map(component => found[component]?.())) as object;
}
