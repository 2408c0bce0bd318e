/*
 * Draws one tier of an achievement as a card, in one of two states. An open tier has a plain
 * ground and a progress bar; a completed one has a coloured ground and its date. The card reads
 * the model and hands it on to small observers for the parts that change, while the flags decide
 * on badges and buttons in the corner. Presses are passed to the caller, and the two refs go
 * through to the reward cell.
 */
import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import { type HostInstance, Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { dateText } from '@/core/text/dateText';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { NewBadge } from '@/ui/controls/NewBadge';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { GoalFill } from '@/ui/progress/GoalFill';
import { ProgressBar } from '@/ui/progress/ProgressBar';
import { ProgressText } from '@/ui/progress/ProgressText';
import { boxShadows, FontNames, MainColors, NeutralColors, radii } from '@/ui/theme/tokens';
import { AchievementUtils } from '../AchievementUtils';
import { AchievementColors } from '../featureColours';
import type { AchievementCardModel } from '../models/AchievementCardModel';
import '../texts/achievementTexts';
import { AchievementCellReward, type CellRewardHandle } from './AchievementCellReward';
import { AchievementIcon } from './AchievementIcon';
import { LegacyInfoButton } from './LegacyInfoButton';
import { TierMarks } from './TierMarks';

interface AchievementCardProps {
  model: AchievementCardModel;
  /**
   * The three flags for the corner are independent of each other; those that are set stack from
   * top to bottom in the order new, legacy, lifetime.
   */
  shouldShowNewAchievementBadge?: boolean;
  shouldShowLifetimeInfoButton?: boolean;
  shouldShowLegacyInfoButton?: boolean;
  /** The tiers below it can be opened. */
  shouldShowAchievementTierStack?: boolean;
  /** For a press on the card, anywhere beside its own buttons. */
  onPress?: (() => unknown) | undefined;
  /**
   * Belongs to the clock button, so it has an effect only with `shouldShowLifetimeInfoButton`.
   */
  onInfoButtonPressed?: () => unknown;
  /** Without it the tag explains nothing. */
  onLegacyInfoButtonPressed?: (() => unknown) | undefined;
  cardStyle?: StyleProp<ViewStyle>;
  /**
   * Both refs are handed to `AchievementCellReward` unchanged; the card itself doesn't use them.
   */
  pageIconRef?: Ref<HostInstance> | undefined;
  rewardRef?: Ref<CellRewardHandle> | undefined;
}

/** One tier of an achievement: what is to be done, how far the player is, and what it brings. */
export const AchievementCard = observer(function AchievementCard({
  model,
  shouldShowNewAchievementBadge = false,
  shouldShowLifetimeInfoButton = false,
  shouldShowLegacyInfoButton = false,
  shouldShowAchievementTierStack = false,
  onPress,
  onInfoButtonPressed,
  onLegacyInfoButtonPressed,
  cardStyle,
  pageIconRef,
  rewardRef,
}: AchievementCardProps) {
  const { achievement, achievementTier } = model;
  // `isCompleted` belongs to this tier, not to the whole achievement, so cards of one achievement
  // can be in different states.
  const { isCompleted, isFirst } = achievementTier;
  // The stacked look needs all three: the caller's flag, a completed tier and an earlier tier. A
  // completed first tier stays a single card, as it has none below it.
  const isStack = shouldShowAchievementTierStack && isCompleted && !isFirst;
  // Colours only the clock, to match the achievement's category.
  const tint = AchievementUtils.getColorFromCategory(achievement.category);
  // The order of the children decides who gets a press. The transparent press area comes after
  // icon, texts and reward and so covers them, while the corner comes last and lies above it.
  // `box-none` on the corner lets presses between its buttons fall through to that area. Without
  // `onPress` the area isn't drawn at all, so screen readers find no button without an effect.
  return (
    <Gradient
      colors={isCompleted ? AchievementColors.reached : kPaper}
      style={[styles.card, isCompleted && styles.reached, isStack && styles.stack, cardStyle]}
    >
      <AchievementIcon model={model} style={[styles.icon, shouldShowLegacyInfoButton && styles.belowTag]} />
      <TierMarks tiers={achievement.tiers} style={styles.marks} />
      <FittingText numberOfLines={1} style={styles.title}>
        {achievementTier.localizedTitle}
      </FittingText>
      <FittingText numberOfLines={3} style={styles.description}>
        {model.localizedDescription}
      </FittingText>
      {isCompleted ? <ReachedOn model={model} /> : <Progress model={model} />}
      <AchievementCellReward ref={rewardRef} model={model} pageIconRef={pageIconRef} />
      {onPress && (
        // Beside the corner’s buttons: within another one screen readers could not reach them.
        <BetterTouchableOpacity
          activeOpacity={1}
          debounceDuration={500}
          accessibilityLabel={achievementTier.localizedTitle}
          onPress={onPress}
          style={StyleSheet.absoluteFill}
        />
      )}
      <View pointerEvents="box-none" style={styles.corner}>
        {shouldShowNewAchievementBadge && <NewBadge />}
        {shouldShowLegacyInfoButton && <LegacyInfoButton onPress={onLegacyInfoButtonPressed} />}
        {shouldShowLifetimeInfoButton && (
          <BetterTouchableOpacity
            accessibilityLabel={loc('lrm3_achievement_lifetime_tutorial_tooltip')}
            debounceDuration={300}
            onPress={onInfoButtonPressed}
          >
            <Image source={Images.icon_clock_normal_leaderboard} style={[styles.clock, { tintColor: tint }]} />
          </BetterTouchableOpacity>
        )}
      </View>
    </Gradient>
  );
});

/**
 * Reads the score inside an observer of its own, so that this bar follows it without the card
 * having to read it.
 */
const Progress = observer(function Progress({
  model: { achievement, achievementTier },
}: {
  model: AchievementCardModel;
}) {
  // Score and target are both cumulative, counted from the start of the achievement and not from
  // the tier before. With 120 of 200 the bar stands at 60 percent and says "120 / 200".
  return (
    <ProgressBar
      progress={achievement.cumulative_score}
      goal={achievementTier.cumulative_target_score}
      renderBar={drawFill}
      renderText={drawNumbers}
      style={styles.bar}
    />
  );
});

/**
 * Kept outside the component, so that the bar gets the same function at each render.
 */
const drawFill = () => <GoalFill />;
/**
 * Takes its numbers as arguments from the bar, and so needs nothing from the model.
 */
const drawNumbers = (score: number, target: number) => (
  <ProgressText>{`${numberText(score)} / ${numberText(target)}`}</ProgressText>
);

/**
 * Shows the check mark for any completed tier; the day is added only where it is known.
 */
const ReachedOn = observer(function ReachedOn({ model: { achievementTier } }: { model: AchievementCardModel }) {
  const date = achievementTier.completedDate;
  // Compares years in the device's time zone. A tier completed on 31 December shows its year from
  // 1 January on, while one from this year goes without. The check for undefined comes first, so
  // no date is made from nothing.
  const isOfThisYear = date !== undefined && new Date(date).getFullYear() === new Date().getFullYear();
  return (
    <View style={styles.date}>
      <View style={styles.check}>
        <Image source={Images.icon_checkmark_without_container} style={styles.checkmark} />
      </View>
      {date !== undefined && (
        <Text maxFontSizeMultiplier={1.2} style={styles.day}>
          {dateText(date, loc(isOfThisYear ? 'lrm3_achievement_date' : 'lrm3_achievement_date_with_year'))}
        </Text>
      )}
    </View>
  );
});

/**
 * The same colour twice, so that open tiers can use `Gradient` too and still look flat.
 */
const kPaper = [MainColors.cardBackground, MainColors.cardBackground];
/**
 * Has to stand above `styles`, which puts these colours into its shadow strings as soon as the
 * module loads.
 */
const { reachedBack, reachedSheet } = AchievementColors;

/**
 * The shadows of `stack` imitate cards lying below. Earlier shadows are painted over later ones,
 * so each shows only where it reaches further down: `reachedBack` up to 3 px, `reachedSheet` from
 * 3 to 5, then `reachedBack` again from 5 to 8. `stack` comes after `reached` in the card's style
 * list and replaces its shadow. The corner ends 30 points before the right edge, near the tier
 * marks.
 */
const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    minHeight: 232,
    borderRadius: radii.card,
    paddingTop: 13,
    paddingHorizontal: 12,
    paddingBottom: 10,
    boxShadow: boxShadows.card,
  },
  reached: { boxShadow: `0 3px 0 ${reachedBack}, 0 6px 14px rgba(44,33,70,0.1)` },
  stack: {
    boxShadow: `0 3px 0 ${reachedBack}, 0 5px 0 ${reachedSheet}, 0 8px 0 ${reachedBack}, 0 12px 16px rgba(44,33,70,0.1)`,
  },
  icon: { alignSelf: 'center' },
  belowTag: { marginTop: 18 },
  marks: { position: 'absolute', top: 14, right: 12 },
  title: {
    marginTop: 5,
    fontFamily: FontNames.museo700,
    fontSize: 17,
    lineHeight: 21,
    textAlign: 'center',
    color: NeutralColors.quillInk,
  },
  description: {
    flexGrow: 1,
    minHeight: 36,
    fontFamily: FontNames.museo300,
    fontSize: 14,
    lineHeight: 18,
    textAlign: 'center',
    color: NeutralColors.slate,
  },
  bar: { height: 18, marginTop: 8, borderRadius: 9, backgroundColor: AchievementColors.bar },
  date: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 5,
    height: 26,
    marginTop: 4,
    borderRadius: 13,
    paddingLeft: 5,
    paddingRight: 11,
    backgroundColor: AchievementColors.dateGround,
  },
  check: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 18,
    height: 18,
    borderRadius: 9,
    backgroundColor: AchievementColors.check,
  },
  checkmark: { width: 11, height: 11, tintColor: NeutralColors.white },
  day: { fontFamily: FontNames.museo700, fontSize: 14, color: AchievementColors.date },
  corner: { position: 'absolute', top: 10, left: 10, right: 30, alignItems: 'flex-start', gap: 6 },
  clock: { width: 24, height: 24 },
});
