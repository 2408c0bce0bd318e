import type { AnalyticsStore } from '@/core/analytics/AnalyticsStore';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

/** The words of chats. */
export const ConversationFeatureTaxonomy = {
  accept: 'accept',
  chat: 'chat',
  chatScreen: 'chat_screen',
  deleteAll: 'delete_all',
  deleteConfirmation: 'delete_confirmation',
  gameInProgress: 'game_in_progress',
  gameOver: 'game_over',
  gameboardStickers: 'gameboard_stickers',
  mute: 'mute',
  receiveSticker: 'receive_sticker',
  sendSticker: 'send_sticker',
  viewMenu: 'view_menu',
} as const;
const words = ConversationFeatureTaxonomy;

/** With whom the player chats, and how things stand. */
export interface ChatSituation {
  readonly isGameOver: boolean;
  readonly unreadCount: string;
  readonly isOpponentOnline: boolean;
  readonly opponentId: number;
  readonly gameId: number;
}

const countSituation = (analyticsStore: AnalyticsStore, phylum: string, situation: ChatSituation): void =>
  analyticsStore.count({
    counter: Taxonomy.flows,
    kingdom: words.chatScreen,
    phylum,
    class: situation.isGameOver ? words.gameOver : words.gameInProgress,
    family: situation.unreadCount,
    genus: situation.isOpponentOnline ? Taxonomy.present : Taxonomy.notPresent,
    value: situation.opponentId,
    attribute: String(situation.gameId),
  });

const textOf = (value: number | undefined): string => (value === undefined ? '' : String(value));

export class ConversationTaxonomy {
  static trackChatEntryWithGameStatus = (analyticsStore: AnalyticsStore, situation: ChatSituation): void =>
    countSituation(analyticsStore, Taxonomy.entry, situation);

  static trackSendButtonPressedWithGameStatus = (analyticsStore: AnalyticsStore, situation: ChatSituation): void =>
    countSituation(analyticsStore, Taxonomy.click, situation);

  static trackChatRematchWithOpponentId = (analyticsStore: AnalyticsStore, value: number, gameId: number): void =>
    analyticsStore.count({
      counter: Taxonomy.flows,
      kingdom: words.chatScreen,
      phylum: Taxonomy.rematchButton,
      class: Taxonomy.clicked,
      value,
      attribute: String(gameId),
    });

  static trackDeleteMessages = (analyticsStore: AnalyticsStore, ofClass: string, phylum: string): void =>
    analyticsStore.count({ counter: Taxonomy.flows, kingdom: words.chatScreen, phylum, class: ofClass });

  static trackOptinScreenViewed = (analyticsStore: AnalyticsStore, gameId: number, opponentId: number): void =>
    ConversationTaxonomy.trackOptInCTAButtonClicked(analyticsStore, Taxonomy.viewed, gameId, opponentId);

  static trackOptInCTAButtonClicked = (
    analyticsStore: AnalyticsStore,
    ofClass: string,
    gameId: number,
    value: number,
  ): void =>
    analyticsStore.count({
      counter: Taxonomy.flows,
      kingdom: words.chatScreen,
      phylum: Taxonomy.optInPrompt,
      class: ofClass,
      value,
      attribute: String(gameId),
    });

  static trackStickerButtonTapped = (gameId?: number): void =>
    countSticker({ kingdom: words.viewMenu, attribute: textOf(gameId) });

  static trackStickerSent = (family: string, score?: number, gameId?: number): void =>
    countSticker({ kingdom: words.sendSticker, family, value: textOf(score), attribute: textOf(gameId) });

  static trackStickerMessageViewed = (family: string, gameId?: number): void =>
    countSticker({ kingdom: words.receiveSticker, class: Taxonomy.view, family, attribute: textOf(gameId) });
}

const countSticker = (record: Partial<Parameters<AnalyticsStore['count']>[0]>): void =>
  DependencyContainer.get(DomainStoreTypes.Analytics).count({
    counter: words.gameboardStickers,
    phylum: words.chat,
    ...record,
  });
