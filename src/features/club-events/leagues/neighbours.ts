/** What the leagues ask of stores that are still to come. Each may be missing. */
declare module '@/core/container/Token' {
  interface Expected {
    leagues: {
      /** The clubs' store. It has introduced itself. */
      GuildsStoreScreenUIStore: { readonly shouldShowEOWOnStoreScreen: boolean };
    };
  }
}

export {};
