/*
 * Counts what players do with stickers, from the reminder prompt to a refused choice in the
 * drawer. The static methods fill in only the fields that tell one event from another and pass
 * through one helper, which adds the shared counter and the game.
 */
import { count } from '@/core/analytics/count';
import type { AnalyticsStore } from '@/core/analytics/AnalyticsStore';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';

const words = {
  dismissReminder: 'dismiss_reminder',
  gameboardStickers: 'gameboard_stickers',
  noWordPlaced: 'no_word_placed',
  reminderPrompt: 'reminder_prompt',
  selectSticker: 'select_sticker',
  sendSticker: 'send_sticker',
} as const;

/**
 * The type leaves out counter and attribute, so a caller cannot set them. Without an attached game
 * the attribute is an empty text.
 */
const countSticker = (record: Omit<Parameters<AnalyticsStore['count']>[0], 'counter' | 'attribute'>): void =>
  count({
    ...record,
    counter: words.gameboardStickers,
    attribute: String(DependencyContainer.get(ScreenStoreTypes.Gameboard).attachedGameId ?? ''),
  });

/** What players do in the board's drawers of stickers. */
export class StickersTaxonomy {
  static trackReminderPromptView = (seconds: number): void =>
    countSticker({ kingdom: Taxonomy.view, phylum: words.reminderPrompt, class: String(seconds) });

  static trackReminderPromptStickerSent = (stickerId: string): void =>
    countSticker({ kingdom: words.sendSticker, phylum: words.reminderPrompt, family: stickerId });

  /**
   * A number above zero is sent as its digits, 7 as "7"; zero makes the expression false and is
   * sent as "false".
   */
  static trackReminderPromptDismissed = (ofClass: string, times: number): void =>
    countSticker({
      kingdom: words.dismissReminder,
      phylum: words.reminderPrompt,
      class: ofClass,
      family: String(times > 0 && times),
    });

  static trackStickerSelectNoWordPlaced = (stickerId: string): void =>
    countSticker({
      kingdom: words.selectSticker,
      phylum: Taxonomy.gameboard,
      class: Taxonomy.fail,
      family: stickerId,
      genus: words.noWordPlaced,
    });
}
