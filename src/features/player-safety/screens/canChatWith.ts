import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { UserModel } from '@/features/players';

/** Observable: the player takes part in chats, and this one is open to them. */
export const canChatWith = (user: UserModel): boolean =>
  DependencyContainer.get(DomainStoreTypes.Settings).globalChatEnabled &&
  !DependencyContainer.get(ScreenStoreTypes.PlayerSafety).isChatRestrictedForOpponent(user);

export const conversationWith = ({ vantrel_account_id }: UserModel) =>
  DependencyContainer.get(DomainStoreTypes.Conversation).getConversationForPartner(vantrel_account_id);
