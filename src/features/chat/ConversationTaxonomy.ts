import { count, countFlow } from '@/core/analytics/count';
import type { CountWords } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';

/** The words of chats. */
export const ConversationFeatureTaxonomy = {
  accept: 'accept',
  chat: 'chat',
  chatScreen: 'chat_screen',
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

const countSituation = (phylum: string, situation: ChatSituation): void =>
  countFlow({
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
  static trackChatEntryWithGameStatus = (situation: ChatSituation): void => countSituation(Taxonomy.entry, situation);

  static trackSendButtonPressedWithGameStatus = (situation: ChatSituation): void =>
    countSituation(Taxonomy.click, situation);

  static trackChatRematchWithOpponentId = (value: number, gameId: number): void =>
    countFlow({
      kingdom: words.chatScreen,
      phylum: Taxonomy.rematchButton,
      class: Taxonomy.clicked,
      value,
      attribute: String(gameId),
    });

  static trackOptinScreenViewed = (gameId: number, opponentId: number): void =>
    ConversationTaxonomy.trackOptInCTAButtonClicked(Taxonomy.viewed, gameId, opponentId);

  static trackOptInCTAButtonClicked = (ofClass: string, gameId: number, value: number): void =>
    countFlow({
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

const countSticker = (record: CountWords): void =>
  count({
    counter: words.gameboardStickers,
    phylum: words.chat,
    ...record,
  });
