import { observer } from 'mobx-react-lite';
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { FittingText } from '@/ui/platform/FittingText';
import { GoalFill } from '@/ui/progress/GoalFill';
import { PackageThumbnail } from '@/ui/progress/PackageThumbnail';
import { ProgressBar } from '@/ui/progress/ProgressBar';
import { RewardThumbnail } from '@/ui/progress/RewardThumbnail';
import { AccentColors, FontNames, NeutralColors, semantic, ShadowStyles } from '@/ui/theme/tokens';
import { EventStandingColors } from '../featureColours';
import type { ChallengeModel } from '../models/ChallengeModel';
import { ChallengeCountdown } from './ChallengeCountdown';

interface FillStyle {
  readonly backgroundColor?: string;
}

/** What the bar asks of an event. */
interface EventWithGoal {
  readonly progress: number;
  readonly goal: number;
  /** Tells how long the event still runs. */
  readonly challengeModel?: Pick<ChallengeModel, 'isExpired' | 'timeLeft'> | undefined;
  readonly completionBannerText?: string | undefined;
  readonly config?:
    | {
        readonly styles?:
          | {
              readonly progress_bar_container?: ViewStyle | undefined;
              readonly progress_bar_fill?: FillStyle | undefined;
              readonly progress_bar_fill_right?: FillStyle | undefined;
              readonly time_remaining?: TextStyle | undefined;
            }
          | undefined;
      }
    | null
    | undefined;
}

interface Prize {
  /** The box that there is to win. */
  mysteryBoxPackage?: object | null | undefined;
  /** What there is to win, where it is no box. */
  rewardImageSource?: ImageSourcePropType | undefined;
  secondaryRewardImageSource?: ImageSourcePropType | undefined;
}

interface EventInfoDialogProgressBarProps extends Prize {
  challenge: EventWithGoal;
  /** In place of the event's own. */
  customProgress?: number | undefined;
  customGoal?: number | undefined;
  /** Shows a full bar where the banner would stand. */
  forceProgressBar?: boolean | undefined;
  /** "puzzles", after the numbers. */
  progressNoun?: string | undefined;
  style?: StyleProp<ViewStyle>;
}

/** How far the player has come in an event, and what there is to win. Once the goal is reached, the prize has the place to itself. */
export const EventInfoDialogProgressBar = observer(function EventInfoDialogProgressBar({
  challenge,
  customProgress,
  customGoal,
  forceProgressBar = false,
  progressNoun = '',
  style,
  ...prize
}: EventInfoDialogProgressBarProps) {
  const progress = customProgress ?? challenge.progress;
  const goal = customGoal ?? challenge.goal;
  if (progress >= goal && !forceProgressBar) {
    return <Completed prize={prize} text={challenge.completionBannerText} style={style} />;
  }
  const { progress_bar_container, progress_bar_fill, progress_bar_fill_right, time_remaining } =
    challenge.config?.styles ?? {};
  const [left, right] = [progress_bar_fill?.backgroundColor, progress_bar_fill_right?.backgroundColor];
  return (
    <View style={[styles.running, style]}>
      <View style={styles.standing}>
        <View style={styles.texts}>
          <FittingText numberOfLines={1} style={styles.numbers}>
            {`${sprintf(loc('progress_of_goal'), progress, goal)} ${progressNoun}`.trim()}
          </FittingText>
          <ChallengeCountdown
            adjustsFontSizeToFit
            darkClock
            hideClock={false}
            numComponents={1}
            challengeModel={challenge.challengeModel}
            textStyle={[styles.time, time_remaining]}
          />
        </View>
        <ProgressBar
          progress={progress}
          goal={goal}
          renderBar={() => (
            <GoalFill colors={[left ?? semantic.progressFill[0], right ?? left ?? semantic.progressFill[1]]} />
          )}
          style={[styles.bar, progress_bar_container]}
        />
      </View>
      {hasPrize(prize) && <PrizePicture {...prize} size={kPrize} />}
    </View>
  );
});

interface CompletedProps {
  readonly prize: Prize;
  readonly text: string | undefined;
  readonly style: StyleProp<ViewStyle>;
}

const Completed = ({ prize, text, style }: CompletedProps) => (
  <View style={[styles.completed, style]}>
    {hasPrize(prize) && (
      <View style={styles.won}>
        <PrizePicture {...prize} size={kWon} />
      </View>
    )}
    <View style={styles.banner}>
      <Image source={Images.icon_checkmark_without_container} tintColor={NeutralColors.white} style={styles.check} />
      <FittingText numberOfLines={1} style={styles.bannerText}>
        {text}
      </FittingText>
    </View>
  </View>
);

const hasPrize = (prize: Prize) => Object.values(prize).some(Boolean);

const PrizePicture = ({
  mysteryBoxPackage,
  rewardImageSource,
  secondaryRewardImageSource,
  size,
}: Prize & { size: number }) => (
  <View style={{ width: size, height: size }}>
    {mysteryBoxPackage ? (
      <PackageThumbnail packageModel={mysteryBoxPackage} style={{ width: size, height: size }} />
    ) : (
      rewardImageSource && <RewardThumbnail imageSource={rewardImageSource} />
    )}
    {secondaryRewardImageSource && (
      <RewardThumbnail
        imageSource={secondaryRewardImageSource}
        style={[styles.secondary, { width: size / 2, height: size / 2 }]}
      />
    )}
  </View>
);

const [kPrize, kWon] = [66, 132];

const styles = StyleSheet.create({
  running: { flexDirection: 'row', alignItems: 'center', gap: 12, width: '100%', paddingHorizontal: 22 },
  standing: { flex: 1 },
  texts: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  numbers: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 16, color: NeutralColors.quillInk },
  time: { fontFamily: FontNames.museo500, fontSize: 14, color: NeutralColors.slate },
  bar: { width: '100%', height: 16, marginTop: 7, backgroundColor: semantic.tray },
  secondary: { position: 'absolute', left: -4, bottom: -2 },
  completed: { alignItems: 'center', width: '100%' },
  won: {
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    height: 142,
    backgroundImage: `radial-gradient(circle, ${EventStandingColors.glow}, transparent 62%)`,
  },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 7,
    width: '100%',
    height: 34,
    paddingHorizontal: 12,
    backgroundColor: AccentColors.leaf,
    ...ShadowStyles.card,
  },
  check: { width: 17, height: 17 },
  bannerText: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 17, color: NeutralColors.white },
});
