/*
 * Counts how players meet the shared goal of their club: the goal itself, the hint for those who
 * have not contributed, and the mystery box. All counts share one counter and kingdom. A viewed
 * goal carries its reward ids and quantities as two comma-separated lists, paired by position, so
 * callers must pass both arrays in the same order.
 */
import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import type { PersonalGoalsGoalCellStatus } from '@/features/personal-goals';

// The servers' tables know these words: they never change.
const words = {
  clubs: 'clubs',
  contribute: 'not_contributed_tooltip',
  mysteryBox: 'mystery_box',
  sharedGoal: 'shared_goal',
} as const;
const { click, view } = Taxonomy;

/**
 * Builds the counts of the box. A view has no family; continue and dismiss are both clicks, told
 * apart by the family alone.
 */
const ofBox = (phylum: string, what?: string) =>
  count({
    counter: words.clubs,
    kingdom: words.sharedGoal,
    phylum,
    class: words.mysteryBox,
    ...(what && { family: what }),
  });

/** What players do with the goal of their club. */
export class GuildsSharedGoalsTaxonomy {
  /** Milestones count from 0. */
  static trackSharedGoalViewed = (
    index: number,
    milestoneCount: number,
    status: PersonalGoalsGoalCellStatus,
    rewardIds: readonly string[],
    quantities: readonly number[],
  ) =>
    count({
      counter: words.clubs,
      kingdom: words.sharedGoal,
      phylum: view,
      class: status,
      family: `${index} ${milestoneCount}`,
      genus: rewardIds.join(','),
      value: quantities.join(','),
    });
  static trackNotContributedTooltipView = () =>
    count({ counter: words.clubs, kingdom: words.sharedGoal, phylum: view, class: words.contribute });
  static trackMysteryBoxView = () => ofBox(view);
  static trackMysteryBoxContinue = () => ofBox(click, Taxonomy.continue);
  static trackMysteryBoxDismiss = () => ofBox(click, Taxonomy.dismiss);
}
