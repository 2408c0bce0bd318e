/*
 * Takes one win through a restart and `markAllSeen`, to check that `LadderProgress` remembers on
 * the device what has been shown. `climb` starts the app and returns the means to play a bot and
 * to read what is still unseen.
 */
import { afterAll, beforeEach, expect, it } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { createGame } from '@simulator/server/games/createGame';
import { players } from '@simulator/server/players';
import { phone } from '../../../../tools/test/player';
import { killApp, pass, turn } from '../../../../tools/test/playInMemory';
import { play } from '../../../../tools/test/players';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const press = (name: string, value: unknown = true) => turn('Solo series', name, value);

async function climb() {
  const { app } = await play();
  const series = app.get(ScreenStoreTypes.SoloChallenge);
  // A function, so that each use reads the store's current ladder and not one from before a game.
  const ladder = () => app.get(DomainStoreTypes.SoloChallenge).currentChallenge!;
  const { progress } = series;
  return {
    playBot: async (goal_index: number, result: string) => {
      const game = { game_data: { game_lang: 'en', challenge_id: ladder().challengeModel.id, goal_index } };
      await createGame(players.now[0]!, { create_type: 'SoloSeries', random_seed: 7, opponent_id: 11, game });
      press(result);
      await pass(3000);
    },
    ladder,
    progress,
    unseen: () => [progress.hasUnseenProgressionCompletion(ladder()), progress.goalsWithUnseenStars(ladder())],
  };
}

it('a win is new until it has been shown, also after the app was closed; what was won before is not', async () => {
  const first = await climb();
  expect(first.unseen()).toEqual([false, []]);
  await first.playBot(2, '1 star');
  expect(first.unseen()).toEqual([true, [2]]);
  // Nothing has marked the win as shown. After the restart the ladder is already known, so
  // `setupProgressionDataForChallenges` passes it over and the win stays new.
  killApp();
  const second = await climb();
  expect(second.unseen()).toEqual([true, [2]]);
  second.progress.markAllSeen(second.ladder());
  expect(second.unseen()).toEqual([false, []]);
});
