import { afterAll, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';
import { playAs } from '../../../../tools/test/players';

phone.addFeatures('personal-goals');
afterAll(phone.server.close);

/** What loads on the way takes a busy machine longer than any clock of the test. */
const eventually = (check: () => void) => vi.waitFor(check, { timeout: 20_000 });

it('opens what waits by itself while home has no drawer, once the player is there', async () => {
  const { app } = await playAs('Maya');
  const opened: number[] = [];
  const store = app.get(ScreenStoreTypes.MysteryBox);
  store.displayRewardsFlowPopup = ({ mysteryBoxes }) => opened.push(mysteryBoxes.length) > 0;
  const waiting = () => app.get(DomainStoreTypes.MysteryBox).unclaimedMysteryBoxes;
  const go = (route: NavigationRouteName) => app.get(ServiceTypes.Navigation).setCurrentNavigationRoute(route);
  const give = async (count: number) => {
    turn('Mystery boxes', 'Give it', null);
    await eventually(() => expect(waiting()).toHaveLength(count));
    // A dialog says where it comes from, and the player closes it.
    await eventually(() => {
      void app.get(ScreenStoreTypes.Dialog).dismissAll();
      expect(waiting().every(({ isAcknowledged }) => isAcknowledged)).toBe(true);
    });
    await pass(5 * kSecondInMillis);
  };
  go(NavigationRouteName.GameList);
  await give(1);
  expect(opened).toEqual([]);

  go(NavigationRouteName.Store);
  turn('Goals', 'Maya’s progress', 'goals');
  await eventually(() => expect(app.get(DomainStoreTypes.PersonalGoals).isEnabled).toBe(true));
  await give(2);
  expect(opened).toEqual([]);
  go(NavigationRouteName.GameList);
  await eventually(() => expect(opened).toEqual([2]));
  go(NavigationRouteName.Store);
  go(NavigationRouteName.GameList);
  await pass(10 * kSecondInMillis);
  expect(opened).toEqual([2]);
});
