import { DomainStoreTypes } from '@/core/container';
import { registerDebugStores, type StoresOf } from '@/debug/DebugMenuStores';

export { DebugMenuSectionConversation } from './DebugMenuSectionConversation';

const tokens = { conversationStore: DomainStoreTypes.Conversation };
registerDebugStores(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}
