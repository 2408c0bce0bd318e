/** The puzzle's dialogs: they load together when the first is needed. */
import '../texts/puzzleTexts';

export { ClubsDailyPuzzleCellFTUEDialog } from './ClubsDailyPuzzleCellFTUEDialog';
export { ForesightInstantBuyDialog } from './ForesightInstantBuyDialog';
export { GuildsDailyPuzzleOneClickJoinDialog } from './GuildsDailyPuzzleOneClickJoinDialog';
export { GuildsDailyPuzzleTour } from './GuildsDailyPuzzleTour';
