// @vitest-environment jsdom
import type { ReactElement } from 'react';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { controls } from '@simulator/server/control';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { play as playGame } from '../../../../tools/test/players';
import { disturb, phone, requests } from '../../../../tools/test/player';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const [kIvy, kGus, kMo, kZoe] = [16, 17, 22, 23];

async function play() {
  controls['POST reset']!({ body: {} });
  await turn('Bots', 'Famous visitor', 'nobody');
  const played = await playGame();
  const { app } = played;
  const opened = vi.spyOn(app.get(DomainStoreTypes.Game), 'openGame').mockReturnValue();
  return {
    ...played,
    flows: app.get(ScreenStoreTypes.UserGame),
    gameStore: app.get(DomainStoreTypes.Game),
    opened: () => opened.mock.calls.length,
    titles: () =>
      app
        .get(ScreenStoreTypes.Dialog)
        .dialogsOnScreen.map(({ render }) => (render() as ReactElement<{ title?: string }>).props.title),
  };
}

const creations = () => requests().filter(({ title }) => title === 'POST hubix/games');

it('begins one game with a bot for two taps, and says when there are enough', async () => {
  const { flows, gameStore, opened, titles } = await play();
  const createType = GameCreateType.UsernameSearch;
  const challenge = async (opponentId: number) => {
    void flows.startCreateGameWithPracticePartnerCheckFlow({ opponentId, createType });
    void flows.startCreateGameWithPracticePartnerCheckFlow({ opponentId, createType });
    await pass(3000);
  };
  await challenge(kIvy);
  expect([creations().length, opened()]).toEqual([1, 1]);
  expect(gameStore.getActiveGames(game => game.isAgainstOpenPracticePartner)).toHaveLength(1);
  await challenge(kGus);
  await challenge(kMo);
  expect([opened(), titles()]).toEqual([3, []]);
  await challenge(kZoe);
  expect([opened(), titles()]).toEqual([3, ['Enough partners for now']]);
});

it('leaves a finished game among the results until its rematch has begun', async () => {
  const { flows, gameStore } = await play();
  void flows.startCreateGameWithPracticePartnerCheckFlow({ opponentId: kIvy, createType: GameCreateType.Unknown });
  await pass(3000);
  const [game] = gameStore.getActiveGames(each => each.isAgainstOpenPracticePartner);
  const rematch = async () => {
    void flows.startRematchFlow(game, GameCreateType.RematchGamesList);
    await pass(3000);
    return game!.hasPlayerSeenGameOver;
  };
  disturb({ route: 'POST hubix/games', status: 500, times: 1 });
  expect([await rematch(), await rematch()]).toEqual([false, true]);
});

it('plays one match of the day with a bot, also where another device has begun it', async () => {
  const { flows, opened } = await play();
  const begin = async () => {
    void flows.startCreateGameWithPracticePartnerCheckFlow({ opponentId: kIvy, createType: GameCreateType.Motd });
    await pass(5000);
  };
  await begin();
  await begin();
  expect([creations().length, opened()]).toEqual([1, 2]);
});
