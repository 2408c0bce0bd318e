import type { ReactNode } from 'react';
import type { PackageModel } from '@/features/economy';

/** What the store asks of features that are not there yet. Each may be missing. */
declare module '@/core/container/Token' {
  interface Expected {
    store: {
      IncentivizedFbConnectUIStore: {
        /** The offer to connect to the social network shows, and in the store. */
        readonly shouldShowInStore: boolean;
        renderIncentivizedFbConnect(): ReactNode;
      };
      RateMeUIStore: { handleStorePurchaseSuccess?(): unknown };
      SeasonPassStore: {
        readonly isEnabled: boolean;
        readonly hasVIPForCurrentSeason: boolean;
        readonly isPremiumAdsFreeEnabled: boolean;
        readonly currentSeasonPassChallenge?: object | null;
        isActivePremiumPackage(packageModel: PackageModel): boolean;
      };
      SoloChallengeCommonStore: {
        getStoreByGame(game: object): { getEventAndLevelString(): string } | undefined;
      };
    };
  }
}
