/*
 * Plays the goals' list against an app in memory and checks where it opens, which sections it
 * shows, how high its parts are and what the counters say. Each test starts an app, sets its state
 * with turn, lets time go by with pass, and then reads the stores through the helpers that around
 * returns. The order matters: a state that is turned needs its five seconds before it is read.
 */
import { runInAction } from 'mobx';
import { expect, it } from 'vitest';
import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { killApp, pass, turn } from '../../../../tools/test/playInMemory';
import { play, playAs } from '../../../../tools/test/players';
import { PersonalGoalsSection } from '../models/PersonalGoalsSection';

const { DailyGoals, EventChallenge, ExtWeeklyChallenge, PremiumDailyGoals } = PersonalGoalsSection;
const { SeasonalChallenge, WeekendChallenge, WeeklyChallenge } = PersonalGoalsSection;

async function playGoals() {
  const { app } = await playAs();
  turn('Goals', 'Maya’s progress', 'goals');
  await pass(5 * kSecondInMillis);
  return around(app);
}

/**
 * The list's modules are imported here, when the app is already running, and not at the top of the
 * file.
 */
async function around(app: Awaited<ReturnType<typeof play>>['app']) {
  const [{ ListedSections }, { openingPlace }] = await Promise.all([
    import('./ListedSections'),
    import('./openingPlace'),
  ]);
  const store = app.get(DomainStoreTypes.PersonalGoals);
  return {
    screen: app.get(ScreenStoreTypes.PersonalGoals),
    // Claims all that waits at the moment of the call, then lets five seconds go by so that the
    // claims can have their effect before the test reads on.
    async claimAll() {
      store.claimPersonalGoalClaimables(store.allClaimables);
      await pass(5 * kSecondInMillis);
    },
    // Each call makes a new list, as if the player opened the screen again. The last test needs
    // this, since a finished chain folds only in the next list.
    openList() {
      const list = new ListedSections();
      list.follow();
      return {
        list,
        // The prefix lets one comparison check both the order of the sections and which of them
        // are folded.
        keys: () => list.shown.map(({ isArchived, key }) => (isArchived ? `done: ${key}` : key)),
        opensAt: (target = {}) => openingPlace(list.shown, target)?.section,
      };
    },
  };
}

it('opens at what is asked for, else at what can be claimed, else at what is new', async () => {
  const { claimAll, openList, screen } = await playGoals();
  const { list, opensAt } = openList();
  const goal = screen.getGoalDefinitionFromGoalType(ChallengeGoalType.NewGamesCreated)!;
  expect(opensAt()).toBe(DailyGoals);
  expect(opensAt({ scrollToSection: WeekendChallenge })).toBe(WeekendChallenge);
  // The goal wins over the section: its own section is the seasonal one, although the weekend was
  // asked for as well.
  expect(opensAt({ scrollToGoal: goal, scrollToSection: WeekendChallenge })).toBe(SeasonalChallenge);
  // The first section starts at 0. The bonus chain is not listed yet, so it has no offset at all.
  expect([list.offsetOf({ section: DailyGoals }), list.offsetOf({ section: ExtWeeklyChallenge })]).toEqual([
    0,
    undefined,
  ]);
  // The second section starts where the whole first one ends: 40 + 272 + 42 + 12 = 366.
  expect(list.offsetOf({ section: WeeklyChallenge })).toBe(40 + 4 * 68 + 42 + 12);

  await claimAll();
  expect(opensAt()).toBe(DailyGoals);
  // With nothing left to claim, the search is for new goals. Once those of the first two sections
  // are seen, it goes on to the third.
  screen.markChallengeGoalsSeen([...screen.sections[0]!.data, ...screen.sections[1]!.data]);
  expect(opensAt()).toBe(EventChallenge);
});

it('calls for goals of the VIP side only where the player has it', async () => {
  await playAs();
  turn('Goals', 'Maya’s progress', 'season');
  turn('Season', 'Has the VIP side', false);
  killApp();
  // The app is started again, so that it begins with the player already lacking the VIP side.
  const { app } = await play();
  const { openList, screen } = await around(app);
  const { keys, opensAt } = openList();
  const store = app.get(DomainStoreTypes.PersonalGoals);
  const calls = () => [screen.pglClaimableGoalsCount.value, store.allClaimables.length, screen.newGoalsCount];
  const { hudAlerts } = app.get(ScreenStoreTypes.SeasonPass);
  // Taken before the VIP goal is reached, to show that reaching it changes none of the three
  // counts.
  const before = calls();
  turn('Goals', 'Goal', `premium_daily_goals 1: ${ChallengeGoalType.Bingo} 1`);
  turn('Goals', 'Reach it', null);
  await pass(5 * kSecondInMillis);
  expect(keys()).toContain(PremiumDailyGoals);
  // The section is listed, yet its goal that waits neither counts nor draws the list to it.
  expect([calls(), opensAt()]).toEqual([before, DailyGoals]);
  expect(hudAlerts.shouldShowNewChallengesAlert).toBe(true);
  // Only sections in reach are marked as seen. The alert still goes out, so the VIP goals had no
  // part in it.
  screen.markChallengeGoalsSeen(screen.sectionsInReach.flatMap(({ data }) => data));
  expect(hudAlerts.shouldShowNewChallengesAlert).toBe(false);
  turn('Season', 'Has the VIP side', true);
  await pass(5 * kSecondInMillis);
  // The same goal counts as soon as the VIP side is there, without being reached a second time.
  expect(screen.pglClaimableGoalsCount.value).toBe(before[0]! + 1);
});

it('does not call players who have left their club to claim its goal', async () => {
  const { app } = await playAs();
  turn('Goals', 'Maya’s progress', 'goals');
  await pass(5 * kSecondInMillis);
  const { screen } = await around(app);
  const store = app.get(DomainStoreTypes.PersonalGoals);
  const calls = () => [screen.pglClaimableGoalsCount.value, store.allClaimables.length];
  const [claimable] = store.allClaimables;
  const [goals, rewards] = calls();
  const goal = store.getChallenge(claimable!.challengeId)!.progress[claimable!.goalIndex]!;
  const { DependencyContainer } = await import('@/core/container/DependencyContainer');
  DependencyContainer.override(DomainStoreTypes.Guilds, { hasNoGuild: true } as never);
  // A goal that can be claimed becomes a club goal in place, after the club is gone. Both counts
  // have to follow by exactly one.
  runInAction(() => (goal.type = ChallengeGoalType.ClubMatesMove));
  expect(calls()).toEqual([goals! - 1, rewards! - 1]);
  expect(screen.nextClaimable?.personalGoalModel).not.toBe(goal);
});

it('brings the second chain when the first is done, which folds and goes last the next time', async () => {
  const { claimAll, openList, screen } = await playGoals();
  const { keys, list } = openList();
  const others = [EventChallenge, SeasonalChallenge, WeekendChallenge];
  expect(keys()).toEqual([DailyGoals, WeeklyChallenge, ...others]);
  // Everything is marked as seen first, so that the 1 further down can come from the bonus chain
  // alone.
  screen.markChallengeGoalsSeen(list.shown.flatMap(({ data }) => data));
  expect(screen.newChallengesCount).toBe(0);

  turn('Goals', 'Goal', `weekly_chain 4: ${ChallengeGoalType.Points} 600`);
  turn('Goals', 'Reach it', null);
  await pass(5 * kSecondInMillis);
  // Reaching the last goal is not enough: the second chain comes only after the claim.
  expect(keys()).not.toContain(ExtWeeklyChallenge);
  await claimAll();
  expect(keys()).toEqual([DailyGoals, WeeklyChallenge, ExtWeeklyChallenge, ...others]);
  expect(screen.newChallengesCount).toBe(1);
  // Its last row is still there, on one line.
  expect(list.heights.slice(3, 6)).toEqual([40, 42, 12]);

  const next = openList();
  // The finished chain was still second in the list that was open. Only the new list puts it last.
  expect(next.keys()).toEqual([DailyGoals, ExtWeeklyChallenge, ...others, `done: ${WeeklyChallenge}`]);
  // Folded, it keeps its 40 and 12 and loses the row of 42 between them.
  expect(next.list.heights.slice(-2)).toEqual([40, 12]);
});
