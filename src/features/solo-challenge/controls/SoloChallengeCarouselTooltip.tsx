/*
 * Draws a coloured label with an upward arrow and a line of text, which the caller places through
 * style.
 */
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { AccentColors, Fonts, NeutralColors } from '@/ui/theme/tokens';
import '../texts/soloChallengeTexts';

/** Points up at the ladder among the features of home. */
export const SoloChallengeCarouselTooltip = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.label, style]}>
    <Image source={Images.icon_up_arrow} style={styles.arrow} />
    <Text style={styles.text}>{loc('lrm3_solo_series_ftue_tooltip_title')}</Text>
  </View>
);

/**
 * Only the left corners are round; the right edge is straight. Across the width of 270 go 18 of
 * padding, 18 of arrow, a gap of 12 and 210 of text, which leaves 12 free at the right.
 */
const styles = StyleSheet.create({
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    width: 270,
    paddingVertical: 10,
    paddingLeft: 18,
    gap: 12,
    borderTopLeftRadius: 50,
    borderBottomLeftRadius: 50,
    backgroundColor: AccentColors.merlot,
  },
  arrow: { width: 18, height: 48, resizeMode: 'stretch' },
  text: { ...Fonts.label2, width: 210, color: NeutralColors.white },
});
