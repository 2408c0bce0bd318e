/*
 * Times two computations of the achievements feature against fixed budgets in milliseconds instead
 * of a second implementation. The first keeps a map of cards observed while answers change the
 * models beneath it; the second builds a map of friends from nothing on each run. Both hand their
 * work to `compare` and return its median beside the budget, so with an aim of 1 a median above
 * the budget fails the run.
 */
import { autorun, runInAction } from 'mobx';
import { AchievementModel } from '@/features/achievements/models/AchievementModel';
import { AchievementCards } from '@/features/achievements/stores/AchievementCards';
import { FriendsByLevel } from '@/features/achievements/stores/FriendsByLevel';
import { compare, type Bench } from './Bench';

const kCount = 200;
const places = Array.from({ length: kCount }, (_, place) => place);

/**
 * The first three tiers are completed and the fourth, at 1e9, stays open under the scores used
 * here. For that last tier the spread of `false` adds no `completed_at` at all.
 */
const definitionOf = (place: number) => ({
  image: 'achievement_owl',
  category: ['words', 'games', 'trials', 'friends'][place % 4],
  description: { en: { singular: 'Play <target_score> word', plural: 'Play <target_score> words' } },
  tiers: [10, 100, 1000, 1e9].map((cumulative_target_score, tier) => ({
    index: tier + 1,
    title: { en: 'Night owl' },
    target_score: cumulative_target_score,
    cumulative_target_score,
    xp_granted: 20,
    ...(tier < 3 && { completed_at: new Date(1.7e12 + place * 1e7).toISOString() }),
  })),
});

const cardsBench: Bench = {
  name: `Cards of ${kCount} achievements after one answer`,
  baseline: 'what a frame can spare',
  aim: 1,
  isLimit: true,
  async run() {
    const achievements = places.map(place => {
      const achievement = new AchievementModel();
      achievement.id = place + 1;
      achievement.update(definitionOf(place));
      return achievement;
    });
    const cards = new AchievementCards(
      id => id === 7,
      { achievements } as never,
      { rewards: { unclaimedAchievements: [] } } as never,
    );
    // Counting on from 1000 keeps the leader's score above the 1000 of the others. Round 1001 puts
    // place 1 ahead with 1001; round 1002 sets it back to 1000 and moves place 2.
    let round = 1000;
    /** One of them has come a little further. */
    const takeAnswer = () => {
      round += 1;
      // One action around all 200 updates lets the autorun react once at its end, not after single
      // updates.
      runInAction(() => {
        for (const [place, achievement] of achievements.entries())
          achievement.update({ cumulative_score: place === round % kCount ? round : 1000 });
      });
    };
    takeAnswer();
    // The autorun keeps the map observed and reads it again synchronously when an action ends, so
    // that work falls inside the measured time.
    const stop = autorun(() => cards.achievementsMap);
    const { ours } = await compare(200, { ours: takeAnswer });
    stop();
    return { ours, baseline: 2 };
  },
};

const kPlayers = 3000;

const friendsBench: Bench = {
  name: `Friends by level among ${kPlayers} players`,
  baseline: 'what a frame can spare',
  aim: 1,
  isLimit: true,
  async run() {
    // Place 0 matches every step, and the groups overlap: place 42 is a current opponent, a
    // Facebook friend, a recent opponent and a human friend at once.
    const isEvery = (step: number, place: number) => place % step === 0;
    const users = Array.from({ length: kPlayers }, (_, place) => ({
      id: place,
      level: 1 + (place % 60),
      isHumanFriend: !isEvery(10, place),
      isCurrentOpponent: isEvery(7, place),
      isFacebookFriend: isEvery(3, place),
      isRecentOpponent: isEvery(2, place),
    }));
    // Players have levels 1 to 60, so those from 51 to 60 are shown as 50, together with the ones
    // who are really there.
    const levels = { maxLevel: 50, displayableLevel: (level?: number) => Math.min(50, level ?? 1) };
    const { ours } = await compare(50, {
      // A new store each time, so no run can reuse a map that an earlier one worked out.
      ours: () => new FriendsByLevel(levels, { getUsers: () => users } as never).userLevelMap,
    });
    return { ours, baseline: 5 };
  },
};

export default [cardsBench, friendsBench];
