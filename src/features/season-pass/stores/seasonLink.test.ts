/*
 * Follows links into the season pass and checks where they lead, which dialogs they open and
 * whether they start a purchase, above all while the app does not yet know enough to decide. play
 * launches Maya without the VIP side and with the given routes failing, and returns spies on
 * navigation and purchase along with follow and shown. A test then mends the routes or changes the
 * season and follows a link again. The spies are not cleared within a test, so their counts add
 * up.
 */
import { afterAll, expect, it, vi } from 'vitest';
import type { ReactElement } from 'react';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { phone } from '../../../../tools/test/player';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { disturb, mend, play as playGame } from '../../../../tools/test/players';

phone.addFeatures('personal-goals');
afterAll(phone.server.close);

/** Maya on a new phone, without the VIP side, while the server fails to answer these. */
async function play(...failing: readonly string[]) {
  await phone.reset();
  turn('Goals', 'Maya’s progress', 'season');
  turn('Season', 'Has the VIP side', false);
  // Before the launch, so that the app has never had an answer from these routes.
  for (const route of failing) disturb(route, 503);
  const game = await playGame();
  const { app } = game;
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  return {
    ...game,
    season: app.get(DomainStoreTypes.SeasonPass),
    navigate: vi.spyOn(app.get(ServiceTypes.Navigation), 'navigate'),
    pay: vi.spyOn(app.get(ScreenStoreTypes.Store), 'purchasePackageDirectly').mockResolvedValue(false),
    // Does not wait for the link to be done, since it may itself be waiting for time that only
    // pass lets go by.
    follow: (info: object) => void app.get(ScreenStoreTypes.SeasonPass).executeDeepLink({ info }),
    // Renders no dialog to a screen: it calls render for the element and turns its props into
    // text, which is enough to tell the dialogs apart.
    shown: () => dialogs.dialogsOnScreen.map(({ render }) => JSON.stringify((render() as ReactElement).props)),
  };
}

it('leads to the level with a sticker, also before it is known what the levels hold', async () => {
  const { app, follow, navigate } = await play('GET hubix/packages/index_v2', 'GET hubix/packages');
  await pass(5 * kSecondInMillis);
  follow({ qv_coin_product_id: 'sticker_sos' });
  await pass(kSecondInMillis);
  // The level cannot be known without the packages, so the link waits instead of opening the path
  // at a wrong place.
  expect(navigate).not.toHaveBeenCalled();
  mend();
  void app.get(DomainStoreTypes.Economy).fetchPackages();
  await pass(3 * kSecondInMillis);
  const params: unknown = expect.objectContaining({ scrollToSeasonPassLevel: 22 });
  // The link that was followed before the packages came is the one that goes through, once,
  // without being followed again.
  expect(navigate.mock.calls).toEqual([[expect.objectContaining({ params })]]);
});

it('charges nobody before it is known what they have, nor for a season that needs a newer app', async () => {
  const { app, follow, navigate, pay, shown } = await play('GET hubix/games', 'GET hubix/inventory_items');
  const buy = async () => {
    follow({ qv_section: 'direct_purchase' });
    // Longer than the ten seconds that the waits for a season allow, so a link that gives up has
    // done so by now.
    await pass(12 * kSecondInMillis);
    return [navigate.mock.calls.length, pay.mock.calls.length, shown()];
  };
  // The link still opens a screen, but without games and inventory nobody knows whether she has
  // the VIP side, so no purchase starts.
  expect(await buy()).toEqual([1, 0, []]);
  mend();
  await pass(kMinuteInMillis);
  // Now it is known that she lacks it. The 1 for navigation is still the one from before; the
  // purchase is new.
  expect(await buy()).toEqual([1, 1, []]);
  turn('Season', 'Needs a newer app', true);
  void app.get(DomainStoreTypes.PersonalGoals).fetchPersonalChallenges(true);
  await pass(kSecondInMillis);
  // Neither count rises: a dialog takes the place of both the screen and the purchase.
  expect(await buy()).toEqual([1, 1, ['{"context":"GameList"}']]);
});

it('charges nobody who has bought it on another device while this one slept', async () => {
  const { follow, navigate, pay, season, setForeground } = await play();
  await pass(kMinuteInMillis);
  setForeground(false);
  await pass(kMinuteInMillis);
  // Happens while the app is in the background, so its stores still say that she has no VIP side
  // when it returns.
  turn('Season', 'Has the VIP side', true);
  setForeground(true);
  // Follows at once upon the return, with the old state still in the stores. The link has to wait
  // for fresh news before it charges.
  follow({ qv_section: 'direct_purchase' });
  await pass(5 * kSecondInMillis);
  expect([pay.mock.calls.length, navigate.mock.calls.length, season.hasVIPForCurrentSeason]).toEqual([0, 1, true]);
});

it('does not call the VIP side off before the server has told what is for sale', async () => {
  const { follow, shown } = await play('GET hubix/packages/index_v2', 'GET hubix/packages');
  // The launch has already failed to get the packages. With the routes mended, the link has to end
  // in the offer and not in a word that there is none.
  mend();
  follow({ qv_section: 'purchase_dialog' });
  await pass(5 * kSecondInMillis);
  expect(shown()).toEqual([expect.stringContaining('season_pass_premium_tides')]);
});

it('is led by one answer with home, goals and notices, also while the server fails to list challenges', async () => {
  const { app, follow, navigate, season, shown } = await play('GET hubix/users/challenges');
  const { shownHeadsUpCard } = await import('@/features/games-list/models/shownHeadsUpCard');
  const cancel = vi.spyOn(app.get(DomainStoreTypes.LocalNotification), 'cancelLocalNotificationsByType');
  const openGoals = () => void app.get(ScreenStoreTypes.PersonalGoals).showPersonalGoals('test');
  const routes = () => navigate.mock.calls.map(([{ routeName }]) => routeName);
  await pass(20 * kSecondInMillis);
  // undefined means that nobody has told yet whether a season runs, and home's card has to go by
  // that as well.
  expect([season.runningSeason, shownHeadsUpCard()?.rank]).toEqual([undefined, 2]);
  openGoals();
  await pass(12 * kSecondInMillis);
  follow({});
  await pass(12 * kSecondInMillis);
  // Goals open on their own screen without the season's tab, and the link ends in a dialog instead
  // of a second screen.
  expect([routes(), shown()]).toEqual([['PersonalGoalsScreen'], ['{"loggingTag":"whenKnown"}']]);
  // Notices of the season stay as they are while it is unknown: it may well be running.
  expect(cancel.mock.calls.filter(([feature]) => feature === LocalNotificationFeature.SeasonPass)).toEqual([]);

  mend();
  // Clears the dialog of the failed attempt, so that it cannot stand in the way of the next link.
  await app.get(ScreenStoreTypes.Dialog).dismissAll();
  follow({});
  await pass(kSecondInMillis);
  openGoals();
  await pass(kSecondInMillis);
  expect([season.runningSeason?.id, shownHeadsUpCard()?.rank]).toEqual([9501, 1]);
  // The first route is from before the answer. After it, the link and the goals both lead to the
  // screen with the two tabs.
  expect(routes().slice(1)).toEqual(Array(2).fill('TabbedPersonalGoalsSeasonPassScreen'));
  expect(cancel).toHaveBeenCalledWith(LocalNotificationFeature.SeasonPass, 'Reminder');
});
