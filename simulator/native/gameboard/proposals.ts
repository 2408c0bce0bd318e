import { GameType } from '@/core/bridge/GameType';
import { deviceStorage } from '../../device/deviceStorage';
import { dataCache } from './dataCache';
import type { Board } from './Board';
import { gameTypeOf } from './gameTypeOf';

const kAcceptedGames = 'RNGameboardBridge.accepted';
const acceptedGames = () => JSON.parse(deviceStorage.get(kAcceptedGames) ?? '[]') as readonly number[];

/** Somebody else has begun it, and the player has yet to say whether to play. */
export function isProposed({ game, position, seat }: Board): boolean {
  const isNew = seat === 1 && position.turn === seat && position.moveCount < 2 && !position.result;
  const isAsked = dataCache.now.GameboardMiscIVRAGlobalConfig?.isRNStartOfGameEnabled;
  return !!isAsked && isNew && gameTypeOf(game.create_type) === GameType.Classic && !acceptedGames().includes(game.id);
}

export const accept = (gameId: number): void =>
  deviceStorage.set(kAcceptedGames, JSON.stringify([...acceptedGames(), gameId]));
