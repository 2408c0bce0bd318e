// @vitest-environment jsdom
import { act, render, screen } from '@testing-library/react';
import { afterAll, expect, it } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { phone } from '../../../../tools/test/player';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { play } from '../../../../tools/test/players';
import { CellPosition } from './CellPosition';

phone.addFeatures('personal-goals');
afterAll(phone.server.close);

it('stands below the next level as soon as the last one was bought', async () => {
  await phone.reset();
  turn('Goals', 'Maya’s progress', 'season');
  const { app } = await play();
  await pass(20 * kSecondInMillis);
  const season = app.get(DomainStoreTypes.SeasonPass);
  const screens = app.get(ScreenStoreTypes.SeasonPass);
  const { SeasonPassCell } = await import('./SeasonPassCell');
  // The two rows after the current level: with level 4 unlocked, the slice from 5 to 7 gives rows
  // 5 and 6. They are fixed before the purchase, so the unlock level can move without changing
  // them.
  const rows = season.rewards.slice(season.currentUnlockLevel + 1, season.currentUnlockLevel + 3);
  render(
    rows.map(reward => (
      <div key={reward.level} role="row" aria-label={String(reward.level)}>
        <SeasonPassCell reward={reward} cellHeight={128} cellPosition={CellPosition.Center} />
      </div>
    )),
  );
  // A function, because the page has to be searched anew after the purchase. The query throws
  // unless exactly one element matches, so it also proves that no second row bears the price.
  const price = () =>
    screen
      .getByLabelText(/^Open the next level/)
      .closest('[role=row]')
      ?.getAttribute('aria-label');
  const [next, afterNext] = rows.map(({ level }) => String(level));
  expect(price()).toBe(next);
  await act(async () => {
    // The purchase is not awaited, since time has to pass for it; act lets React apply the updates
    // that come meanwhile.
    void screens.levelPurchase.purchaseCoinCatchUp();
    await pass(10 * kSecondInMillis);
  });
  expect(price()).toBe(afterNext);
});
