/** What links ask of stores that features bring. Each may be missing. */
import type { GameCreateType } from '@/core/bridge/GameCreateType';

export interface LinkedGame {
  readonly id: number;
  readonly opponent?: { readonly id: number } | undefined;
  readonly moves: readonly unknown[];
  readonly isLocalPlayersTurn: boolean;
}

/** The dialog in which new players begin their first game. */
export interface LinkedStartGameDialog {
  readonly enabled: boolean;
  setInvitationData(opponentId: number, createType: GameCreateType): Promise<unknown>;
  isDialogDisplaying(): boolean;
}

export interface LinkedRewardDrawer {
  /** Observable. */
  readonly drawerState: 'Closed' | 'Opening' | 'Open' | 'Closing';
}

/** The web shop, whose links come back to the app. */
export interface WebShop {
  isMercovaLink(link: string): boolean;
  isBlogPageLink(link: string): boolean;
  handleLink(link: string): unknown;
}

export interface WebShopScreens {
  handleLink(link: string): unknown;
  openExternalBlogPage(link: string): unknown;
}
