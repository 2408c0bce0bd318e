import { afterAll, expect, it } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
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
