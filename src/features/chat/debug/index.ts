/*
 * Registers the conversation store with the debug menu and extends the menu's store type to match,
 * so that sections receive it typed.
 */
import { DomainStoreTypes } from '@/core/container';
import { debugStores, type StoresOf } from '@/debug/DebugMenuStores';

export { DebugMenuSectionChatNotice } from './DebugMenuSectionChatNotice';
export { DebugMenuSectionConversation } from './DebugMenuSectionConversation';

const tokens = { conversationStore: DomainStoreTypes.Conversation };
debugStores.register(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}
