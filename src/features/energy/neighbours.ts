/** What tickets ask of features that are still to come. Each may be missing. */
declare module '@/core/container/Token' {
  interface Expected {
    energy: {
      QuickPlayEventsStore: { readonly isEnabled: boolean };
    };
  }
}

// Without it the file would declare the module anew instead of adding to it.
export {};
