import { autorun, runInAction } from 'mobx';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { ScreenStoreTypes } from '@/core/container';
import { kDayInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { pass } from '../../../tools/test/playInMemory';
import { phone, signInWithPassword } from '../../../tools/test/player';
import { changePlayer, playAs } from '../../../tools/test/players';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const namesIn = (users: readonly { displayName: string }[] = []) => users.map(({ displayName }) => displayName);

async function play(name = 'Maya') {
  const stores = await playAs(name);
  const social = stores.app.get(ScreenStoreTypes.Social);
  return {
    ...stores,
    social,
    everybody: stores.app.get(ScreenStoreTypes.AllFriends),
    friendsIn: (type: string) => namesIn(social.sections.find(section => section.type === type)?.data),
  };
}

it('stand where they belong now, and only a change of place makes new sections', async () => {
  const { friendsIn, presenceStore, social, userStore } = await play();
  const drawn = vi.fn();
  autorun(() => drawn(social.sections));
  expect(social.sections.map(({ type }) => type)).toEqual([
    'TieredReferrals',
    'NewAndReact',
    'Discover',
    'OnlineFriends',
    'ActiveFriends',
    'NewGame',
  ]);
  expect(friendsIn('OnlineFriends')).toEqual(['Élodie M', '4tune']);
  expect(friendsIn('ActiveFriends')).toContain('Greta');
  // Away for 40 and for 400 days.
  expect([...friendsIn('OnlineFriends'), ...friendsIn('ActiveFriends')]).not.toContain(/Emil|Rosa/);

  drawn.mockClear();
  await pass(kMinuteInMillis);
  runInAction(() => presenceStore.updateLastOnlineTime(104, Date.now() - kDayInMillis / 4));
  expect(drawn).not.toHaveBeenCalled();
  changePlayer('Greta', { Online: true });
  await pass(100);
  expect(drawn).toHaveBeenCalledOnce();
  expect(friendsIn('OnlineFriends')).toContain('Greta');
  expect(friendsIn('ActiveFriends')).not.toContain('Greta');

  expect(social.badgeCount.value).toBe(6);
  userStore.playerFriends.markFriendBadgesSeen();
  expect([social.badgeCount.value, friendsIn('NewAndReact')]).toEqual([0, []]);
});

it('are found by any part of their names, and nobody is left of the search for the next player', async () => {
  const { everybody, loginStore, signIn, social } = await play();
  const find = (text: string) => {
    social.onChangeText(text);
    return social.searchResults && namesIn(social.searchResults);
  };
  expect(find('')).toBeUndefined();
  expect(find('OKAF')).toEqual(['Emeka O']);
  expect(find('elodie')).toEqual(find('Élodie'));
  expect(find('elodie')).toEqual(['Élodie M']);
  expect(find('Bea_L')).toEqual(['Bea L']);
  expect(find('Bea ')).toEqual(['Bea L']);
  expect(find('&')).toEqual([]);
  everybody.onChangeText('x');
  void loginStore.attemptLogout();
  await pass(5000);
  void signIn('Greta');
  await pass(5000);
  expect([social.searchText, everybody.searchText]).toEqual(['', '']);
});

it('stand from A to Z, and all other initials last', async () => {
  const { everybody } = await play();
  const { inAlphabet } = await import('./lists/inAlphabet');
  const sections = inAlphabet(everybody.sections);
  expect(sections.map(({ title }) => title).join('')).toBe('ABEGIJKLMNOPQRSTWY#');
  expect(namesIn(sections.at(-1)!.data)).toEqual(['4tune', 'Élodie M']);
  expect(namesIn(sections.find(({ title }) => title === 'M')!.data)).toEqual(['Marta N']);
});

it('may be asked back to the social network, each player by themselves, and rests when that has worked', async () => {
  const stores = await play();
  const { app, loginStore, signIn } = stores;
  const reconnection = app.get(ScreenStoreTypes.FacebookReconnect);
  const { simulatedDevice } = await import('@simulator/device/simulatedDevice');
  expect(reconnection.shouldShowDialog()).toBe(false);
  void loginStore.attemptLogout();
  await pass(5000);
  simulatedDevice.change({ isSocialAccessExpired: true });
  void signIn('Greta');
  await pass(5000);
  expect(reconnection.shouldShowDialog()).toBe(true);
  await reconnection.reauthorizeDataAccess();
  expect(reconnection.shouldShowDialog()).toBe(false);

  // Whoever signs in without the network has an account there, but is not to be asked at once.
  void loginStore.attemptLogout();
  await pass(5000);
  void signInWithPassword(stores, 'greta@lorimo.test');
  await pass(5000);
  expect([reconnection.isReconnectAvailable, reconnection.isReminderDue]).toEqual([true, false]);
});
