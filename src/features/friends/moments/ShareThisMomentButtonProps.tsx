/*
 * Builds the label and press handler that a moment's dialog spreads into its props, so that a
 * press starts the store's sharing with the same moment and number.
 */
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { ColorPalette } from '@/ui/theme/tokens';
import './texts/momentTexts';
import type { Moment } from './moments';
import { momentsStore } from './ShareableMomentsUIStore';

/** The main button of a moment's dialog. */
export const ShareThisMomentButtonProps = (moment: Moment, value: number) => ({
  buttonText: (
    <>
      <Image source={Images.icon_share} style={styles.icon} /> {loc('shareable_moments_dialog_share_text')}
    </>
  ),
  onPress: () => void momentsStore().onSharePress(moment, value),
});

/**
 * The icon sits inline in the label's text, so it is shifted down by 4 points to line up with the
 * words.
 */
const styles = StyleSheet.create({
  icon: { width: 22, height: 22, tintColor: ColorPalette.DialogBlueButton, transform: [{ translateY: 4 }] },
});
