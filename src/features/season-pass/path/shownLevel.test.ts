import { afterAll, expect, it } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { phone } from '../../../../tools/test/player';
import { killApp, pass, turn } from '../../../../tools/test/playInMemory';
import { play } from '../../../../tools/test/players';

afterAll(phone.server.close);

/** The player's level, and the one up to which the path has shown their climb. */
async function standing({ app }: Awaited<ReturnType<typeof play>>) {
  await pass(10 * kSecondInMillis);
  const { currentUnlockLevel } = app.get(DomainStoreTypes.SeasonPass);
  const { previousProgressLevel, seasonPassAnimationHelper } = app.get(ScreenStoreTypes.SeasonPass);
  return [currentUnlockLevel, previousProgressLevel, seasonPassAnimationHelper.currentDisplayUnlockedLevel];
}

it('begins at the player’s level on a new device, and owes the path what they gain from then on', async () => {
  phone.addFeatures('personal-goals');
  await phone.reset();
  turn('Goals', 'Maya’s progress', 'season');
  expect(await standing(await play())).toEqual([11, 11, 11]);
  turn('Season', 'Add five levels', null);
  killApp();
  expect(await standing(await play())).toEqual([16, 11, 11]);
});
