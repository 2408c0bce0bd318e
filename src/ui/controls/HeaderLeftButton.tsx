import '../texts/uiTexts';
import { useImperativeHandle, type Ref } from 'react';
import { Image, StyleSheet, useWindowDimensions, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { useHardwareBack } from '../platform/BackButtonInterceptor';
import { FittingText } from '../platform/FittingText';
import { Fonts, NeutralColors } from '../theme/tokens';
import { BetterTouchableOpacity } from './BetterTouchableOpacity';

/** What controls and dialogs ask of the navigation service. */
export interface ShellNavigation {
  navigateBack(): void;
  /** To the first screen, with every dialog closed. */
  dismissAllSecondaryScreensAndDialogs(): Promise<void>;
  /** Observable. */
  readonly isShowingWebViewModal: boolean;
}

interface HeaderLeftButtonHandle {
  handleBackEvent(dismissAll: boolean): void;
}

export interface HeaderLeftButtonProps {
  /** Where the way back leads, beside the arrow. */
  title?: string | undefined;
  /** Takes the place of going back: the screen leaves through the given service when it is ready to. */
  onPress?: ((dismissAll: boolean, navigationService: ShellNavigation) => unknown) | undefined;
  /** Called first on every way back. */
  onBackEventHandled?: (() => void) | undefined;
  imageStyle?: StyleProp<ImageStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  color?: string | undefined;
  ref?: Ref<HeaderLeftButtonHandle>;
}

/** The back arrow of a screen's header. While it is mounted, the hardware back button presses it. */
export function HeaderLeftButton({
  title,
  onPress,
  onBackEventHandled,
  imageStyle,
  containerStyle,
  color,
  ref,
}: HeaderLeftButtonProps) {
  const handleBackEvent = (dismissAll: boolean) => {
    onBackEventHandled?.();
    const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
    if (onPress) onPress(dismissAll, navigationService);
    else if (dismissAll) void navigationService.dismissAllSecondaryScreensAndDialogs();
    else navigationService.navigateBack();
  };
  useHardwareBack(() => {
    handleBackEvent(false);
    return true;
  });
  useImperativeHandle(ref, () => ({ handleBackEvent }));

  const { width, fontScale } = useWindowDimensions();
  const hasTitle = title !== undefined && width / fontScale >= kRoomForTitle;
  return (
    <BetterTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={title ?? loc('header_back')}
      debounceDuration={500}
      hitSlop={kSlop}
      onPress={() => handleBackEvent(false)}
      style={[styles.button, hasTitle && styles.wide, containerStyle]}
    >
      <Image
        source={Images.icon_back_off}
        style={[styles.arrow, hasTitle && styles.besideTitle, imageStyle, color !== undefined && { tintColor: color }]}
      />
      {hasTitle && (
        <FittingText numberOfLines={1} style={[styles.title, color !== undefined && { color }]}>
          {title}
        </FittingText>
      )}
    </BetterTouchableOpacity>
  );
}

const kArrowWidth = 15;
/** The width that the window needs, in points of usual text. With less, the screen's own title would have to move. */
const kRoomForTitle = 360;
/** The arrow is small, and what can be pressed is at least 44 points wide. */
const kSlop = { top: 10, right: 18, bottom: 10, left: 11 };

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    width: kArrowWidth,
    height: 24,
    marginLeft: 11,
    marginRight: 50,
  },
  wide: { width: 'auto', marginRight: 24 },
  arrow: { width: kArrowWidth, height: '100%' },
  besideTitle: { marginRight: 6 },
  title: { ...Fonts.label2, flexShrink: 1, color: NeutralColors.white },
});
