import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { ButtonBaseProps } from '../../dialog/standard/ButtonBase';
import type { InventoryBarType } from '../../dialog/DialogInventoryBar';
import type { HeaderTexts } from '../../dialog/HeaderTexts';
import type { GradientPoint } from '../../theme/linearGradient';
import type { OverlayBannerProps } from './OverlayBanner';
import type { OverlayAnimationOverride } from './OverlayAnimationSequence';

/** What an overlay consists of. A text may be an element, such as one with highlighted parts. */
export interface StandardOverlayProps extends Pick<HeaderTexts, 'titleProps' | 'subtextProps'> {
  logoContent?: ReactNode;
  /** Stands on a ribbon that unfolds. */
  bannerText?: ReactNode;
  /** Unfolds in place of the usual ribbon. */
  bannerLottie?: OverlayBannerProps['bannerLottie'];
  /** Above the title. */
  subtitle?: ReactNode;
  title?: ReactNode;
  /** Below the title. */
  subtext?: ReactNode;

  /** The picture, the rewards or the slide show in the middle. */
  middleContent?: ReactNode;
  middleContentStyle?: StyleProp<ViewStyle>;
  /** Below it. */
  message?: ReactNode;

  buttonText?: ReactNode;
  onPress?: ButtonBaseProps['onPress'] | null;
  buttonProps?: ButtonBaseProps;
  secondaryButtonText?: ReactNode;
  onPressSecondary?: ButtonBaseProps['onPress'] | null;
  /** Runs before the overlay closes by its close button, a tap beside its content or the hardware's back button. */
  onClosePress?: () => unknown;
  /** The player leaves through the buttons only. */
  forceFlow?: boolean;

  animationOverrides?: readonly OverlayAnimationOverride[];
  /** In place of the velvet: from the top to the bottom unless `start` and `end` say otherwise. */
  backgroundGradientProps?: { colors: readonly string[]; start?: GradientPoint; end?: GradientPoint };
  /** Lies over the whole overlay, outside its layout: confetti. */
  extraAbsoluteContent?: ReactNode;
  inventoryBarType?: InventoryBarType;
  /** The overlay closes when the device goes offline, and this runs first. */
  onOfflineDismissal?: () => void;
  style?: StyleProp<ViewStyle>;
}
