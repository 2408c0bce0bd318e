import { observer } from 'mobx-react-lite';
import {
  Image,
  StyleSheet,
  View,
  type HostInstance,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { semantic } from '../theme/tokens';
import '../texts/uiTexts';
import { GoalFill } from './GoalFill';
import { PackageThumbnail } from './PackageThumbnail';
import { ProgressBar } from './ProgressBar';
import { ProgressText } from './ProgressText';
import { RewardThumbnail } from './RewardThumbnail';

interface ProgressBarWithRewardProps {
  progress: number;
  goal: number;
  /** The colours of the fill, at its left and at its right end. */
  progressBarFillColor?: string | undefined;
  progressBarFillRightColor?: string | undefined;
  /** False where something stands at the right end. */
  roundedRight?: boolean | undefined;
  /** False while nobody knows them. */
  hasNumbers?: boolean | undefined;
  /** "points", after the numbers. */
  progressNoun?: string | undefined;
  /** Takes the place of the numbers once the goal is reached. */
  completedTextOverride?: string | undefined;
  /** False to keep the numbers all the same. */
  overrideProgressTextOnCompletion?: boolean | undefined;

  /** The box that there is to win, over the right end. */
  mysteryBoxPackage?: object | null | undefined;
  /** What there is to win, where it is no box. */
  rewardImageSource?: ImageSourcePropType | undefined;
  rewardThumbnailStyle?: StyleProp<ImageStyle>;
  secondaryRewardImageSource?: ImageSourcePropType | undefined;
  secondaryRewardImageStyle?: StyleProp<ImageStyle>;

  /** Lies on the bar's left end. Rewards can fly there. */
  progressBarImage?: ImageSourcePropType | undefined;
  progressBarImageStyle?: StyleProp<ImageStyle>;
  progressBarImageRef?: ((image: HostInstance | null) => void) | undefined;

  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

const [honey, coral] = semantic.progressFill;

/** How far the player has come, and what waits at the end. */
export const ProgressBarWithReward = observer(function ProgressBarWithReward({
  progress,
  goal,
  progressBarFillColor = honey,
  progressBarFillRightColor = progressBarFillColor === honey ? coral : progressBarFillColor,
  roundedRight,
  hasNumbers = true,
  progressNoun = '',
  completedTextOverride,
  overrideProgressTextOnCompletion = true,
  mysteryBoxPackage,
  rewardImageSource,
  rewardThumbnailStyle,
  secondaryRewardImageSource,
  secondaryRewardImageStyle,
  progressBarImage,
  progressBarImageStyle,
  progressBarImageRef,
  style,
  containerStyle,
  textStyle,
}: ProgressBarWithRewardProps) {
  const hasReward = Boolean(mysteryBoxPackage ?? rewardImageSource);
  const renderText = (shown: number) => {
    const isReplaced = completedTextOverride && overrideProgressTextOnCompletion && shown >= goal;
    const numbers = sprintf(loc('progress_of_goal'), shown, goal);
    return (
      <ProgressText style={textStyle}>
        {isReplaced ? completedTextOverride : `${numbers} ${progressNoun}`.trim()}
      </ProgressText>
    );
  };
  return (
    <View style={[styles.row, hasReward && styles.besideReward, containerStyle]}>
      <ProgressBar
        enableAnimation
        progress={progress}
        goal={goal}
        roundedRight={roundedRight}
        renderBar={() => <GoalFill colors={[progressBarFillColor, progressBarFillRightColor]} />}
        renderText={hasNumbers ? renderText : undefined}
        style={[styles.bar, style]}
      />
      {progressBarImage && (
        <Image
          ref={progressBarImageRef}
          source={progressBarImage}
          resizeMode="contain"
          style={[styles.image, progressBarImageStyle]}
        />
      )}
      {secondaryRewardImageSource && (
        <RewardThumbnail
          imageSource={secondaryRewardImageSource}
          style={[styles.secondaryReward, secondaryRewardImageStyle]}
        />
      )}
      {mysteryBoxPackage ? (
        <PackageThumbnail packageModel={mysteryBoxPackage} style={[styles.reward, rewardThumbnailStyle]} />
      ) : (
        rewardImageSource && (
          <RewardThumbnail imageSource={rewardImageSource} style={[styles.reward, rewardThumbnailStyle]} />
        )
      )}
    </View>
  );
});

const [kBar, kReward] = [18, 46];
/** The reward covers the end of the bar. */
const kOverlap = 12;
const middle = (height: number) => ({ position: 'absolute', top: (kBar - height) / 2 }) as const;

const styles = StyleSheet.create({
  row: { height: kBar, justifyContent: 'center' },
  besideReward: { paddingRight: kReward - kOverlap },
  bar: { width: '100%', height: kBar },
  image: { ...middle(26), left: -6, width: 26, height: 26 },
  reward: { ...middle(kReward), right: 0, width: kReward, height: kReward },
  secondaryReward: { ...middle(30), right: kReward - 8, width: 30, height: 30 },
});
