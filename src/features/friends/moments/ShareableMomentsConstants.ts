import { kStandardDialogScalingPercentage } from '@/ui/dialog/dialogConstants';
import { MomentColors } from '../featureColours';

/** Measures of the dialogs, in points. */
export const ShareableMomentsConstants = {
  highScoringWordDialogBorderColor: MomentColors.wordBorder,
  middleContentHeight: 315 * kStandardDialogScalingPercentage,
} as const;
