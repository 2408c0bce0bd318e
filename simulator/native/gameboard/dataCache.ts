import type { ClubOnBoard } from '@/features/club-events/trophies/board/GameboardGuildsDataModel';
import type { DailyChallengeOnBoard } from '@/features/daily-challenge/board/GameboardDailyChallengeUserModel';
import type { QuickPlayOnBoard } from '@/features/quick-play/board/GameboardQuickPlayEventsModel';
import type { SoloChallengeEndPage } from '@/features/solo-challenge/board/GameboardSoloChallengeEOGModel';
import type { SoloChallengeOnBoard } from '@/features/solo-challenge/board/GameboardSoloChallengeModel';
import { deviceStorage } from '../../device/deviceStorage';
import type { HeatRules } from '../../rules/help';
import { kBoardCache } from './boardCache';

/** What the script tells of a player's tiles. */
export type Tileset = { readonly id?: string; readonly rack_image_uri?: string; readonly text_color?: string };

/** Tiles that the player may choose for the game on the board. */
type TilesetOnOffer = { readonly id: string; readonly name: string; readonly inventory_image_uri: string };

/** What the script tells the board, by the keys that the board reads. */
type Told = {
  readonly dailyChallengeUserModel: DailyChallengeOnBoard;
  readonly attachedGame: { readonly id?: number; readonly users?: readonly (ToldPlayer | null)[] };
  readonly unreadMsgCount: number;
  readonly localUserTilesetModel: Tileset;
  readonly GameboardMiscIVRAGlobalConfig: { readonly isRNStartOfGameEnabled?: boolean };
  readonly GameboardWordRivalsConfig: { readonly turnTimerMaxSeconds?: number };
  readonly GameboardCurrentUserDataModel: { readonly hasWon?: boolean };
  readonly GameboardTileBoostGlobalConfig: {
    readonly enabled: boolean;
    readonly numGamesReminderThrottle: number;
    readonly numMovesReminderThrottle: number;
    readonly numTiles: number;
    readonly pointsPerTile: number;
  };
  readonly GameboardInventoryModel: Readonly<Record<string, number>>;
  readonly GameboardStoreConfig: Readonly<Record<string, number>>;
  readonly heatMapConfig: HeatRules & {
    readonly isHeatMapActivated: boolean;
    readonly isHeatMapPlusActivated: boolean;
  };
  readonly visionConfig: { readonly isVisionActivated: boolean; readonly isVisionPlusActivated: boolean };
  readonly watchToEarnPowerupsConfig: { readonly isOffered: boolean };
  readonly swapPlusSuperchargeConfig: {
    readonly enabled: boolean;
    /** In coins. */
    readonly coinCost: number;
    /** In seconds. */
    readonly autoPromptSurfaceDelay: number;
    /** In the bag. */
    readonly tilebagLettersRequired: number;
  };
  readonly GameboardHeatMapGlobalConfig: { readonly autoPromptSurfaceDelay: number };
  readonly GameboardVisionGlobalConfig: { readonly autoPromptSurfaceDelay: number };
  readonly GameboardStickersModel: Stickers;
  readonly GameboardWordStrengthMeterConfig: { readonly isActive: boolean; readonly shouldShowReminder: boolean };
  readonly opponentTilesetModel: Tileset;
  readonly equippableTilesets: readonly TilesetOnOffer[];
  readonly streaksDataModel: Streaks;
  readonly soloChallengeModel: SoloChallengeOnBoard;
  readonly soloChallengeEOGModel: SoloChallengeEndPage;
  readonly personalGoalsListModel: GoalsOnBoard;
  readonly quickPlayEventsModel: QuickPlayOnBoard;
  /** By kind of point, its picture. */
  readonly minigameEventsModel: { readonly pictures: Readonly<Record<string, string>> };
  readonly guildsDataModel: ClubOnBoard;
  readonly celebribotsModel: { readonly shouldDisplayRewards?: boolean };
  /** Tools that a newcomer has yet to meet. */
  readonly toolsToCome: readonly string[];
};

/** Null is what the script no longer has to tell: a game may leave nothing of the last one. */
export type CachedData = { readonly [Key in keyof Told]?: Told[Key] | null };

type Stickers = {
  readonly enabled: boolean;
  readonly ftueDelaySeconds: number;
  readonly reminderPromptMoveThreshold: number;
  readonly shouldShowFtue: boolean;
  readonly shouldShowReminderPrompt: boolean;
  readonly stickers: readonly { readonly stickerId: string; readonly stickerImage: string }[];
};

/** What the script tells of the player's goals. */
export type GoalsOnBoard = {
  /** One of those that this game counts for is new or reached. */
  readonly badgeVisible?: boolean;
  readonly showEOGReminder?: boolean;
};

type Streaks = {
  readonly shouldShowOnGameboard: boolean;
  readonly userModel: {
    readonly streakCount: number;
    readonly streakLevel: number;
    readonly streakState: 'Active' | 'Expiring' | 'Hidden';
    readonly userId: number;
  };
};

type ToldPlayer = {
  readonly id: number;
  readonly displayName?: string;
  readonly profilePictureUrl?: string;
  /** Nothing for a player without a frame. */
  readonly profileFrameUrl?: string;
  readonly isOnline?: boolean;
};

class DataCache {
  now: CachedData = {};
  private readonly listeners = new Set<() => void>();

  /** Only what has changed comes in. */
  merge(changes: CachedData): void {
    this.now = { ...this.now, ...changes };
    deviceStorage.set(kBoardCache, JSON.stringify(this.now));
    for (const listener of this.listeners) listener();
  }

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };
}

export const dataCache = new DataCache();

/**
 * The picture behind an address of the script: `racktile://id`, `meldtexture://id`, `particletexture://id`, or
 * `tileset::id/format` on iOS. The usual tiles have none: they are drawn.
 */
export function tilePicture(uri = ''): string {
  const [, id] =
    /^(?:racktile|meldtexture|particletexture):\/\/(\w+)$/.exec(uri) ?? /^tileset::(\w+)\//.exec(uri) ?? [];
  return id && id !== 'default' ? `/api/tiles/${id}.webp` : '';
}
