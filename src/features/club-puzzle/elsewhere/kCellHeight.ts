import { GameListConstants } from '@/features/games-list';

/** The height of the puzzle's cell on home, in points. */
export const kCellHeight = GameListConstants.DailyChallengeCellHeight;
