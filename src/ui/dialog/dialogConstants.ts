import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { ScreenSize } from '@/core/device/ScreenSize';
import { motion, radii, spacing } from '../theme/tokens';

/** Sizes, in points, and durations that dialogs, overlays and tooltips share. Scale factors hold for as long as the app runs. */

/** The screen that every dialog is designed for. */
const kDesignWidth = 375;
const referenceWidth = DeviceInfoService.usesTabletUI()
  ? kDesignWidth
  : Math.min(kDesignWidth, ScreenSize.screenWidth());

export const kDefaultDialogAnimationInDuration = motion.dialogIn.duration;
export const kDefaultDialogAnimationOutDuration = motion.dialogOut.duration;
export const kDefaultOverlayAnimationPerElementDuration = 250;

export const kCardBorderRadius = radii.dialog;

export const kStandardDialogSideMargin = spacing.dialogSide;
export const kStandardDialogWidth = kDesignWidth - 2 * kStandardDialogSideMargin;
/** Dialogs shrink as a whole on narrow screens and never grow. */
export const kStandardDialogScalingPercentage = Math.min(
  1,
  (referenceWidth - 2 * kStandardDialogSideMargin) / kStandardDialogWidth,
);

export const kStandardTooltipSideMargin = 10;
export const kStandardTooltipWidth = kDesignWidth - 2 * kStandardTooltipSideMargin;
export const kStandardTooltipScalingPercentage = Math.min(
  1,
  (referenceWidth - 2 * kStandardTooltipSideMargin) / kStandardTooltipWidth,
);

export const kOverlayWidth = kDesignWidth;
export const kOverlayHeight = 647;
export const kOverlayScalingPercentage = Math.min(
  1,
  ScreenSize.screenWidth() / kOverlayWidth,
  (ScreenSize.screenHeight() - ScreenSize.topBarHeight()) / kOverlayHeight,
);

export const kMinFontSize = 14;
export const kDialogTitleFontSize = 24;
export const kDialogMessageFontSize = 19;
export const kDialogSubtitleFontSize = 16;
export const kDialogLegalSubtextFontSize = 16;
export const kDialogBannerFontSize = 19;

export const kCloseButtonSize = 20;
export const kCloseButtonMargin = 16;

/** Art that stands over a card's top edge keeps clear of the close button. */
export const kDialogTopOverflowContentMaxHeight = 130;
export const kDialogTopOverflowContentMaxWidth = kStandardDialogWidth - 2 * kCloseButtonSize - 4 * kCloseButtonMargin;
export const kDialogTitleTopMargin = 45;
export const kDialogTitleTopMarginWithTopOverflow = 20;

export const kOverlayTitleFontSize = 30;
export const kOverlaySubTitleFontSize = 22;
export const kOverlayBodyTextFontSize = 19;
export const kOverlayBannerTextFontSize = 18;
