import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import type { ReactElement } from 'react';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kDeviceTurns } from '@/core/remote-storage/DeviceTurns';
import { loadedWithTexts } from '@/core/text/translations';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import type { ClaimAnswer } from '@/features/economy';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { PopupType } from '@/ui/popups/PopupType';
import { controls } from '@simulator/server/control';
import { purseOf } from '@simulator/server/purses';
import { offsetOfLevel } from '../map/mapLayout';
import { killApp, pass, turn } from '../../../../tools/test/playInMemory';
import { disturb as disturbWith, phone } from '../../../../tools/test/player';
import { countOf, disturb, mend, play as playGame } from '../../../../tools/test/players';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

type ClaimedEntry = ClaimAnswer[string][number];

const kClaim = 'POST hubix/inventory_items/claim';
const kMaya = { id: 101 };

async function play(name = 'Maya') {
  phone.addFeatures('rewards', 'tile-sets');
  const game = await playGame(name);
  // Dialogs load when they are due, which no clock of a test can wait for.
  const [{ AchievementLevelUpDialog }, { AchievementReactivatedUserFTUEDialog }] = await Promise.all([
    loadedWithTexts(import('../levelUp/AchievementLevelUpDialog')),
    loadedWithTexts(import('../introduction/introductions')),
    loadedWithTexts(import('../claim/prepareLevelRewards')),
  ]);
  const names = new Map<unknown, string>([
    [AchievementLevelUpDialog, 'new level'],
    [AchievementReactivatedUserFTUEDialog, 'introduction'],
  ]);
  const { app } = game;
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  const economy = app.get(DomainStoreTypes.Economy);
  app.get(ServiceTypes.Navigation).setCurrentNavigationRoute('GameList');
  await pass(10 * kSecondInMillis);
  return {
    ...game,
    economy,
    dialogs,
    map: app.get(ScreenStoreTypes.LevelMap),
    screen: app.get(ScreenStoreTypes.Achievement),
    store: app.get(DomainStoreTypes.Achievements),
    /** The names of the dialogs on screen, and what they were given. */
    shown: () =>
      dialogs.dialogsOnScreen.map(({ render }) => {
        const { props, type } = render() as ReactElement<object>;
        return [names.get(type), props];
      }),
    close: () => Promise.all([dialogs.dismissAll(), pass(4 * kSecondInMillis)]),
    waiting: () => economy.rewards.unclaimedAchievementRewardsItems.length,
  };
}

const addPages = () => turn('Achievements', 'Add 160 pages', null);

it('celebrates a new level once, and none with which the player has come to this device', async () => {
  const game = await play();
  expect([game.shown(), game.store.playerLevel, game.map.viewMapBadgeCount.value]).toEqual([[], 24, 1]);
  addPages();
  await pass(10 * kSecondInMillis);
  expect([game.shown(), game.screen.hasLevelUpBadge]).toEqual([[['new level', { level: 25 }]], true]);
  await game.close();
  await pass(kMinuteInMillis);
  expect(game.shown()).toEqual([]);
  killApp();
  const next = await play();
  expect([next.shown(), next.store.playerLevel]).toEqual([[], 25]);

  void next.loginStore.attemptLogout();
  await pass(30 * kSecondInMillis);
  void next.signIn('Greta');
  await pass(30 * kSecondInMillis);
  expect([next.shown(), next.store.playerLevel, next.screen.hasLevelUpBadge]).toEqual([[], 31, false]);
});

it('celebrates a level that comes while a tip is up as soon as that is over', async () => {
  const game = await play();
  let closeTip = () => {};
  const show = () => new Promise<void>(resolve => (closeTip = resolve));
  const tip = { uniqueKey: 'tip', type: PopupType.Scheduled, group: PopupGroup.Owed, config: null, show };
  game.app.get(ScreenStoreTypes.Popup).showPopup({ ...tip, canShowNext: true, allowOtherPopups: true });
  addPages();
  await pass(10 * kSecondInMillis);
  expect(game.shown()).toEqual([]);
  closeTip();
  await pass(10 * kSecondInMillis);
  expect(game.shown()).toEqual([['new level', { level: 25 }]]);
});

it('celebrates a level at home where the player has gone on while the other devices were asked', async () => {
  const game = await play();
  const navigation = game.app.get(ServiceTypes.Navigation);
  vi.spyOn(game.app.get(kDeviceTurns), 'take').mockImplementationOnce(async () => {
    navigation.setCurrentNavigationRoute('TabbedProfile');
    return true;
  });
  addPages();
  await pass(10 * kSecondInMillis);
  expect(game.shown()).toEqual([]);
  navigation.setCurrentNavigationRoute('GameList');
  await pass(10 * kSecondInMillis);
  expect(game.shown()).toEqual([['new level', { level: 25 }]]);
});

it('does not celebrate what another device has celebrated, and tells the others', async () => {
  const game = await play();
  const { clientData } = game.app.get(DomainStoreTypes.RemoteStorage);
  const shared = () => clientData.document[ScreenStoreTypes.Achievement];
  game.screen.mergeStorageBlobWithLocal({ celebratedLevel: 25 });
  addPages();
  await pass(10 * kSecondInMillis);
  expect([game.shown(), game.store.playerLevel, shared()]).toEqual([[], 25, { celebratedLevel: 25 }]);
  // An older state takes nothing back.
  game.screen.mergeStorageBlobWithLocal({ celebratedLevel: 24 });
  await pass(10 * kSecondInMillis);
  expect(game.shown()).toEqual([]);
});

it('pays all rewards once, however often the player presses and whatever becomes of the answer', async () => {
  const game = await play();
  const claims = countOf(kClaim);
  disturb(kClaim, 422);
  await Promise.all([game.map.claimLevelRewards(), game.map.claimLevelRewards(), pass(10 * kSecondInMillis)]);
  expect([countOf(kClaim) - claims, game.waiting(), game.map.isClaimingReward]).toEqual([2, 1, false]);
  expect(game.shown()).toMatchObject([[undefined, { title: 'Oops!' }]]);
  await game.close();
  mend();

  disturbWith({ route: kClaim, status: 0, isDone: true, times: 1 });
  await Promise.all([game.map.claimLevelRewards(), pass(20 * kSecondInMillis)]);
  expect([game.waiting(), game.shown()]).toMatchObject([
    0,
    [[undefined, { rewards: { boxes: ['mystery_box_silver_05'], frames: [], tilesets: [] } }]],
  ]);
  await game.close();
  expect(game.map.viewMapBadgeCount.value).toBe(0);
});

it('shows nothing for rewards that are gone', async () => {
  const game = await play();
  // No device hears of it.
  purseOf(kMaya).withdraw('level_up_reward');
  await Promise.all([game.map.claimLevelRewards(), pass(10 * kSecondInMillis)]);
  expect([game.waiting(), game.shown(), game.map.isClaimingReward]).toEqual([0, [], false]);
});

it('leaves a claim under way to the player who made it', async () => {
  const game = await play();
  disturbWith({ route: kClaim, delay: 5000 });
  void game.map.claimLevelRewards();
  await pass(kSecondInMillis);
  expect(game.map.isClaimingReward).toBe(true);
  void game.loginStore.attemptLogout();
  await pass(30 * kSecondInMillis);
  void game.signIn('Greta');
  await pass(kMinuteInMillis);
  expect([game.map.isClaimingReward, game.shown()]).toEqual([false, []]);
});

it('introduces levels to those whose earlier games are credited, and climbs to their rewards', async () => {
  const game = await play();
  expect(game.map.shouldShowRewardsBackfillAnimation()).toBe(false);
  turn('Achievements', 'Credit earlier games', null);
  await pass(20 * kSecondInMillis);
  expect(game.shown()).toEqual([['introduction', {}]]);
  expect([game.map.shouldShowRewardsBackfillAnimation(), game.waiting()]).toEqual([true, 4]);
  await game.close();
  await pass(kMinuteInMillis);
  expect([game.shown(), game.screen.shouldBadgeForRecentUpdateOrAuth]).toEqual([[], true]);
  expect([15, 20, 23, 24].every(game.store.isLevelRewardClaimable)).toBe(true);
});

it('introduces levels to newcomers once, when they reach the second', async () => {
  controls['POST reset']!({ body: { scenario: 'newcomer' } });
  const { screen, close, store } = await play();
  expect([store.playerLevel, screen.isIntroductionDue]).toEqual([1, false]);
  addPages();
  await pass(10 * kSecondInMillis);
  expect([store.playerLevel, screen.isIntroductionDue]).toEqual([2, true]);
  void screen.showAchievementLaunchFTUE(true);
  await pass(kSecondInMillis);
  await close();
  expect([screen.isIntroductionDue, screen.shouldBadgeForRecentUpdateOrAuth]).toEqual([false, true]);
});

it.each([
  ['20', 4, 20],
  ['40', 8, 24],
  ['50', 10, 24],
])('has stretches for %s levels, and a book for whoever is beyond the last', async (levels, stretches, own) => {
  turn('Achievements', 'Levels', levels);
  const { map, store } = await play();
  const genres = map.genres!;
  expect([genres.length, store.playerLevel, genres.at(-1)!.minLevel]).toEqual([stretches, own, 1]);
  expect(map.getGenreDefinitionFromLevel(Number(levels) + 1)).toBeNull();
  const last = store.getUsersForFacePile(Number(levels))!;
  expect(last.map(({ level }) => level)).toContain(60);
  // Books stand left and right in turn, also from one stretch to the next.
  const sides = genres
    .toReversed()
    .flatMap(genre => [0, 1, 2, 3, 4].map(place => genre.isLeftBook(genre.minLevel + place)));
  expect(sides.every((isLeft, place) => isLeft === (place % 2 === 0))).toBe(true);
  const offsets = [1, own, 60].map(level => offsetOfLevel(level, genres, 800));
  expect(offsets).toEqual(offsets.toSorted((a, b) => b - a));
});

it('shows boxes first, then tile styles and frames, and leaves out what has no content', async () => {
  await play();
  const { readLevelRewards } = await import('../claim/readLevelRewards');
  const { sectionsOf } = await import('../claim/AchievementsRewardsDialog');
  const { sampleClaims } = await import('../debug/sampleClaims');
  const read = async (answer: Parameters<typeof readLevelRewards>[0]) => {
    // It asks the server how much paint the player has.
    const [rewards] = await Promise.all([readLevelRewards(answer), pass(5 * kSecondInMillis)]);
    return rewards;
  };
  const sections = [];
  for (const sample of Object.values(sampleClaims)) {
    const rewards = await read(sample());
    sections.push([
      sectionsOf(rewards).join(' '),
      rewards.boxes.length,
      rewards.tilesets.length,
      rewards.frames.length,
    ]);
  }
  expect(sections).toEqual([
    ['mysteryBoxes', 1, 0, 0],
    ['tileStyles', 0, 1, 0],
    ['tileStyles', 0, 3, 0],
    ['mysteryBoxes tileStyles', 5, 2, 0],
    ['mysteryBoxes tileStyles profileFrames', 5, 2, 5],
    ['mysteryBoxes tileStyles profileFrames', 1, 1, 1],
    ['profileFrames', 0, 0, 1],
  ]);
  expect(sectionsOf(await read({}))).toEqual([]);

  // The server may list the goods apart.
  const [[{ data, package: coin_products }]] = Object.values(sampleClaims['One tile style']!()) as [[ClaimedEntry]];
  const rewards = await read({ 1: [{ data: { ...data, coin_products }, package: {} }] } as ClaimAnswer);
  expect([sectionsOf(rewards), rewards.tilesets.length]).toEqual([['tileStyles'], 1]);
});
