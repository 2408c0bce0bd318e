/*
 * Draws a prize as a picture at the given height, with a count in the lower right corner for
 * things that come in numbers.
 */
import { Image, StyleSheet, View } from 'react-native';
import { numberText } from '@/core/text/numberText';
import { RewardsCountBadge } from '@/features/economy';
import { StyleCache } from '@/ui/theme/StyleCache';
import { isBox, pictureOf, type Prize } from './prizes';

/** A box, or so many of something. */
export const PrizePicture = ({ prize, height }: { prize: Prize; height: number }) => {
  const { quantity } = prize;
  // A box shows no count even if it has a quantity. A quantity of 0 does get a badge, since the
  // check is against undefined.
  return (
    <View style={styleCache.getOrCreateStyle(height).place}>
      <Image source={pictureOf(prize)} resizeMode="contain" style={styles.picture} />
      {!isBox(prize) && quantity !== undefined && (
        <RewardsCountBadge count={numberText(quantity)} badgeStyle={styles.badge} badgeTextStyle={styles.count} />
      )}
    </View>
  );
};

/**
 * Sheets are kept by height, so that pictures of one size can share theirs. A height of 36 gives a
 * width of 40 (39.6 rounded).
 */
const styleCache = new StyleCache((height: number) =>
  StyleSheet.create({ place: { width: Math.round(height * 1.1), height } }),
);

const styles = StyleSheet.create({
  picture: { width: '100%', height: '100%' },
  badge: { bottom: -4, left: 'auto', right: -6, height: 20, minWidth: 24, padding: 3, borderRadius: 10 },
  count: { fontSize: 13, lineHeight: 15 },
});
