/*
 * Shows the open state of a goal: ring, description and a line of details with points, optional
 * coins, progress and tags. The row supplies the goal and collects handles to the ring, the coins
 * and the points picture through its refs, so that other code can reach them while they are
 * mounted. How progress appears depends on the goal's type, the screen's width and whether the
 * goal is completed.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { PointsPicture } from '@/features/season-pass';
import { HighlightText } from '@/ui/controls/HighlightText';
import { LetterTile } from '@/ui/controls/LetterTile';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames } from '@/ui/theme/tokens';
import { descriptionOf } from './descriptionOf';
import { kContainerBottomHeight } from './goalCellHeights';
import type { GoalRow } from './GoalRow';
import type { GoalRowColours } from './goalRowColours';
import { lettersToSpell } from './goalSign';
import { ClubGoalTag, PremiumGoalTag } from './goalTags';
import { PersonalGoalsRadialProgress } from './PersonalGoalsRadialProgress';
import { goalCoins } from './slots';

interface GoalFactsProps {
  row: GoalRow;
  colours: GoalRowColours;
}

/** What a goal asks, what it pays and how far the player is. */
export const GoalFacts = observer(({ row, colours }: GoalFactsProps) => {
  const { challenge, goal } = row;
  // The slot may be empty. Then hasCoins is false and no coins are drawn.
  const coins = goalCoins.get();
  const hasCoins = coins?.isPaidBy(goal, challenge) ?? false;
  // There is no room for both, and the button beside it says that the goal is reached.
  const isTight = useIsNarrow() && hasCoins && goal.completed;
  // The hook stands first in the condition so that it runs on every render; behind hasCoins it
  // could be skipped, which breaks React's order of hooks.
  return (
    <>
      <PersonalGoalsRadialProgress
        ref={row.takeRadialProgress}
        goal={goal}
        previousGoalTarget={row.start}
        colours={colours}
      />
      <View style={styles.texts}>
        <HighlightText
          adjustsFontSizeToFit
          numberOfLines={2}
          minimumFontScale={0.75}
          textBreakStrategy="balanced"
          style={[styles.title, { color: colours.title }]}
        >
          {descriptionOf(row)}
        </HighlightText>
        <View style={styles.details}>
          <Points row={row} colours={colours} />
          {coins && hasCoins && (
            <coins.Component
              ref={row.takeCoins}
              goal={goal}
              challenge={challenge}
              textStyle={[styles.count, { color: colours.points }]}
            />
          )}
          {!isTight && <Progress row={row} colours={colours} />}
          {row.isPremiumGoal && <PremiumGoalTag />}
          {row.isClubGoal && <ClubGoalTag />}
        </View>
      </View>
    </>
  );
});

/**
 * Picture and number are read out as one element. The picture's ref goes to the row, which keeps
 * it as the place the points fly off from, so the ref has to stay on the picture itself.
 */
const Points = observer(({ row, colours }: GoalFactsProps) => (
  <View accessible role="img" accessibilityLabel={`${loc('pgl_cell_rewards')}: ${row.points}`} style={styles.points}>
    <PointsPicture ref={row.takeRewardImage} style={styles.key} />
    <FittingText numberOfLines={1} style={[styles.count, { color: colours.points }]}>
      {row.points}
    </FittingText>
  </View>
));

/**
 * Seven tiles of 17 with six gaps of 1.5 take 128 points of width.
 */
const kLetterSize = 17;
/** On a narrow phone a longer word has no room. */
const kMostLetters = 7;

/** Letters of a word to spell light up, everything else is counted. */
const Progress = observer(({ row: { goal, start }, colours }: GoalFactsProps) => {
  // Read before the early returns below, as a hook has to be.
  const isNarrow = useIsNarrow();
  const text = [styles.progress, { color: colours.text }];
  if (goal.completed) {
    return (
      <FittingText numberOfLines={1} style={text}>
        {loc('pgl_cell_completed')}
      </FittingText>
    );
  }
  // Other types get an empty list and fall through to the count.
  const letters = goal.type === ChallengeGoalType.PlayLettersFromWord ? lettersToSpell(goal) : [];
  if (letters.length > 0 && letters.length <= kMostLetters && !isNarrow) {
    // The place is the key because a word can hold the same letter twice. Letters not yet laid are
    // dimmed.
    return (
      <View accessible={false} style={styles.word}>
        {letters.map(({ letter, isLaid }, place) => (
          <View key={place} style={!isLaid && styles.toLay}>
            <LetterTile letter={letter} side={kLetterSize} />
          </View>
        ))}
      </View>
    );
  }
  // Counted from where this goal begins: start 10, progress 15 and target 30 read as 5 of 20.
  const done = goal.progress - start;
  // Nothing is shown before the first step, nor for a goal of a single step, where a count would
  // add nothing to the description.
  if (done <= 0 || goal.goal_value - start <= 1) return null;
  return (
    <FittingText numberOfLines={1} style={text}>
      {sprintf(loc('pgl_goal_progress'), numberText(done), numberText(goal.goal_value - start))}
    </FittingText>
  );
});

const styles = StyleSheet.create({
  texts: { flex: 1, gap: 1 },
  title: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 20 },
  details: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: kContainerBottomHeight },
  points: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  key: { width: 24, height: 19, marginLeft: -2 },
  count: { fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 18 },
  progress: { flexShrink: 1, fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 18 },
  word: { flexDirection: 'row', gap: 1.5 },
  toLay: { opacity: 0.4 },
});
