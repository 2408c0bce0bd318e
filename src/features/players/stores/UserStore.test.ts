import { describe, expect, it, vi } from 'vitest';
import { ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { controls } from '@simulator/server/control';
import { people } from '@simulator/server/people';
import { killApp, pass, playInMemory } from '../../../../tools/test/playInMemory';
import { kTracesOfMaya, phone } from '../../../../tools/test/player';
import { disturb, mend, playAs } from '../../../../tools/test/players';
import type { UserData } from '../models/UserData';
import { UserGroup } from '../models/UserGroup';

describe('the signed-in player', () => {
  it.each([
    ['the server fails', 503],
    ['a page comes in place of the list', 200],
    ['the connection is lost', 0],
  ])('comes later when %s at the sign-in', async (_what, status) => {
    await phone.reset();
    controls['POST reset']!({ body: {} });
    const { signIn, userStore } = await playInMemory();
    const isTypeKnown = vi.fn();
    void userStore.whenLoggedInUserType.then(isTypeKnown);
    disturb('GET hubix/users/matching_hubixids', status);
    void signIn('Maya');
    await pass(20_000);
    expect(userStore.loggedInUser).toBeNull();
    expect(isTypeKnown).not.toHaveBeenCalled();
    mend();
    await pass(20_000);
    const { id, displayName, defaultLocale, type } = userStore.loggedInUser!;
    expect([id, displayName, defaultLocale, type]).toEqual([101, 'Maya', 'en', 'Current']);
    expect(isTypeKnown).toHaveBeenCalledOnce();
  });

  it('is there at once after a restart without a network, with everybody around them', async () => {
    const { setOnline } = await playAs('Maya');
    setOnline(false);
    killApp();
    const { userStore } = await playInMemory();
    await pass(0);
    const maya = userStore.loggedInUser!;
    expect([maya.displayName, maya.enabledLocales, maya.getImageUrl(50, '')]).toEqual([
      'Maya',
      ['en'],
      expect.stringContaining('player_maya'),
    ]);
    expect(userStore.getUserByPlid(9101)).toBe(maya);
    const amina = userStore.getUserByPlid(9104)!;
    expect([amina.displayName, amina.isHumanFriend]).toEqual(['Amina', true]);
    expect(amina.getImageUrl(50, '')).toContain('player_amina');
  });

  it('keeps what an answer was not asked for', async () => {
    const { userStore } = await playAs('Maya');
    const { currentUser } = userStore;
    const take = (data: UserData, fields?: string[]) => {
      userStore.updateCurrentUserFromUserData(data, fields);
      return [currentUser.blocked_by_users, currentUser.suspicious, currentUser.energy];
    };
    expect(take({ blocked_by_users: [7, 3], suspicious: 1_790_000_000, energy: 4 })).toEqual([
      [3, 7],
      1_790_000_000,
      4,
    ]);
    expect(take({ energy: 5 }, ['energy'])).toEqual([[3, 7], 1_790_000_000, 5]);
    expect(take({}, ['blocked_by_users'])).toEqual([undefined, 1_790_000_000, 5]);
    expect(take({})).toEqual([undefined, undefined, 5]);
  });

  it('changes a setting at once, and then on the server', async () => {
    const { userStore } = await playAs('Maya');
    const answer = userStore.updateCurrentUserField('leaderboard_show_user', false);
    expect(userStore.currentUser.leaderboard_show_user).toBe(false);
    await pass(1000);
    expect(await answer).toMatchObject({ leaderboard_show_user: '0' });
    expect(userStore.currentUser.leaderboard_show_user).toBe(false);

    const saved = userStore.setAndPersistUserDataBool('playing_now_opt_out', true);
    expect(userStore.currentUser.playingNowOptOut).toBe(true);
    await pass(1000);
    await saved;
    disturb('*', 503);
    void userStore.updateCurrentUserFields({ locale: 'de' }).then(result => expect(result).toBeUndefined());
    await pass(1000);
  });

  it('has the badges that came before their own profile', async () => {
    const { userStore, profileStore } = await playAs('Maya');
    userStore.currentUser.forget();
    userStore.updateCurrentUserFromUserData({});
    userStore.currentUser.profile!.updateBadgeUserData({ badge_id: 5 }, '2026-01-01');
    userStore.mergeUserResponse({ id: 101, vantrel_account_id: 9101, name: 'Maya' });
    expect(userStore.currentUser.profile).toBe(profileStore.getProfile(9101));
    expect(userStore.currentUser.profile!.hasBadge(5)).toBe(true);
  });
});

describe('the next player', () => {
  it('finds nothing of the last one, also when their last answers are late', async () => {
    const { userStore, loginStore, network, signIn, ...stores } = await playAs('Maya');
    // The sign-out would wait for what is still to be saved.
    await pass(10_000);
    network.delay = 4000;
    const { currentUser, whenLoggedInUser, whenRecentOpponentsUpdated } = userStore;
    void userStore.fetchUserData({ force: true });
    void userStore.fetchUserByUsername('Mateo');
    void userStore.facebookFriends.fetchFacebookFriends();
    void stores.statsStore.fetchUserStats([101, 104]);
    await pass(100);
    void loginStore.attemptLogout();
    await pass(3500);
    network.delay = 0;
    expect(userStore.getUsers()).toEqual([]);
    expect(JSON.stringify(currentUser)).not.toMatch(kTracesOfMaya);
    expect([userStore.whenLoggedInUser, userStore.whenRecentOpponentsUpdated]).not.toContain(whenLoggedInUser);
    expect(userStore.whenRecentOpponentsUpdated).not.toBe(whenRecentOpponentsUpdated);

    void signIn('Hana');
    await pass(5000);
    expect(userStore.loggedInUser).toBe(currentUser);
    expect(currentUser.displayName).toBe('Hana');
    const maps = [
      userStore.users,
      stores.presenceStore.presenceModels,
      stores.profileStore.profiles,
      stores.statsStore.stats,
    ];
    const texts = maps.map(map => JSON.stringify([...map]));
    expect(texts.filter(text => /Mateo|Amina/.test(text))).toEqual([]);
    expect(userStore.recentOpponentsUpdatedAtLeastOnce).toBe(true);
  });

  it('gets nobody whom the last one has asked for', async () => {
    const { userStore, loginStore, signIn } = await playAs('Maya');
    void loginStore.attemptLogout();
    await pass(0);
    const asked = userStore.fetchUsersAndProfilesByPlids([9125], 1);
    await pass(2000);
    void signIn('Greta');
    await pass(3000);
    await asked;
    expect(userStore.getUserByPlid(9125)).toBeUndefined();
  });
});

it('knows as many opponents as a player may have', async () => {
  const { userStore } = await playAs('Maya');
  const stranger = people.find(({ id }) => !userStore.getUser(id))!.id;
  const others = Array.from({ length: 2000 }, (_, index) => 500_000 + index);
  const search = userStore.fetchUsersAndProfilesByHubixIds([...others, stranger], UserGroup.CurrentOpponents);
  await Promise.all([search, pass(10_000)]);
  expect(userStore.getUser(stranger)?.profile).toBeDefined();
});

it('follows what another store has changed on the server', async () => {
  const { userStore, app } = await playAs('Maya');
  const answer: unknown = JSON.parse('{ "referral_tier": 3, "displayName": "X", "__proto__": { "id": 1 } }');
  app.get(ServiceTypes.EventEmitter).emitWithType(PyxoEvent.PutHubixUpdate, answer);
  const { referral_tier, displayName, id } = userStore.currentUser;
  expect([referral_tier, displayName, id]).toEqual([3, 'Maya', 101]);
});
