import { stackedPlaces } from '@/ui/layout/stackedPlaces';
import type { StoreSection } from '../models/storeItems';

/** The store opens at any league: the list knows how high each is before it is drawn. All in points. */
export const kItemsPerRow = 4;
export const kGuildsStoreCardBorderWidth = 2;
export const kGuildsStoreCardHorizontalPadding = 12;
/** Above a card the badge of its league stands out. */
export const kCardTop = 14;
export const kBandHeight = 42;
export const kRowHeight = 104;
export const kRowGap = 10;
export const kPanelTop = 11;
const kPanelBottom = 14;
export const kSeparatorHeight = 42;

/** A league without goods says so in one line. */
export const kEmptyHeight = 30;

export function panelHeight({ data }: StoreSection): number {
  const rows = Math.ceil(data.length / kItemsPerRow);
  const content = rows === 0 ? kEmptyHeight : rows * kRowHeight + (rows - 1) * kRowGap;
  return kPanelTop + content + kPanelBottom;
}

/** Where the leagues lie. */
export const placesOf = (sections: readonly StoreSection[], hasSeparators: boolean) =>
  stackedPlaces(
    sections.map((section, index) => {
      const isLast = index === sections.length - 1;
      return kCardTop + kBandHeight + panelHeight(section) + (hasSeparators && !isLast ? kSeparatorHeight : 0);
    }),
  );
