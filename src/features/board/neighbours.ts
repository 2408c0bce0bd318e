/** What the board asks of stores that other features bring. Each may be missing. */

interface WordRivals {
  readonly isSpineAnimationEnabled: boolean | undefined;
  readonly isSplunkLogsEnabled: boolean | undefined;
  readonly turnTimerMaxSeconds: number | undefined;
}

declare module '@/core/container/Token' {
  interface Expected {
    board: {
      WordRivalsStore: WordRivals;
    };
  }
}

// Without it the file would declare the module anew instead of adding to it.
export {};
