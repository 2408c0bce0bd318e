/*
 * Plays through the life of a friends list: loading from the social network, badges, presence and
 * the daily count. A test signs a player in with `playAs`, then moves the clock or changes other
 * players and looks at the stores. Short spans pass with `pass`, whereas `sleepOver` only sets the
 * date forward, so timers do not run through a whole day. Requests are checked by counting or
 * disturbing their routes.
 */
import { expect, it, vi } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
import { kDayInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { pass } from '../../../../tools/test/playInMemory';
import { changePlayer, countOf, disturb, mend, playAs } from '../../../../tools/test/players';

/** The next day, without all that the app does in one. */
const sleepOver = () => void vi.setSystemTime(Date.now() + kDayInMillis);

/**
 * The route on which the game server matches ids of the social network to players.
 */
const friendsRoute = 'GET hubix/users/matching_fbids';

it('come from the social network, with their pictures, and go when the player disconnects', async () => {
  const { userStore, loginStore } = await playAs();
  const ofNetwork = () => userStore.friends.filter(friend => friend.isFacebookFriend).map(friend => friend.displayName);
  // Sorted, so that the test does not depend on the order of the friends.
  expect(ofNetwork().toSorted()).toEqual(['Bea L', 'Emeka O', 'Greta', 'Marta N', 'Priya S', 'Yannick D']);
  // Their pictures are at the social network only.
  expect(userStore.getUser(118)!.getImageUrl(50, '')).toContain('player_rosa');
  expect(userStore.currentUser.facebookUserModel?.id).toBe('5101');

  // Disconnecting clears the friends only; the player's own record needs the second call.
  loginStore.setFacebookUser();
  userStore.facebookFriends.clearCurrentFacebookUser();
  expect(ofNetwork()).toEqual([]);
  // Player 118 was known through the social network alone and is forgotten. Greta stays, because
  // another group still holds her.
  expect(userStore.getUser(118)).toBeUndefined();
  expect(userStore.friends.map(friend => friend.displayName)).toContain('Greta');
  expect([userStore.fbFriendsLoaded, userStore.currentUser.facebookUserModel]).toEqual([false, undefined]);
});

// A status of 200 is among the cases because a reply can arrive and still not bring the friends.
// It must not count as loaded either.
it.each([503, 200])('are asked for until they come in place of a status %i', async status => {
  const { userStore, loginStore, signIn } = await playAs();
  // Signing in has loaded the friends already, so the player logs out and in again with the route
  // disturbed.
  void loginStore.attemptLogout();
  await pass(5000);
  disturb(friendsRoute, status);
  void signIn('Maya');
  await pass(4000);
  expect(userStore.fbFriendsLoaded).toBe(false);
  mend();
  // Leaves time for the next attempt, which has to come by itself: nothing in the test asks again.
  await pass(20_000);
  expect(userStore.fbFriendsLoaded).toBe(true);
  expect(userStore.getUser(119)?.isFacebookFriend).toBe(true);
});

it('have a badge until the player has seen who is new or back', async () => {
  const { userStore } = await playAs();
  // Sorted by number, so that only the set of badges matters.
  const badged = () =>
    userStore.playerFriends.newAndReactFriends.map(({ id }) => id).toSorted((one, other) => one - other);
  expect(badged()).toEqual([102, 114, 116, 117, 118, 119]);
  userStore.playerFriends.markFriendBadgesSeen();
  const { friendBadgesSeenDate } = userStore;
  expect(userStore.playerFriends.newAndReactFriendsCount).toBe(0);

  sleepOver();
  userStore.playerFriends.markFriendBadgesSeen();
  // Nothing new was there to be seen, so the date must not move, although a day has passed.
  expect(userStore.friendBadgesSeenDate).toBe(friendBadgesSeenDate);
  const back = new Date().toISOString();
  // Friend 104 was last here one second after the start of 1970, long before the return. Both
  // friends have a badge for their return, with or without such a time in the record.
  const lapsed = { id: 104, last_played_time: 1, reactivated_times: { WordGame: back } };
  userStore.mergeUserResponses([lapsed, { id: 105, reactivated_times: { WordGame: back } }]);
  expect(badged()).toEqual([104, 105]);
  userStore.playerFriends.markFriendBadgesSeen();
  expect(badged()).toEqual([]);

  // Whoever comes back a second time is news again, until that has been seen.
  sleepOver();
  // Friend 105 has been seen as returned before; only the later date makes the return news again.
  userStore.mergeUserResponses([{ id: 105, reactivated_times: { WordGame: new Date().toISOString() } }]);
  expect(badged()).toEqual([105]);
  userStore.playerFriends.markFriendBadgesSeen();
  expect(badged()).toEqual([]);
});

// The limit is tested from both sides: after nine minutes the friend still counts as online, after
// the tenth no longer.
it('light up when they come online, and go out ten minutes after they have left', async () => {
  const { userStore, presenceStore } = await playAs();
  expect(presenceStore.isOnline(102)).toBe(false);
  changePlayer('Greta', { Online: true });
  await pass(100);
  expect([presenceStore.isOnline(102), presenceStore.isOnline(101)]).toEqual([true, true]);
  changePlayer('Greta', { Online: false });
  await pass(9 * kMinuteInMillis);
  expect(presenceStore.isOnline(102)).toBe(true);
  await pass(kMinuteInMillis);
  expect(presenceStore.isOnline(102)).toBe(false);
  // Asking for presence also brings times for friends who are not online, such as 104.
  void userStore.playerFriends.fetchUsersPresence();
  await pass(1000);
  expect(presenceStore.getLastOnlineTime(104)).toBeGreaterThan(0);
});

it('stay online as long as a screen shows them', async () => {
  const { presenceStore, setForeground, userStore } = await playAs();
  changePlayer('Greta', { Online: true });
  const stop = userStore.playerFriends.watchPresence();
  // Fifteen minutes are longer than the ten after which a friend goes out, so presence must have
  // been refreshed in between.
  await pass(15 * kMinuteInMillis);
  expect(presenceStore.isOnline(102)).toBe(true);
  setForeground(false);
  await pass(15 * kMinuteInMillis);
  // Counted at the end of the time in the background, so that the next check sees only what the
  // return causes.
  const asked = countOf('POST hubix/users/presence');
  setForeground(true);
  await pass(kMinuteInMillis);
  // Coming back asks exactly once within the first minute, and that is enough to show the friend
  // online.
  expect([presenceStore.isOnline(102), countOf('POST hubix/users/presence')]).toEqual([true, asked + 1]);
  stop();
  await pass(15 * kMinuteInMillis);
  // After `stop` no further request may go out, however long the app stays open.
  expect(countOf('POST hubix/users/presence')).toBe(asked + 1);
});

it('are counted once a day', async () => {
  const { userStore, app } = await playAs();
  // The spy starts after the sign-in, so whatever was counted before that is not in its calls.
  const count = vi.spyOn(app.get(DomainStoreTypes.Analytics), 'count');
  const counted = () =>
    count.mock.calls.filter(([{ counter }]) => counter === 'social_network').map(([record]) => record);
  await userStore.playerFriends.tryTrackASN();
  // A call on the day of the sign-in must add nothing.
  expect(counted()).toEqual([]);
  sleepOver();
  // Two calls at the same time must still give a single record, so the day has to be marked as
  // counted before the first call is done.
  await Promise.all([userStore.playerFriends.tryTrackASN(), userStore.playerFriends.tryTrackASN()]);
  const ofNetwork = userStore.friends.filter(friend => friend.isFacebookFriend);
  // The comparison covers the whole list, so a second record would fail it. `genus` counts recent
  // opponents among the network's friends, `value` those among all friends.
  expect(counted()).toEqual([
    {
      counter: 'social_network',
      kingdom: 'facebook',
      phylum: 'connected',
      class: String(userStore.friends.length),
      family: String(ofNetwork.length),
      genus: String(ofNetwork.filter(friend => friend.isRecentOpponent).length),
      value: userStore.friends.filter(friend => friend.isRecentOpponent).length,
    },
  ]);
});
