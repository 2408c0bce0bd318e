import { autorun, runInAction } from 'mobx';
import { afterEach, describe, expect, it } from 'vitest';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { GameType } from '@/core/bridge/GameType';
import { NativeModules } from 'react-native';
import { UserModel } from '@/features/players';
import { GameModel } from './GameModel';
import { GameUtils } from './GameUtils';
import type { MoveModel, MoveRecord } from './MoveModel';
import { MoveType } from './moveTypes';
import { MoveUtils } from './MoveUtils';

const kMe = 101;
const kGreta = 102;

class Me extends UserModel {
  override get isCurrentUser() {
    return true;
  }
}

const player = <Player extends UserModel>(user: Player, id: number): Player => Object.assign(user, { id });
const me = player(new Me(), kMe);
const greta = player(new UserModel(), kGreta);

/** A move in a game that I began, so that mine are the even ones. */
const move = (move_index: number, fields: Partial<MoveRecord> = {}): MoveRecord => ({
  id: 1000 + move_index,
  game_id: 7,
  user_id: move_index % 2 ? kGreta : kMe,
  from_x: 7,
  from_y: 7,
  to_x: 9,
  to_y: 7,
  text: 'CaT',
  words: ['CAT'],
  points: 10 + move_index,
  created_at: `2026-03-0${(move_index % 9) + 1}T12:00:00.000Z`,
  ...fields,
  move_index,
});

function gameOf(moves: readonly MoveRecord[] = [], fields: object = {}): GameModel {
  const game = new GameModel();
  runInAction(() => {
    game.users = [me, greta];
    game.update({ id: 7, created_by_user_id: kMe, current_move_user_id: kMe, moves, ...fields });
  });
  return game;
}

it.each<[MoveType, Partial<MoveModel> | undefined]>([
  [MoveType.Unknown, undefined],
  [MoveType.Swap, { from_x: 101, text: 'ABC' }],
  [MoveType.Play, { from_x: 101, text: '' }],
  [MoveType.GameOver, { from_x: 100, to_x: kMe }],
  [MoveType.AutoResign, { from_x: 99, from_y: 99, to_x: 99, to_y: 99 }],
  [MoveType.Resign, { from_x: 99 }],
  [MoveType.Play, { from_x: 98 }],
  [MoveType.Decline, { from_x: 97 }],
  [MoveType.Draw, { from_x: 96 }],
  [MoveType.Draw, { from_x: 94 }],
  [MoveType.AutoPass, { text: 'auto_pass' }],
  [MoveType.Pass, { from_y: 5 }],
  [MoveType.Play, { text: 'AT' }],
  [MoveType.Unknown, { from_x: -1 }],
])('a move is known by its squares and its text: %s', (type, codes) => {
  const record = codes && ({ from_x: 0, from_y: 0, to_x: 0, to_y: 0, ...codes } as MoveModel);
  expect(MoveUtils.getMoveType(record)).toBe(type);
});

describe('the moves of a game', () => {
  it('stand at their index, and a known one keeps its object', () => {
    const game = gameOf([move(0), move(1), move(2)]);
    const list = game.moves;
    const [first] = list;
    game.addMoves([move(0, { points: 40 })]);
    expect([game.moves === list, game.moves[0] === first, first?.points]).toEqual([true, true, 40]);
    game.addMoves([move(5)]);
    expect(game.moves.map(each => each?.id)).toEqual([1000, 1001, 1002, undefined, undefined, 1005]);
    expect([game.moves_count, game.hasMissingMoves]).toEqual([6, true]);
  });

  it('of the server are not lost to one that is still pending; a local game may change its own', () => {
    const game = gameOf([move(0)]);
    expect(() => game.addMoves([move(1), move(0, { id: 0 })])).toThrow('move id: 1000 -> 0 move index: 0');
    expect(game.moves).toHaveLength(2);
    const local = gameOf([move(0)], { id: -7 });
    local.addMoves([move(0, { id: 0 })]);
    expect(local.hasPendingMove).toBe(true);
  });

  it('have a place in reach', () => {
    expect(() => gameOf().addMoves([move(1e9)])).toThrow(RangeError);
  });

  it('tell whose turn it is, from the last word of the server on', () => {
    const game = gameOf([move(0)], { current_move_user_id: kGreta, moves_count: 1 });
    const turns = [game.isLocalPlayersTurn];
    for (const index of [1, 2]) {
      game.addMoves([move(index)]);
      turns.push(game.isLocalPlayersTurn);
    }
    expect(turns).toEqual([false, true, false]);
    // Asked before the last two moves.
    game.update({ id: 7, current_move_user_id: kGreta, moves_count: 1 });
    expect(game.isLocalPlayersTurn).toBe(false);
  });
});

describe('a finished game', () => {
  const over = { from_x: 100, points: 0, text: '' };
  it.each<[boolean, Partial<MoveRecord>]>([
    [true, { ...over, to_x: kMe }],
    [false, { ...over, to_x: kGreta }],
    [false, { from_x: 96 }],
    [true, { from_x: 99 }],
    [true, { from_x: 99, from_y: 99, to_x: 99, to_y: 99 }],
    [true, { from_x: 97 }],
    [false, { from_x: 97, user_id: kMe }],
  ])('is won: %s, after %j', (isWon, last) => {
    const game = gameOf([move(0), move(1, last)]);
    expect([game.isGameOver, game.isLocalPlayersTurn, game.isLocalPlayerWinner]).toEqual([true, false, isWon]);
  });
});

it.each<[GameType, string]>([
  [GameType.FastPlay, 'fastInviteFriend'],
  [GameType.Classic, ''],
  [GameType.UnknownQPE, 'FastQuickPlayEventNew'],
  [GameType.WordRivals, 'QuickPlayEventWordRivals'],
  [GameType.SoloSeries, 'fast_solo_series'],
])('is a game of the kind %s: "%s"', (gameType, create_type) => {
  expect(gameOf([], { create_type }).gameType).toBe(gameType);
});

describe('a game’s data', () => {
  it('loses what passes, keeps the rest, and leaves equal rules alone', () => {
    const { game_data } = gameOf();
    const rules = [{ MoveCountGameOverRule: { move_count: 20 } }];
    game_data.update({ rules, pending_draft_move: { x: 1 }, nudge_count: 2, __proto__: null, unheardOf: 1 });
    const held = game_data.rules;
    game_data.update({ rules: structuredClone(rules) });
    expect([game_data.rules === held, game_data.pending_draft_move, game_data.nudge_count]).toEqual([
      true,
      undefined,
      2,
    ]);
    game_data.updatePartially({ last_vision_move_index: 4 });
    expect([game_data.last_vision_move_index, 'unheardOf' in game_data]).toEqual([4, false]);
  });

  it.each([
    [19, false],
    [20, true],
  ])('after %i moves of a solo series offers a last chance: %s', (count, isOffered) => {
    const extra_rules = [{ MoveCountGameOverRule: { move_count: 20, game_over_delay: 1 } }];
    const moves = Array.from({ length: count }, (_, index) => move(index));
    const game = gameOf(moves, { create_type: 'SoloSeries', game_data: { extra_rules } });
    expect(game.isWaitingForDesperateBuyDecision).toBe(isOffered);
  });
});

it('an equal record runs no reaction', () => {
  const record = { create_type: 'Motd', game_data: { game_lang: 'de', rules: [{ A: {} }] } };
  const game = gameOf([move(0), move(1)], record);
  let runs = 0;
  const stop = autorun(() => {
    runs += 1;
    JSON.stringify([game.toJSON(), game.playersScore, game.isGameOver]);
  });
  runInAction(() =>
    game.update(structuredClone({ id: 7, created_by_user_id: kMe, moves: [move(0), move(1)], ...record })),
  );
  expect(runs).toBe(1);
  stop();
});

it.each([0, 149_256_605_880, 149_256_605_881, 149_956_605_881, 149_956_605_882])('%i is the id of a move', id => {
  expect(MoveUtils.isValidServerMoveId(id)).toBe(id === 149_256_605_880 || id === 149_956_605_882);
});

describe('ways to create a game', () => {
  const { InviteFriend, Memories, OfflineSoloPlay, Unknown } = GameCreateType;
  const playOn = (platform: string | undefined) => Object.assign(NativeModules.RNBuildConfig!, { platform });
  afterEach(() => void playOn(undefined));

  it('have names at the server and in the native part of each platform', () => {
    expect([
      GameUtils.getHubixCreateType(InviteFriend, GameType.FastPlay),
      GameUtils.getHubixCreateType(InviteFriend),
      GameUtils.getHubixCreateType(),
    ]).toEqual(['FastInviteFriend', 'InviteFriend', 'Unknown']);
    expect(
      ['offline_solo_play', 'FAST_offline_solo_play', 'nothing', undefined].map(GameUtils.getBaseCreateType),
    ).toEqual([OfflineSoloPlay, OfflineSoloPlay, Unknown, Unknown]);
    playOn('android');
    expect(['Memories', 'fastMemories', 'memories'].map(GameUtils.convertNativeCreateTypeToRN)).toEqual([
      Memories,
      Memories,
      Unknown,
    ]);
    expect(GameUtils.getBridgeCreateType(Memories, GameType.FastPlay)).toBe('FastMemories');
    playOn('ios');
    expect(GameUtils.getBridgeCreateType(Memories, GameType.FastPlay)).toBe('fast_memories');
    expect(GameUtils.convertNativeCreateTypeToRN('fast_memories')).toBe(Memories);
  });
});

it.each([
  ['RematchGamesList', true],
  ['FastRematchAfterTurn', true],
  ['rematch_chat_screen', true],
  ['UsernameSearch', false],
])('%s is a rematch: %s', (create_type, isRematch) => expect(gameOf([], { create_type }).isRematch).toBe(isRematch));
