// @vitest-environment jsdom
import type { ReactElement } from 'react';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { GameType } from '@/core/bridge/GameType';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { killApp, pass, turn } from '../../../../tools/test/playInMemory';
import { play as playGame } from '../../../../tools/test/players';
import { phone } from '../../../../tools/test/player';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

async function play() {
  const stores = await playGame();
  const { app } = stores;
  const { nativeGames } = await import('@simulator/native/nativeGames');
  const gameStore = app.get(DomainStoreTypes.Game);
  const opened = vi.spyOn(gameStore, 'openGame').mockReturnValue();
  const practiceStore = app.get(ScreenStoreTypes.PracticeMode);
  const begin = async (gameType: GameType = GameType.Classic, gameData?: object) => {
    const { GameDataModel } = await import('@/features/games');
    const creation = practiceStore.createAndCacheLocalGame(
      { gameType, locale: 'fr' },
      GameDataModel.fromJson(gameData ?? {}),
    );
    await pass(100);
    return (await creation)!;
  };
  return {
    ...stores,
    begin,
    dialogs: () =>
      app.get(ScreenStoreTypes.Dialog).dialogsOnScreen.map(({ render }) => (render() as ReactElement).type),
    gameStore,
    nativeIds: () => nativeGames.all.flatMap(({ id }) => (id < 0 ? id : [])),
    opened: () => opened.mock.calls.map(([id]) => id),
    practiceStore,
    requestRematch: (gameId: number) =>
      app.get(ServiceTypes.EventEmitter).emit(HybridAppEvents.RematchRequested, { gameId }),
  };
}

it('begins one new game by the same rules, however often a rematch is asked for', async () => {
  const { begin, gameStore, nativeIds, opened, requestRematch } = await play();
  const rules = [{ MoveCountGameOverRule: { move_count: 9 } }];
  const old = await begin(GameType.FastPlay, { extra_rules: rules, last_heat_map_move_index: 4 });
  expect(old).toMatchObject({ id: -1, create_type: 'fast_offline_solo_play', isLocalPlayersTurn: true });
  requestRematch(-1);
  await pass(300);
  requestRematch(-1);
  await pass(2000);

  const game = gameStore.getGame(-2)!;
  expect([opened(), nativeIds()]).toEqual([[-2], [-1, -2]]);
  expect(game).toMatchObject({ gameType: GameType.FastPlay, language: 'fr', isPracticeMode: true });
  expect(game.game_data.extra_rules).toEqual(rules);
  expect(game.game_data.last_heat_map_move_index).toBeUndefined();
  // Neither is a part of the other.
  void gameStore.updateGameData({ id: -2, game_data: { goal_index: 3 } });
  expect([old.hasPlayerSeenGameOver, old.game_data.goal_index]).toEqual([true, undefined]);
});

it('takes no id that is taken here or in the native list, and says so when there is no room', async () => {
  const { begin, gameStore, nativeIds, practiceStore } = await play();
  await begin();
  await begin();
  // The script has lost both, as after a failed restore.
  gameStore.gameMap = new Map([...gameStore.gameMap].filter(([id]) => id > 0));
  practiceStore.nextPracticeModeGameId = -1;
  expect((await begin()).id).toBe(-3);
  expect([practiceStore.nextPracticeModeGameId, nativeIds()]).toEqual([-2, [-1, -2, -3]]);

  await turn('Configuration', 'Key', { name: 'OfflineSoloPlayMaxGames', fields: { Value: 1 } });
  killApp();
  const again = await play();
  expect([again.nativeIds(), again.practiceStore.hasRoomForMoreGames]).toEqual([[-1, -2, -3], false]);
  again.requestRematch(-3);
  void again.practiceStore.startCreatePracticeModeFlow();
  await pass(1000);
  const { MaxGamesDialog } = await import('./MaxGamesDialog');
  expect([again.dialogs(), again.nativeIds().length]).toEqual([[MaxGamesDialog], 3]);
});

it('hears of each move that the native part has played, and leaves nothing to the next player', async () => {
  const { begin, gameStore, loginStore, nativeIds, signIn } = await play();
  const game = await begin();
  const { playPracticeMove } = await import('@simulator/native/practiceGames');
  const { codesOf } = await import('@simulator/rules/Move');
  const user_id = game.created_by_user_id;
  const move = { id: 0, user_id, move_index: 0, points: 0, created_at: '' };
  playPracticeMove({ ...move, ...codesOf.resign(), game_id: -1 });
  await pass(100);
  expect(game).toMatchObject({ isGameOver: true, isGameResigned: true });

  await begin();
  // The bot still thinks when the player signs out.
  playPracticeMove({ ...move, ...codesOf.pass(), game_id: -2 });
  void loginStore.attemptLogout();
  await pass(20_000);
  void signIn('Greta');
  await pass(20_000);
  expect([gameStore.getGame(-1), nativeIds()]).toEqual([undefined, []]);
});
