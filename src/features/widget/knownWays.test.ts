import { afterAll, expect, it } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
import { createGame } from '@simulator/server/games/createGame';
import { players } from '@simulator/server/players';
import { phone } from '../../../tools/test/player';
import { pass, turn } from '../../../tools/test/playInMemory';
import { playAs } from '../../../tools/test/players';

phone.addFeatures('solo-challenge');
afterAll(phone.server.close);

it('leads to the ladder that runs, and to the game on it', async () => {
  const { app } = await playAs('Maya');
  const { knownWays } = await import('./knownWays');
  const target = () => knownWays[0]!.offer()?.deeplink.split('solo_challenge&')[1];
  expect(target()).toBe('qv_action=navigate&qv_screen=solo_series_ladder');
  turn('Flash ladder', 'A flash ladder runs', true);
  await pass(5000);
  expect(target()).toBe('qv_action=navigate&qv_screen=solo_series_ladder');
  turn('Solo series', 'End the event', true);
  await pass(5000);
  expect(target()).toBe('qv_action=open&qv_game=flash_solo_challenge');
  const ladder = app.get(DomainStoreTypes.FlashSoloChallenge).currentChallenge!.challengeModel;
  const game = { game_data: { game_lang: 'en', challenge_id: ladder.id, goal_index: 0 } };
  await createGame(players.now[0]!, { create_type: 'SoloSeries', random_seed: 7, opponent_id: 11, game });
  void app.get(DomainStoreTypes.Game).fetchGames({ forceRefresh: true });
  await pass(5000);
  expect(target()).toMatch(/^qv_action=game&qv_game_id=\d+$/);
});
