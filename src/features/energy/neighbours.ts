/** What tickets ask of features that are still to come. Each may be missing. */
declare module '@/core/container/Token' {
  interface Expected {
    energy: {
      SeasonPassStore: {
        readonly hasVIPForCurrentSeason: boolean;
        /** A refill of the solo series is free now. */
        readonly isPremiumEnergyRefillAvailable: boolean;
      };
      SeasonPassUIStore: {
        readonly shouldShowSCPremiumBanner: boolean;
        readonly shouldShowSCNonPremiumBanner: boolean;
        checkTimeToResetSCNonPremiumBannerCounters(): void;
      };
      QuickPlayEventsStore: { readonly isEnabled: boolean };
    };
  }
}

// Without it the file would declare the module anew instead of adding to it.
export {};
