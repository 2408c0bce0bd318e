import { GameListConstants } from '@/features/games-list';

/** Of the puzzle's cell on home, in points. */
export const kCellHeight = GameListConstants.DailyChallengeCellHeight;
