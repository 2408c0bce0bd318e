import { useWindowDimensions } from 'react-native';
import { commonFontSize } from '@/ui/platform/commonFontSize';
import { spacing } from '@/ui/theme/tokens';
import { kCardPadding } from './profileStyles';

const kFontSize = 17;
/** What icon and edges take of a button in one half of a card. */
const kBesideTitle = 48;
/** A tablet's column is no wider. */
const kWidest = 390;

/** For the titles of two buttons that share a card's width. */
export function useHalfCardFontSize(titles: readonly string[]): number {
  const width = Math.min(useWindowDimensions().width, kWidest) - 2 * (spacing.listSide + kCardPadding);
  return commonFontSize(titles, kFontSize, width / 2 - kBesideTitle);
}
