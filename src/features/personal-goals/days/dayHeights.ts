import { Dimensions } from 'react-native';

const kTitleHeight = 24;
/** Beyond it texts in boxes grow no further. */
const kLargestScale = 1.3;
export const kSegmentHeight = 28;
export const daysPadding = { paddingTop: 10, paddingBottom: 13, paddingHorizontal: 14, gap: 8 } as const;
/** Below the card. */
export const kDaysMargin = 12;

export const daysTitleHeight = (): number =>
  Math.round(kTitleHeight * Math.min(Math.max(Dimensions.get('window').fontScale, 1), kLargestScale));

/** How high the days stand in a list, with the gap below them. Lists lay out from it. */
export function getExpectedDaysHeight({ shouldShowDays }: { readonly shouldShowDays: boolean }): number {
  if (!shouldShowDays) return 0;
  const { gap, paddingBottom, paddingTop } = daysPadding;
  return paddingTop + daysTitleHeight() + gap + kSegmentHeight + paddingBottom + kDaysMargin;
}
