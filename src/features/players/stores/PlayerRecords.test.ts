import { reaction } from 'mobx';
import { expect, it, vi } from 'vitest';
import { ServiceTypes } from '@/core/container';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { pass } from '../../../../tools/test/playInMemory';
import { changePlayer, disturb, playAs } from '../../../../tools/test/players';
import { UserGroup } from '../models/UserGroup';
import type { UserRecord } from '../models/UserRecord';

const { Guilds, Miscellaneous, PracticePartners, RecentOpponents } = UserGroup;

/** As a server may send it. */
const parsed = (json: string) => JSON.parse(json) as UserRecord;

it('merges the good records of a list, whatever the others are', async () => {
  const { userStore, app } = await playAs();
  const error = vi.spyOn(app.get(ServiceTypes.Logging), 'error');
  const users = userStore.mergeUserResponses(
    [
      { id: 0, name: 'Nobody' },
      null,
      parsed('{ "id": 900, "name": "Zed", "displayName": "X", "isBot": true, "__proto__": { "level": 9 } }'),
      { id: 901, name: 7, user_locales: 'en', mutual_opponents: 3, custom_tileset_id: {}, vantrel_account_id: 'x' },
      { id: '902', name: 'Text', vantrel_account_id: '9902', achievement_level: { WordGame: 3 } },
    ],
    Miscellaneous,
  );
  expect(users.map(user => [user.id, user.name, user.displayName, user.isBot, user.level])).toEqual([
    [900, 'Zed', 'Zed', false, undefined],
    [901, '', '', false, undefined],
    [902, 'Text', 'Text', false, 3],
  ]);
  expect(error).toHaveBeenCalledExactlyOnceWith(
    'UserStore failed to update users from userResponses',
    JSON.stringify({ userGroup: Miscellaneous, userIds: '0,null,900,901,902' }),
  );
  expect(userStore.mergeUserResponses('<html>', Miscellaneous)).toEqual([]);
  expect(userStore.getUserByPlid(9902)).toBe(userStore.getUser(902));
});

it('changes and writes nothing when an answer holds nothing new', async () => {
  const { userStore, app } = await playAs();
  const records = ['[{"id":7,"name":"A","vantrel_account_id":9007,"first_name":"Ann","mutual_opponents":[1,2]', '}]'];
  const merge = () => userStore.mergeUserResponses(JSON.parse(records.join('')), RecentOpponents);
  const [ann] = merge();
  const write = vi.spyOn(app.get(ServiceTypes.LocalStorage), 'set');
  const react = vi.fn();
  reaction(() => [ann!.toJSON(), userStore.friends, userStore.userIds], react);
  expect(merge()).toEqual([ann]);
  expect([react.mock.calls.length, write.mock.calls.length]).toEqual([0, 0]);
  records.splice(1, 0, ',"created_at":"2020-01-01"');
  merge();
  expect(react).toHaveBeenCalledOnce();
});

it('forgets all about a player who is left in no group', async () => {
  const { userStore, presenceStore, profileStore, statsStore } = await playAs();
  void statsStore.fetchUserStats([101, 104, 105]);
  void statsStore.fetchUserRivalriesStats(userStore.getUsers([104, 105]));
  await pass(1000);
  userStore.getOrAddUser(105, Guilds);
  const known = () =>
    [101, 104, 105].map(id => [
      userStore.getUser(id)?.name,
      presenceStore.getLastOnlineTime(id) !== null,
      profileStore.getProfile(9000 + id)?.username,
      statsStore.getStatsModel(id)?.userId,
      statsStore.getRivalryStatForOpponent(id)?.userId,
    ]);
  const maya = ['Maya', true, 'Maya', 101, undefined];
  const tomas = ['Tomás', true, 'Tomás', 105, 105];
  expect(known()).toEqual([maya, ['Amina', true, 'Amina', 104, 104], tomas]);
  for (const group of [RecentOpponents, UserGroup.CurrentOpponents]) userStore.pruneGroup(group, []);
  expect(known()).toEqual([maya, [undefined, false, undefined, undefined, undefined], tomas]);
});

it('keeps nothing of a blocked player on the device but that they are blocked', async () => {
  const { app, userStore, statsStore, loginStore, signIn } = await playAs();
  const leo = () => userStore.getUser(103)!;
  expect(leo().isHumanFriend).toBe(true);
  changePlayer('Leo', { 'Blocked by Maya': true });
  void loginStore.attemptLogout();
  await pass(5000);
  void signIn('Maya');
  await pass(3000);
  void statsStore.fetchUserRivalriesStats(userStore.getUsers([103, 104]));
  await pass(1000);
  expect([leo().isBlockedUser, leo().isHumanFriend, userStore.friends.includes(leo())]).toEqual([true, false, false]);
  const texts = await app.get(ServiceTypes.LocalStorage).getTexts();
  for (const key of ['PresenceStore', 'ProfileStore', 'PlayerStatsStore']) {
    expect(texts[key]).toMatch(/\b9?104\b/);
    expect(texts[key]).not.toMatch(/(?<!\d\.)\b9?103\b/);
  }

  changePlayer('Leo', { 'Blocked by Maya': false });
  void loginStore.attemptLogout();
  await pass(5000);
  void signIn('Maya');
  await pass(3000);
  expect(leo().isHumanFriend).toBe(true);
});

it('keeps a group as it is when a page comes in place of its players', async () => {
  const { userStore } = await playAs();
  const fetchClub = () => userStore.fetchUsersAndProfilesByPlids([9112, 9113, 9129], Guilds, true);
  const members = () =>
    userStore
      .getUsers()
      .filter(user => user.userGroups.has(Guilds))
      .map(({ id }) => id);
  void fetchClub();
  await pass(1000);
  expect(members()).toEqual([112, 113]);
  vi.setSystemTime(Date.now() + kHourInMillis);
  disturb('GET hubix/users/matching_vantrel_account_ids', 200);
  void fetchClub();
  await pass(1000);
  expect(members()).toEqual([112, 113]);
});

it('finds a player by their username', async () => {
  const { userStore, setOnline } = await playAs();
  const find = async (name: string) => {
    const found = userStore.findUserByUsername(name).then(
      user => user?.displayName ?? null,
      () => 'nobody could tell',
    );
    await pass(1000);
    return found;
  };
  expect([await find('davidk'), await find('Rumpelstiltskin'), await find('')]).toEqual(['David K', null, null]);
  disturb('GET hubix/users', 200);
  expect(await find('davidk')).toBe('nobody could tell');
  setOnline(false);
  expect(await find('davidk')).toBe('nobody could tell');
  const found = userStore.fetchUserByUsername('davidk');
  await pass(1000);
  expect(await found).toBeNull();
});

it('tells bots from people by the configuration', async () => {
  const { userStore } = await playAs();
  const bots = userStore.getOrAddUsers([11, 12, 13, 16, 18, 19, 102], PracticePartners);
  expect(
    bots.map(user => [
      user.isSoloChallengeBot,
      user.isPracticeModeBot,
      user.isPracticePartnerBot,
      user.isOpenPracticePartnerBot,
      user.isCelebribot,
      user.isBot,
    ]),
  ).toEqual(
    [0, 1, 2, 3, -1, 4]
      .map(kind => [0, 1, 2, 3, 4].map(each => each === kind).concat(true))
      .concat([Array(6).fill(false)]),
  );
  const [pip] = userStore.mergeUserResponses([{ id: 13, source_set: 'Rival' }], PracticePartners);
  expect([pip!.source_set, bots[1]!.displayName, bots[1]!.gameboardDisplayName]).toEqual([
    'PlaysBackQuickly',
    'Practice',
    'Otto',
  ]);
});
