import type { ConfigValues } from '@/core/config/ConfigDefaults';
import { clamped } from '@/core/config/ConfigRule';
import { kDayInSeconds, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';

/** The configuration that chats read. */
export const configDefaults = {
  /** How many messages come at once: the newest ones, and those that the player scrolls up to. */
  ConversationLatestMessagesHydrationPageSize: clamped(50, 1),
  ConversationOldMessagesHydrationPageSize: clamped(50, 1),
  /** In milliseconds, while there is no live connection: of all conversations, and of the one on screen. */
  ConversationUnreadMessagePollInterval: clamped(kMinuteInMillis, kSecondInMillis),
  ConversationNewMessagesPollInterval: clamped(5 * kSecondInMillis, kSecondInMillis),
  /** How long the server keeps a conversation. */
  ConversationTimeToLiveInSeconds: 365 * kDayInSeconds,
  /** In milliseconds: how long after the last letter somebody still counts as typing. */
  ConversationTypingTimeout: clamped(6 * kSecondInMillis, kSecondInMillis),
  /** As date-fns writes it; the one of the player's language while it is empty. */
  ConversationDateFormat: '',
  /** Types of which a row of several shows as one message. */
  UnsupportedMessageTypes: [] as readonly string[],
  StickerBaseImageUrl: 'https://pictures.lorimo.example/stickers/',
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
