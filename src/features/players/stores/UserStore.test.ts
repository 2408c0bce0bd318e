import { expect, it } from 'vitest';
import { controls } from '@simulator/server/control';
import { pass, playInMemory } from '../../../../tools/test/playInMemory';

it('asks again for the player’s record after an outage at the sign-in', async () => {
  const { signIn, userStore } = await playInMemory();
  controls['PUT faults']!({ body: { route: 'GET hubix/users/matching_hubixids', status: 503 } });
  void signIn('Maya');
  await pass(20_000);
  expect(userStore.loggedInUser).toBeNull();
  controls['DELETE faults']!({ body: null });
  await pass(20_000);
  expect(userStore.loggedInUser?.id).toBe(101);
});
