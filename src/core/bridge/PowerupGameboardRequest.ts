/** The power-ups that the script answers for. */
export const PowerupType = { HeatMap: 'heatMap', SwapPlus: 'swapPlus', Vision: 'vision' } as const;
export type PowerupType = (typeof PowerupType)[keyof typeof PowerupType];

// What the board asks for, a table each. They share some texts: only table and action together name a request.

export const PowerupGameboardAction = {
  IncrementFtueSurfaceCount: 'incrementFtueSurfaceCount',
  Use: 'usePowerUp',
} as const;

export const HeatMapGameboardAction = {
  IncrementMovesSinceLastAutoPrompt: 'incrementMovesSinceLastAutoPrompt',
  ResetForDailyChallenge: 'resetForDailyChallenge',
  ResetVisibility: 'resetVisibility',
  SendStats: 'sendStats',
  ShowAutoPrompt: 'showAutoPrompt',
  TrackMoveMade: 'trackMoveMade',
} as const;

export const VisionGameboardAction = {
  IncrementMovesSinceLastAutoPrompt: 'incrementMovesSinceLastAutoPrompt',
  ResetVisibility: 'resetVisibility',
  ResetVision: 'resetVision',
  SendStats: 'sendStats',
  ShowAutoPrompt: 'showAutoPrompt',
  TrackMoveMade: 'trackMoveMade',
} as const;

export const SwapPlusGameboardAction = {
  AttemptSupercharge: 'attemptSupercharge',
  IncrementMovesSinceLastAutoPrompt: 'incrementMovesSinceLastAutoPrompt',
  SendStats: 'sendStats',
  ShowAutoPrompt: 'showAutoPrompt',
  TrackDialogDismiss: 'trackDialogDismiss',
  TrackDialogUpgrade: 'trackDialogUpgrade',
  TrackDialogView: 'trackDialogView',
} as const;

/** The names of the tables above, in their order. */
type PowerupTable = 'powerup' | 'heatMap' | 'vision' | 'swapPlus';

/** Comes with the native event of the same name. The answer is JSON, or an empty text where there is nothing to say. */
export interface PowerupGameboardRequest {
  readonly table: PowerupTable;
  readonly action: string;
  /** In requests of the table `powerup`. */
  readonly powerup?: PowerupType;
  readonly data?: object;
  readonly callbackId?: string | number;
}

/** Where a tooltip stands over the board, in shares of its area. */
interface Placement {
  readonly top?: number;
  readonly bottom?: number;
  readonly left?: number;
  readonly width?: number;
  readonly height?: number;
}

export interface PromptData {
  readonly positionableProps?: Placement;
}

export interface UseData extends PromptData {
  /** The player may be offered the upgrade instead of hiding what is on the board. */
  readonly shouldSurfacePlus?: boolean;
}

export type HeatMapStats = {
  readonly numberOfHeatMapMoves: number;
  readonly numberOfHeatMapPlusMoves: number;
  readonly numberOfUniqueLocations: number;
  readonly maxScore: number;
};

export type VisionStats = {
  readonly visionScore: number;
  readonly visionPlusScore: number;
  readonly lowestPointsPossible: number;
  readonly highestPointsPossible: number;
};

export interface SwapPlusStats {
  readonly swapPlusLetters: string;
  readonly swapPlusSuperchargeLetters: string;
  readonly moveIndex: number;
}

export interface HeatMapReply {
  readonly shouldAutoPrompt: boolean;
  readonly shouldShowHeatMap: boolean;
  readonly shouldShowHeatMapPlus: boolean;
}

export interface VisionReply {
  readonly shouldAutoPrompt: boolean;
  readonly shouldShowVision: boolean;
  readonly shouldShowVisionPlus: boolean;
}

export interface SwapPlusReply {
  readonly shouldAutoPrompt: boolean;
  readonly shouldShowSwapDialog: boolean;
  /** Missing where no supercharge is on offer. */
  readonly shouldSupercharge?: boolean;
}
