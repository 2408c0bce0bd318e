/*
 * Provides the white ground for content, either whole or as an upper and a lower piece, with the
 * caller's style applied last.
 */
import { PixelRatio, StyleSheet, View, type ViewProps } from 'react-native';
import { boxShadows, MainColors, radii, ShadowStyles, spacing } from '../theme/tokens';

/** What is read lies on a card. */
export const Card = ({ style, ...props }: ViewProps) => <View {...props} style={[styles.card, style]} />;

/** The upper piece of a card in two. */
export const CardTop = ({ style, ...props }: ViewProps) => <View {...props} style={[styles.top, style]} />;

/** The lower piece of a card in two. */
export const CardBottom = ({ style, ...props }: ViewProps) => <View {...props} style={[styles.bottom, style]} />;

/**
 * Rounded to whole device pixels: at a ratio of 2, a gap of 8.4 would become 8.5.
 */
const gap = PixelRatio.roundToNearestPixel(spacing.cardGap);
const { card: radius } = radii;

/**
 * The two pieces have no margin where they meet and no padding of their own, unlike the whole
 * card. `boxShadow` follows the spread so that it wins over one in there.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: gap,
    padding: 11,
    borderRadius: radius,
    backgroundColor: MainColors.cardBackground,
    ...ShadowStyles.card,
    boxShadow: boxShadows.card,
  },
  top: {
    marginTop: gap,
    borderTopLeftRadius: radius,
    borderTopRightRadius: radius,
    backgroundColor: MainColors.cardBackground,
    ...ShadowStyles.cardTop,
  },
  bottom: {
    marginBottom: gap,
    borderBottomLeftRadius: radius,
    borderBottomRightRadius: radius,
    backgroundColor: MainColors.cardBackground,
    ...ShadowStyles.cardBottom,
    boxShadow: boxShadows.card,
  },
});
