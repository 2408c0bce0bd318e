/*
 * Plays through how waiting mystery boxes come to open by themselves on the game list. Boxes stay
 * closed until personal goals are enabled and the player is on that route, and then all that wait
 * open in one go. The popup is replaced by a recorder, so `opened` holds the number of boxes of
 * each opening.
 */
import { afterAll, expect, it } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';
import { playAs } from '../../../../tools/test/players';

phone.addFeatures('personal-goals');
afterAll(phone.server.close);

it('opens what waits by itself while home has no drawer, once the player is there', async () => {
  const { app } = await playAs('Maya');
  const opened: number[] = [];
  const store = app.get(ScreenStoreTypes.MysteryBox);
  // Records only when `mayShow` allows it at that moment. `push` returns the new length, so the
  // store hears `true` for a popup that was shown.
  store.displayRewardsFlowPopup = ({ mayShow, mysteryBoxes }) =>
    mayShow?.() === true && opened.push(mysteryBoxes.length) > 0;
  const waiting = () => app.get(DomainStoreTypes.MysteryBox).unclaimedMysteryBoxes;
  const go = (route: NavigationRouteName) => app.get(ServiceTypes.Navigation).setCurrentNavigationRoute(route);
  // `count` is the total expected to wait, not the number given: the second call expects 2 because
  // the first box is still unclaimed.
  const give = async (count: number) => {
    turn('Mystery boxes', 'Give it', null);
    await pass(5 * kSecondInMillis);
    expect(waiting()).toHaveLength(count);
    // Dialogs say where it comes from, and the player closes one after the other.
    for (let dialog = 0; dialog < 3; dialog++) {
      void app.get(ScreenStoreTypes.Dialog).dismissAll();
      await pass(5 * kSecondInMillis);
    }
    expect(waiting().every(({ isAcknowledged }) => isAcknowledged)).toBe(true);
  };
  go(NavigationRouteName.GameList);
  await give(1);
  expect(opened).toEqual([]);

  go(NavigationRouteName.Store);
  turn('Goals', 'Maya’s progress', 'goals');
  await pass(5 * kSecondInMillis);
  expect(app.get(DomainStoreTypes.PersonalGoals).isEnabled).toBe(true);
  await give(2);
  expect(opened).toEqual([]);
  go(NavigationRouteName.GameList);
  await pass(5 * kSecondInMillis);
  expect(opened).toEqual([2]);
  // Coming back to the list must not open the same boxes again.
  go(NavigationRouteName.Store);
  go(NavigationRouteName.GameList);
  await pass(10 * kSecondInMillis);
  expect(opened).toEqual([2]);
});
