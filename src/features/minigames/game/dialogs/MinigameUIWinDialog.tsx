/*
 * Celebrates a completed stage: a sound on mount, a banner with the stage's number, a picture, and
 * the rewards coming in one by one before the button. Colours, banner and picture come from the
 * event, while the game only decides the wording of the title. The timing is split between the
 * overlay, which takes the entries for its own elements, and the rewards, which delay themselves
 * by their index. The two have to be tuned together for the order to hold.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { Sound } from '@/core/sound/Sound';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { ExplainedReward } from '@/features/rewards';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { Piece } from '@/ui/controls/Piece';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Rays } from '@/ui/layout/Rays';
import { particlesAnimation } from '@/ui/overlay/lottie/particlesAnimation';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { OverlayElement } from '@/ui/overlay/standard/OverlayElement';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { inkOf } from '../../event/inkOf';
import { nameOfReward } from '../../event/landing/nameOfReward';
import { RewardPicture } from '../../event/landing/RewardPicture';
import { rewardsOf } from '../../event/landing/stageOf';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventImageName } from '../../models/minigameNames';
import type { MinigameEventsGameModel } from '../board/MinigameEventsGameModel';
import { BoardColors } from '../featureColours';

export interface MinigameUIWinDialogProps {
  minigameEvent: MinigameEvent;
  game: MinigameEventsGameModel;
  /** From 0. */
  stageComplete: number;
}

/** Otto first, then what the stage brings, one after another, and then the way on. */
const kUntilRewards = 1000;
/**
 * Added for each reward by its index: the first starts at 1000 ms, the second at 1090, the third
 * at 1180.
 */
const kStagger = 90;
/**
 * Leaves time for the rewards to come in first: the last of three starts at 1180 ms. More rewards
 * or a longer stagger use up that gap.
 */
const kUntilButton = 1900;
/**
 * Kept outside the component so that each render passes the same array.
 */
const entries = [
  { element: OverlayElement.Title, entryDuration: 300 },
  { element: OverlayElement.MiddleContent, entryDuration: 300 },
  { element: OverlayElement.PrimaryButton, extraEntryDelay: kUntilButton },
];

/** What the player has won with a board. */
export const MinigameUIWinDialog = observer(function MinigameUIWinDialog({
  game,
  minigameEvent: event,
  stageComplete,
}: MinigameUIWinDialogProps) {
  const soundService = DependencyContainer.get(ServiceTypes.Sound);
  // The void makes the effect return undefined; React would take a returned value for a cleanup
  // function.
  useMountEffect(() => void soundService.playSound(Sound.MinigameEventsWinMoment));
  const { backgroundGradient, claimRewardBannerAnimation, ctaColor, ctaTextColor } = event.themeConfig;
  // Stages count from 0 but players count from 1, so stage 0 is shown as 1. The rewards below are
  // looked up with the number as it is.
  const banner = sprintf(loc('minigame_events_win_dialog_banner'), stageComplete + 1);
  const color = inkOf(event);
  // The default theme gets a ribbon drawn from views, the others their own animated banner. The
  // spread below passes the props of just one of the two, so they never appear together.
  const isPlain = claimRewardBannerAnimation === 'default';
  // May be missing, in which case the texts and rewards stand without a picture.
  const picture = event.getAssetSourceByKey(MinigameEventImageName.end_of_event_middle_content);
  return (
    <StandardOverlay
      forceFlow
      backgroundGradientProps={{ colors: [backgroundGradient.start, backgroundGradient.end] }}
      {...(isPlain
        ? { logoContent: <StageRibbon text={banner} /> }
        : { bannerText: banner, bannerLottie: event.bannerLottie })}
      title={
        <Text style={{ color }}>
          {loc(
            game.isWordHunt
              ? 'minigame_events_win_dialog_title_completed'
              : 'minigame_events_win_dialog_title_completed_memory_match',
          )}
        </Text>
      }
      middleContent={
        <View style={styles.middle}>
          <View style={styles.rays}>
            <Rays radius={kRays} count={20} colour={NeutralColors.white} opacity={0.22} />
          </View>
          {picture && <RemoteImage uri={picture.uri} resizeMode="contain" style={styles.otto} />}
          <Text style={[styles.yours, { color }]}>{loc('mystery_box_received')}</Text>
          <StageRewards event={event} stage={stageComplete} />
        </View>
      }
      extraAbsoluteContent={!isMotionReduced() && <Confetti />}
      buttonText={loc('minigame_events_win_dialog_continue')}
      buttonProps={{ style: { backgroundColor: ctaColor }, textProps: { style: { color: ctaTextColor } } }}
      animationOverrides={entries}
    />
  );
});

/**
 * The ribbon has a fixed size, so the text is held to one line and its scaling with the system's
 * font size is capped at 1.2.
 */
const StageRibbon = ({ text }: { text: string }) => (
  <Piece face={BoardColors.ribbon} back={BoardColors.ribbonBack} radius={18} light={0.7} style={styles.ribbon}>
    <FittingText numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.ribbonText}>
      {text}
    </FittingText>
  </Piece>
);

/**
 * Left out by the caller when the player has asked for reduced motion. It starts 400 ms late, and
 * its container lets touches through to the button beneath.
 */
const Confetti = () => (
  <View style={styles.confetti}>
    <OverlayLottie source={particlesAnimation} delay={400} style={styles.particles} />
  </View>
);

/** The same that the event's page has promised. */
const StageRewards = ({ event, stage }: { event: MinigameEvent; stage: number }) => (
  <View style={styles.rewards}>
    {rewardsOf(event, stage).map(({ product, quantity }, index) => (
      <ZoomInView key={product.product_identifier} animationConfig={{ delay: kUntilRewards + index * kStagger }}>
        <ExplainedReward productIdentifier={product.product_identifier} count={quantity}>
          <Piece face={NeutralColors.white} back={BoardColors.rewardBack} radius={16} style={styles.reward}>
            <View style={styles.picture}>
              <RewardPicture productId={product.product_identifier} />
            </View>
            <FittingText numberOfLines={2} maxFontSizeMultiplier={1.1} style={styles.name}>
              {nameOfReward(product, quantity)}
            </FittingText>
          </Piece>
        </ExplainedReward>
      </ZoomInView>
    ))}
  </View>
);

/**
 * The rays' box starts at 90 - 420 = -330, so the centre of a circle with this radius lies 90
 * below the top of the content, close to the middle of the picture, which is 196 high. The styles
 * read the value while the module loads, so it must be defined before them.
 */
const kRays = 420;

/**
 * Three rewards need 3 * 108 + 2 * 10 = 344 in width to share a row; in less room they wrap and
 * stay centred. The row's minimum height of 124 is a little more than one card's 118, so the
 * content keeps its height even without rewards.
 */
const styles = StyleSheet.create({
  ribbon: { width: 180, height: 36 },
  ribbonText: { fontFamily: FontNames.museo900, fontSize: 19, color: BoardColors.ribbonText, paddingHorizontal: 10 },
  middle: { alignItems: 'center', gap: 14 },
  rays: { position: 'absolute', top: 90 - kRays, pointerEvents: 'none' },
  otto: { width: 330, height: 196 },
  yours: { fontFamily: FontNames.museo300, fontSize: 19, marginTop: 18 },
  rewards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 10, minHeight: 124 },
  reward: { width: 108, height: 118 },
  picture: { width: 68, height: 62 },
  name: {
    fontFamily: FontNames.museo700,
    fontSize: 14,
    lineHeight: 17,
    textAlign: 'center',
    paddingHorizontal: 6,
    color: NeutralColors.quillInk,
  },
  confetti: { ...StyleSheet.absoluteFill, alignItems: 'center', paddingTop: '28%', pointerEvents: 'none' },
  particles: { width: 520, height: 280 },
});
