import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import type { ReactElement } from 'react';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { loadedWithTexts } from '@/core/text/translations';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import type { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { purseOf } from '@simulator/server/purses';
import { killApp, pass, turn } from '../../../../tools/test/playInMemory';
import { disturb as disturbWith, phone } from '../../../../tools/test/player';
import { countOf, disturb, mend, play as playGame } from '../../../../tools/test/players';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const kExtendedClaim = 'POST hubix/inventory_items/extended_claim';

async function play(name = 'Maya') {
  const game = await playGame(name);
  // Dialogs load when they are due, which no clock of a test can wait for.
  await loadedWithTexts(import('../completion/AchievementCompleteDialog'));
  const { app } = game;
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  const economy = app.get(DomainStoreTypes.Economy);
  const navigation = app.get(ServiceTypes.Navigation);
  await pass(10 * kSecondInMillis);
  const screen = app.get(ScreenStoreTypes.Achievement);
  return {
    ...game,
    economy,
    screen,
    store: app.get(DomainStoreTypes.Achievements),
    goTo: (route: NavigationRouteName) => navigation.setCurrentNavigationRoute(route),
    /** The achievement and the pages of each dialog. */
    shown: () =>
      dialogs.dialogsOnScreen.map(({ render }) => {
        const { achievementId, fromXp, toXp } = (render() as ReactElement<Record<string, number>>).props;
        return [achievementId, fromXp, toXp];
      }),
    close: () => Promise.all([dialogs.dismissAll(), pass(2 * kSecondInMillis)]),
    waiting: () => economy.rewards.unclaimedAchievements.length,
    /** As after a move of the player. */
    answerMove: () => app.get(ServiceTypes.EventEmitter).emit(PyxoEvent.PostHubixMoves, {}),
    async enterList() {
      navigation.setCurrentNavigationRoute('AchievementList');
      screen.onEnterAchievementList();
      await pass(5 * kSecondInMillis);
    },
  };
}

const complete = (key = 'vowels') => {
  turn('Achievements', 'Achievement', key);
  turn('Achievements', 'Complete a tier', null);
};

it('pays rewards that wait: what is too much at once, the others one by one', async () => {
  const game = await play();
  expect([game.waiting(), game.store.playerLevel]).toEqual([7, 24]);
  await game.enterList();
  expect([game.waiting(), game.shown()]).toEqual([4, [[7, 360, 440]]]);
  const seen: unknown[] = [];
  for (let dialogs = 0; dialogs < 5; dialogs += 1) {
    seen.push(...game.shown());
    await game.close();
  }
  expect(seen).toEqual([
    [7, 360, 440],
    [14, 440, 450],
    [16, 450, 460],
    [20, 460, 480],
    [23, 480, 490],
  ]);
  expect([game.waiting(), game.shown()]).toEqual([0, []]);
});

it('shows on the board what a move has completed, whenever the message comes, and once', async () => {
  const game = await play();
  await game.enterList();
  for (let dialogs = 0; dialogs < 5; dialogs += 1) await game.close();
  game.goTo('Gameboard');

  // The message overtakes the answer to the move, and comes again after it.
  turn('Achievements', 'The message', 'comes twice');
  complete();
  await pass(3 * kSecondInMillis);
  expect(game.shown()).toEqual([]);
  game.answerMove();
  await pass(kSecondInMillis);
  // The new level begins from its first page.
  expect(game.shown()).toEqual([[1, 0, 10]]);
  await pass(10 * kSecondInMillis);
  await game.close();
  expect([game.shown(), game.waiting(), game.store.playerLevel]).toEqual([[], 0, 25]);
  expect(game.economy.rewards.unclaimedAchievementRewardsItems).toMatchObject([
    { data: { granting_level: 24, package_identifier: 'level_up_reward_24' } },
    { data: { granting_level: 25, package_identifier: 'level_up_reward_25' } },
  ]);

  turn('Achievements', 'The message', 'comes late');
  game.answerMove();
  complete();
  await pass(6 * kSecondInMillis);
  expect(game.shown()).toEqual([[1, 10, 50]]);
  await game.close();

  // The app hears of this one with the next inventory.
  turn('Achievements', 'The message', 'gets lost');
  game.answerMove();
  complete();
  void game.economy.fetchCurrentUserInventory();
  await pass(10 * kSecondInMillis);
  expect([game.shown(), game.waiting()]).toEqual([[], 1]);
});

it('shows what a move has completed of an achievement that is newer than the day’s list', async () => {
  const game = await play();
  await game.enterList();
  for (let dialogs = 0; dialogs < 5; dialogs += 1) await game.close();
  const kVowels = 1;
  game.store.achievementMap.delete(kVowels);
  await pass(kMinuteInMillis);
  game.goTo('Gameboard');
  game.answerMove();
  complete();
  await pass(3 * kSecondInMillis);
  expect(game.shown()).toEqual([[kVowels, 0, 10]]);
});

it('interrupts nobody away from the board, minutes after the move, or for the sixth time a day', async () => {
  const game = await play();
  await game.enterList();
  for (let dialogs = 0; dialogs < 5; dialogs += 1) await game.close();
  const keys = ['vowels', 'long', 'bingo', 'wins', 'marathon', 'comeback', 'bird', 'goals'];
  const completeNext = async () => {
    complete(keys.shift());
    await pass(12 * kSecondInMillis);
    const count = game.shown().length;
    await game.close();
    return count;
  };
  game.goTo('TabbedProfile');
  game.answerMove();
  expect(await completeNext()).toBe(0);
  game.goTo('Gameboard');
  await pass(kMinuteInMillis);
  expect(await completeNext()).toBe(0);
  const counts: number[] = [];
  while (keys.length > 0) {
    game.answerMove();
    counts.push(await completeNext());
  }
  expect(counts).toEqual([1, 1, 1, 1, 1, 0]);
  expect([game.waiting(), game.screen.canShowMoreAchievementCompleteDialogsToday]).toEqual([3, false]);
  vi.setSystemTime(Date.now() + kDayInMillis);
  expect(game.screen.canShowMoreAchievementCompleteDialogsToday).toBe(true);
});

it('offers again what was refused, and pays once where the answer got lost', async () => {
  const game = await play();
  disturb(kExtendedClaim, 422);
  await game.enterList();
  expect([game.waiting(), game.shown()]).toEqual([7, []]);
  mend();
  disturbWith({ route: kExtendedClaim, status: 0, isDone: true, times: 2 });
  await game.enterList();
  await pass(20 * kSecondInMillis);
  expect([game.shown(), game.store.playerLevel]).toEqual([[[7, 360, 440]], 24]);
});

it('offers nothing that was claimed on the other device meanwhile', async () => {
  await play();
  killApp();
  const purse = purseOf({ id: 101 });
  for (const { id } of purse.claimables) purse.claim(id);
  const game = await play();
  await game.enterList();
  expect([game.waiting(), game.shown(), countOf(kExtendedClaim)]).toEqual([0, [], 0]);
});

it('stops when the player goes, and shows the next one their own', async () => {
  const game = await play();
  await game.enterList();
  expect([game.shown().length, game.screen.newAchievementBadgesSeenIdsList]).toEqual([1, [1]]);
  void game.loginStore.attemptLogout();
  await pass(30 * kSecondInMillis);
  // With the screens, which close it.
  await game.close();
  void game.signIn('Greta');
  await pass(30 * kSecondInMillis);
  game.goTo('AchievementList');
  await pass(10 * kSecondInMillis);
  expect([game.shown(), game.store.playerLevel, game.store.hasSeenAchievementCompleteFTUE]).toEqual([[], 31, false]);
  expect(game.store.getAchievement(2)?.cumulative_score).toBe(13);
});

it('credits earlier games without a question, and takes a refusal for an answer', async () => {
  const game = await play();
  const doneTiers = () => game.store.completedAchievementTierCount;
  turn('Achievements', 'Credit earlier games', null);
  await pass(5 * kSecondInMillis);
  expect([doneTiers(), game.shown()]).toEqual([41, []]);

  disturb(kExtendedClaim, 422);
  const before = countOf(kExtendedClaim);
  turn('Achievements', 'Credit earlier games', null);
  await pass(10 * kMinuteInMillis);
  expect([countOf(kExtendedClaim) - before, doneTiers()]).toEqual([1, 41]);
  mend();
  killApp();
  const next = await play();
  expect(next.store.completedAchievementTierCount).toBe(44);
});

it('sorts the cards by what the player can do with them, whatever is broken', async () => {
  const { screen } = await play();
  const cards = screen.allAchievements;
  const first = cards
    .slice(0, 8)
    .map(({ achievement, achievementTier }) => `${achievement.id}.${achievementTier.index}`);
  // New; then what waits to be paid, the latest first; then what is nearest to its target.
  expect(first).toEqual(['1.1', '15.1', '16.1', '14.1', '20.1', '7.3', '23.2', '20.2']);
  expect(cards.some(({ achievement }) => achievement.id === 18 || achievement.id === 22)).toBe(false);
  expect([...screen.achievementsMap.keys()].toSorted()).toEqual(['all', 'friends', 'games', 'trials', 'words']);
  expect(cards.at(-1)!.achievementTier.isCompleted).toBe(true);
});

it('calls nothing new that was there before the player', async () => {
  expect((await play()).screen.numberOfNewAchievementBadgesToShow).toBe(1);
  killApp();
  await phone.reset();
  const { screen } = await play('Hana');
  expect(screen.numberOfNewAchievementBadgesToShow).toBe(0);
  vi.setSystemTime(Date.now() + 2 * kDayInMillis);
  await pass(kSecondInMillis);
  expect(screen.numberOfNewAchievementBadgesToShow).toBe(0);
});
