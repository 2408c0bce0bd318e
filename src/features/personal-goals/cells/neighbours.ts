/** What goals' rows ask of stores that other features bring. Each may be missing. */
declare module '@/core/container/Token' {
  interface Expected {
    goalCells: {
      GuildsUIStore: {
        /** The player has just joined a club. */
        readonly shouldShowPGLUnlockAnimation: boolean;
        seenPGLUnlockAnimation(): void;
      };
    };
  }
}

// Without it the file would declare the module anew instead of adding to it.
export {};
