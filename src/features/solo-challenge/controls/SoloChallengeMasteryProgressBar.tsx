import { Image, type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { SegmentedProgressBar } from '@/ui/progress/SegmentedProgressBar';
import { motion } from '@/ui/theme/tokens';
import { type SoloGoal, starsOf } from '../models/goals';
import { kStarsPerGoal } from '../models/soloConstants';
import { Newcomer } from './Newcomer';

interface SoloChallengeMasteryProgressBarProps {
  goal: SoloGoal;
  /** How many of them show: others pop up when they are added. */
  stars?: number;
  /** They stand in a row, not around a portrait. */
  isStraight?: boolean;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
}

/** The stars of a goal, those that are still to be earned too. */
export const SoloChallengeMasteryProgressBar = ({
  goal,
  iconStyle,
  isStraight = false,
  stars = starsOf(goal),
  style,
}: SoloChallengeMasteryProgressBarProps) => (
  <SegmentedProgressBar
    goal={kStarsPerGoal}
    progress={stars}
    style={style}
    renderSegment={({ isSegmentComplete, segment }) => (
      // The three hang on the lower edge of a portrait.
      <View
        style={segment === 1 && !isStraight && styles.middle}
        {...(segment === 0 && {
          accessible: true,
          role: 'img',
          'aria-label': sprintf(loc('solo_series_stars_spoken'), stars),
        })}
      >
        <Image source={Images.icon_star_mastery_small_off} style={[styles.star, iconStyle]} />
        <Newcomer isThere={isSegmentComplete} pops delay={segment * motion.rewardPop.stagger} style={styles.earned}>
          <Image source={Images.icon_star_mastery_small_on} style={[styles.star, iconStyle]} />
        </Newcomer>
      </View>
    )}
  />
);

const styles = StyleSheet.create({
  star: { width: 27, height: 28, marginHorizontal: 0.5, filter: 'drop-shadow(0 1px 1.5px rgba(60,25,10,0.32))' },
  middle: { top: 4 },
  earned: { position: 'absolute' },
});
