import { afterAll, beforeEach, expect, it } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { phone } from '../../../tools/test/player';
import { killApp, pass, turn } from '../../../tools/test/playInMemory';
import { countOf, disturb, mend, play as playGame } from '../../../tools/test/players';
import { BadgeFilter } from './case/BadgeFilter';
import { BadgeModel } from './models/BadgeModel';

afterAll(phone.server.close);
beforeEach(() => phone.reset());
phone.addFeatures('events', 'solo-challenge');

const kGreta = 102;
const kLeo = 103;

async function play(name?: string) {
  const game = await playGame(name);
  const badges = game.app.get(DomainStoreTypes.Badge);
  const badgeCase = game.app.get(ScreenStoreTypes.BadgeCase);
  const own = () => game.userStore.loggedInUser?.profile?.allBadges.map(({ badge }) => badge?.name);
  const open = async (id: number) => {
    const opening = badgeCase.open(id);
    await pass(kSecondInMillis);
    await opening;
  };
  return { ...game, badges, badgeCase, own, open, newOnes: () => badgeCase.newBadgesSinceLastVisit.length };
}

it('knows the player’s badges from the launch on, and asks until it does', async () => {
  disturb('GET hubix/badges', 503);
  const first = await play();
  mend();
  await pass(30 * kSecondInMillis);
  expect(countOf('GET hubix/badges')).toBeGreaterThan(1);
  expect(first.own()).toEqual([
    'Lighthouse',
    'Storm of words',
    'Busy bees',
    'Ghost letters',
    'Picnic',
    'First frost',
    'Quiet library',
  ]);
  killApp();
  disturb('*', 0);
  const next = await play();
  expect([next.own()?.[0], next.badges.badgeMap.get(801)?.imageUrl]).toEqual([
    'Lighthouse',
    expect.stringMatching(/\/badges\/badge_lighthouse@[23]x\.png$/),
  ]);
  mend();
});

it('has one new badge until the player has seen it, and another one with the week’s goal', async () => {
  const { badgeCase, network, newOnes, open, own, userStore } = await play();
  const { id } = userStore.loggedInUser!;
  expect(newOnes()).toBe(1);
  await open(kGreta);
  // Greta’s case says nothing of one’s own.
  expect([newOnes(), badgeCase.selectedBadgesSize, badgeCase.isLoggedInUser]).toEqual([1, 5, false]);
  await open(id);
  const isNew = () => badgeCase.filteredBadgeList.map(badge => badgeCase.isNew(badge));
  expect([newOnes(), isNew().filter(Boolean).length, badgeCase.selectedBadges.length]).toEqual([0, 1, 12]);
  expect(badgeCase.challengeCarouselItems.map(({ rewards }) => rewards.badges[0]?.name)).toEqual([
    'Kite day',
    'Full of zest',
  ]);
  turn('Challenges', 'Finish', null);
  await pass(kSecondInMillis);
  expect([newOnes(), own()?.[0]]).toEqual([1, 'Kite day']);
  badgeCase.selectFilter(BadgeFilter.Weekly);
  expect(badgeCase.filteredBadgeList.map(({ badge }) => badge?.name)).toEqual(['Kite day', 'Lighthouse', 'Picnic']);
  await open(kLeo);
  expect([badgeCase.showEmptyCase, badgeCase.selectedFilter]).toEqual([true, undefined]);
  // One's own are known: the case opens before the server answers.
  network.delay = kMinuteInMillis;
  await badgeCase.open(id);
  expect(badgeCase.selectedBadgesSize).toBe(8);
});

it('shows the next player badges of their own', async () => {
  const { badgeCase, badges, loginStore, newOnes, own, signIn, userStore } = await play();
  await badgeCase.open(userStore.loggedInUser!.id);
  void loginStore.attemptLogout();
  await pass(5 * kSecondInMillis);
  expect([badgeCase.currentUser, badges.badgeMap.size]).toEqual([undefined, 0]);
  void signIn('Greta');
  await pass(10 * kSecondInMillis);
  expect([own()?.length, newOnes()]).toEqual([5, 1]);
});

it('takes nothing from servers but what a badge is', () => {
  const badge = new BadgeModel();
  badge.flavor = { badgeBaseImageUrl: 'https://pictures.test/' };
  const record = { badge_id: 5, title: 'Kite', image_name: 'kite', client_configs: '{"en":', flavor: null };
  badge.update(record);
  expect([badge.name, badge.dialogTexts, badge.imageUrl]).toEqual([
    'Kite',
    {},
    expect.stringContaining('https://pictures.test/kite@'),
  ]);
  badge.update({ badge_id: 5, image_name: '../secrets?' });
  expect([badge.imageUrl, badge.name]).toEqual(['', 'Kite']);
  expect(BadgeModel.getBadgeName({ title: 'Tides' })).toBe('Tides');
  badge.update({ badge_id: 5, client_configs: '{"en":{"badge_dialog":{"badge_dialog_secondary_text":"Up!"}}}' });
  expect(badge.dialogTexts.badge_dialog_secondary_text).toBe('Up!');
});
