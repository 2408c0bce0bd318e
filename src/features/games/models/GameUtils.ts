import { loc } from '@/core/text/loc';
import '../texts/gameTexts';
import { convertNativeCreateTypeToRN, getBaseCreateType, getBridgeCreateType, getHubixCreateType } from './createTypes';
import type { GameModel } from './GameModel';
import { MoveType } from './moveTypes';

const kSeeds = 2_147_483_647;

const lastMoveTexts: Partial<Record<MoveType, string>> = {
  [MoveType.Pass]: 'gamelist_your_turn_passed',
  [MoveType.Swap]: 'gamelist_your_turn_swapped',
  [MoveType.Resign]: 'gamelist_you_lost',
};

/** Questions to single games, and how games are called elsewhere. */
export class GameUtils {
  static convertNativeCreateTypeToRN = convertNativeCreateTypeToRN;
  static getBaseCreateType = getBaseCreateType;
  static getBridgeCreateType = getBridgeCreateType;
  static getHubixCreateType = getHubixCreateType;

  /** For a new tile bag. */
  static getRandomSeed = (): number => Math.floor(Math.random() * kSeeds);

  /** What a game says that waits for the player. */
  static getLastMoveText(game: GameModel): string {
    const isWaiting = game.game_data.used_desperate_buy || game.isWaitingForDesperateBuyDecision;
    if (game.isSoloSeries && isWaiting) return loc('gamelist_your_turn_solo_series_waiting');
    return loc(lastMoveTexts[game.lastMoveType] ?? 'gamelist_your_turn_your_move');
  }
}
