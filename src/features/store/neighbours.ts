/** What the store asks of features that are not there yet. Each may be missing. */
declare module '@/core/container/Token' {
  interface Expected {
    store: {
      RateMeUIStore: { handleStorePurchaseSuccess?(): unknown };
    };
  }
}

// Without it the file would declare the module anew instead of adding to it.
export {};
