import { afterAll, expect, it } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { UserGroup } from '@/features/players';
import { killApp, pass, playInMemory, turn } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';
import { countOf, disturb, mend, playAs } from '../../../../tools/test/players';

afterAll(phone.server.close);

const kRoute = 'POST hubix/users/discover_candidates';

async function discoverAs(name?: string) {
  const played = await playAs(name);
  const discoverStore = played.app.get(DomainStoreTypes.Discover);
  return { ...played, discoverStore, names: () => discoverStore.discoverUsers.map(user => user.name) };
}
const asked = () => countOf(kRoute);

it('suggests whom the player can meet, each once, and nothing of it to the next player', async () => {
  const { discoverStore, loginStore, names, signIn, userStore } = await discoverAs();
  expect(discoverStore.discoverCandidateIds).toHaveLength(30);
  expect(new Set(names()).size).toBe(names().length);
  expect(asked()).toBe(1);
  expect(discoverStore.discoverUsers.filter(user => user.isCurrentOpponent)).toEqual([]);
  const [first, second] = discoverStore.discoverUsers;
  expect([first!.source_set, discoverStore.getSubtitle(first!)]).toEqual(['Rival', 'A worthy rival']);
  expect(discoverStore.getSubtitle(second!)).toMatch(/^\d+ points a move$/);

  discoverStore.setLastDiscoverMatch('Rival');
  userStore.getOrAddUser(first!.id, UserGroup.BlockedUser);
  expect(names()).not.toContain(first!.name);

  void loginStore.attemptLogout();
  await pass(kMinuteInMillis);
  void signIn('Greta');
  turn('Suggested opponents', 'No suggestions', true);
  await pass(kMinuteInMillis);
  expect([discoverStore.discoverCandidateIds, discoverStore.lastDiscoverMatch]).toEqual([[], '']);
  expect([asked(), discoverStore.isCarouselShown]).toEqual([2, false]);
});

it.each([0, 503, 200])('comes by itself when a launch without answers (%s) is over', async status => {
  await playAs();
  killApp();
  disturb(kRoute, status);
  const { app } = await playInMemory();
  const discoverStore = app.get(DomainStoreTypes.Discover);
  await pass(kMinuteInMillis);
  // Only friends among them are known from the last run.
  expect(discoverStore.discoverUsers.length).toBeLessThan(10);
  mend();
  await pass(6 * kMinuteInMillis);
  expect(discoverStore.isCarouselShown && discoverStore.discoverUsers.length > 20).toBe(true);
  const answered = asked();
  await pass(6 * kMinuteInMillis);
  expect(asked()).toBe(answered);
});

it('leaves in peace who wants no suggestions', async () => {
  const { discoverStore, userStore } = await discoverAs();
  void userStore.setAndPersistUserDataBool('playing_now_opt_out', true);
  await pass(1000);
  expect(discoverStore.isCarouselShown).toBe(false);
});
