import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { pass, playInMemory } from '../../tools/test/playInMemory';
import { phone } from '../../tools/test/player';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

it('hardly wakes the device while the player does nothing', async () => {
  const game = await playInMemory();
  void game.signIn('Maya');
  await pass(5 * kMinuteInMillis);
  const end = Date.now() + kMinuteInMillis;
  let wakes = 0;
  for (; Date.now() < end; wakes++) await vi.advanceTimersToNextTimerAsync();
  // The live line's pings with their answers, and the look for games: no clock that ticks each second.
  expect(wakes).toBeLessThan(40);
});
