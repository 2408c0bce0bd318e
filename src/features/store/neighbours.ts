import type { PackageModel } from '@/features/economy';

/** What the store asks of features that are not there yet. Each may be missing. */
declare module '@/core/container/Token' {
  interface Expected {
    store: {
      RateMeUIStore: { handleStorePurchaseSuccess?(): unknown };
      SeasonPassStore: {
        readonly isEnabled: boolean;
        readonly hasVIPForCurrentSeason: boolean;
        readonly isPremiumAdsFreeEnabled: boolean;
        readonly currentSeasonPassChallenge?: object | null;
        isActivePremiumPackage(packageModel: PackageModel): boolean;
      };
    };
  }
}
