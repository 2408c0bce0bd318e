/** What the developers' menu asks of the clubs' other stores. Each may be missing. */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';

declare module '@/core/container/Token' {
  interface Expected {
    clubsDebug: {
      GuildsSharedGoalsStore: {
        /** Claims are answered on this device: the server does not know of them. */
        isDebugModeEnabled: boolean;
        readonly hasCurrentUserParticipated: boolean;
        readonly milestoneConfig?: readonly { readonly threshold: number }[] | null;
        debugSetCurrentUserParticipation(count: number): void;
        debugSetSharedGoalProgressLocally(value: number): void;
        debugSetupCompletedMilestoneTimestamps(): void;
        debugSetUserLastClaimedMilestoneCompletionTimestamp(index: number): void;
      };
    };
  }
}

export const findLeagueScreens = () => DependencyContainer.find(ScreenStoreTypes.GuildsLeaderboard);
export const findSharedGoals = () => DependencyContainer.find(DomainStoreTypes.GuildsSharedGoals);
