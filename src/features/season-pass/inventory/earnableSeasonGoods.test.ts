import { expect, it } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
import { kDayInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { phone } from '../../../../tools/test/player';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { play } from '../../../../tools/test/players';

phone.addFeatures('personal-goals', 'season-pass', 'profile-frames');

it('lists what the season still gives, first what waits, until it ends', async () => {
  await phone.reset();
  turn('Goals', 'Maya’s progress', 'season');
  const { app } = await play();
  await pass(20 * kSecondInMillis);
  const { CoinProductType } = await import('@/features/economy');
  const { EarnableCategory, findEarnable } = await import('@/features/inventory');
  const find = () => findEarnable(CoinProductType.ProfileFrame, EarnableCategory.LimitedTime, () => false);
  expect(find().map(({ goods, key }) => [key, goods.isClaimable])).toEqual([
    ['season_pass:profile_frame_tide', true],
    ['season_pass:profile_frame_ember', false],
    ['season_pass:profile_frame_hug', false],
  ]);
  const left = find()[0]!.goods.timeLeft!();
  expect([left > 5 * kDayInMillis, left < 6 * kDayInMillis]).toEqual([true, true]);

  turn('Goals', 'Maya’s progress', 'goals');
  void app.get(DomainStoreTypes.PersonalGoals).fetchPersonalChallenges(true);
  await pass(5 * kSecondInMillis);
  expect(find()).toEqual([]);
});
