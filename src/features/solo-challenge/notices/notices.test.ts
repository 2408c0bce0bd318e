import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { phone } from '../../../../tools/test/player';
import { pass, skip, turn } from '../../../../tools/test/playInMemory';
import { play as playGame } from '../../../../tools/test/players';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const press = (name: string, value: unknown = true) => turn('Solo series', name, value);

/** Maya has beaten everybody. Dash has a star left for her, and rests for 100 minutes. */
async function play() {
  vi.useRealTimers();
  const game = await playGame();
  const { deviceNotifications } = await import('@simulator/device/deviceNotifications');
  deviceNotifications.allow('Authorized');
  press('Finish the ladder');
  press('Finish the ladder');
  void game.app.get(DomainStoreTypes.SoloChallenge).refreshChallenge();
  await pass(5000);
  return {
    ...game,
    series: game.app.get(ScreenStoreTypes.SoloChallenge),
    notices: () =>
      deviceNotifications.now.scheduled.flatMap(({ date, link, message }) =>
        link ? [{ minutes: Math.round((date - Date.now()) / kMinuteInMillis), message }] : [],
      ),
  };
}

it('a bot that rests is announced by its name, for as long as it is worth the player’s while', async () => {
  const { app, notices, series } = await play();
  expect(series.surfacing.nextGoalWithChallengeToSurface.goal?.index).toBe(1);
  expect(notices()).toEqual([{ minutes: 100, message: 'Dash is now available to play!' }]);
});
