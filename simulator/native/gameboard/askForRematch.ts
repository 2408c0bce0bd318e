import { snakeCase } from '@/core/utils/snakeCase';
import { simulatedDevice } from '../../device/simulatedDevice';
import { raise } from '../RNAppBridge';
import type { BoardGame } from './Board';
import { isOnLadder } from './ladder/ladderGame';

/** The native part of iOS has names of its own for how games begin. */
export function askForRematch(game: BoardGame): void {
  if (isOnLadder(game)) return raise('SoloChallengeRematchRequested');
  const { id, create_type = '' } = game;
  const gameCreateType = simulatedDevice.settings.platform === 'ios' ? snakeCase(create_type) : create_type;
  return raise('RematchRequested', { gameId: id, gameCreateType });
}
