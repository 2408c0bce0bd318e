import { observer } from 'mobx-react-lite';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { BoxPicture, getBoxTitle } from '@/features/rewards';
import { FadeInView } from '@/ui/animation/fadeViews';
import { MoveToOffsetView } from '@/ui/animation/MoveToOffsetView';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { kOverlayWidth } from '@/ui/dialog/dialogConstants';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingView } from '@/ui/layout/FittingView';
import { particlesAnimation } from '@/ui/overlay/lottie/particlesAnimation';
import type { LottiePlayerProps } from '@/ui/overlay/LottiePlayerProps';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { OverlayElement } from '@/ui/overlay/standard/OverlayElement';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { LeaderboardReward } from '../models/leaderboardAnswers';
import type { LeaderboardModel } from '../models/LeaderboardModel';
import '../texts/leaderboardTexts';
import { LeaderboardsResultsBanner } from './LeaderboardsResultsBanner';
import { LeaderboardsResultsCell } from './LeaderboardsResultsCell';
import { nearbyRows } from './nearbyRows';
import { kAroundContent, roomForContent } from './overlayRoom';
import { ResultMedal } from './ResultMedal';

export interface LeaderboardsResultsDialogProps {
  /** The week that is over. */
  leaderboard: LeaderboardModel;
  /** What the claim has brought. Without it nothing is said about rewards. */
  rewardResponse?: LeaderboardReward | undefined;
  onMount?: ((leaderboard: LeaderboardModel) => unknown) | undefined;
  onClick?: ((leaderboard: LeaderboardModel) => unknown) | undefined;
  /** Before scores. With it all players show theirs. */
  scoreIcon?: ImageSourcePropType | undefined;
  /** Above the player's place. */
  title?: string | undefined;
  lottieConfettiSource?: LottiePlayerProps['source'] | undefined;
}

/** In milliseconds: a medal first, then confetti, then the box falls, and last the rows. */
const kConfetti = 1250;
const kBox = 2150;
const kFall = 500;
const kRows = 2650;

const entry = [
  { element: OverlayElement.Subtitle, entryDuration: 450, extraEntryDelay: 250, scale: true },
  { element: OverlayElement.Title, entryDuration: 450, extraEntryDelay: 450, extraEntryDuration: 250, scale: true },
];
/** The button waits for the box and the rows. */
const longerMiddle = { element: OverlayElement.MiddleContent, extraEntryDuration: 2000 };

/** With less room medal and box are smaller. */
const kLow = 480;

/** How the player did last week. Its result is true once the player has pressed the button. */
export const LeaderboardsResultsDialog = observer(function LeaderboardsResultsDialog({
  leaderboard,
  rewardResponse,
  onMount,
  onClick,
  scoreIcon,
  title = loc('rewarded_leaderboards_results_dialog_title'),
  lottieConfettiSource = particlesAnimation,
}: LeaderboardsResultsDialogProps) {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const playerId = DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.vantrel_account_id;
  useMountEffect(() => void onMount?.(leaderboard));
  const hasReward = rewardResponse?.package_products !== undefined;
  /** Its contents came with an answer that got lost. */
  const isInInventory = !hasReward && Boolean(rewardResponse?.reward_package);
  const hasBox = hasReward || isInInventory;
  const box = hasBox ? economyStore.getPackageModel(rewardResponse?.reward_package)?.thumbnail_image : undefined;
  const currentUser = leaderboard.findUser(playerId);
  const room = roomForContent();
  const buttonText = loc(`rewarded_leaderboards_results_dialog_${hasReward ? 'with_rewards' : 'no_rewards'}_cta`);
  // Without motion there is nothing to wait for.
  const isWinner = hasBox && !isMotionReduced();
  const message = loc(`rewarded_leaderboards_results_${isInInventory ? 'in_inventory' : 'keep_playing'}`);
  return (
    <StandardOverlay
      subtitle={currentUser && title}
      title={currentUser ? <LeaderboardsResultsBanner leaderboardUser={currentUser} /> : title}
      message={rewardResponse && !hasReward && message}
      buttonText={buttonText}
      onPress={() => onClick?.(leaderboard)}
      // The box is opened with the button.
      forceFlow={hasReward}
      style={{ height: room + kAroundContent }}
      middleContent={
        <FittingView style={[styles.middle, { height: hasReward || !rewardResponse ? room : room - kMessage }]}>
          <View style={styles.content}>
            {isWinner && <Streamers />}
            {currentUser && <ResultMedal rank={currentUser.rank} width={room < kLow ? 108 : 180} />}
            <Rows {...{ leaderboard, playerId, scoreIcon }} delay={isWinner ? kRows : 0} />
            {hasBox && (
              <View>
                <FallingBox assetName={box} delay={isWinner ? kBox : 0} size={room < kLow ? 84 : 124} />
                {hasReward && <BoxName assetName={box} delay={isWinner ? kBox + kFall : 0} />}
              </View>
            )}
          </View>
        </FittingView>
      }
      extraAbsoluteContent={
        isWinner && (
          <OverlayLottie
            source={lottieConfettiSource}
            delay={kConfetti}
            resizeMode="cover"
            style={[StyleSheet.absoluteFill, styles.confetti]}
          />
        )
      }
      animationOverrides={isWinner ? [...entry, longerMiddle] : entry}
    />
  );
});

const Streamers = () => (
  <FadeInView animationConfig={{ delay: kConfetti, duration: 300 }} style={styles.streamers}>
    <Image source={Images.image_week_streamers} />
  </FadeInView>
);

type RowsProps = Pick<LeaderboardsResultsDialogProps, 'leaderboard' | 'scoreIcon'> & {
  playerId: number | undefined;
  delay: number;
};

const Rows = observer(function Rows({ delay, leaderboard, playerId, scoreIcon }: RowsProps) {
  const rows = nearbyRows(leaderboard.users, playerId);
  return (
    <FadeInView animationConfig={{ delay, duration: delay ? 200 : 0 }} style={styles.rows}>
      {rows.map((user, index) => (
        <LeaderboardsResultsCell
          key={user.plid}
          leaderboardUser={user}
          isFirst={index === 0}
          isLast={index === rows.length - 1}
          scoreIcon={scoreIcon}
        />
      ))}
    </FadeInView>
  );
});

interface FallingBoxProps {
  assetName: string | undefined;
  delay: number;
  size: number;
}

const FallingBox = ({ assetName, delay, size }: FallingBoxProps) => (
  <FadeInView animationConfig={{ delay, duration: 0 }} style={styles.box}>
    <MoveToOffsetView animationConfig={{ delay, duration: kFall, toValue: { x: 0, y: kDrop } }}>
      <BoxPicture assetName={assetName} phase="start" delay={delay} style={{ width: size, height: size }} />
    </MoveToOffsetView>
  </FadeInView>
);

const BoxName = ({ assetName, delay }: Omit<FallingBoxProps, 'size'>) => (
  <FadeInView animationConfig={{ delay, duration: delay ? 200 : 0 }}>
    <FittingText numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.boxName}>
      {sprintf(loc('rewarded_leaderboards_results_box'), getBoxTitle(assetName))}
    </FittingText>
  </FadeInView>
);

/** In points. */
const kDrop = 50;
const kMessage = 60;

const styles = StyleSheet.create({
  middle: { width: kOverlayWidth },
  content: { alignItems: 'center', width: 350, gap: 24, paddingBottom: 6 },
  rows: { width: 334 },
  box: { alignItems: 'center', marginTop: -kDrop, marginBottom: kDrop - 20 },
  boxName: {
    marginTop: -4,
    fontFamily: FontNames.museo500,
    fontSize: 17,
    lineHeight: 21,
    color: NeutralColors.white,
    textAlign: 'center',
  },
  confetti: { pointerEvents: 'none' },
  /** Around the medal and behind all else. */
  streamers: { position: 'absolute', top: -28, left: -20, pointerEvents: 'none' },
});
