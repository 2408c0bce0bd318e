/** What plays over the board when a puzzle has ended. */
import '../texts/puzzleTexts';

export { GuildsDailyPuzzleLoseMomentBanner } from './GuildsDailyPuzzleLoseMomentBanner';
export { GuildsDailyPuzzleWinMomentBanner } from './GuildsDailyPuzzleWinMomentBanner';
