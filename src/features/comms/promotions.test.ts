/*
 * Runs the game against a simulated phone and checks which promotions and dialogs a player gets,
 * and when. Experiments are set up before the game starts, then the stores are asked directly,
 * without drawing a screen. Time moves by the test's own helpers, so endings, cooldowns and
 * sign-ins take effect only as the clock is moved. The phone is reset before each test, which
 * keeps settings and accounts from leaking between them.
 */
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kDayInSeconds, kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { phone } from '../../../tools/test/player';
import { pass, skip, turn } from '../../../tools/test/playInMemory';
import { play as playGame } from '../../../tools/test/players';
import type { CommsChannelEntryModel } from './models/CommsChannelEntryModel';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

/**
 * Entry dates are in seconds while the clock gives milliseconds.
 */
const seconds = () => Date.now() / kSecondInMillis;

/** Each change to an entry that would show, by the entry's name. */
const bring = (changes: Readonly<Record<string, object | null>>, experiment = 'CommsChannel') => {
  // The defaults describe an entry that shows: begun a day ago, ending in a day, free for all,
  // with a link. The change is spread last and so wins. A null change stays null and stands for an
  // entry that cannot be read.
  const configuration = Object.entries(changes).map(
    ([feature_id, change]) =>
      change && {
        feature_id,
        start_date: seconds() - kDayInSeconds,
        end_date: seconds() + kDayInSeconds,
        show_for_free: true,
        cta_type: 'browser',
        cta_link: 'https://www.lorimo.example/',
        ...change,
      },
  );
  const fields = { Variables: { master_on: true, configuration } };
  turn('Experiments', 'Name', { name: experiment, fields });
};

const names = (entries: readonly CommsChannelEntryModel[]) => entries.map(({ featureId }) => featureId);
const link = (query: string) => ({ cta_type: 'deeplink', cta_link: `https://www.lorimo.example/?${query}` });
/**
 * The same name is used for the link's grant and for the package that is later marked as bought.
 */
const kGift = 'lrm3_word_finder_5';

/**
 * Starts the game and adds the store under test, along with a way to change the route without
 * drawing anything. Experiments have to be brought before this call.
 */
async function play() {
  const stores = await playGame();
  const { app } = stores;
  const store = app.get(DomainStoreTypes.CommsChannel);
  const navigationService = app.get(ServiceTypes.Navigation);
  return {
    ...stores,
    store,
    goTo: (route: 'GameList' | 'Store') => navigationService.setCurrentNavigationRoute(route),
  };
}

it('shows what is for this player, now, and leads somewhere', async () => {
  // The CommsCenter experiment is left empty, so the names checked below are those of the
  // CommsChannel entries.
  bring({}, 'CommsCenter');
  bring({
    plain: {},
    unreadable: null,
    over: { end_date: seconds() - 1 },
    'to come': { start_date: seconds() + kDayInSeconds },
    'for payers': { show_for_free: false, show_for_payers: true },
    elsewhere: { disable_carousel_surfacing: true },
    'for 15.1': { cta_type: 'screenconfig' },
    'for 5.9': { cta_type: 'screenconfig', min_app_version_ios: '5.9' },
    season: link('qv_action=navigate&qv_screen=season_pass'),
    gift: link(`qv_grant_id=${kGift}`),
    earliest: { start_date: seconds() - 2 * kDayInSeconds },
  });
  const { app, store } = await play();
  const economy = app.get(DomainStoreTypes.Economy);
  // The earliest start comes first although it is configured last; the others keep their
  // configured order. The expired, future, payers-only and unreadable entries are gone, as are the
  // season link and the screen without a minimum version.
  expect(names(store.carouselSurfacingEntries)).toEqual(['earliest', 'plain', 'for 5.9', 'gift']);
  // An entry barred from the carousel is still in the full list, so the two lists must not be
  // merged.
  expect(names(store.entries)).toEqual(['earliest', 'plain', 'elsewhere', 'for 5.9', 'gift']);
  // A gift that the player already owns has nothing left to give, so its entry must go without a
  // new configuration being brought.
  economy.getPackageModel(kGift)!.purchased = true;
  expect(names(store.carouselSurfacingEntries)).not.toContain('gift');
});

it('ends by itself', async () => {
  bring({}, 'CommsCenter');
  // The short entry has 120 seconds left and also holds the word-of-the-day takeover, so both must
  // end together.
  bring({ short: { end_date: seconds() + 120, WOTD_takeover: true }, long: {} });
  const { store } = await play();
  expect([names(store.carouselSurfacingEntries), store.isWOTDTakeoverActive]).toEqual([['short', 'long'], true]);
  // Three minutes are 180 seconds, past the end of the short entry. Nothing but the clock changes
  // here.
  await pass(3 * kMinuteInMillis);
  expect([names(store.carouselSurfacingEntries), store.isWOTDTakeoverActive]).toEqual([['long'], false]);
});

it('rests once the player has seen it and gone on, but not for ever on a clock that is set back', async () => {
  bring({}, 'CommsCenter');
  bring({ calm: { cooldown_minutes: 60 } });
  const { store, goTo } = await play();
  const isShown = () => names(store.carouselSurfacingEntries).includes('calm');
  goTo('GameList');
  // Being seen does not start the rest by itself: a minute later the entry is still there, because
  // the player has not left the game list. Going to the store is what hides it.
  store.noteSeen('calm');
  await pass(kMinuteInMillis);
  expect(isShown()).toBe(true);
  goTo('Store');
  expect(isShown()).toBe(false);
  // Two hours are more than the cooldown of 60 minutes, so the entry may come back.
  await skip(2 * kHourInMillis);
  await pass(kMinuteInMillis);
  expect(isShown()).toBe(true);
  // Recording a surfacing hides the entry at once, with no change of route.
  store.recordSurfacing('calm');
  expect(isShown()).toBe(false);
  // The surfacing now lies three hours in the future. Waiting out the 60 minutes from it would
  // take four hours by this clock, so a record from the future must not hold the entry back.
  vi.setSystemTime(Date.now() - 3 * kHourInMillis);
  await pass(kMinuteInMillis);
  expect(isShown()).toBe(true);
});

it('gives way to the invitation of a friend, and otherwise leads to what it is about', async () => {
  bring({}, 'CommsCenter');
  bring({ friends: { type: 'referral', title_text: 'Games among friends', ...link('qv_screen=social') } });
  const { app, store } = await play();
  const { promotionOf } = await import('./carousel/promotionOf');
  // Both ways out are replaced, so a press is counted without opening a link or starting a
  // referral.
  const follow = vi.spyOn(app.get(ScreenStoreTypes.DeepLink), 'handleLink').mockResolvedValue();
  const begin = vi.spyOn(app.get(ScreenStoreTypes.Referral), 'handleReferralRecipientClick').mockReturnValue();
  const [model] = store.carouselSurfacingEntries;
  // Built anew on each call, because title and press depend on the referral state at that moment.
  const promotion = () =>
    promotionOf({ model: model!, section: 'CommsChannel', index: 0, layout: 'FeatureCarousel', entryId: 'friends' });
  expect(promotion().title).toBe('Games among friends');
  promotion().press();
  expect([follow.mock.calls.length, begin.mock.calls.length]).toEqual([1, 0]);
  const invited = { get: () => 'ReferralStateRecipient' };
  // Puts a fixed getter on the store itself, so the player counts as invited without going through
  // a real invitation.
  Object.defineProperty(app.get(DomainStoreTypes.Referral), 'referralState', invited);
  expect(promotion().title).toBe(app.get(ScreenStoreTypes.Referral).widgetTitle);
  promotion().press();
  // The link count stays at one: the second press went to the referral instead, not to both.
  expect([follow.mock.calls.length, begin.mock.calls.length]).toEqual([1, 1]);
});

it('has each of the makers’ dialogs once, within its dates', async () => {
  const { app } = await play();
  const dialogs = app.get(DomainStoreTypes.InAppDialogs);
  const next = () => dialogs.getDialogToDisplay()?.identifier;
  // Two dialogs are known, but only one is on offer. Once it is marked as shown, the other does
  // not take its place, and the news flag goes out with it.
  expect([dialogs.getDialogs().length, next()]).toEqual([2, 'sea_sends_letters']);
  expect(app.get(ScreenStoreTypes.InAppDialogs).hasNews).toBe(true);
  dialogs.markDialogAsShown('sea_sends_letters');
  expect([next(), app.get(ScreenStoreTypes.InAppDialogs).hasNews]).toEqual([undefined, false]);
  // Forgetting what was shown brings the same dialog back, so the mark alone was holding it back.
  dialogs.clearShownDialogs();
  expect(next()).toBe('sea_sends_letters');
});

it('brings none of them again after a sign-out, nor on another device', async () => {
  const { app, loginStore, signIn } = await play();
  app.get(DomainStoreTypes.InAppDialogs).markDialogAsShown('sea_sends_letters');
  // Gives the mark time to be stored before the logout, which empties the list.
  await pass(10 * kSecondInMillis);
  void loginStore.attemptLogout();
  await pass(kMinuteInMillis);
  // The same store object is used through both logouts and sign-ins, so it has to drop one
  // account's list and take up the next by itself.
  const dialogs = app.get(DomainStoreTypes.InAppDialogs);
  expect(dialogs.dialogsDisplayed).toEqual([]);
  void signIn('Greta');
  await pass(10 * kSecondInMillis);
  // Another account on the same phone must not inherit the mark.
  expect(dialogs.dialogsDisplayed).toEqual([]);
  void loginStore.attemptLogout();
  await pass(kMinuteInMillis);
  void signIn('Maya');
  await pass(10 * kSecondInMillis);
  // The mark returns with the account that made it, which shows that it is kept with the account
  // and not just in the store's memory.
  expect(dialogs.dialogsDisplayed).toEqual(['sea_sends_letters']);
});
