import { boxedGrowth } from '@/ui/platform/boxedText';

const kTitleHeight = 24;
export const kSegmentHeight = 28;
export const daysPadding = { paddingTop: 10, paddingBottom: 13, paddingHorizontal: 14, gap: 8 } as const;
/** Below the card. */
export const kDaysMargin = 12;

export const daysTitleHeight = (): number => Math.round(kTitleHeight * boxedGrowth());

/** How high the days stand in a list, with the gap below them. Lists lay out from it. */
export function getExpectedDaysHeight({ shouldShowDays }: { readonly shouldShowDays: boolean }): number {
  if (!shouldShowDays) return 0;
  const { gap, paddingBottom, paddingTop } = daysPadding;
  return paddingTop + daysTitleHeight() + gap + kSegmentHeight + paddingBottom + kDaysMargin;
}
