import { snakeCase } from '@/core/utils/snakeCase';
import { simulatedDevice } from '../../device/simulatedDevice';
import { raise } from '../RNAppBridge';
import type { BoardGame } from './Gameboard';

/** The native part of iOS has names of its own for how games begin. */
export function askForRematch({ id, create_type = '' }: BoardGame): void {
  const gameCreateType = simulatedDevice.settings.platform === 'ios' ? snakeCase(create_type) : create_type;
  raise('RematchRequested', { gameId: id, gameCreateType });
}
