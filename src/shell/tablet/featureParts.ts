import type { GameType } from '@/core/bridge/GameType';
import { featurePart } from '@/ui/featurePart';

/** What the panel beside the board shows. */
export enum SidePanelSelection {
  Chat = 0,
  Dictionary = 1,
}

/** The frame of the banner at the top of the screen: the ads bring it. */
export const BannerAdBackground = featurePart<object>('BannerAdBackground');

export interface SidePanelProps {
  readonly gameType: GameType;
  readonly isPracticeMode: boolean;
  readonly isAgainstOpenPracticePartner: boolean;
  readonly navigation: unknown;
  readonly disableChat?: boolean;
  readonly initalSelectedScreen?: SidePanelSelection;
}

/** The chat with the opponent on the board, as a page of the panel beside it. */
export const ChatSidePanelPage = featurePart<{ readonly isTabletSidePanel: true }>('ChatSidePanelPage');

/** Chat and dictionary beside the board: the word tools bring it. */
export const ChatDictionaryTabletSidePanel = featurePart<SidePanelProps>('ChatDictionaryTabletSidePanel');

/** The player's games on the board's other side. */
export const GamesBesideBoard = featurePart<object>('GamesBesideBoard');

/** What the player can go on with, beside home. */
export const NextGameOnStage = featurePart<object>('NextGameOnStage');
