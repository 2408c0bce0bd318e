import { action, runInAction } from 'mobx';
import { isAndroid } from '@/core/build/isAndroid';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { areDevicesKnown } from '@/core/remote-storage/areDevicesKnown';
import { isFlagSet } from '@/features/players';
import type { SettingsStore } from './SettingsStore';

/** Whether the player can chat at all. */
const ChatState = { Uninitialised: 'uninitialised', Enabled: 'enabled', Disabled: 'disabled' } as const;
type ChatState = (typeof ChatState)[keyof typeof ChatState];

interface ChatBehaviour {
  readonly state: ChatState;
  /** What the player wants on this platform, if they have ever said. */
  readonly choice: boolean | undefined;
  readonly isSent: boolean | undefined;
}

/**
 * The notifications of chats. Whether the server sends them is one field for all of the player's devices, their choice
 * is one for each platform. So a device changes the field only for a reason of its own: otherwise a phone and a tablet
 * would undo each other's choices at every launch.
 */
export class ChatNotifs {
  /** What this device tells the server by itself, as long as that has not heard of it. */
  private order: { readonly isOn: boolean } | undefined;

  constructor(
    private readonly store: SettingsStore,
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly playerSafetyStore = inject(DomainStoreTypes.PlayerSafety),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  /** Undefined while nobody is signed in, or as long as the server has never been told. */
  private get isSent(): boolean | undefined {
    const field = this.userStore.loggedInUser?.chat_push_notifications_enabled;
    return field == null ? undefined : isFlagSet(field);
  }

  get isOn(): boolean | undefined {
    const { chatNotifsOptIn } = this.store;
    return chatNotifsOptIn ? chatNotifsOptIn.value && this.isSent !== false : this.isSent;
  }

  get behaviour(): ChatBehaviour {
    return { state: this.state, choice: this.store.manuallyOptedIntoChatNotifs, isSent: this.isSent };
  }

  forgetPlayer(): void {
    this.order = undefined;
  }

  /** Before the server has told of the player, and of their other devices, there is nothing to go by. */
  private get state(): ChatState {
    const isTold = Object.keys(this.userStore.userData).length > 0 && this.optimizationStore.isAvailableFromNetwork;
    if (!this.userStore.loggedInUser || !isTold || !areDevicesKnown()) return ChatState.Uninitialised;
    const isEnabled = this.playerSafetyStore.chatEnabled && this.store.globalChatEnabled;
    return isEnabled ? ChatState.Enabled : ChatState.Disabled;
  }

  readonly follow = action(({ state, choice }: ChatBehaviour): void => {
    if (state === ChatState.Uninitialised) return;
    const { order, store } = this;
    const isWanted = state === ChatState.Enabled && (choice ?? true);
    if (order?.isOn === isWanted) return;
    if (this.isChangeDue(state, isWanted)) {
      this.leaveBreadcrumb(state, choice);
      void this.insistOn(isWanted);
      return;
    }
    this.order = undefined;
    if (state === ChatState.Enabled) store.hasHeldChatNotifs = false;
    if (store.chatNotifsOptIn && store.chatNotifsOptIn.value !== isWanted) store.chatNotifsOptIn.set(isWanted);
  });

  /** Tells the server until it has heard. Settles then, or when there is something newer to tell. */
  async insistOn(isOn: boolean): Promise<void> {
    const order = (this.order = { isOn });
    const isWanted = () => this.order === order;
    if (!isOn) runInAction(() => (this.store.hasHeldChatNotifs = true));
    const tell = async () => {
      const isHeard = await this.set(isOn);
      if (!isWanted()) return;
      if (!isHeard) throw new Error('The server has not heard of it');
      this.order = undefined;
      if (isOn) runInAction(() => (this.store.hasHeldChatNotifs = false));
    };
    await insist(tell, { isWanted });
  }

  /** Whether the server has heard of it. */
  async set(isOn: boolean): Promise<boolean> {
    this.store.chatNotifsOptIn?.set(isOn);
    const answer = await this.userStore.updateCurrentUserField('chat_push_notifications_enabled', isOn);
    return answer !== undefined;
  }

  /** The player's own choice on this platform. Answers false when it was taken back: the server has not heard of it. */
  async choose(isOn: boolean): Promise<boolean> {
    const { store, userStore } = this;
    const isSamePlayer = samePlayer();
    this.order = undefined;
    const before = store.chatNotifsManualOptIn;
    const field = userStore.loggedInUser?.chat_push_notifications_enabled;
    const chosen = { ...before, [isAndroid() ? 'android' : 'ios']: isOn };
    runInAction(() => (store.chatNotifsManualOptIn = chosen));
    const isHeard = await this.set(isOn);
    if (isHeard || !isSamePlayer() || store.chatNotifsManualOptIn !== chosen) return true;
    runInAction(() => {
      userStore.updateCurrentUserFieldLocally('chat_push_notifications_enabled', field);
      store.chatNotifsOptIn?.set(!isOn);
      store.chatNotifsManualOptIn = before;
    });
    return false;
  }

  /** Players who cannot chat get no notifications. The device that has stopped them turns them on again. */
  private isChangeDue(state: ChatState, isWanted: boolean): boolean {
    const { isSent } = this;
    if (isSent === isWanted) return false;
    if (isSent === undefined) return !isWanted || !isAndroid();
    return state === ChatState.Disabled || (isWanted && this.store.hasHeldChatNotifs);
  }

  private leaveBreadcrumb(state: ChatState, choice: boolean | undefined): void {
    const isManual = choice !== undefined;
    const what =
      state === ChatState.Disabled
        ? 'turning chat notifs off'
        : isManual
          ? 'syncing game chat notifs value with manual value'
          : 'turning chat notifs on';
    this.loggingService.leaveBreadcrumb(`SettingsStore chatBehaviourInit reaction - ${what}`, {
      chatUIState: state,
      manuallyOptedIntoChatNotifs: choice,
      optedIntoChatNotifs: this.isOn,
    });
  }
}
