import { beforeEach, expect, it, vi } from 'vitest';
import { ChallengeGoalType as Goal } from '@/core/catalogue/ChallengeGoalType';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { PersonalGoalsTaxonomy, typeConverter } from './PersonalGoalsTaxonomy';

const count = vi.fn();
beforeEach(() => void DependencyContainer.override(DomainStoreTypes.Analytics, { count } as never));

it('names the kind of a goal', () => {
  expect(typeConverter(ChallengeType.PersonalExtWeeklyChallenge, Goal.WordsPlayed)).toBe(
    'ExtendedChainWeekly&words_played',
  );
  expect(typeConverter(ChallengeType.Weekly, Goal.WordsPlayed)).toBe('Unknown&words_played');
});

it('counts without a season, and goals that are not found', () => {
  const { PersonalDailyGoal } = ChallengeType;
  PersonalGoalsTaxonomy.trackGameboardClaimButtonClicked(PersonalDailyGoal, Goal.Points, 2, undefined, 40, undefined);
  expect(count).toHaveBeenLastCalledWith({
    counter: 'flows',
    kingdom: 'gameboard',
    phylum: 'goclaim_Daily&points',
    class: 'clicked',
    genus: '2',
    value: 40,
  });
  PersonalGoalsTaxonomy.trackGoalCompleted(PersonalDailyGoal, undefined, undefined, undefined, undefined, 77);
  expect(count).toHaveBeenLastCalledWith({
    counter: 'goal_list',
    kingdom: 'completed',
    phylum: 'Daily&undefined',
    family: 'undefined',
    genus: '-1',
    attribute: '77',
  });
});
