/** What the board asks of stores that other features bring. Each may be missing. */

interface SoloChallenge {
  readonly id: number;
}

/** The opponents of a solo series bear other names and faces at each goal. */
export interface SoloBots {
  readonly soloChallengeStore: {
    readonly currentChallengeSequence?: { readonly challenges: readonly SoloChallenge[] } | undefined;
  };
  getSoloBotTruncatedDisplayName(goalIndex: number, challenge?: SoloChallenge): string;
  getSoloBotImageUrl(goalIndex: number, challenge?: SoloChallenge): string;
  getSoloBotProfileFrameUrl(goalIndex?: number, challenge?: SoloChallenge): string | undefined;
}

interface SoloSeries {
  selectStoreByChallengeId(challengeId: number): SoloBots;
}

interface WordRivals {
  readonly isSpineAnimationEnabled: boolean | undefined;
  readonly isSplunkLogsEnabled: boolean | undefined;
  readonly turnTimerMaxSeconds: number | undefined;
}

declare module '@/core/container/Token' {
  interface Expected {
    board: {
      SoloChallengeCommonUIStore: SoloSeries;
      WordRivalsStore: WordRivals;
    };
  }
}
