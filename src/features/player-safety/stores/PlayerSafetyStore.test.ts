import { afterAll, expect, it } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
import { blockedBy } from '@simulator/server/acquaintances';
import { playerByAccount } from '@simulator/server/players';
import { phone } from '../../../../tools/test/player';
import { pass } from '../../../../tools/test/playInMemory';
import { disturb, mend, playAs } from '../../../../tools/test/players';

afterAll(phone.server.close);

it('blocks nobody whom the server has not blocked', async () => {
  const { app, userStore } = await playAs('Maya');
  const leo = userStore.getUserByPlid(9103)!;
  const block = () => app.get(DomainStoreTypes.PlayerSafety).blockUser(leo.id);
  disturb('POST networkaccount/block', 503);
  const refused = expect(block()).rejects.toThrow();
  await pass(1000);
  await refused;
  expect(leo.isBlockedUser).toBe(false);
  mend();
  void block();
  await pass(1000);
  expect(leo.isBlockedUser).toBe(true);
});

it('learns on each return whom another device has blocked, and keeps whom this one has blocked meanwhile', async () => {
  const { app, network, setForeground, userStore } = await playAs('Maya');
  const [greta, leo] = [9102, 9103].map(plid => userStore.getUserByPlid(plid)!);
  blockedBy(playerByAccount(9101)!).add(greta!.id);
  setForeground(false);
  await pass(1000);
  network.delay = 2000;
  setForeground(true);
  await pass(1000);
  network.delay = 0;
  void app.get(DomainStoreTypes.PlayerSafety).blockUser(leo!.id);
  await pass(5000);
  expect([greta, leo].map(user => user!.isBlockedUser)).toEqual([true, true]);
});
