import { Image, type ImageStyle, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { SegmentedProgressBar } from '@/ui/progress/SegmentedProgressBar';
import { type SoloGoal, starsOf } from '../models/goals';
import { kStarsPerGoal } from '../models/soloConstants';

interface SoloChallengeMasteryProgressBarProps {
  goal: SoloGoal;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
}

/** The stars of a goal, those that are still to be earned too. */
export const SoloChallengeMasteryProgressBar = ({ goal, iconStyle, style }: SoloChallengeMasteryProgressBarProps) => (
  <SegmentedProgressBar
    goal={kStarsPerGoal}
    progress={starsOf(goal)}
    style={style}
    renderSegment={({ isSegmentComplete, segment }) => (
      <Image
        source={isSegmentComplete ? Images.icon_star_mastery_small_on : Images.icon_star_mastery_small_off}
        // The three hang on the lower edge of a portrait.
        style={[styles.star, segment === 1 && styles.middle, iconStyle]}
        accessibilityLabel={segment === 0 ? sprintf(loc('solo_series_stars_spoken'), starsOf(goal)) : undefined}
      />
    )}
  />
);

const styles = StyleSheet.create({
  star: { width: 27, height: 28, marginHorizontal: 0.5, filter: 'drop-shadow(0 1px 1.5px rgba(60,25,10,0.32))' },
  middle: { top: 4 },
});
