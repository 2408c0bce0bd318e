import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';

/** From now on the player knows of all of them, also of those for stars. */
export function acknowledge(): void {
  const screens = DependencyContainer.get(ScreenStoreTypes.GuildsTrophy);
  const store = DependencyContainer.get(DomainStoreTypes.GuildsLeaderboard);
  if (DependencyContainer.get(DomainStoreTypes.Guilds).hasCurrentGuild)
    store.setCurrentMemberLastSeenGuildLeaderboardScore(store.currentMemberGuildLeaderboardScore);
  if (screens.shouldShowSoloChallengeMasteryTrophyMoment) screens.updateSoloChallengeMasteryTrophyProgress();
}
