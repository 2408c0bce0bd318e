/** The dim layer that a dialog wants behind it. The values also travel in the native board's dialog requests. */
export enum BlockerType {
  None = 'none',
  /** The whole screen. */
  Standard = 'standard',
  /** The others dim the part of the board that the board store names for them. */
  Gameboard = 'gameboard',
  GameboardAboveRack = 'gameboardAboveRack',
  GameboardFullScreen = 'gameboardFullScreen',
  /** The column on a tablet's right side; on phones the same as `Gameboard`. */
  SidePanel = 'sidePanel',
}

/** What a caller of `show` may say about its dialog; fields that the board's requests add are kept as they are. */
export interface DialogRequestParams {
  blockerType?: BlockerType;
  /** The board dismisses the dialog by this name, and the app's history records it. */
  name?: string;
  /** The banner ad stays, since nothing dims the screen around it. */
  leavesAds?: boolean;
  [further: string]: unknown;
}

export const kDefaultDialogRequestParams = { blockerType: BlockerType.Standard } as const;
