// @vitest-environment jsdom
import { afterAll, expect, it, vi } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { pass } from '../../../tools/test/playInMemory';
import { phone } from '../../../tools/test/player';
import { playAs } from '../../../tools/test/players';

afterAll(phone.server.close);

it('whoever plays now is no longer suggested as somebody new', async () => {
  const { app } = await playAs();
  vi.spyOn(app.get(DomainStoreTypes.Game), 'openGame').mockReturnValue();
  vi.useRealTimers();
  const { startGameFromCard } = await import('./startGameFromCard');
  vi.useFakeTimers();
  const discoverStore = app.get(DomainStoreTypes.Discover);
  const [stranger] = discoverStore.discoverUsers;
  void startGameFromCard(stranger!, false);
  await pass(10 * kSecondInMillis);
  expect(stranger!.isCurrentOpponent).toBe(true);
  expect(discoverStore.discoverUsers.length).toBeGreaterThan(0);
  expect(discoverStore.discoverUsers).not.toContain(stranger);
});
