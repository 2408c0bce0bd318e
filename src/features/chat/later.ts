/** What chats are drawn with: for screens of other features, which load when they are first shown. */
export { ChatComposer } from './controls/ChatComposer';
export { ChatFooter } from './controls/ChatFooter';
export { ChatMessage, NotSent } from './controls/ChatMessage';
export { ChatMessageList } from './controls/ChatMessageList';
export { OpenChatInput } from './controls/ConversationFooters';
export { type ChatListItem, createChatListMessage, newestFirst, shownMessages } from './models/chatRows';
export { spokenMessage } from './models/spokenMessage';
export { ChatWatch, isAppActive } from './stores/ChatWatch';
