/** What the settings ask of stores that other features still have to bring. */
declare module '@/core/container/Token' {
  interface Expected {
    settings: {
      /** Asks anew which rules of privacy hold for the player. */
      ComplianceStore: { fetchCCPAOptimization(): void };
    };
  }
}

export {};
