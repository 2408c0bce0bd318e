import type { Layout } from '../../rules/Layout';

export type Frame = { readonly width: number; readonly height: number; readonly top: number; readonly bottom: number };

/** How the board is laid out in the room that it has. Lengths are in points. */
export type Measures = {
  readonly isTablet: boolean;
  readonly hasTools: boolean;
  readonly hasLastWord: boolean;
  /** From edge to edge. */
  readonly width: number;
  readonly height: number;
  readonly padding: number;
  readonly gap: number;
  readonly square: number;
};

const kTabletWidth = 600;
/** What stands above, below and beside the board on a tablet. */
const kTablet = { above: 84, below: 95, beside: 62 };
/** Lower than this there is no room for the tools, or for the last word. */
const kToolsHeight = 740;
const kLastWordHeight = 680;
/** What the last word takes between seats and board. */
const kLastWordBand = 48;

export function measure({ width, height, top, bottom }: Frame, { width: columns, height: rows }: Layout): Measures {
  const isTablet = width >= kTabletWidth;
  const room = isTablet
    ? { width: width - 2 * kTablet.beside, height: height - top - bottom - kTablet.above - kTablet.below }
    : { width: width - 6, height: width - 6 };
  const [padding, gap] = isTablet ? [9, 3] : [5, 2];
  const inner = (count: number, length: number) => (length - 2 * padding + gap) / count - gap;
  const square = Math.min(inner(columns, room.width), inner(rows, room.height));
  const outer = (count: number) => count * (square + gap) - gap + 2 * padding;
  const hasBand = isTablet ? room.height - outer(rows) >= kLastWordBand : height >= kLastWordHeight;
  return {
    isTablet,
    hasTools: isTablet || height >= kToolsHeight,
    hasLastWord: hasBand,
    width: outer(columns),
    height: outer(rows),
    padding,
    gap,
    square,
  };
}

/** The left or upper edge of a square, by its column or row. */
export const offsetOf = ({ padding, gap, square }: Measures, index: number): number => padding + index * (square + gap);

/** The column or row that lies there; nothing outside of the board. */
export function indexAt({ padding, gap, square }: Measures, offset: number, count: number): number | undefined {
  const index = Math.floor((offset - padding + gap / 2) / (square + gap));
  return index >= 0 && index < count ? index : undefined;
}
