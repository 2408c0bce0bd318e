/*
 * Joins chats to the rest of the app and exports what other features use of them. `registerChat`
 * hands defaults, bindings, routes, board data and tasks to shared registries, which call back
 * later. Screens, header and debug sections are passed as dynamic imports, so registering does not
 * load them. The callbacks look their stores up when they run, so registering asks the container
 * for none of them.
 */
import { GameType } from '@/core/bridge/GameType';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { boardData } from '@/features/board';
import { pullToRefreshTasks, unreadChatCount } from '@/features/games-list';
import { debugSections } from '@/debug/debugSections';
import { unsentWork } from '@/net/login/unsentWork';
import { ConversationHeader } from '@/shell/headers/featureParts';
import { ConversationNavigationOptions } from '@/shell/headers/gameScreenOptions';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { ChatSidePanelPage } from '@/shell/tablet/featureParts';
import { configDefaults } from './configDefaults';
import { experimentDefaults } from './experimentDefaults';
import { getUnreadChatCount } from './models/getUnreadChatCount';
import { openChat } from './openChat';
import { ConversationService } from './services/ConversationService';
import { ChatUIStore } from './stores/ChatUIStore';
import { ConversationStore } from './stores/ConversationStore';

export * from './slots';
export { ConversationTaxonomy } from './ConversationTaxonomy';
export type { ConversationMessageModel, MessageMeta } from './models/ConversationMessageModel';
export type { ConversationModel } from './models/ConversationModel';
export { ConversationState } from './models/ConversationState';
export { ConversationUtils } from './models/ConversationUtils';
export { MessageType } from './models/MessageType';
export { hasShape } from './models/shownText';
export type { ConversationStore } from './stores/ConversationStore';

/**
 * The element type admits undefined so that `includes` can be asked about a board without a game;
 * the answer is then false.
 */
const gamesWithChat: readonly (GameType | undefined)[] = [GameType.Classic, GameType.FastPlay];

/** What players write to each other. */
export function registerChat(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  // The callbacks registered below resolve these tokens, so the bindings must stand before any of
  // them runs.
  DependencyContainer.bind(ServiceTypes.Conversation, ConversationService)
    .bind(DomainStoreTypes.Conversation, ConversationStore)
    .bind(ScreenStoreTypes.Chat, ChatUIStore);
  debugSections.register(() => import('./debug'));
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.Conversation]: {
      // The tablet's side panel below loads the same module, so a change to that screen affects
      // both places.
      load: () => import('./screens/ConversationScreen'),
      options: ConversationNavigationOptions,
    },
  });
  ConversationHeader.register(() => import('./controls/ConversationHeader'));
  ChatSidePanelPage.register(() => import('./screens/ConversationScreen'));
  // Unlike the stores, the emitter is fetched at once, so it must be available before
  // `registerChat` is called.
  DependencyContainer.get(ServiceTypes.EventEmitter).addListener(HybridAppEvents.OpenGameScreen, openChat);

  // A function and not a value, because the board's attached game can change between calls.
  const board = () => DependencyContainer.get(ScreenStoreTypes.Gameboard);
  boardData.register({
    unreadMsgCount: {
      // Without an attached game or an opponent, the count is asked for account id 0.
      value: () => getUnreadChatCount(board().attachedGame?.opponent?.vantrel_account_id ?? 0),
      // False for game types outside the list and for a board without a type; `otherwise` supplies
      // 0 for that case.
      isWanted: () => gamesWithChat.includes(board().attachedGameType),
      otherwise: 0,
    },
  });
  unreadChatCount.register(getUnreadChatCount);
  const conversations = () => DependencyContainer.get(DomainStoreTypes.Conversation);
  // `isThere` only reads the store, while `send` starts the work and hands its result back to the
  // caller.
  unsentWork.register({
    isThere: () => conversations().hasUnsentMessages,
    send: () => conversations().sendUnsentMessages(),
  });
  // Each task returns the result of its own fetch, so the caller can wait for both.
  pullToRefreshTasks.register(
    () => conversations().fetchMutedUsers(),
    () => conversations().fetchSubscribedConversations(),
  );
}
