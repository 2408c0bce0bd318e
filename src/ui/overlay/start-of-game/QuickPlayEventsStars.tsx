/*
 * Draws `maxCount` pictures side by side, the first `count` of them shining and the rest empty: 3
 * of 5 gives three and two. Without a maximum there are no empty places, and a count above the
 * maximum is cut off there.
 */
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Images } from '@/assets/images';

interface QuickPlayEventsStarsProps {
  /** Those that shine. */
  count: number;
  /** With the places of those that do not. */
  maxCount?: number;
  starImage?: ImageSourcePropType;
  emptyImage?: ImageSourcePropType;
  starStyle?: StyleProp<ImageStyle>;
  starContainerStyle?: StyleProp<ViewStyle>;
}

/** A row of stars, earned or to be earned. */
export const QuickPlayEventsStars = ({
  count,
  maxCount = count,
  starImage = Images.qpe_icon_star_xsmall,
  emptyImage = Images.qpe_icon_stars_empty,
  starStyle,
  starContainerStyle,
}: QuickPlayEventsStarsProps) => (
  <View style={[styles.row, starContainerStyle]}>
    {Array.from({ length: maxCount }, (_, place) => (
      <Image key={place} source={place < count ? starImage : emptyImage} style={[styles.star, starStyle]} />
    ))}
  </View>
);

/**
 * Touches pass through the row. The caller's styles come after these and can replace the size.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', pointerEvents: 'none' },
  star: { width: 27, height: 27, resizeMode: 'contain' },
});
