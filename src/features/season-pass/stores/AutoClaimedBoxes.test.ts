/*
 * Checks when mystery boxes from outside the season's own levels open by themselves. Each test
 * resets the phone, sets up a season, starts the app and lets 20 seconds go by before it gives a
 * box with `turn`. What opens is read from the key of the current popup. The obstacles are another
 * route than home, a popup that is already there and a calendar day still being collected.
 */
import { runInAction } from 'mobx';
import { expect, it } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { phone } from '../../../../tools/test/player';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { play } from '../../../../tools/test/players';

phone.addFeatures('personal-goals', 'season-pass');

it('opens boxes from elsewhere on home, all at once, and never those of its own levels', async () => {
  await phone.reset();
  turn('Goals', 'Maya’s progress', 'season');
  const { app } = await play();
  const navigation = app.get(ServiceTypes.Navigation);
  // Sets the route directly on the service, inside an action, so that observers see one finished
  // change.
  const goTo = (route: NavigationRouteName) => runInAction(() => (navigation.currentRoute = route));
  await pass(20 * kSecondInMillis);
  const popups = app.get(ScreenStoreTypes.Popup);
  const season = app.get(ScreenStoreTypes.SeasonPass);

  goTo(NavigationRouteName.TabbedProfile);
  turn('Mystery boxes', 'Give three', null);
  await pass(5 * kSecondInMillis);
  // The boxes could be claimed, yet away from home no popup comes.
  expect([season.canAutoClaimMysteryBoxes, popups.currentDismissUniqueKey]).toEqual([true, undefined]);

  goTo(NavigationRouteName.GameList);
  await pass(5 * kSecondInMillis);
  // The flag is `false` once the popup is there: that one popup has taken all the boxes, and no
  // second one is due.
  expect([season.canAutoClaimMysteryBoxes, popups.currentDismissUniqueKey]).toEqual([
    false,
    'SeasonPassAutoClaimMysteryBox',
  ]);
  const left = app.get(DomainStoreTypes.MysteryBox).unclaimedMysteryBoxes;
  // The box of a season level is still unclaimed, which shows that it was left out and did not
  // open with the others.
  expect(left.map(({ claimable }) => claimable.data.claim_type)).toContain('season_pass');
});

it('opens a box that has come while a popup was there', async () => {
  await phone.reset();
  turn('Goals', 'Maya’s progress', 'season');
  const { app } = await play();
  runInAction(() => (app.get(ServiceTypes.Navigation).currentRoute = NavigationRouteName.GameList));
  await pass(20 * kSecondInMillis);
  const popups = app.get(ScreenStoreTypes.Popup);
  // It ends a moment after its last dialog.
  const show = () => TimeUtils.sleep(3 * kSecondInMillis);
  popups.queueDynamicPopup({ group: PopupGroup.Owed, uniqueKey: 'another', endsWithShow: true, show });
  turn('Mystery boxes', 'Give it', null);
  // The other popup lasts 3 seconds. After 2 it must still be there although the box has come, and
  // after 2 + 5 = 7 the box must have followed without a new trigger.
  await pass(2 * kSecondInMillis);
  expect(popups.currentDismissUniqueKey).toBe('another');
  await pass(5 * kSecondInMillis);
  expect(popups.currentDismissUniqueKey).toBe('SeasonPassAutoClaimMysteryBox');
});

it('opens a box of the calendar once the player has closed its day', async () => {
  await phone.reset();
  turn('Goals', 'Maya’s progress', 'season');
  const { app } = await play();
  runInAction(() => (app.get(ServiceTypes.Navigation).currentRoute = NavigationRouteName.GameList));
  await pass(20 * kSecondInMillis);
  const calendar = app.get(ScreenStoreTypes.DailyLoginBonus);
  const popups = app.get(ScreenStoreTypes.Popup);
  // Set by hand to stand for a day of the calendar that the player has not closed yet.
  runInAction(() => (calendar.isCollectionSequenceInProgress = true));
  turn('Mystery boxes', 'Give it', null);
  // The same 5 seconds are enough for the popup in the first test, so its absence here comes from
  // the calendar and not from too short a wait.
  await pass(5 * kSecondInMillis);
  expect(popups.currentDismissUniqueKey).toBeUndefined();
  // Nothing else changes here, so the popup that follows is due to the closed day alone.
  runInAction(() => (calendar.isCollectionSequenceInProgress = false));
  await pass(5 * kSecondInMillis);
  expect(popups.currentDismissUniqueKey).toBe('SeasonPassAutoClaimMysteryBox');
});
