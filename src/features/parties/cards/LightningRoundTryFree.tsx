/*
 * Draws a small bubble with a fixed text. The caller's style stands behind the bubble's own, so it
 * can add a position or override padding and colour; left out, it changes nothing.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { loc } from '@/core/text/loc';
import { Bubble } from '@/ui/controls/Bubble';
import { AccentColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import '../texts/partyTexts';

/** Says on a cell of lightning rounds that the first one costs nothing. */
export const LightningRoundTryFree = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <Bubble
    value={loc('tvt_announcement_try_free')}
    fontSize={14}
    style={[styles.bubble, style]}
    textStyle={styles.text}
  />
);

const styles = StyleSheet.create({
  bubble: { paddingHorizontal: 8, borderWidth: 0, backgroundColor: AccentColors.powder },
  text: { fontFamily: FontNames.museo700, color: NeutralColors.white },
});
