/*
 * Draws the settings button of a header from two pictures, one at rest and one under the finger.
 */
import { StyleSheet, type ImageStyle, type StyleProp } from 'react-native';
import '../texts/uiTexts';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { ImageButton } from './ImageButton';
import type { PressHandler } from './TouchableHandle';

interface SettingsButtonProps {
  onPress?: PressHandler;
  /** Belongs to the picture. */
  style?: StyleProp<ImageStyle>;
}

/** The gear in a header. */
export const SettingsButton = ({ onPress, style }: SettingsButtonProps) => (
  <ImageButton
    accessibilityLabel={loc('header_settings')}
    hitSlop={8}
    normal={Images.button_settings_off}
    pressed={Images.button_settings_on}
    onPress={onPress}
    imageStyle={[styles.image, style]}
  />
);

/**
 * The caller's `style` comes after this and may resize the picture; the press area reaches 8
 * beyond the button either way.
 */
const styles = StyleSheet.create({ image: { width: 40, height: 28 } });
