import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { loc } from '@/core/text/loc';
import '../texts/uiTexts';
import { useHardwareBack } from '../platform/BackButtonInterceptor';
import type { ShellNavigation } from './ShellNavigation';
import { ImageButton } from './ImageButton';

export interface HeaderLeftButtonHandle {
  handleBackEvent(dismissAll: boolean): void;
}

export interface HeaderLeftButtonProps {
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

  return (
    <ImageButton
      normal={Images.icon_back_off}
      pressed={Images.icon_back_off}
      accessibilityLabel={loc('header_back')}
      activeOpacity={0.5}
      hitSlop={10}
      onPress={() => handleBackEvent(false)}
      style={[styles.button, containerStyle]}
      imageStyle={[styles.arrow, imageStyle, color !== undefined && { tintColor: color }]}
    />
  );
}

const styles = StyleSheet.create({
  button: { width: 15, height: 24, marginLeft: 11, marginRight: 50 },
  arrow: { width: '100%', height: '100%' },
});
