import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { GameModel } from '@/features/games';
import type { UserModel } from '@/features/players';
import type { ConversationModel } from './ConversationModel';
import { ConversationState } from './ConversationState';

const { Available, Disabled, Muted, NewConversation, NotOptedIn, Rematch, Restricted, Unavailable } = ConversationState;

const isChatOff = (): boolean => DependencyContainer.find(DomainStoreTypes.Settings)?.globalChatEnabled === false;

const isRestrictedWith = (opponent: UserModel): boolean =>
  DependencyContainer.find(ScreenStoreTypes.PlayerSafety)?.isChatRestrictedForOpponent(opponent) ?? false;

/** Questions about conversations that many ask. */
export class ConversationUtils {
  /** The same on both players' devices. */
  static getConversationId = (playerId: number, partnerId: number): string =>
    `${Math.min(playerId, partnerId)}:${Math.max(playerId, partnerId)}`;

  static getGuildConversationId = (guildId: number): string => `guild:${guildId}`;

  static getChatState(
    game: GameModel,
    conversation: ConversationModel | undefined,
    opponent: UserModel | undefined,
  ): ConversationState {
    if (!opponent?.vantrel_account_id || opponent.isBot || opponent.isBlockedUser) return Unavailable;
    if (isChatOff()) return Disabled;
    if (isRestrictedWith(opponent)) return Restricted;
    if (conversation?.isMuted) return Muted;
    const isAccepted = conversation?.isOptedIn ?? false;
    if (game.isGameOver && (isAccepted || !conversation?.hasMessageFrom(opponent.vantrel_account_id))) return Rematch;
    if (!isAccepted) return NotOptedIn;
    return conversation?.isNewConversation ? NewConversation : Available;
  }

  static getGuildChatState(conversation: ConversationModel | undefined): ConversationState {
    if (!conversation) return Unavailable;
    if (isChatOff()) return Disabled;
    if (DependencyContainer.find(DomainStoreTypes.PlayerSafety)?.isChatRestricted) return Restricted;
    return conversation.isNewConversation ? NewConversation : Available;
  }

  /** Players who have written in a chat before have accepted it, on this device or another. */
  static canUserImplicitlyOptIn = (conversation: ConversationModel | undefined, playerId: number): boolean =>
    conversation?.hasMessageFrom(playerId) ?? false;
}
