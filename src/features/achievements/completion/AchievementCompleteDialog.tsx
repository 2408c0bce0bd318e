/*
 * Shows the card of a completed tier, the page counter and the pages that fly between them, while
 * a `CompletionSequence` decides what moves and when. The component finds its model and creates
 * the sequence once. Its refs hand the drawn views to the sequence, which measures them and
 * answers through animated values and observables that the render reads. So `play` starts in the
 * mount effect, when the refs are filled. Once it settles the dialog is dismissed, and an unmount
 * stops it. On a tour, `Explanation` adds the bubbles and the button that the sequence waits for.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { Animated, Image, Pressable, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loc } from '@/core/text/loc';
import { replaceString } from '@/core/utils/texts';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { useAnnouncement } from '@/ui/platform/announce';
import { particlesAnimation } from '@/ui/overlay/lottie/particlesAnimation';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { Doobers } from '@/ui/rewards/Doobers';
import { motion, spacing } from '@/ui/theme/tokens';
import { StandardTooltipsStyles } from '@/ui/tooltip/bubbles/StandardTooltipsStyles';
import { Tooltip } from '@/ui/tooltip/bubbles/Tooltip';
import { AchievementsHud } from '../hud/AchievementsHud';
import { AchievementCard } from '../list/AchievementCard';
import { AchievementCardModel } from '../models/AchievementCardModel';
import { AchievementTierModel } from '../models/AchievementTierModel';
import '../texts/achievementTexts';
import { CompletionSequence, kFlyingPages } from './CompletionSequence';

interface AchievementCompleteDialogProps {
  achievementId: number;
  /** Without it the last tier that is reached. */
  achievementTierIndex?: number | undefined;
  /** The dialog explains its parts, as it does the first time. */
  ftueEnabled?: boolean | undefined;
  /** The player’s pages before and after. */
  fromXp: number;
  toXp: number;
}

const kTag = 'AchievementCompleteDialog.ctor';

/** Developers see it for tiers that are still open, too. */
function reached(tier: AchievementTierModel): AchievementTierModel {
  // The tier is rebuilt from its JSON before it is marked, so that the store's own tier stays
  // open.
  if (tier.isCompleted) return tier;
  const copy = AchievementTierModel.fromJson(tier.toJSON());
  copy.markComplete();
  return copy;
}

function findModel({ achievementId, achievementTierIndex: index }: AchievementCompleteDialogProps) {
  const achievement = DependencyContainer.get(DomainStoreTypes.Achievements).getAchievement(achievementId);
  // Compared with `undefined`, because 0 is a valid index and names the first tier.
  const tier = index === undefined ? achievement?.lastCompletedTier : achievement?.getTier(index);
  if (achievement?.isDefined && tier) return new AchievementCardModel(reached(tier), achievement);
  // Reached when the achievement is missing or not defined, or has no such tier. The dialog then
  // draws nothing and is dismissed right after mounting.
  DependencyContainer.get(ServiceTypes.Logging).error(kTag, `Achievement ${achievementId} model is incomplete`);
  return undefined;
}

/** Shows what a completed tier has brought. The reward is the player’s already, and the dialog closes by itself. */
export const AchievementCompleteDialog = observer(function AchievementCompleteDialog(
  props: AchievementCompleteDialogProps,
) {
  const { achievementId, achievementTierIndex, ftueEnabled: isTour = false, fromXp, toXp } = props;
  const controller = useDialogController();
  // Kept from the first render, so that the card does not change under a running sequence when the
  // store does.
  const [model] = useState(() => findModel(props));
  const [sequence] = useState(() => new CompletionSequence({ achievementId, isTour, fromXp, toXp }));
  useMountEffect(() => {
    const { leaveBreadcrumb } = breadcrumbs({ achievementId, achievementTierIndex });
    leaveBreadcrumb('Achievement Complete Dialog Mounted');
    // Without a model there is nothing to play, and the resolved promise leads straight to the
    // dismissal.
    void (model ? sequence.play() : Promise.resolve()).then(() => {
      leaveBreadcrumb('Achievement Complete Dialog Dismissed');
      return controller?.dismiss();
    });
    // Stopping also releases a pause or a wait for the button; otherwise `play` would stay pending
    // after the dialog is gone.
    return () => {
      sequence.stop();
      leaveBreadcrumb('Achievement Complete Dialog Will Unmount');
    };
  });
  // Comes after the hooks, which must run in the same order on every render.
  if (!model) return null;
  const { top, bottom } = DeviceInfoService.safeArea();
  // `views` is a plain object, so the refs can write to it without causing a render. The layer and
  // the card are marked `collapsable={false}` because Android may otherwise flatten such views
  // away, and the sequence has to measure them. `way` is undefined until the flight has been
  // measured, and spreading it then adds no props.
  const { card, hud, views } = sequence;
  // At 0 the counter sits 140 points above its place, at 0.5 it is 70 above, and at 1 it has
  // arrived. With reduced motion it stays in place and only fades.
  const slide = hud.interpolate({ inputRange: [0, 1], outputRange: [isMotionReduced() ? 0 : kHidden, 0] });
  return (
    <Pressable
      accessible={false}
      onPress={sequence.hurry}
      style={[styles.screen, { paddingTop: top + 12, paddingBottom: bottom + 16 }]}
    >
      <View ref={view => void (views.layer = view)} collapsable={false} style={styles.column}>
        <Animated.View style={{ opacity: hud, transform: [{ translateY: slide }] }}>
          <AchievementsHud pages={sequence.pages} pageIconRef={view => void (views.hudPage = view)} />
        </Animated.View>
        <View style={[styles.stage, isTour && styles.aboveButton]}>
          <SparklingPlace growth={card}>
            <View ref={view => void (views.card = view)} collapsable={false}>
              <AchievementCard
                model={model}
                pageIconRef={view => void (views.cardPage = view)}
                rewardRef={reward => void (views.reward = reward)}
              />
            </View>
          </SparklingPlace>
        </View>
        <Doobers
          ref={doobers => void (views.doobers = doobers)}
          source={Images.icon_achievement_page}
          width={24}
          height={24}
          count={kFlyingPages}
          animationDuration={motion.coinFlight.duration}
          staggerDelay={motion.coinFlight.stagger}
          {...sequence.way}
          style={styles.flying}
        />
        {isTour && <Explanation sequence={sequence} />}
      </View>
      <DialogBackButtonHandler />
    </Pressable>
  );
});

interface SparklingPlaceProps {
  /** From 0 to 1. */
  readonly growth: Animated.Value;
  readonly children: ReactNode;
}

/**
 * One value drives both opacity and size. With reduced motion the scaling and the particles are
 * left out and the fade remains. The particles come before the children, so the card is drawn over
 * them.
 */
const SparklingPlace = ({ children, growth }: SparklingPlaceProps) => (
  <Animated.View style={[styles.card, { opacity: growth }, !isMotionReduced() && { transform: [{ scale: growth }] }]}>
    {!isMotionReduced() && (
      <OverlayLottie source={particlesAnimation} delay={500} resizeMode="contain" style={styles.sparks} />
    )}
    {children}
  </Animated.View>
);

/**
 * Ties the ids to each breadcrumb; every call passes a fresh copy of them.
 */
const breadcrumbs = (data: object) => ({
  leaveBreadcrumb: (name: string) => DependencyContainer.get(ServiceTypes.Logging).leaveBreadcrumb(name, { ...data }),
});

/**
 * Keyed by the step of the tooltip, whose type allows just these three numbers.
 */
const texts = {
  1: 'lrm3_achievement_complete_ftue_achievement_completed',
  2: 'lrm3_achievement_complete_ftue_achievement_reward',
  3: 'lrm3_achievement_complete_ftue_keep_playing',
} as const;

/**
 * Takes the place of `%s` in a text. `replaceString` answers a list of pieces, hence the key; as
 * the key is fixed, a text should hold `%s` no more than once.
 */
const page = () => <Image key="page" source={Images.icon_achievement_page} style={{ width: 22, height: 22 }} />;

/** What the sequence says of itself, and the button that leads on. */
const Explanation = observer(function Explanation({ sequence }: { sequence: CompletionSequence }) {
  // The button takes touches only while the sequence waits for it, not while it fades. The layer
  // is `box-none` and the bubble `none`, so taps beside the button still reach the screen behind
  // and hurry the sequence.
  const { bubble, button, isButtonEnabled, press, tooltip } = sequence;
  // The size turns the tooltip's point into style values. In a layer of 360 by 700, a first step
  // with y = 200 gets `bottom: 500`, so the bubble grows upwards from its arrow however long the
  // text is. With x = 100 the arrow is moved by 100 - 180 = -80 from the middle.
  const [{ height, width }, setSize] = useState({ height: 0, width: 0 });
  // The sequence clears the tooltip only after the button has faded out, so the label's return to
  // the other text is not seen.
  const isLast = tooltip?.step === 3;
  // Screen readers get the same text with the picture left out, as it has no words.
  useAnnouncement(tooltip && replaceString(loc(texts[tooltip.step]), '%s', () => '').join(''));
  return (
    <View
      pointerEvents="box-none"
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      style={StyleSheet.absoluteFill}
    >
      {tooltip && (
        <Animated.View
          pointerEvents="none"
          style={[
            styles.bubble,
            tooltip.step === 1 ? { bottom: height - tooltip.y } : { top: tooltip.y },
            { opacity: bubble },
          ]}
        >
          <Tooltip
            arrowPosition={tooltip.step === 1 ? 'bottom' : 'top'}
            arrowAlignment="center"
            arrowHorizontalOffset={tooltip.x - width / 2}
            backgroundStyle={[StandardTooltipsStyles.tooltipBackground, styles.bubbleFace]}
            tooltipTextStyle={StandardTooltipsStyles.tooltipText}
            tooltipText={replaceString(loc(texts[tooltip.step]), '%s', page)}
          />
        </Animated.View>
      )}
      <Animated.View pointerEvents={isButtonEnabled ? 'auto' : 'none'} style={[styles.button, { opacity: button }]}>
        <StandardPrimaryButton buttonSize="large" disabled={!isButtonEnabled} onPress={press}>
          {loc(isLast ? 'lrm3_achievement_complete_ftue_great' : 'lrm3_achievement_complete_ftue_continue')}
        </StandardPrimaryButton>
      </Animated.View>
    </View>
  );
});

/**
 * In points, above the counter's own place. It may stand below the component because it is read
 * only during a render, when the module has been evaluated.
 */
const kHidden = -140;

/**
 * `aboveButton` comes later in the style list than `stage`, so its padding of 110 replaces the 40.
 * The bubble has equal margins on both sides, which keeps its middle at half the layer's width,
 * from where the arrow's offset is counted. The particles reach 90 points past the card on each
 * side, 184 + 180 = 364 across.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, width: '100%', paddingHorizontal: spacing.listSide },
  column: { flex: 1, alignSelf: 'center', width: '100%', maxWidth: 430 },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: 40 },
  /** A bubble has room between the card and the button, also on the smallest phones. */
  aboveButton: { paddingBottom: 110 },
  card: { width: 184 },
  sparks: { position: 'absolute', top: -70, right: -90, bottom: -70, left: -90 },
  flying: { zIndex: 3 },
  bubble: { position: 'absolute', right: 12, left: 12, alignItems: 'center' },
  bubbleFace: { width: 'auto', maxWidth: 282, paddingVertical: 12, paddingHorizontal: 16 },
  button: { position: 'absolute', right: 0, bottom: 0, left: 0, alignItems: 'center' },
});
