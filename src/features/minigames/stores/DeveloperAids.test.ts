import { afterAll, expect, it } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { phone } from '../../../../tools/test/player';
import { pass } from '../../../../tools/test/playInMemory';
import { playAs } from '../../../../tools/test/players';

afterAll(phone.server.close);

it('ends all events when developers want it, and the server brings none back', async () => {
  const { app } = await playAs();
  const events = app.get(DomainStoreTypes.MinigameEvents);
  const isRunning = () => events.minigameEvents.some(({ challengeModel }) => challengeModel.isActive);
  events.debugUpdateAllMinigameEventEndTimes(10 * kSecondInMillis);
  await pass(5 * kSecondInMillis);
  expect(isRunning()).toBe(true);
  await pass(10 * kSecondInMillis);
  expect(isRunning()).toBe(false);
  await pass(5 * kMinuteInMillis);
  expect(isRunning()).toBe(false);
});
