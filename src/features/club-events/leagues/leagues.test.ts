import { runInAction } from 'mobx';
import type { ReactElement } from 'react';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { clubById } from '@simulator/server/clubs/clubs';
import { payMember } from '@simulator/server/clubs/leagueBoards';
import { removeMember } from '@simulator/server/clubs/membership';
import { kInkClub } from '@simulator/server/clubs/plannedClubs';
import { controls } from '@simulator/server/control';
import { playerCalled } from '@simulator/server/players';
import { kGuildsCoin } from '@/core/catalogue/productIds';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { kDeviceTurns } from '@/core/remote-storage/DeviceTurns';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { phone } from '../../../../tools/test/player';
import { killApp, pass, turn } from '../../../../tools/test/playInMemory';
import { countOf, disturb, mend, play } from '../../../../tools/test/players';

afterAll(phone.server.close);
beforeEach(async () => {
  await phone.reset();
  controls['POST reset']!({ body: {} });
});

const kPanel = 'Club league';
const claim = 'POST hubix/leaderboard/reward';
const rollover = 'POST hubix/guild/rollover';
const inAWhile = () => pass(5 * kSecondInMillis);
/** Until the week that is about to end has ended, and the next one is there. */
const untilNextWeek = () => pass(kMinuteInMillis);

async function start(name?: string) {
  const game = await play(name);
  const [dialogPages] = await Promise.all([import('./results/resultDialogs'), pass(10 * kSecondInMillis)]);
  await dialogPages.load();
  const { app } = game;
  const clubs = app.get(DomainStoreTypes.Guilds);
  const hub = app.get(ScreenStoreTypes.Guilds);
  const league = app.get(DomainStoreTypes.GuildsLeaderboard);
  const screens = app.get(ScreenStoreTypes.GuildsLeaderboard);
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  const navigation = app.get(ServiceTypes.Navigation);
  for (const mark of (await import('@/features/clubs/stores/ClubMarks')).kFirstUseInChat) hub.see(mark);
  const top = () => dialogs.dialogsOnScreen.at(-1);
  /** What the dialog in front is told, without drawing it. */
  const shown = () => (top()?.render() as ReactElement<Record<string, unknown>> | undefined)?.props ?? {};
  return {
    ...game,
    clubs,
    league,
    screens,
    dialogs,
    shown,
    own: () => [league.currentGuildLeaderboardUserModel?.rank, league.currentGuildLeaderboardScore],
    async look(isThere = true) {
      runInAction(() => (navigation.currentRoute = NavigationRouteName[isThere ? 'Guilds' : 'GameList']));
      await inAWhile();
    },
    async press() {
      const { onClick, onPress } = shown() as Partial<Record<'onClick' | 'onPress', () => void>>;
      (onPress ?? onClick)?.();
      void top()?.dismiss();
      await inAWhile();
    },
  };
}

it('has the clubs of the tier, and hears of new trophies at once', async () => {
  const { clubs, league, own, screens } = await start();
  expect([league.currentGuildLeaderboard?.users.length, own()]).toEqual([20, [3, 1840]]);
  expect([screens.getGuildTierName(league.currentGuildLeaderboard), league.leagues]).toEqual([
    'Gold III',
    ['platinum', 'gold', 'silver', 'bronze'],
  ]);
  turn(kPanel, 'Greta wins 25 trophies', null);
  await pass(kSecondInMillis);
  expect(league.hasEarnedTrophySinceLastGuildFetched).toBe(true);
  void league.fetchCurrentGuildLeaderboard();
  await pass(kSecondInMillis);
  expect([own()[1], league.hasEarnedTrophySinceLastGuildFetched]).toEqual([1865, false]);
  // Another club of the tier is on the same board; one of another tier has its own.
  const fetchOther = async (id: number, isForced = true) => {
    const [guild] = await Promise.all([clubs.fetchGuildFull(id), pass(kSecondInMillis)]);
    return (await Promise.all([league.fetchGuildLeaderboard(guild!, isForced), pass(kSecondInMillis)]))[0];
  };
  expect(await fetchOther(704)).toBe(league.currentGuildLeaderboard);
  const asked = countOf('GET hubix/leaderboards');
  expect([await fetchOther(704, false), countOf('GET hubix/leaderboards')]).toEqual([
    league.currentGuildLeaderboard,
    asked,
  ]);
  expect((await fetchOther(702))?.tier).toBe('guilds-silver-4');
  expect(league.currentGuildLeaderboard?.tier).toBe('guilds-gold-3');
});

it('counts the player’s own trophies from what they know, in this club and this week alone', async () => {
  const { app, league } = await start();
  const known = league.currentMemberGuildLeaderboardScore;
  expect(league.currentMemberLastSeenGuildLeaderboardScore).toBe(known - 12);
  const events = app.get(ServiceTypes.EventEmitter);
  events.emitWithType(AppEvents.GuildsLeaderboardTrophyUpdateRequest, { optimisticScore: 1850, scoreDelta: 10 });
  expect([league.currentGuildLeaderboardScore, league.currentMemberLastSeenGuildLeaderboardScore]).toEqual([
    1850,
    known - 2,
  ]);
  // The next flight goes on from there, though nobody has asked for the members' board since.
  events.emitWithType(AppEvents.GuildsLeaderboardTrophyUpdateRequest, { optimisticScore: 1860, scoreDelta: 10 });
  expect(league.currentMemberLastSeenGuildLeaderboardScore).toBe(known + 8);
  turn(kPanel, 'The week ends: up', null);
  void league.fetchCurrentGuildLeaderboard(true);
  await inAWhile();
  await pass(kSecondInMillis);
  void league.performRolloverAndUpdateGuild();
  await untilNextWeek();
  expect([league.currentMemberGuildLeaderboardScore, league.currentMemberLastSeenGuildLeaderboardScore]).toEqual([
    0, 0,
  ]);
});

it('begins the new week before the player’s eyes, and shows what the last one has brought', async () => {
  const { app, league, look, press, screens, shown } = await start();
  await look();
  // What she has won and not seen yet.
  await press();
  turn(kPanel, 'The week ends: up', null);
  void league.fetchCurrentGuildLeaderboard(true);
  disturb(rollover, 503);
  await untilNextWeek();
  expect(league.currentGuildTier).toBe('guilds-gold-3');
  mend();
  await untilNextWeek();
  expect([league.currentGuildTier, countOf(claim)]).toEqual(['guilds-gold-4', 1]);
  expect(shown()).toMatchObject({
    guildName: 'The Ink Club',
    lastEvaluationSummary: 'Promoted',
    tier: 'guilds-gold-4',
  });
  expect(screens.leaderboardTabBadgeCount).toBe(1);
  await press();
  expect(shown().rewards).toMatchObject({ coin_products: [{ product_identifier: kGuildsCoin, quantity: 60 }] });
  await press();
  expect(shown().mysteryBoxAssetName).toBe('mystery_box_silver_05');
  await press();
  expect([shown(), screens.hasUnseenResults]).toEqual([{}, false]);
  await look(false);
  await look();
  expect([countOf(claim), app.get(ScreenStoreTypes.Dialog).isShowingDialog]).toEqual([1, false]);
});

it('follows a member who was faster, and pays once whatever becomes of the answers', async () => {
  const first = await start();
  turn(kPanel, 'The week ends: down', null);
  void first.league.fetchCurrentGuildLeaderboard(true);
  await pass(6 * kSecondInMillis);
  turn(kPanel, 'Another member begins the new week', null);
  turn('Mystery boxes', 'A claim', 'is refused');
  await first.look();
  await untilNextWeek();
  expect([first.league.currentGuildTier, countOf(claim)]).toEqual(['guilds-gold-2', 1]);
  expect(first.shown()).toHaveProperty('message');
  await first.press();
  expect([first.dialogs.isShowingDialog, first.screens.hasUnseenResults]).toEqual([false, true]);
  turn('Mystery boxes', 'A claim', 'is paid, but never confirmed');
  await first.look(false);
  await first.look();
  expect(first.shown()).toMatchObject({ lastEvaluationSummary: 'Demoted', reward: {} });
  await first.press();
  expect([first.dialogs.isShowingDialog, first.screens.hasUnseenResults]).toEqual([false, false]);
});

it('shows what the club has won though the answer to the claim got lost, also after a restart', async () => {
  const { look, league, press, shown } = await start();
  await look();
  await press();
  turn('Mystery boxes', 'A claim', 'is paid, but never confirmed');
  turn(kPanel, 'The week ends: up', null);
  void league.fetchCurrentGuildLeaderboard(true);
  await untilNextWeek();
  const coin_products = [{ product_identifier: kGuildsCoin, quantity: 60 }];
  const box = { package_thumbnail: 'mystery_box_silver_05' };
  const package_products = expect.arrayContaining([expect.objectContaining({ quantity: expect.any(Number) })]);
  const { reward } = shown();
  expect(reward).toEqual({ coin_products, ...box, package_products });
  killApp();
  const next = await start();
  await next.look();
  expect(next.shown().reward).toEqual(reward);
  await next.press();
  expect(next.shown().rewards).toMatchObject({ coin_products });
  await next.press();
  expect(next.shown().mysteryBoxAssetName).toBe('mystery_box_silver_05');
  await next.press();
  expect([next.dialogs.isShowingDialog, next.screens.hasUnseenResults]).toEqual([false, false]);
});

it('tells of the week’s end a day and two hours before, as long as the player is in the club', async () => {
  const { league, screens } = await start();
  const { deviceNotifications } = await import('@simulator/device/deviceNotifications');
  const planned = () => deviceNotifications.now.scheduled.filter(({ title }) => title.endsWith('left in the league'));
  const end = league.currentGuildLeaderboard!.endTimeInMillis;
  expect(planned().map(({ date }) => Math.round((end - date) / kSecondInMillis))).toEqual([86_400, 7200]);
  expect(end - Date.now()).toBeGreaterThan(kDayInMillis);
  removeMember(clubById(kInkClub)!, 9101, false);
  await inAWhile();
  expect([planned(), league.currentGuildLeaderboard, screens.leaderboardTabBadgeCount]).toEqual([[], undefined, 0]);
});

it('lets nobody wait for an answer who has left, and has it for who comes again', async () => {
  const { app, dialogs, league, look, press, shown } = await start();
  await look();
  const reward = { reward_package: 'a box' };
  const { promise, resolve } = Promise.withResolvers<typeof reward>();
  const ask = vi.spyOn(app.get(ServiceTypes.HubixLeaderboard), 'claimRewards').mockReturnValue(promise);
  turn(kPanel, 'The week ends: up', null);
  void league.fetchCurrentGuildLeaderboard(true);
  await untilNextWeek();
  // Trophies that the player has missed are told first.
  if (ask.mock.calls.length === 0) await press();
  expect([ask.mock.calls.length, dialogs.isShowingDialog]).toEqual([1, true]);
  await look(false);
  expect(dialogs.isShowingDialog).toBe(false);
  resolve(reward);
  await look();
  expect([ask.mock.calls.length, shown().reward]).toEqual([1, reward]);
});

it('begins the new week though the device’s clock is ahead of the server’s', async () => {
  const { league, look } = await start();
  await look();
  turn(kPanel, 'The week ends: up', null);
  void league.fetchCurrentGuildLeaderboard(true);
  await pass(kSecondInMillis);
  runInAction(() => (league.currentGuildLeaderboard!.end_time -= 10));
  await untilNextWeek();
  expect([league.currentGuildTier, countOf(rollover) > 1]).toEqual(['guilds-gold-4', true]);
});

it('shows nothing that the player has seen on another device meanwhile', async () => {
  const { app, dialogs, league, look, screens } = await start();
  turn(kPanel, 'The week ends: up', null);
  void league.fetchCurrentGuildLeaderboard(true);
  await pass(6 * kSecondInMillis);
  void league.performRolloverAndUpdateGuild();
  await untilNextWeek();
  await payMember(playerCalled('Maya')!);
  vi.spyOn(app.get(DomainStoreTypes.RemoteStorage), 'syncBlob').mockImplementation(async () => {
    const key = screens.previousLeaderboardKey ?? null;
    screens.mergeStorageBlobWithLocal({ lastSeenPreviousLeaderboardKey: key });
  });
  expect(screens.hasUnseenResults).toBe(true);
  await look();
  expect([countOf(claim), dialogs.isShowingDialog, screens.hasUnseenResults]).toEqual([1, false, false]);
});

it('leaves the results to another open device that tells of them, and asks again with the next visit', async () => {
  const { app, dialogs, league, look } = await start();
  const take = vi.spyOn(app.get(kDeviceTurns), 'take').mockResolvedValue(false);
  turn(kPanel, 'The week ends: up', null);
  void league.fetchCurrentGuildLeaderboard(true);
  await pass(6 * kSecondInMillis);
  void league.performRolloverAndUpdateGuild();
  await untilNextWeek();
  await look();
  expect([take.mock.calls.length, countOf(claim), dialogs.isShowingDialog]).toEqual([1, 0, false]);
  take.mockResolvedValue(true);
  await look(false);
  await look();
  expect([countOf(claim), dialogs.isShowingDialog]).toEqual([1, true]);
});
