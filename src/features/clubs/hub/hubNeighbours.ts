/** What the club's chat asks of stores that other features bring. Each may be missing. */
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';

export const findLeagueResults = () => DependencyContainer.find(ScreenStoreTypes.GuildsLeaderboard);
/** Its introduction comes after the welcome. */
export const findPuzzle = () => DependencyContainer.find(ScreenStoreTypes.GuildsDailyPuzzle);
