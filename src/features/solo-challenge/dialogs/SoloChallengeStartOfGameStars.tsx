/*
 * Gives the shared row of stars the large mastery images and a default size. Other view props,
 * such as style, go to the View around the row.
 */
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Images } from '@/assets/images';
import { QuickPlayEventsStars } from '@/ui/overlay/start-of-game/QuickPlayEventsStars';

interface SoloChallengeStartOfGameStarsProps extends ViewProps {
  /** Stars that the player has earned. */
  count: number;
  /**
   * Places in the row, earned or not.
   */
  maxCount: number;
  starContainerStyle?: StyleProp<ViewStyle>;
  /**
   * Applied after the default and wins over it: a width of 50 gives stars of 50 by 72.
   */
  starStyle?: StyleProp<ImageStyle>;
}

/** The stars of a goal: gold, or a place for one. */
export const SoloChallengeStartOfGameStars = ({
  count,
  maxCount,
  starContainerStyle,
  starStyle,
  ...viewProps
}: SoloChallengeStartOfGameStarsProps) => (
  <View {...viewProps}>
    <QuickPlayEventsStars
      count={count}
      maxCount={maxCount}
      starImage={Images.icon_star_mastery_large_on}
      emptyImage={Images.icon_star_mastery_large_off}
      starContainerStyle={starContainerStyle}
      starStyle={[styles.star, starStyle]}
    />
  </View>
);

const styles = StyleSheet.create({ star: { width: 70, height: 72, marginHorizontal: 6 } });
