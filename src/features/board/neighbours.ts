/** What the board asks of stores that other features bring. Each may be missing. */
import type { RivalryStatsModel } from '@/features/players';
import type { Tileset } from './models/tilesets';

interface PlayStreaks {
  isStreakValid(stats: RivalryStatsModel): boolean;
  getLevelForStreak(stats: RivalryStatsModel): number;
}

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

interface Tilesets {
  readonly equippedTilesetId: string;
  /** The player wants to see other tiles than the usual ones. */
  readonly isDisplayEnabled: boolean;
  /** Empty until the server has told of any. */
  readonly allTilesetStaticData: readonly Tileset[];
  getStaticDataForTileset(id: string): Tileset | undefined;
}

interface Sticker {
  readonly stickerId: string;
  /** Empty where it has no picture. */
  readonly imageUrl: string;
}

interface Stickers {
  readonly enabled: boolean;
  readonly ftueDelaySeconds: number;
  /** In moves. */
  readonly reminderPromptMoveThreshold: number;
  readonly shouldShowFtue: boolean;
  readonly shouldShowReminderPrompt: boolean;
  readonly allStickers: readonly Sticker[];
}

interface ChatRestrictions {
  readonly chatEnabled: boolean;
  readonly isChatRestricted: boolean;
}

interface WordRivals {
  readonly isSpineAnimationEnabled: boolean | undefined;
  readonly isSplunkLogsEnabled: boolean | undefined;
  readonly turnTimerMaxSeconds: number | undefined;
}

declare module '@/core/container/Token' {
  interface Expected {
    board: {
      CustomTilesStore: Tilesets;
      PlayerSafetyStore: ChatRestrictions;
      SoloChallengeCommonUIStore: SoloSeries;
      StickersStore: Stickers;
      StreaksUIStore: PlayStreaks;
      WordRivalsStore: WordRivals;
    };
  }
}
