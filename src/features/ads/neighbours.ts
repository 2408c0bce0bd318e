/** What ads ask of stores that other features bring. Each may be missing. */
declare module '@/core/container/Token' {
  interface Expected {
    ads: {
      AdsXUpsellUIStore: {
        readonly isEnabled: boolean;
        /** Where the picture of the banner's cross lies; without an address the app has its own. */
        readonly XButtonImageURI?: string | null | undefined;
        showUpsellDialog(): unknown;
      };
      /** The player's choice under California's privacy law. */
      ComplianceStore: { readonly getCCPAOptInStatus?: string | undefined };
    };
  }
}

export {};
