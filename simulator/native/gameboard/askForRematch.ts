import { GameType } from '@/core/bridge/GameType';
import { snakeCase } from '@/core/utils/snakeCase';
import { simulatedDevice } from '../../device/simulatedDevice';
import { raise } from '../RNAppBridge';
import type { Board, BoardGame } from './Gameboard';
import { gameTypeOf } from './gameTypeOf';

const isOnLadder = ({ create_type }: BoardGame): boolean => gameTypeOf(create_type) === GameType.SoloSeries;

/** Whoever has beaten a ladder's bot goes on to the next one. */
export const leadsToNextBot = ({ game, position, seat }: Board): boolean =>
  isOnLadder(game) && position.result?.winner === seat;

/** What the end page offers: another game with the same opponent, or the ladder's next bot. */
export const playOn = (board: Board): void =>
  leadsToNextBot(board) ? raise('SoloChallengeAdvanceRequested') : askForRematch(board.game);

/** The native part of iOS has names of its own for how games begin. */
export function askForRematch(game: BoardGame): void {
  if (isOnLadder(game)) return raise('SoloChallengeRematchRequested');
  const { id, create_type = '' } = game;
  const gameCreateType = simulatedDevice.settings.platform === 'ios' ? snakeCase(create_type) : create_type;
  return raise('RematchRequested', { gameId: id, gameCreateType });
}
