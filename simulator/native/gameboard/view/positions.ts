import type { GameboardLayout } from '@/core/bridge/GameboardReport';
import { kBlank } from '../../../rules/letters';
import type { Board } from '../Board';

export const shareOf = (rect: DOMRect, whole: DOMRect) => ({
  top: (rect.top - whole.top) / whole.height,
  left: (rect.left - whole.left) / whole.width,
  width: rect.width / whole.width,
  height: rect.height / whole.height,
});

const rectOf = (root: Element, selector: string) => root.querySelector(selector)?.getBoundingClientRect();

/** Where the script puts what it shows over the board: it covers the same area, also beside a tablet's panels. */
export function layoutOf(root: Element): GameboardLayout | undefined {
  const whole = root.getBoundingClientRect();
  /** A band over the whole width. */
  const between = (top: number, bottom: number) => new DOMRect(whole.left, top, whole.width, bottom - top);
  const [board, rack] = [rectOf(root, '.lens'), rectOf(root, '.rack')];
  // Where its tiles stand.
  const places = rectOf(root, '.rack > div');
  const goalsButton = rectOf(root, '.goals button');
  if (!board?.width || !rack || !places) return undefined;
  const aboveRack = between(board.bottom, rack.top);
  const parts = {
    boardViewport: board,
    board,
    rack: places,
    footer: between(rack.bottom, whole.bottom),
    powerupBar: rectOf(root, '.tools') ?? aboveRack,
    aboveRackBlockerProps: between(whole.top, rack.top),
    ...(goalsButton && { goalsButton }),
  };
  return Object.fromEntries(
    Object.entries(parts).map(([name, rect]) => [name, shareOf(rect, whole)]),
  ) as unknown as GameboardLayout;
}

/** Where the laid word lies, in shares of the whole area. */
export function placeOfWord(root: Element, { spelling }: Board) {
  const [first, last] = [spelling?.line[0], spelling?.line.at(-1)].map(
    square => rectOf(root, `[data-square="${square}"]`) ?? new DOMRect(),
  ) as [DOMRect, DOMRect];
  const word = new DOMRect(first.left, first.top, last.right - first.left, last.bottom - first.top);
  return shareOf(word, root.getBoundingClientRect());
}

export type Component = 'bonusTiles' | 'rackSecondTile' | 'startingTile';

/** Single parts, for the tour: squares as shares of the board itself, tiles of the rack as shares of the whole area. */
export function positionsOf(root: Element, { position, draft }: Board, components: readonly Component[]) {
  const board = rectOf(root, '.lens') ?? new DOMRect();
  const squareAt = (square: number) => shareOf(rectOf(root, `[data-square="${square}"]`) ?? new DOMRect(), board);
  const { bonuses, start } = position.layout;
  const isFree = (square: number) => !position.squares[square] && draft.laid.every(tile => tile.square !== square);
  const found: Readonly<Record<Component, () => object>> = {
    bonusTiles: () => ({
      bonusTilesPositionProps: bonuses.flatMap((bonusTileType, square) =>
        bonusTileType && isFree(square) ? { bonusTileType, bonusTilePositionProps: squareAt(square) } : [],
      ),
    }),
    startingTile: () => ({ startingTilePositionProps: squareAt(start) }),
    rackSecondTile: () => ({
      secondPieceLetter: draft.slots[1] === kBlank ? '' : draft.slots[1],
      secondPiecePositionProps: shareOf(
        rectOf(root, '[data-tile="slot-1"]') ?? new DOMRect(),
        root.getBoundingClientRect(),
      ),
    }),
  };
  return Object.assign({}, ...components.map(component => found[component]?.())) as object;
}
