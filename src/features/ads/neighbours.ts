/** What ads ask of stores that other features bring. Each may be missing. */
declare module '@/core/container/Token' {
  interface Expected {
    ads: {
      /** The player's choice under California's privacy law. */
      ComplianceStore: { readonly getCCPAOptInStatus?: string | undefined };
    };
  }
}

export {};
