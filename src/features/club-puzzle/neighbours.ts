/** What the puzzle asks of the clubs' events. Each may be missing. */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { HudVerticalPosition } from '@/features/club-events';
import { TrophySourcesType } from '@/features/clubs';

const findLeagues = () => DependencyContainer.find(DomainStoreTypes.GuildsLeaderboard);

/** The league's week has turned, and its results come first. */
export const isRolloverDue = (): boolean => findLeagues()?.shouldPerformRollover ?? false;

export const clubScoreNow = (): number | undefined => findLeagues()?.currentGuildLeaderboardScore;

interface Takeoff {
  /** In the app's window. */
  readonly x: number;
  readonly y: number;
  readonly count: number;
  /** The club's trophies before the word was found: its board may know of these already. */
  readonly clubScoreBefore: number | undefined;
}

/** Settles when the trophies have landed in the player's counter. */
export const flyTrophies = async ({ clubScoreBefore, count, x, y }: Takeoff): Promise<unknown> =>
  DependencyContainer.find(ScreenStoreTypes.GuildsTrophy)?.showHUD({
    sourceType: TrophySourcesType.TrophySourceDailyPuzzle,
    trophyInfo: count,
    hudVerticalPosition: HudVerticalPosition.Top,
    overrideTrophyX: x,
    overrideTrophyY: y,
    ...(clubScoreBefore !== undefined && { clubScoreBefore }),
  }).whenDismissed;
