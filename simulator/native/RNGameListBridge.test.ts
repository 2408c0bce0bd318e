// @vitest-environment jsdom
import { expect, it, vi } from 'vitest';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DeviceChannel } from '../device/DeviceChannel';
import { deviceId } from '../device/deviceStorage';
import { savedSession } from '../device/savedSession';
import { codesOf } from '../rules/Move';
import { nativeGames } from './nativeGames';
import * as appBridge from './RNAppBridge';

it('asks for the games when a push tells of one that is new here', async () => {
  const raise = vi.spyOn(appBridge, 'raise');
  // The bridge starts to listen to the channel when it is loaded, and raises a request of its own
  // at that moment. Hence the import stands after the spy, and the calls are cleared before the
  // messages go out.
  await import('./RNGameListBridge');
  nativeGames.merge([{ id: 7, moves: [] }]);
  raise.mockClear();
  const panel = new DeviceChannel(deviceId);
  // Game 7 is known and goes first. A wrong request for it would come before the one for game 8,
  // so the single expected call proves that 7 raised nothing.
  for (const gameId of [7, 8]) panel.post({ to: 'app', do: 'hearOfGame', gameId });
  await vi.waitFor(() => expect(raise).toHaveBeenCalled());
  expect(raise.mock.calls).toEqual([[HybridAppEvents.GamesFetchRequested, 'notif']]);
});

it('keeps practice games for their player over a sign-out, and shows them to nobody else', () => {
  // Signs the present player out and the given one in, then tells which games are left.
  const gamesOf = (userId: number) => {
    savedSession.end(true);
    savedSession.begin({ ...savedSession.now, userId });
    return nativeGames.all.map(({ id }) => id);
  };
  gamesOf(1);
  // The sign tells the two kinds apart: 7 is a game of the server, -1 a practice game. Only the
  // latter comes back with player 1.
  nativeGames.merge([{ id: 7 }, { id: -1 }]);
  expect(gamesOf(2)).toEqual([]);
  expect(gamesOf(1)).toEqual([-1]);
});

it('tells that the player has seen how a game ended, also when it ends before their eyes', async () => {
  savedSession.begin({ ...savedSession.now, userId: 1 });
  const { default: gameListBridge } = await import('./RNGameListBridge');
  const raise = vi.spyOn(appBridge, 'raise');
  const game = {
    id: 9,
    created_by_user_id: 2,
    random_seed: 5,
    game_data: { game_lang: 'en' },
    users: [{ id: 2 }, { id: 1 }],
  };
  nativeGames.merge([game]);
  gameListBridge.showGame(9);
  const seen = () => raise.mock.calls.filter(([name]) => name === 'LocalGameDataUpdated').map(([, data]) => data);
  // The game is on the board but has no result yet, so there is nothing to tell.
  expect(seen()).toEqual([]);
  const move = { id: 3, game_id: 9, user_id: 2, move_index: 0, points: 0, created_at: '', ...codesOf.resign() };
  // The opponent resigns while the board shows the game, so its end is seen without opening it
  // again.
  gameListBridge.handleNewMoveResponse(move);
  expect(seen()).toEqual([[{ id: 9, hasPlayerSeenGameOver: true }]]);
});
