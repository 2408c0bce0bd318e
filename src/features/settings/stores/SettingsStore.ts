import { action, observable, observableRef } from 'mobx';
import { BridgeObservable } from '@/core/bridge/BridgeObservable';
import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import { isAndroid } from '@/core/build/isAndroid';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { object, raw, serialisable } from '@/core/model';

/** The player's own choice on each platform; nothing as long as they have made none. */
type ByPlatform = { readonly android?: boolean; readonly ios?: boolean };

const platform = () => (isAndroid() ? 'android' : 'ios');

interface SyncedSettings {
  readonly chatNotifsManualOptIn?: ByPlatform;
  readonly globalChatEnabled?: boolean;
  readonly optedIntoWordOfTheDayNotifs?: boolean;
}

/** The settings that follow the player from device to device. */
export class SettingsStore extends InjectableBase {
  @serialisable() @observable accessor globalChatEnabled = true;
  @serialisable(raw()) @observableRef accessor chatNotifsManualOptIn: ByPlatform = {};
  @serialisable() @observable accessor optedIntoWordOfTheDayNotifs = true;
  /** The native part reads it too. */
  @serialisable(object(BridgeObservable)) @observableRef accessor memoriesOptIn = new BridgeObservable(
    BridgeObservableNames.SettingsMemoriesOptIn,
    true,
  );
  /** Notices of the solo series. The native part reads it too. */
  @serialisable(object(BridgeObservable)) @observableRef accessor soloChallengeNotifsOptIn = new BridgeObservable(
    BridgeObservableNames.SettingsSoloChallengeNotifsOptIn,
    true,
  );
  /** The first bot of a new ladder may wait for the player by itself. The native part reads it too. */
  @serialisable(object(BridgeObservable)) @observableRef accessor soloChallengeAutoStartOptIn = new BridgeObservable(
    BridgeObservableNames.SettingsSoloChallengeAutoStartOptIn,
    true,
  );

  /** The player is proposed an opponent every day. The native part reads it too. */
  @serialisable(object(BridgeObservable)) @observableRef accessor matchOfTheDayOptIn = new BridgeObservable(
    BridgeObservableNames.SettingsMatchOfTheDayOptIn,
    true,
  );

  /** Of games. The native part plays by it too. */
  @serialisable(object(BridgeObservable)) @observableRef accessor gameSound = new BridgeObservable(
    BridgeObservableNames.SettingsSoundEnabled,
    true,
  );

  constructor(private readonly localStorageService = inject(ServiceTypes.LocalStorage)) {
    super(DomainStoreTypes.Settings);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    const shared = {
      memoriesOptIn: () => this.memoriesOptIn,
      soloChallenge: () => this.soloChallengeNotifsOptIn,
      matchOfTheDay: () => this.matchOfTheDayOptIn,
      gameSound: () => this.gameSound,
      soloChallengeAutoStart: () => this.soloChallengeAutoStartOptIn,
    };
    for (const [name, read] of Object.entries(shared)) this.follow(name, read, option => option.notifyNative());
  }

  get optedIntoMemories(): boolean {
    return this.memoriesOptIn.value;
  }

  setOptedIntoMemories(isOptedIn: boolean): void {
    this.memoriesOptIn.set(isOptedIn);
  }

  get optedIntoSoloChallengeNotifs(): boolean {
    return this.soloChallengeNotifsOptIn.value;
  }

  setOptedIntoSoloChallengeNotifs(isOptedIn: boolean): void {
    this.soloChallengeNotifsOptIn.set(isOptedIn);
  }

  get optedIntoMatchOfTheDay(): boolean {
    return this.matchOfTheDayOptIn.value;
  }

  setOptedIntoMatchOfTheDay(isOptedIn: boolean): void {
    this.matchOfTheDayOptIn.set(isOptedIn);
  }

  get isGameSoundEnabled(): boolean {
    return this.gameSound.value;
  }

  setGameSoundEnabled(isEnabled: boolean): void {
    this.gameSound.set(isEnabled);
  }

  get optedIntoSoloChallengeAutoStart(): boolean {
    return this.soloChallengeAutoStartOptIn.value;
  }

  setOptedIntoSoloChallengeAutoStart(isOptedIn: boolean): void {
    this.soloChallengeAutoStartOptIn.set(isOptedIn);
  }

  get manuallyOptedIntoChatNotifs(): boolean | undefined {
    return this.chatNotifsManualOptIn[platform()];
  }

  @action setManuallyOptedIntoChatNotifs(isOptedIn: boolean): void {
    this.chatNotifsManualOptIn = { ...this.chatNotifsManualOptIn, [platform()]: isOptedIn };
  }

  @action setGlobalChatEnabled(isEnabled: boolean): void {
    this.globalChatEnabled = isEnabled;
  }

  @action setOptedIntoWordOfTheDayNotifs(isOptedIn: boolean): void {
    this.optedIntoWordOfTheDayNotifs = isOptedIn;
  }

  buildLocalData(): Required<SyncedSettings> {
    const { chatNotifsManualOptIn, globalChatEnabled, optedIntoWordOfTheDayNotifs } = this;
    return { chatNotifsManualOptIn, globalChatEnabled, optedIntoWordOfTheDayNotifs };
  }

  @action mergeStorageBlobWithLocal(part: SyncedSettings): void {
    this.chatNotifsManualOptIn = part.chatNotifsManualOptIn ?? {};
    this.globalChatEnabled = part.globalChatEnabled ?? true;
    this.optedIntoWordOfTheDayNotifs = part.optedIntoWordOfTheDayNotifs ?? true;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    SettingsStore: SettingsStore;
  }
}
