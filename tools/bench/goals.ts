/*
 * Measures how long the app takes to apply new progress to six personal challenges and to compute
 * again what is shown of them. The models are real, while the stores around them are plain objects
 * with just a few members. Each message updates the models in turn, and an autorun on the counts
 * and sections makes what follows from them part of the measured time.
 */
import { autorun } from 'mobx';
import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { ChallengeUtils } from '@/features/challenges/models/ChallengeUtils';
import { PersonalChallengeModel } from '@/features/challenges/models/PersonalChallengeModel';
import { GoalSections } from '@/features/personal-goals/stores/GoalSections';
import { GoalStates } from '@/features/personal-goals/stores/GoalStates';
import { compare, type Bench } from './Bench';

/**
 * A place in this list ties a challenge to its messages: the challenge at place 2 gets the third
 * type and the id 9002.
 */
const types = [
  ChallengeType.PersonalDailyGoal,
  ChallengeType.PersonalWeeklyChallenge,
  ChallengeType.PersonalExtWeeklyChallenge,
  ChallengeType.PersonalSoloChallenge,
  ChallengeType.PersonalSeasonalChallenge,
  ChallengeType.PersonalWeekendChallenge,
];
/**
 * Must be a multiple of the number of types: 30 goals over 6 types make 5 for each.
 */
const kGoals = 30;
/**
 * In milliseconds. Challenges run from a day ago to a day ahead, so they stay current during the
 * bench.
 */
const kDay = 86_400_000;

/** As the server tells it after a move: each goal has come a little further. */
const messageFor = (type: ChallengeType, place: number, round: number) => ({
  id: 9000 + place,
  type,
  started_at: new Date(Date.now() - kDay).toISOString(),
  ended_at: new Date(Date.now() + kDay).toISOString(),
  updated_at: new Date(Date.now() + round).toISOString(),
  progress: Array.from({ length: kGoals / types.length }, (_, index) => ({
    index,
    type: ChallengeGoalType.Points,
    progress: round,
    goal_value: 1e9,
    completed: false,
    rewards: { personal_points: 50, claimables: [{ id: 'personal_points_50' }], packages: [] },
  })),
});

export default {
  name: `Taking news of ${kGoals} goals, with what home counts of them`,
  baseline: 'what a frame can spare',
  aim: 1,
  isLimit: true,
  async run() {
    const challenges = types.map(() => new PersonalChallengeModel());
    const goalStore = {
      isEnabled: true,
      personalChallenges: challenges,
      sectionIndexOrder: [],
      personalDooberEventMysteryBoxes: [],
      getGoalClaimables: () => [],
    };
    const experiments = { getOptimization: () => ({ getVariable: () => false }) };
    const sections = new GoalSections(goalStore as never, experiments as never, {} as never);
    const states = new GoalStates(sections, goalStore as never);
    let round = 0;
    const takeMessage = () => {
      // The round raises both the progress and `updated_at`, so no message repeats the one before.
      // The goal of 1e9 stays out of reach.
      round += 1;
      for (const [place, challenge] of challenges.entries()) {
        const message = messageFor(types[place]!, place, round);
        challenge.update(message);
        ChallengeUtils.updateChallengeRewardsFromResponse(challenge, message);
      }
    };
    takeMessage();
    const stop = autorun(() => [states.pglButtonBadgeCount, states.areAllActiveChallengesComplete, sections.sections]);
    const { ours } = await compare(200, { ours: takeMessage });
    stop();
    // A fixed allowance in milliseconds: 1.5 gives a ratio of 0.75 and is met, 2.5 gives 1.25 and
    // is missed.
    return { ours, baseline: 2 };
  },
} satisfies Bench;
