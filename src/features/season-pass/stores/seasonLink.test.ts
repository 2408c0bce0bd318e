import { expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { phone } from '../../../../tools/test/player';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { disturb, mend, play } from '../../../../tools/test/players';

phone.addFeatures('personal-goals');

it('leads to the level with a sticker, also before it is known what the levels hold', async () => {
  await phone.reset();
  turn('Goals', 'Maya’s progress', 'season');
  disturb('GET hubix/packages/index_v2', 503);
  disturb('GET hubix/packages', 503);
  const { app } = await play();
  await pass(5 * kSecondInMillis);
  const navigate = vi.spyOn(app.get(ServiceTypes.Navigation), 'navigate');

  void app.get(ScreenStoreTypes.SeasonPass).executeDeepLink({ info: { qv_coin_product_id: 'sticker_sos' } });
  await pass(kSecondInMillis);
  expect(navigate).not.toHaveBeenCalled();
  mend();
  void app.get(DomainStoreTypes.Economy).fetchPackages();
  await pass(3 * kSecondInMillis);
  const params: unknown = expect.objectContaining({ scrollToSeasonPassLevel: 22 });
  expect(navigate.mock.calls).toEqual([[expect.objectContaining({ params })]]);
});
