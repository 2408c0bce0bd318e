import { kDefaultItemCardHeight, kDefaultItemCardWidth } from '../cards/CollectionItemCard';

export const kCardsInRow = 3;
/** Between cards at least. */
const kLeastGap = 8;

/** Three cards in a row: as wide as they are drawn, or narrower where they do not fit. */
export function gridLayout(width: number) {
  const cardWidth = Math.min(kDefaultItemCardWidth, Math.floor((width - (kCardsInRow + 1) * kLeastGap) / kCardsInRow));
  const gap = Math.floor((width - kCardsInRow * cardWidth) / (kCardsInRow + 1));
  return { cardWidth, gap: Math.min(gap, 24), rowHeight: kDefaultItemCardHeight + 14 };
}

/** Where the first cards lie, and how much room they take together. */
export function firstRowOf(width: number) {
  const { cardWidth, gap } = gridLayout(width);
  const row = kCardsInRow * cardWidth + (kCardsInRow - 1) * gap;
  return { left: Math.floor((width - row) / 2), width: row, height: kDefaultItemCardHeight };
}
