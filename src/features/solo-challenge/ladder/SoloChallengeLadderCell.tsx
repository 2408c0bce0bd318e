/*
 * Draws one bot's row on a ladder and connects its button. The series store, found by the
 * challenge's id, turns goal, challenge and status into a `ctaStatus`, which steers the button,
 * the cooldown, the trophies and the all-stars label. `Bot` lays out the name, difficulty, last
 * result and trophies, and takes the cooldown as its child where there is room. Two width checks
 * shape the row: the default one tightens gaps and sizes, the one with `kTwoLines` folds the
 * texts. The button and the all-stars label share one press handler, which ends in `pressGoal`.
 */
import { computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useMemo, useRef } from 'react';
import { type HostInstance, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { useFilmOffer } from '@/features/ads';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { AccentColors, FontNames, MainColors, NeutralColors } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { SoloBotDifficultyImage } from '../controls/difficulty';
import { GoalCooldown } from '../controls/GoalCooldown';
import { Newcomer } from '../controls/Newcomer';
import { SoloChallengeButton } from '../controls/SoloChallengeButton';
import { SoloChallengeMasteryProgressBar } from '../controls/SoloChallengeMasteryProgressBar';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { SoloLadderColors } from '../featureColours';
import { attemptResultText } from '../models/attemptResultText';
import { botOf, configOf, type SoloGoal } from '../models/goals';
import type { SoloChallenge } from '../models/SoloChallenge';
import { SoloChallengeCtaStatus as Status } from '../models/SoloChallengeCtaStatus';
import { SoloChallengeUIUtils } from '../models/SoloChallengeUIUtils';
import { kSCLadderCellHeight } from '../models/soloConstants';
import { isBeaten, isNextUp, isWithinReach, SoloLadderCellStatus } from '../models/SoloLadderCellStatus';
import { GuildsTrophyRewardCapsuleWithTooltip } from '../slots';
import { countGoalViewed } from './countGoal';
import { kNextBot } from './movements';
import { pressGoal } from './pressGoal';
import { SoloChallengeLadderAvatar } from './SoloChallengeLadderAvatar';
import { tokenTooltipEventOf } from './tokenTooltip';
import { kWayWidth, WayUp } from './WayUp';
import './texts/ladderTexts';

const { AboutToComplete, AboutToCompleteMastery } = SoloLadderCellStatus;
const SoloChallengeButtonWithTooltip = withTooltip(SoloChallengeButton);

/** Up to this width, in points, a bot has two lines: its name, and how strong it is beside the last result. */
const kTwoLines = 375;

interface SoloChallengeLadderCellProps {
  challenge: SoloChallenge;
  goal: SoloGoal;
  /**
   * Picks the colour of the stripe and nothing else in this row.
   */
  tierIndex: number;
  status: SoloLadderCellStatus;
  /** How many of its stars show. */
  stars: number;
}

/** One bot of a ladder. */
export const SoloChallengeLadderCell = observer(function SoloChallengeLadderCell({
  challenge,
  goal,
  stars,
  status,
  tierIndex,
}: SoloChallengeLadderCellProps) {
  // The view of the button's icon, set by the button through `setIconRef` and handed to
  // `pressGoal`.
  const icon = useRef<HostInstance>(null);
  const action = useRef<HostInstance>(null);
  const series = DependencyContainer.get(ScreenStoreTypes.SoloChallengeCommon).selectStoreByChallengeId(
    challenge.challengeModel.id,
  );
  // Each tick of the clock asks for it anew.
  const offer = useMemo(
    () => computed(() => series.ctaStatusOf(goal, challenge, status)),
    [goal, challenge, status, series],
  );
  // The status may be worked out again at each tick, but the row renders for it only when the
  // outcome differs: a second less on the clock with the same status costs no render.
  const ctaStatus = offer.get();
  const isNext = isNextUp(status);
  const isOpen = isWithinReach(status);
  const isNarrow = useIsNarrow();
  const isTight = useIsNarrow(kTwoLines);
  const canReplay = ctaStatus !== Status.Continue && ctaStatus !== Status.MasteryCompleted;
  // Built once and placed in one of two spots: among the bot's texts, or below the button where
  // the row is tight. Where no cooldown applies this is false, which React leaves out.
  const cooldown = canReplay && isOpen && (
    <GoalCooldown goal={goal} isNarrow={isTight} style={isTight && styles.belowButton} />
  );
  // While a completion is still pending, the action stays away; it comes in when the status has
  // moved on.
  const isSettled = status !== AboutToComplete && status !== AboutToCompleteMastery;
  // Only the row of the next bot answers. The others pass undefined as the event, since a hook
  // can't be called under a condition. The asker gets the view as it is at that moment, which can
  // be null.
  useEventListener(
    isNext ? AppEvents.SoloChallengePlayButtonRefRequest : undefined,
    ({ refCallback }: { readonly refCallback: (view: HostInstance | null) => unknown }) => refCallback(action.current),
  );
  // Tied to the mount because the row renders again with each change of status, and those renders
  // are not further views.
  useMountEffect(() => countGoalViewed(series, { goal, ladder: challenge }));
  // Called in every row, whatever its status, to keep the order of hooks; the condition goes in as
  // an argument.
  useFilmOffer('SoloChallenge', ctaStatus === Status.WatchToEarn);
  // `icon.current` is read when the press happens. During the first render it would still be null.
  const press = () => pressGoal({ series, ladder: challenge, goal, icon: icon.current });
  // The ground, the stripe and the way come first, so the face and texts are drawn over them. The
  // first goal has no way below it and passes undefined for `lower`, which is different from
  // false, a way that is still closed.
  return (
    <View style={[styles.row, isNarrow && styles.narrow]}>
      <Newcomer isThere={isNext} duration={kNextBot} style={styles.fill}>
        <Gradient colors={SoloLadderColors.nextGround} style={styles.fill} />
        <View style={[styles.stripe, { backgroundColor: SoloChallengeUIUtils.getStripeColor(tierIndex) }]} />
      </Newcomer>
      <View style={styles.way}>
        <WayUp upper={isBeaten(status)} lower={goal.index > 0 ? isOpen : undefined} />
      </View>
      <View style={styles.face}>
        <SoloChallengeLadderAvatar challenge={challenge} goal={goal} status={status} />
        {isOpen && <SoloChallengeMasteryProgressBar goal={goal} stars={stars} style={styles.stars} />}
      </View>
      <Bot challenge={challenge} goal={goal} isLocked={!isOpen} hasTrophies={ctaStatus !== Status.MasteryCompleted}>
        {!isTight && cooldown}
      </Bot>
      <Newcomer isThere={isSettled} style={styles.action}>
        <View ref={action}>
          <SoloChallengeButtonWithTooltip
            ctaStatus={ctaStatus}
            goal={goal}
            isLarge={isNext && !isNarrow}
            setIconRef={view => void (icon.current = view)}
            onPress={press}
            event={tokenTooltipEventOf(goal)}
            tooltipText={loc('solo_series_token_tooltip')}
            arrowAlignment="right"
            useStandardTooltip
          />
          {ctaStatus === Status.MasteryCompleted && <AllStars isNarrow={isNarrow} onPress={press} />}
          {isTight && cooldown}
        </View>
      </Newcomer>
    </View>
  );
});

interface BotProps extends Pick<SoloChallengeLadderCellProps, 'challenge' | 'goal'> {
  /**
   * Pales the difficulty picture; nothing else in `Bot` depends on it.
   */
  isLocked: boolean;
  /** A win brings the player's club some. */
  hasTrophies: boolean;
  /** Stands below the rest. */
  children: ReactNode;
}

/**
 * An observer of its own, so a change in the observables read only here renders the texts again
 * without the avatar and the button.
 */
const Bot = observer(function Bot({ challenge, children, goal, hasTrophies, isLocked }: BotProps) {
  const isNarrow = useIsNarrow();
  const isTight = useIsNarrow(kTwoLines);
  const store = DependencyContainer.get(ScreenStoreTypes.SoloChallengeCommon).selectStoreByChallengeId(
    challenge.challengeModel.id,
  ).soloChallengeStore;
  const { custom_gameboard, difficulty } = configOf(goal);
  // Whether there is a result also decides where the trophies go, further down.
  const result = attemptResultText(store, goal, challenge, isTight);
  const word = SoloChallengeUIUtils.getBotDifficultyText(difficulty);
  // 0 is a valid place, the first one, so the test below asks for `>= 0` and not for a truthy
  // number. Without a current sequence the place is -1 and no capsule shows.
  const place = store.currentChallengeSequence?.getAbsoluteGoalIndexInSequenceWithGoal(goal) ?? -1;
  const trophies = hasTrophies && place >= 0 && <GuildsTrophyRewardCapsuleWithTooltip place={place} />;
  // The trophies have one spot in each case. Wide with a result: beside the name. Wide without: on
  // a line of their own. Tight without a result: beside the difficulty. Tight with one: on their
  // own line again, which is why `isTight === Boolean(result)` covers two cases. In a tight row
  // the result takes the place of the difficulty's word, so the word moves to the picture's label
  // for screen readers.
  return (
    <View style={styles.bot}>
      <View style={styles.title}>
        <FittingText numberOfLines={1} maxFontSizeMultiplier={isNarrow ? 1.1 : 1.3} style={styles.name}>
          {botOf(goal).bot_name}
        </FittingText>
        {!isTight && result && trophies}
      </View>
      <View style={[styles.difficulty, isNarrow && styles.close]}>
        <View accessible={isTight} role="img" aria-label={isTight ? (word ?? undefined) : undefined}>
          <SoloBotDifficultyImage difficulty={difficulty} style={isLocked && styles.pale} />
        </View>
        <FittingText numberOfLines={1} maxFontSizeMultiplier={isTight ? 1 : undefined} style={styles.detail}>
          {isTight ? result : word}
        </FittingText>
        {isTight && !result && trophies}
        {custom_gameboard && <Image source={Images.icon_solo_custom_gameboard} />}
      </View>
      {isTight === Boolean(result) && <View style={styles.trophies}>{trophies}</View>}
      {!isTight && result && (
        <FittingText numberOfLines={1} style={[styles.detail, styles.result]}>
          {result}
        </FittingText>
      )}
      {children}
    </View>
  );
});

/**
 * On narrow screens only the check mark is left, so the accessibility label has to carry the
 * words.
 */
const AllStars = observer(({ isNarrow, onPress }: { isNarrow: boolean; onPress: () => unknown }) => (
  <BetterTouchableOpacity style={styles.all} accessibilityLabel={loc('solo_series_all_stars')} onPress={onPress}>
    <View style={styles.check}>
      <Image source={Images.icon_checkmark_without_container} style={styles.tick} />
    </View>
    {!isNarrow && (
      <FittingText numberOfLines={1} style={styles.allText}>
        {loc('solo_series_all_stars')}
      </FittingText>
    )}
  </BetterTouchableOpacity>
));

/**
 * Used by `face` and `way` alike. The way is placed absolutely, so its left edge repeats the row's
 * padding of 8 and adds (85 - `kWayWidth`) / 2 to run through the middle of the face. A new
 * `paddingLeft` in `row` has to be repeated there.
 */
const kFaceWidth = 85;

/**
 * The row's height is fixed by a shared constant, so whatever is added to a cell has to fit into
 * it. `action` is held to 45% of the width, which keeps a long button text from crowding out the
 * bot's name.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: kSCLadderCellHeight,
    paddingLeft: 8,
    paddingRight: 12,
    gap: 8,
    borderTopWidth: 1,
    borderTopColor: MainColors.cellDivider,
  },
  narrow: { gap: 6, paddingRight: 6 },
  stripe: { position: 'absolute', left: 0, top: 0, bottom: 0, width: 5 },
  fill: StyleSheet.absoluteFill,
  way: { position: 'absolute', left: 8 + (kFaceWidth - kWayWidth) / 2, top: 0, bottom: 0, width: kWayWidth },
  face: { width: kFaceWidth, height: 92, alignItems: 'center' },
  stars: { position: 'absolute', bottom: 1 },
  bot: { flex: 1, marginLeft: 4 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 7 },
  name: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 20, lineHeight: 24, color: NeutralColors.quillInk },
  difficulty: { flexDirection: 'row', alignItems: 'center', gap: 5, marginTop: 3 },
  /** A score that doesn't fit beside the bars goes below them. */
  close: { flexWrap: 'wrap', gap: 3 },
  pale: { opacity: 0.5 },
  detail: { flexShrink: 1, fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 19, color: NeutralColors.slate },
  result: { marginTop: 3 },
  trophies: { alignItems: 'flex-start', marginTop: 5 },
  belowButton: { marginTop: 8, textAlign: 'center' },
  action: { alignItems: 'center', maxWidth: '45%' },
  all: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  check: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    backgroundColor: AccentColors.leaf,
  },
  tick: { width: 13, height: 13 },
  allText: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 15, color: AccentColors.leaf },
});
