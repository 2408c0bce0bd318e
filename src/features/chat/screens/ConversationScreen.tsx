import { useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { when } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { GameModel } from '@/features/games';
import type { UserModel } from '@/features/players';
import { getDeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { BelowBanner } from '@/shell/headers/BelowBanner';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { BottomSafeAreaSpacerView } from '@/ui/layout/BottomSafeAreaSpacerView';
import { KeyboardAvoidingViewWithDefaultOffset } from '@/ui/layout/KeyboardAvoidingViewWithDefaultOffset';
import { LoadingPage } from '@/ui/loading/LoadingPage';
import { OfflineBar } from '@/ui/loading/OfflineBar';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, PrimaryColors, semantic } from '@/ui/theme/tokens';
import '../texts/chatTexts';
import { ChatAcceptGateOverlay } from '../controls/ChatAcceptGateOverlay';
import { chatColours, optInScreenBackgroundColor, unMuteButtonBackgroundColor } from '../controls/chatColours';
import { ChatControl } from '../controls/ChatControl';
import ConversationHeader, { ConversationHeaderRight } from '../controls/ConversationHeader';
import { ConversationOptInScreen } from '../controls/ConversationOptInScreen';
import { ConversationState } from '../models/ConversationState';
import { ChatSession, isGateEnabled } from '../stores/ChatSession';
import { acceptWhereWritten, SafetyPrompts } from './SafetyPrompts';

interface ConversationScreenProps {
  /** The chat lies beside the board, and is with the opponent there. */
  isTabletSidePanel?: boolean;
}

interface ChatParams {
  /** The opponent's id. */
  readonly userId?: number;
  readonly gameId?: number;
}

const navigateToGameList = () =>
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.GameList });

/** The chat with the opponent of one game. */
export default observer(function ConversationScreen({ isTabletSidePanel = false }: ConversationScreenProps) {
  const gameStore = DependencyContainer.get(DomainStoreTypes.Game);
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  const route = useRoute();
  const params: ChatParams = isTabletSidePanel ? {} : (route.params ?? {});
  const gameId = params.gameId ?? getDeepLinkInfo(isTabletSidePanel ? undefined : route).info.qv_game_id;
  const game = findGame(gameId);
  const user = params.userId === undefined ? game?.opponent : userStore.getUser(params.userId);
  useMissingGame(gameId, isTabletSidePanel);
  if (!gameStore.initialized || !userStore.initialized || !game || !user) return <LoadingPage animateSpinner={false} />;
  return <Chat key={`${game.id}`} user={user} game={game} isTabletSidePanel={isTabletSidePanel} />;
});

/** Without an id, the one on the board. */
const findGame = (gameId: number | undefined): GameModel | undefined =>
  gameId === undefined
    ? DependencyContainer.find(ScreenStoreTypes.Gameboard)?.attachedGame
    : DependencyContainer.get(DomainStoreTypes.Game).getGame(gameId);

/**
 * A link can name a game of which the device has not heard, one that is not there any more, or none at all: it leads home.
 * Beside the board the chat waits for its game.
 */
function useMissingGame(gameId: number | undefined, isTabletSidePanel: boolean): void {
  useEffect(() => {
    if (isTabletSidePanel) return undefined;
    const gameStore = DependencyContainer.get(DomainStoreTypes.Game);
    let isGone = false;
    const look = async () => {
      await gameStore.whenInitialized;
      if (gameId !== undefined && !findGame(gameId)) await gameStore.resyncGames([gameId]);
      if (!findGame(gameId) && !isGone) navigateToGameList();
    };
    void look();
    return () => void (isGone = true);
    // A link may name another one while the screen is open.
  }, [gameId, isTabletSidePanel]);
}

interface ChatProps extends ConversationScreenProps {
  user: UserModel;
  game: GameModel;
}

const Chat = observer(function Chat({ user, game, isTabletSidePanel = false }: ChatProps) {
  const conversationStore = DependencyContainer.get(DomainStoreTypes.Conversation);
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const session = useMemo(() => new ChatSession(user, game), [user, game]);
  const isSettled = useJoinedChat(session);
  useHeader(user, game, isTabletSidePanel);
  useAppearance(user, isTabletSidePanel);
  // Beside the board the player has come to play: they are told of good manners when they turn to the chat.
  const [hasTurnedHere, setTurnedHere] = useState(!isTabletSidePanel);
  const prompts = useMemo(() => new SafetyPrompts(session, isTabletSidePanel), [session, isTabletSidePanel]);
  useEffect(() => (hasTurnedHere ? prompts.begin() : undefined), [prompts, hasTurnedHere]);
  useFocusEffect(
    useCallback(() => {
      prompts.setInFront(true);
      return () => prompts.setInFront(false);
    }, [prompts]),
  );
  const isOnTablet = DeviceInfoService.usesTabletUI();
  return (
    <ScreenWithLoadingSpinner
      name="ConversationScreen"
      isLoading={!conversationStore.initialized}
      delay={500}
      showOfflineOverlay={false}
    >
      <KeyboardAvoidingViewWithDefaultOffset
        behavior="padding"
        onStartShouldSetResponderCapture={() => {
          setTurnedHere(true);
          return false;
        }}
        style={styles.screen}
      >
        {isOnTablet && !isTabletSidePanel && (
          <BelowBanner>
            <ConversationHeader userId={user.id} />
          </BelowBanner>
        )}
        {isTabletSidePanel && <SidePanelBar user={user} />}
        {!isOnline && <OfflineBar />}
        {isSettled ? <ChatComponents session={session} /> : <LoadingPage />}
        <BottomSafeAreaSpacerView
          style={{ backgroundColor: getSafeAreaViewColor(session.chatState, isTabletSidePanel) }}
        />
      </KeyboardAvoidingViewWithDefaultOffset>
    </ScreenWithLoadingSpinner>
  );
});

/** The chat, or what stands before it. */
const ChatComponents = observer(function ChatComponents({ session }: { session: ChatSession }) {
  const { chatState, conversation, game, user } = session;
  const isNotOptedIn = chatState === ConversationState.NotOptedIn;
  if (isNotOptedIn && !isGateEnabled()) {
    return <ConversationOptInScreen user={user} game={game} conversation={conversation} />;
  }
  const showChatAcceptGateOverlay = isNotOptedIn && !user.isFacebookFriend;
  return (
    <>
      <ChatControl session={session} showChatAcceptGateOverlay={showChatAcceptGateOverlay} />
      {showChatAcceptGateOverlay && <ChatAcceptGateOverlay session={session} />}
    </>
  );
});

/** What the header has elsewhere. */
const SidePanelBar = observer(function SidePanelBar({ user }: { user: UserModel }) {
  return (
    <View style={styles.bar}>
      <FittingText numberOfLines={1} style={styles.name}>
        {user.displayName}
      </FittingText>
      <ConversationHeaderRight userId={user.id} color={chatColours.note} />
    </View>
  );
});

function getSafeAreaViewColor(state: ConversationState, isTabletSidePanel: boolean): string {
  const { Disabled, Muted, NotOptedIn, Rematch, Restricted } = ConversationState;
  if (state === Muted || state === Disabled || (state === Restricted && !isTabletSidePanel)) {
    return unMuteButtonBackgroundColor;
  }
  if (state === NotOptedIn && !isGateEnabled()) return optInScreenBackgroundColor;
  return state === Rematch ? PrimaryColors.denim : chatColours.bar;
}

const kPatience = 4 * kSecondInMillis;

/**
 * Joins the conversation at once. Only its messages say whether the player has accepted it on another device: a new
 * chat waits for them a moment.
 */
function useJoinedChat(session: ChatSession): boolean {
  const [isSettled, setSettled] = useState(session.conversation?.isOptedIn ?? false);
  useEffect(() => {
    const conversationStore = DependencyContainer.get(DomainStoreTypes.Conversation);
    let isWanted = true;
    let stopWaiting = () => {};
    const join = async () => {
      await conversationStore.whenInitialized;
      // Another device may have changed that meanwhile.
      void conversationStore.fetchMutedUsers();
      const { convId } = conversationStore.getOrCreateConversation(
        conversationStore.getConversationId(session.partnerId),
      );
      const fetch = () => conversationStore.fetchLatestMessages(convId);
      const connectivityStore = DependencyContainer.get(DomainStoreTypes.Connectivity);
      if (connectivityStore.isOnline) await promiseWithTimeout(fetch(), kPatience);
      else stopWaiting = when(() => connectivityStore.isOnline, fetch);
      if (isWanted) setSettled(true);
      else stopWaiting();
    };
    void join();
    const stop = acceptWhereWritten(session);
    return () => {
      isWanted = false;
      stop();
      stopWaiting();
    };
  }, [session]);
  return isSettled;
}

/** Players who come by a link have not passed through the screen that fills the phone's header. */
function useHeader(user: UserModel, game: GameModel, isTabletSidePanel: boolean): void {
  const navigation = useNavigation();
  useMountEffect(() => {
    if (!isTabletSidePanel) navigation.setParams({ userId: user.id, gameId: game.id } as never);
  });
}

function useAppearance(user: UserModel, isTabletSidePanel: boolean): void {
  useFocusEffect(
    useCallback(() => {
      const ads = DeviceInfoService.usesTabletUI() ? undefined : nativeModule<RNAdsBridge>('RNAdsBridge');
      ads?.hideAdsWithReason?.(NavigationRouteName.Conversation);
      const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
      if (user.isBlockedUser) dialogUIStore.show(() => <BlockedDialog user={user} />);
      return () => {
        ads?.unhideAdsWithReason?.(NavigationRouteName.Conversation);
        if (!isTabletSidePanel) void dialogUIStore.dismissAll();
      };
    }, [user, isTabletSidePanel]),
  );
}

const BlockedDialog = observer(function BlockedDialog({ user }: { user: UserModel }) {
  return (
    <StandardDialog
      title={sprintf(loc('profile_blocked'), user.displayName)}
      message={loc('dialog_you_have_blocked')}
      buttonText={loc('dialog_ok')}
      onPress={navigateToGameList}
      forceFlow
    />
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    paddingLeft: 16,
    paddingRight: 6,
    borderBottomWidth: 1,
    borderBottomColor: chatColours.barEdge,
    backgroundColor: chatColours.bar,
  },
  name: { flex: 1, fontFamily: FontNames.museo700, fontSize: 16, color: semantic.text },
});
