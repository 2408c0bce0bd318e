import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { FontNames, NeutralColors } from '../../theme/tokens';
import './texts/startOfGameTexts';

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

/** What a win brings. */
export const QuickPlayEventsWinStars = ({ count }: { count: number }) => (
  <View style={styles.row}>
    <Text style={styles.text}>{loc('lrm3_quick_play_win_stars_cell_text')}</Text>
    <QuickPlayEventsStars count={count} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', pointerEvents: 'none' },
  star: { width: 27, height: 27, resizeMode: 'contain' },
  text: { marginRight: 8, fontFamily: FontNames.museo700, fontSize: 15, color: NeutralColors.white },
});
