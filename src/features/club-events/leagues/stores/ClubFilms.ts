import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { TrophySourcesType } from '@/features/clubs';

const kPlace = 'GuildLeaderboard';
const films = () => DependencyContainer.find(ScreenStoreTypes.WatchToEarn);
const reward = () => DependencyContainer.find(DomainStoreTypes.GuildsTrophy)?.watchToEarnTrophyReward ?? 0;

/** Films that members watch for trophies. */
export class ClubFilms {
  get isOffered(): boolean {
    return films()?.isFeatureEnabled === true && reward() > 0;
  }
  /** Whether there is one left for today. */
  get canWatch(): boolean {
    return this.isOffered && films()?.validSurfacingPoints.has(kPlace) === true;
  }

  /** The server gives the trophies. They fly from this point of the app's window, or from the middle. Never fails. */
  readonly show = async (from?: { readonly x: number; readonly y: number }): Promise<void> => {
    const guilds = DependencyContainer.get(DomainStoreTypes.Guilds);
    const { currentGuildLeaderboardScore: clubScoreBefore } = DependencyContainer.get(
      DomainStoreTypes.GuildsLeaderboard,
    );
    const { currentGuildId } = guilds;
    const trophyInfo = reward();
    if (!(await films()?.showWatchToEarn(kPlace)) || guilds.currentGuildId !== currentGuildId) return;
    await DependencyContainer.find(ScreenStoreTypes.GuildsTrophy)?.showHUD({
      sourceType: TrophySourcesType.TrophySourceWatchToEarn,
      trophyInfo,
      clubScoreBefore,
      hudVerticalPosition: 'Middle',
      ...(from ? { overrideTrophyX: from.x, overrideTrophyY: from.y } : { trophyHorizontalPosition: 'Middle' }),
    }).whenDismissed;
  };
}
