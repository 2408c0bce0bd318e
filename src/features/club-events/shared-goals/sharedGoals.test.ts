import { autorun, runInAction } from 'mobx';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { kGuildsCoin, kGuildsTrophy, kMysteryBoxCoinProductId, kPGLDooberProductId } from '@/core/catalogue/productIds';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { clubById } from '@simulator/server/clubs/clubs';
import { enter } from '@simulator/server/clubs/joining';
import { removeMember } from '@simulator/server/clubs/membership';
import { kInkClub, kPaperBoats } from '@simulator/server/clubs/plannedClubs';
import { goalOf, setClaimMark } from '@simulator/server/clubs/sharedGoal';
import { controls } from '@simulator/server/control';
import { phone } from '../../../../tools/test/player';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { countOf, disturb, mend, play } from '../../../../tools/test/players';

afterAll(phone.server.close);
beforeEach(async () => {
  await phone.reset();
  controls['POST reset']!({ body: {} });
  for (const who of ['Maya', 'Greta']) turn('Goals', `${who}’s progress`, 'season');
});

const kPanel = 'Club goal';
const kClaim = 'POST hubix/guild/grant_rewards';
const kMaya = 9101;
const inAWhile = () => pass(8 * kSecondInMillis);

async function start(name?: string) {
  const game = await play(name);
  await inAWhile();
  const { app } = game;
  const goal = app.get(DomainStoreTypes.GuildsSharedGoals);
  const screens = app.get(ScreenStoreTypes.GuildsSharedGoals);
  const notices = app.get(ScreenStoreTypes.InlineNotification);
  const season = app.get(DomainStoreTypes.SeasonPass);
  return {
    ...game,
    goal,
    screens,
    points: () => season.currentSeasonPassChallenge?.levelProgress,
    shown: () => [goal.currentMilestoneIndex, goal.canClaimMilestone(goal.currentMilestoneIndex)],
    told: () => notices.notifications.map(({ uniqueIdentifier }) => uniqueIdentifier),
    async does(what: string, who = 'Greta') {
      turn(kPanel, 'Who', who);
      turn(kPanel, what, null);
      await pass(kSecondInMillis);
    },
    /** What the claim has brought, and nothing after a failure. */
    async claim() {
      const [result] = await Promise.all([screens.claimRewardFlow(), inAWhile()]);
      return result && Object.fromEntries(result.coin_products.map(each => [each.product_identifier, each.quantity]));
    },
  };
}

it('follows what others do, tells of a milestone once, and pays each by itself', async () => {
  const { claim, does, goal, points, shown, told } = await start();
  expect([goal.sharedGoalData?.currentProgress, shown(), goal.currentMilestoneThreshold]).toEqual([
    249,
    [2, false],
    280,
  ]);
  await does('Claims a daily goal');
  expect([goal.sharedGoalData?.currentProgress, goal.hasEligibleMilestone]).toEqual([250, false]);
  await does('The club reaches all milestones');
  expect([told(), shown()]).toEqual([['shared_goal_complete_4'], [2, true]]);
  const before = points()!;
  expect(await claim()).toEqual({ [kPGLDooberProductId]: 80, [kGuildsTrophy]: 25 });
  expect([points(), shown()]).toEqual([before + 80, [3, true]]);
  expect(await claim()).toMatchObject({ [kGuildsCoin]: 20 });
  expect([shown(), goal.isCompleteAndClaimed]).toEqual([[4, true], false]);
  await claim();
  expect([goal.isCompleteAndClaimed, goal.hasEligibleMilestone, countOf(kClaim)]).toEqual([true, false, 3]);
});

it('pays once, whatever becomes of the answers', async () => {
  const { claim, does, screens, shown } = await start();
  await does('The club reaches all milestones');
  turn('Mystery boxes', 'A claim', 'is refused');
  expect([await claim(), shown()]).toEqual([null, [2, true]]);
  turn('Mystery boxes', 'A claim', 'is paid, but never confirmed');
  expect([await claim(), shown()]).toEqual([expect.objectContaining({ [kGuildsTrophy]: 25 }), [3, true]]);
  // Nobody can say what has become of this one until the network is back.
  disturb('GET hubix/user_data', 503);
  expect([await claim(), shown()]).toEqual([null, [3, true]]);
  mend();
  turn('Mystery boxes', 'A claim', 'is paid');
  const paid = countOf(kClaim);
  expect(await claim()).toMatchObject({ [kGuildsCoin]: 20 });
  expect([countOf(kClaim), shown()]).toEqual([paid, [4, true]]);
  void screens.claimRewardFlow();
  await claim();
  expect(countOf(kClaim)).toBe(paid + 1);
});

it('celebrates and counts nothing that the player’s other device has claimed', async () => {
  const { claim, does, points, shown } = await start();
  await does('The club reaches the next milestone');
  expect(shown()).toEqual([2, true]);
  setClaimMark(kMaya, goalOf(clubById(kInkClub)!).milestonesCompletedAt.at(-1)!);
  const before = points();
  expect([await claim(), points(), shown()]).toEqual([null, before, [3, false]]);
});

it('finds out what was in the box whose answer got lost', async () => {
  const { app, claim, does, screens } = await start();
  await does('The club reaches all milestones');
  for (const _ of [3, 4]) await claim();
  const economy = app.get(DomainStoreTypes.Economy);
  const before = economy.coinBalance;
  turn('Mystery boxes', 'A claim', 'is paid, but never confirmed');
  const [result] = await Promise.all([screens.claimRewardFlow(), inAWhile()]);
  const inBox = new Map(result?.package_products.map(each => [each.product_identifier, each.quantity]));
  expect(inBox.get(kMysteryBoxCoinProductId)).toBe(economy.coinBalance - before);
  // Coins, a power-up and paint at least, and nothing that came beside the box.
  expect(inBox.size).toBeGreaterThanOrEqual(3);
  expect([inBox.has(kGuildsTrophy), inBox.has(kGuildsCoin)]).toEqual([false, false]);
});

it('keeps rewards for those who have taken part, and for what was reached in their time', async () => {
  const club = clubById(kInkClub)!;
  removeMember(club, kMaya, true);
  enter(club, kMaya);
  goalOf(club).userProgress.delete(kMaya);
  setClaimMark(kMaya, 0);
  const { does, goal, screens, shown } = await start();
  expect([shown(), goal.hasCurrentUserParticipated]).toEqual([[2, false], false]);
  await does('The club reaches the next milestone');
  expect([shown(), goal.hasEligibleMilestone, screens.row.isRewardLocked]).toEqual([[2, false], true, true]);
  await does('Claims a daily goal', 'Maya');
  expect([shown(), screens.row.isRewardLocked]).toEqual([[2, true], false]);
});

it('reminds of a reward on the last day, and brings it where nobody claims it in time', async () => {
  const { app, does, goal } = await start();
  const { deviceNotifications } = await import('@simulator/device/deviceNotifications');
  const reminders = () =>
    deviceNotifications.now.scheduled.filter(({ title }) => title === 'Your club’s reward is waiting');
  expect(reminders()).toEqual([]);
  await does('The club reaches all milestones');
  const [{ date } = { date: 0 }] = reminders();
  expect(goal.sharedGoalData!.endDate! * kSecondInMillis - Number(date)).toBeCloseTo(kDayInMillis, -4);
  const coins = () => app.get(DomainStoreTypes.Economy).inventoryItemMap.get(kGuildsCoin)!.uses;
  const before = coins();
  await does('The goal ends, and the next one is told');
  await pass(kMinuteInMillis);
  expect([coins(), countOf(kClaim), reminders()]).toEqual([before + 20, 0, []]);
});

it('finds the next goal when nobody tells of it, and takes old news for what it is', async () => {
  const { app, does, goal, told } = await start();
  await does('The club reaches all milestones');
  const old = goal.sharedGoalData!;
  await does('The goal ends, and nobody hears of the next one');
  await pass(5 * kSecondInMillis);
  expect([goal.isExpired, goal.hasEligibleMilestone]).toEqual([true, false]);
  await pass(kMinuteInMillis);
  expect([goal.isExpired, goal.sharedGoalData?.currentProgress, goal.currentMilestoneIndex]).toEqual([false, 0, 0]);
  app.get(DomainStoreTypes.Guilds).currentGuild!.updateFromGuildMeta({ guildSharedGoalData: old });
  await does('Claims a daily goal');
  expect([goal.sharedGoalData?.currentProgress, told()]).toEqual([1, []]);
});

it('begins anew in another club', async () => {
  const { does, goal, screens, told } = await start();
  expect(screens.hasSeenSharedGoalsInlineNotif).toBe(false);
  screens.seenSharedGoalUnlockAnimation();
  await does('Claims a daily goal');
  removeMember(clubById(kInkClub)!, kMaya, false);
  await inAWhile();
  expect([goal.sharedGoalData, screens.row.kind, screens.hasSeenSharedGoalsUnlockAnimation]).toEqual([
    undefined,
    'locked',
    false,
  ]);
  enter(clubById(kPaperBoats)!, kMaya);
  await inAWhile();
  expect([screens.row.kind, screens.shouldShowSharedGoalUnlockAnimation, told()]).toEqual(['milestone', true, []]);
  // What others have reached before is not hers.
  expect(goal.hasEligibleMilestone).toBe(false);
});

it('draws nothing but its progress anew, and leaves nothing to the next player', async () => {
  const { does, goal, loginStore, screens, signIn, told } = await start();
  const drawn = vi.fn();
  const stop = autorun(() => drawn(screens.row.shown, screens.row.uiStatus, goal.hasEligibleMilestone));
  await does('Claims a daily goal');
  await does('Claims a daily goal', 'Amina');
  expect([screens.row.progress, drawn.mock.calls.length]).toEqual([251, 1]);
  stop();
  await does('The club reaches all milestones');
  runInAction(() => (goal.isDebugModeEnabled = true));
  screens.row.beginClaim();
  void loginStore.attemptLogout();
  await inAWhile();
  signIn('Greta').catch(() => {});
  await inAWhile();
  await inAWhile();
  expect([goal.isDebugModeEnabled, goal.currentMilestoneIndex, screens.row.uiStatus]).toEqual([false, 1, 'unlocking']);
  expect(told()).toEqual([]);
});
