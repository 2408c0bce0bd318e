import { action, compareStructural, observable, observableRef, runInAction } from 'mobx';
import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import { isAndroid } from '@/core/build/isAndroid';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { date, raw, serialisable } from '@/core/model';
import { areDevicesKnown } from '@/core/remote-storage/areDevicesKnown';
import { DateUtils } from '@/core/time/DateUtils';
import { TimeUtils } from '@/core/time/TimeUtils';
import { AlertPermission } from './AlertPermission';
import { ChatNotifs } from './ChatNotifs';
import { kept, sharedOption, type SharedOption } from './sharedOption';
import { trackSettingEnablement } from './trackSettingEnablement';

const Names = BridgeObservableNames;

/** What the server keeps of the player's choices. */
const kServersSettings = ['chat_push_notifications_enabled', 'leaderboard_show_user', 'playing_now_opt_out'];

interface SyncedSettings {
  readonly chatNotifsManualOptIn?: ByPlatform;
  readonly globalChatEnabled?: boolean;
  /** An earlier version of the app kept it there. */
  readonly optedIntoWordOfTheDayNotifs?: boolean;
}

/** The player's own choice on each platform; nothing as long as they have made none. */
type ByPlatform = { readonly android?: boolean | undefined; readonly ios?: boolean | undefined };

/** What players choose for themselves. Sounds and vibration belong to the device, all else to the player. */
export class SettingsStore extends InjectableBase {
  @serialisable(kept(Names.SettingsSoundEnabled), { deviceOwned: true })
  @observableRef
  accessor soundEnabled = sharedOption(Names.SettingsSoundEnabled);
  @serialisable(kept(Names.SettingsWordOfTheDayNotifsOptIn))
  @observableRef
  accessor wordOfTheDayNotifsOptIn = sharedOption(Names.SettingsWordOfTheDayNotifsOptIn);
  @serialisable(kept(Names.SettingsSoloChallengeNotifsOptIn))
  @observableRef
  accessor soloChallengeNotifsOptIn = sharedOption(Names.SettingsSoloChallengeNotifsOptIn);
  @serialisable(kept(Names.SettingsMatchOfTheDayOptIn))
  @observableRef
  accessor matchOfTheDayOptIn = sharedOption(Names.SettingsMatchOfTheDayOptIn);
  @serialisable(kept(Names.SettingsMemoriesOptIn))
  @observableRef
  accessor memoriesOptIn = sharedOption(Names.SettingsMemoriesOptIn);
  @serialisable(kept(Names.SettingsSoloChallengeAutoStartOptIn))
  @observableRef
  accessor soloChallengeAutoStartOptIn = sharedOption(Names.SettingsSoloChallengeAutoStartOptIn);

  // Android only
  @serialisable(kept(Names.SettingsNotificationSoundEnabled), { deviceOwned: true })
  @observableRef
  accessor notificationSoundEnabled = isAndroid() ? sharedOption(Names.SettingsNotificationSoundEnabled) : undefined;
  @serialisable(kept(Names.SettingsVibrationEnabled), { deviceOwned: true })
  @observableRef
  accessor vibrationEnabled = isAndroid() ? sharedOption(Names.SettingsVibrationEnabled) : undefined;
  @serialisable(kept(Names.SettingsChatNotifsOptIn))
  @observableRef
  accessor chatNotifsOptIn = isAndroid() ? sharedOption(Names.SettingsChatNotifsOptIn) : undefined;

  // iOS only
  @serialisable(kept(Names.SettingsInlineNotifsOptIn))
  @observableRef
  accessor inlineNotifsOptIn = isAndroid() ? undefined : sharedOption(Names.SettingsInlineNotifsOptIn);

  @serialisable(raw()) @observableRef accessor chatNotifsManualOptIn: ByPlatform = {};
  /** The player takes part in chats. */
  @serialisable() @observable accessor globalChatEnabled = true;
  /** This device has stopped the notifications of chats, since the player could not chat any more. */
  @serialisable() @observable accessor hasHeldChatNotifs = false;
  /** How often Android was asked to allow pushes, and did. */
  @serialisable(undefined, { deviceOwned: true }) @observable accessor pnRequestCount = 0;
  @serialisable(date()) @observable accessor lastRecordedSessionTaxonomyDate: Date | undefined;
  /** The system lets the app notify the player. */
  @observable accessor areNotificationAlertsEnabled = true;

  private readonly permission = new AlertPermission();
  private readonly chatNotifs = new ChatNotifs(this);

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly playerSafetyStore = inject(DomainStoreTypes.PlayerSafety),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(DomainStoreTypes.Settings);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(AppLifeCycleEvent.WarmLaunch, this.catchUp);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.setupObservables();
    await this.updateNotifAlertsEnabled();
    this.follow('globalChat', () => this.isChatOutOfReach, this.openChat);
    this.follow('appState', this.isPlayerKnown, isPlaying => isPlaying && this.reportOncePerDay());
    this.follow('chatBehaviourInit', () => this.chatNotifs.behaviour, this.chatNotifs.follow, {
      equals: compareStructural,
    });
  }

  override forgetPlayer(): void {
    this.chatNotifs.forgetPlayer();
  }

  // What is set

  get isGameSoundEnabled(): boolean {
    return isOn(this.soundEnabled);
  }
  get isNotificationSoundEnabled(): boolean {
    return isOn(this.notificationSoundEnabled);
  }
  get isVibrationEnabled(): boolean {
    return isOn(this.vibrationEnabled);
  }
  get optedIntoWordOfTheDayNotifs(): boolean {
    return isOn(this.wordOfTheDayNotifsOptIn);
  }
  get optedIntoSoloChallengeNotifs(): boolean {
    return isOn(this.soloChallengeNotifsOptIn);
  }
  get optedIntoInlineNotifs(): boolean {
    return isOn(this.inlineNotifsOptIn);
  }
  get optedIntoSoloChallengeAutoStart(): boolean {
    return isOn(this.soloChallengeAutoStartOptIn);
  }
  get optedIntoMemories(): boolean {
    return isOn(this.memoriesOptIn);
  }
  get optedIntoMatchOfTheDay(): boolean {
    return isOn(this.matchOfTheDayOptIn);
  }
  /** Undefined until the server has told. */
  get optedIntoChatNotifs(): boolean | undefined {
    return this.chatNotifs.isOn;
  }
  get manuallyOptedIntoChatNotifs(): boolean | undefined {
    return isAndroid() ? this.chatNotifsManualOptIn.android : this.chatNotifsManualOptIn.ios;
  }

  // Setting it

  readonly setGameSoundEnabled = (isWanted: boolean): void => this.soundEnabled.set(isWanted);
  readonly setNotificationSoundEnabled = (isWanted: boolean): void => this.notificationSoundEnabled?.set(isWanted);
  readonly setVibrationEnabled = (isWanted: boolean): void => this.vibrationEnabled?.set(isWanted);
  readonly setOptedIntoWordOfTheDayNotifs = (isWanted: boolean): void => this.wordOfTheDayNotifsOptIn.set(isWanted);
  readonly setOptedIntoSoloChallengeNotifs = (isWanted: boolean): void => this.soloChallengeNotifsOptIn.set(isWanted);
  readonly setOptedIntoInlineNotifs = (isWanted: boolean): void => this.inlineNotifsOptIn?.set(isWanted);
  readonly setOptedIntoMemories = (isWanted: boolean): void => this.memoriesOptIn.set(isWanted);
  readonly setOptedIntoMatchOfTheDay = (isWanted: boolean): void => this.matchOfTheDayOptIn.set(isWanted);
  readonly setOptedIntoSoloChallengeAutoStart = (isWanted: boolean): void =>
    this.soloChallengeAutoStartOptIn.set(isWanted);

  /** Answers whether the server has heard of it. */
  setOptedIntoChatNotifs(isWanted: boolean): Promise<boolean> {
    return this.chatNotifs.set(isWanted);
  }

  /** The player's own choice. Answers false when it did not reach the server, and was taken back. */
  setManuallyOptedIntoChatNotifs(isWanted: boolean): Promise<boolean> {
    return this.chatNotifs.choose(isWanted);
  }

  @action setGlobalChatEnabled(isWanted: boolean): void {
    this.globalChatEnabled = isWanted;
    void this.chatNotifs.insistOn(isWanted && (this.manuallyOptedIntoChatNotifs ?? true));
  }

  // The system's permission

  @action setNotifAlertsEnabled(areEnabled: boolean): void {
    this.areNotificationAlertsEnabled = areEnabled;
  }

  /** Meanwhile the player may have changed their mind in the system's settings, or on another device. */
  private readonly catchUp = (): void => {
    void this.updateNotifAlertsEnabled();
    if (this.userStore.loggedInUser) void this.userStore.fetchUserData({ force: true, fields: kServersSettings });
  };

  async updateNotifAlertsEnabled(): Promise<void> {
    this.setNotifAlertsEnabled(await this.permission.read());
  }

  /** Whether the player may be notified, after asking them where that is needed. */
  async validatePushNotifPermissions(): Promise<boolean> {
    if (this.areNotificationAlertsEnabled) return true;
    const answer = await this.permission.ask();
    if (answer !== undefined) this.setNotifAlertsEnabled(answer);
    return answer ?? false;
  }

  /** Android asks for each installation until the player has allowed it. */
  async requestPushNotifPermissionOncePerDevice(): Promise<void> {
    if (!isAndroid() || this.pnRequestCount > 0) return;
    if (await this.permission.request()) runInAction(() => (this.pnRequestCount += 1));
  }

  // On the player's other devices

  buildLocalData(): SyncedSettings {
    return { chatNotifsManualOptIn: { ...this.chatNotifsManualOptIn }, globalChatEnabled: this.globalChatEnabled };
  }

  @action mergeStorageBlobWithLocal(part: SyncedSettings): void {
    const { android, ios } = part.chatNotifsManualOptIn ?? {};
    this.chatNotifsManualOptIn = { ...(android !== undefined && { android }), ...(ios !== undefined && { ios }) };
    this.globalChatEnabled = part.globalChatEnabled ?? true;
    if (part.optedIntoWordOfTheDayNotifs === false) this.setOptedIntoWordOfTheDayNotifs(false);
  }

  /** Tells the native part, also when another player takes over the device. */
  private setupObservables(): void {
    const options: Record<string, () => SharedOption | undefined> = {
      soundEnabled: () => this.soundEnabled,
      wordOfTheDay: () => this.wordOfTheDayNotifsOptIn,
      soloChallenge: () => this.soloChallengeNotifsOptIn,
      matchOfTheDay: () => this.matchOfTheDayOptIn,
      memories: () => this.memoriesOptIn,
      soloChallengeAutoStart: () => this.soloChallengeAutoStartOptIn,
      notificationSound: () => this.notificationSoundEnabled,
      vibration: () => this.vibrationEnabled,
      chat: () => this.chatNotifsOptIn,
      inline: () => this.inlineNotifsOptIn,
    };
    for (const [name, read] of Object.entries(options)) {
      this.follow(name, read, option => {
        if (option?.value === undefined) void option?.updateFromNative();
        else option.notifyNative();
      });
    }
  }

  /** Without its switch the player could not come back. Until the server has answered, experiments may be mere defaults. */
  private get isChatOutOfReach(): boolean {
    const isSwitchMissing = !this.playerSafetyStore.globalChatSwitchEnabled;
    const isKnown = this.userStore.loggedInUser !== null && this.optimizationStore.isAvailableFromNetwork;
    return isKnown && isSwitchMissing && !this.globalChatEnabled;
  }

  private readonly openChat = (isOutOfReach: boolean): void => {
    if (!isOutOfReach) return;
    const what = 'SettingsStore init - turning global chat on as player cannot access the global chat switch';
    const { manuallyOptedIntoChatNotifs, optedIntoChatNotifs } = this;
    const { globalChatSwitchEnabled } = this.playerSafetyStore;
    this.loggingService.leaveBreadcrumb(what, {
      globalChatSwitchEnabled,
      manuallyOptedIntoChatNotifs,
      optedIntoChatNotifs,
    });
    this.setGlobalChatEnabled(true);
  };

  /** The player is here, and what they have set on other devices, too. Observable. */
  private readonly isPlayerKnown = (): boolean => {
    const { loggedInUser, userData } = this.userStore;
    const isHere = this.appLifeCycleStore.appState === ApplicationState.Active && loggedInUser !== null;
    return isHere && Object.keys(userData).length > 0 && areDevicesKnown();
  };

  private reportOncePerDay(): void {
    if (DateUtils.isToday(this.lastRecordedSessionTaxonomyDate)) return;
    trackSettingEnablement(this);
    runInAction(() => (this.lastRecordedSessionTaxonomyDate = TimeUtils.serverDate));
  }
}

/** False where the platform lacks the option. */
const isOn = (option: SharedOption | undefined): boolean => option !== undefined && (option.value ?? true);

declare module '@/core/container/Token' {
  interface Bound {
    SettingsStore: SettingsStore;
  }
}
