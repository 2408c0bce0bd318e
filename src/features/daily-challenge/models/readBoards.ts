import type { LoggingService } from '@/core/logging/LoggingService';
import { takeFields } from '@/core/model';
import { GameModel } from '@/features/games';
import type { DailyBoardRecords } from '../services/DailyChallengeService';

/** One of the day's boards. */
export interface BoardEntry {
  readonly boardId: string;
  readonly gameModel: GameModel;
  /** The player's place among those who laid the words: 0 or 1. */
  readonly playerIndex: number;
}

const kTag = 'DailyChallengeGameStore addDailyChallengeGames';

const beginningOf = (value: unknown): string =>
  value == null ? 'missing' : `${JSON.stringify(value).slice(0, 100)}...`;

/** A record that lacks something keeps none of the others away. */
export function readBoards(records: DailyBoardRecords, loggingService: LoggingService): readonly BoardEntry[] {
  return Object.entries(records).flatMap(([boardId, record]) => {
    const { moves, game_data, ...rest } = record ?? {};
    if (!moves || !game_data) {
      loggingService.leaveBreadcrumb(kTag, { game_data: beginningOf(game_data), moves: beginningOf(moves) });
      loggingService.error(kTag, `invalid/empty DailyChallengeGameResponse on boardId ${boardId}`);
      return [];
    }
    const gameModel = new GameModel();
    try {
      gameModel.addMoves(moves);
    } catch (error) {
      loggingService.error(kTag, error);
      return [];
    }
    gameModel.game_data.update(game_data);
    takeFields(gameModel, rest);
    return { boardId, gameModel, playerIndex: gameModel.moves.length % 2 };
  });
}
