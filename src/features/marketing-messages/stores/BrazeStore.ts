import { action, computed, observable, runInAction, when } from 'mobx';
import { GameType } from '@/core/bridge/GameType';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { map, serialisable } from '@/core/model';
import type { ClientDataBlobProducer } from '@/core/remote-storage/ClientDataBlobProducer';
import { LocUtils } from '@/core/text/LocUtils';
import { kSecondInMillis, kWeekInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { mayTellOthers, otherCompany } from '@/features/compliance';
import { sha1Hex } from '@/net/request/sha1Hex';
import {
  type AttributeValue,
  CustomEventTypes,
  CustomUserAttributes,
  type EventProperties,
  type RNBraze,
} from '../services/RNBraze';
import { buildGuildData, type MarketedClub } from './buildGuildData';

const kTag = 'BrazeStore';
const kLongestText = 255;
const quickPlayGames: readonly GameType[] = [GameType.LightningDuel, GameType.WordRivals, GameType.UnknownQPE];

/** The answer to a move. */
interface MoveAnswer {
  readonly move?: {
    readonly game_id: number;
    readonly words?: readonly string[] | null;
    readonly points?: number | null;
  };
}

/** What this store keeps with the player, on every device. */
interface SharedPart {
  readonly customAttributeHashes?: Readonly<Record<string, string>>;
  readonly nextEligibleFirstMoveTimeInMillis?: number;
  readonly nextEligibleGuildsScreenViewTimeInMillis?: number;
}

const braze = () => otherCompany<RNBraze>('RNBraze');

/** Tells the service behind the maker's messages who plays here, and a few things that they do. */
export class BrazeStore extends InjectableBase implements ClientDataBlobProducer {
  /** The account that the service knows on this device. */
  @serialisable() @observable accessor brazeUserId: number | undefined;
  /** By attribute, the digest of what the service was last sent. */
  @serialisable(map()) @observable accessor customAttributeHashes = new Map<string, string>();
  /** On the device's clock. */
  @serialisable() @observable accessor nextEligibleFirstMoveTimeInMillis = 0;
  /** On the server's clock. */
  @serialisable() @observable accessor nextEligibleGuildsScreenViewTimeInMillis = 0;
  /** For developers: their builds send nothing otherwise. */
  @serialisable(undefined, { deviceOwned: true }) @observable accessor isLogInDevelopmentEnabled = false;

  /** Told before the service may hear of the player, or knows who they are. */
  private readonly waitingAttributes = new Map<string, AttributeValue>();
  private waitingEvents: readonly (readonly [name: string, properties: EventProperties])[] = [];

  constructor(
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly remoteStorageStore = inject(DomainStoreTypes.RemoteStorage),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(DomainStoreTypes.Braze);
    const stores = [userStore, configStore, remoteStorageStore, gameStore];
    this.awaitDependenciesAndInit([localStorageService, ...stores]);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    void this.followPlayer();
    this.follow('BrazeStoreAddMovesListener', () => this.isInUse, this.followMoves);
  }

  override forgetPlayer(): void {
    this.waitingAttributes.clear();
    this.waitingEvents = [];
  }

  @computed get isEnabled(): boolean {
    return this.isInUse && mayTellOthers();
  }
  /** It hears of the player, though maybe not before their age is known. */
  private get isInUse(): boolean {
    const isPlayersBuild = AppInfoService.buildType() === 'release';
    return this.isInOptimization && (isPlayersBuild || this.isLogInDevelopmentEnabled);
  }

  /** Until it has been told, it puts everything down to the last player. */
  private get knowsPlayer(): boolean {
    const accountId = this.userStore.loggedInUser?.vantrel_account_id;
    return this.isEnabled && accountId !== undefined && accountId === this.brazeUserId;
  }

  /** Whether the servers have the service switched on. */
  get isInOptimization(): boolean {
    return this.configStore.getBoolean('MarketingMessagesEnabled');
  }

  // Who plays

  /** What the player has on other devices comes first: the service would be told twice. */
  private async followPlayer(): Promise<void> {
    await when(() => this.remoteStorageStore.isFirstFetchComplete);
    const accountId = () => (this.isEnabled ? this.userStore.loggedInUser?.vantrel_account_id : undefined);
    this.follow('loggedIn', accountId, this.handleAuthChange);
  }

  private readonly handleAuthChange = action((accountId: number | undefined): void => {
    if (!accountId || !this.userStore.loggedInUser) return;
    if (accountId !== this.brazeUserId) {
      braze()?.changeUser?.(String(accountId));
      this.brazeUserId = accountId;
    }
    this.updateFeatureFlags();
    this.updateMostRecentLocale();
    this.updateInstallDate();
    this.updateFirstName();
    for (const [key, value] of this.waitingAttributes) this.checkAndSetBrazeCustomUserAttribute(key, value);
    this.waitingAttributes.clear();
    for (const event of this.waitingEvents) this.logCustomEvent(...event);
    this.waitingEvents = [];
  });

  updateFeatureFlags(): void {
    const flags = {
      braze: this.isEnabled,
      qpe: DependencyContainer.find(DomainStoreTypes.QuickPlayEvents)?.isEnabled,
      ww: DependencyContainer.find(DomainStoreTypes.CasualGameEvent)?.isEnabled,
    };
    const isOn = ([, isEnabled]: [string, boolean | undefined]) => isEnabled;
    const names = Object.entries(flags).filter(isOn);
    this.checkAndSetBrazeCustomUserAttribute(CustomUserAttributes.featureFlags, names.map(([name]) => name).join());
  }

  private updateMostRecentLocale(): void {
    this.checkAndSetBrazeCustomUserAttribute(CustomUserAttributes.locale, LocUtils.getCurrentLocaleCode());
  }

  private updateInstallDate(): void {
    const installDate = DependencyContainer.find(DomainStoreTypes.InstallTracker)?.installDate;
    if (installDate) this.checkAndSetBrazeCustomUserAttribute(CustomUserAttributes.installDate, new Date(installDate));
  }

  private updateFirstName(): void {
    if (this.firstName) this.checkAndSetBrazeCustomUserAttribute(CustomUserAttributes.firstName, this.firstName);
  }

  /** Sends a value unless it was the last one sent. */
  @action checkAndSetBrazeCustomUserAttribute(key: string, value: AttributeValue): void {
    if (!this.knowsPlayer) return void this.waitingAttributes.set(key, value);
    if (typeof value === 'string' && value.length > kLongestText) {
      const message = `Custom Attribute '${key}' was given a value longer than ${kLongestText} characters.`;
      return this.loggingService.error(kTag, message);
    }
    const digest = sha1Hex(value instanceof Date ? value.toISOString() : String(value));
    if (this.customAttributeHashes.get(key) === digest) return;
    this.customAttributeHashes.set(key, digest);
    void this.setAttribute(key, value);
  }

  private async setAttribute(key: string, value: AttributeValue): Promise<void> {
    const answer =
      value instanceof Date
        ? braze()?.setDateCustomUserAttribute?.(key, Math.floor(value.getTime() / kSecondInMillis))
        : braze()?.setCustomUserAttribute?.(key, value);
    const isTaken = await answer?.catch(() => false);
    if (isTaken === false) this.loggingService.error(kTag, `Custom Attribute '${key}' failed to update.`);
  }

  // What they do

  private readonly followMoves = (isInUse: boolean): void => {
    const { PostHubixMoves } = PyxoEvent;
    if (isInUse) this.eventEmitterService.addListener(PostHubixMoves, this.handleMove);
    else this.eventEmitterService.removeListener(PostHubixMoves, this.handleMove);
  };

  private readonly handleMove = ({ move }: MoveAnswer): void => {
    const game = move && this.gameStore.getGame(move.game_id);
    if (!game) return;
    const words = move.words?.join() ?? '';
    const score = move.points ?? 0;
    if (game.countsAsPvp) this.firstLifetimeMove(words, score, game.gameType);
    this.firstMoveOfTheDay(words, score, game.gameType);
    if (quickPlayGames.includes(game.gameType)) this.qpeMove(move.game_id);
  };

  /** The move itself is counted by now. The first one of the day may have been against a bot. */
  firstLifetimeMove(wordPlayed: string, wordScore: number, gameType: string): void {
    const count = this.gameStore.numLifetimePvpMovesMadeByLocalPlayer;
    if (count > 1 || (count < 1 && !this.isFirstMoveDue)) return;
    this.logCustomEvent(CustomEventTypes.FirstLifetimeMove, { gameType, timeStamp: Date.now(), wordPlayed, wordScore });
  }

  @action firstMoveOfTheDay(wordPlayed: string, wordScore: number, gameType: string): void {
    if (!this.isFirstMoveDue) return;
    this.nextEligibleFirstMoveTimeInMillis = TimeUtils.midnightNextDay(Date.now());
    this.logCustomEvent(CustomEventTypes.FirstMoveOfTheDay, {
      gameType,
      inClub: DependencyContainer.find(DomainStoreTypes.Guilds)?.hasCurrentGuild ?? false,
      timeStamp: Date.now(),
      wordPlayed,
      wordScore,
    });
  }

  private get isFirstMoveDue(): boolean {
    const next = this.nextEligibleFirstMoveTimeInMillis;
    // One behind the coming midnight was noted before the device's clock was set back.
    return Date.now() > next || next > TimeUtils.midnightNextDay(Date.now());
  }

  private qpeMove(gameId: number): void {
    this.logCustomEvent(CustomEventTypes.QPEMove, { gameId, timeStamp: Date.now() });
  }

  trackJoinGuild({ guildId, name }: MarketedClub): void {
    this.logCustomEvent(CustomEventTypes.JoinedClub, { clubId: guildId, clubName: name });
  }

  /** Fails when the club cannot be fetched. The next view that counts is two weeks away all the same. */
  async trackGuildScreenViewed(club: MarketedClub): Promise<void> {
    if (!this.isEnabled || TimeUtils.serverTime < this.nextEligibleGuildsScreenViewTimeInMillis) return;
    runInAction(() => (this.nextEligibleGuildsScreenViewTimeInMillis = TimeUtils.serverTime + 2 * kWeekInMillis));
    this.logCustomEvent(CustomEventTypes.FirstClubViewIn2Weeks, await this.buildGuildData(club));
  }

  buildGuildData(club: MarketedClub): Promise<EventProperties> {
    return buildGuildData(club, this.userStore);
  }

  private logCustomEvent(name: string, properties: EventProperties): void {
    if (this.knowsPlayer) braze()?.logCustomEvent?.(name, properties);
    else if (this.isInUse) this.waitingEvents = [...this.waitingEvents, [name, properties]];
  }

  // On every device

  buildLocalData(): SharedPart {
    return {
      customAttributeHashes: Object.fromEntries(this.customAttributeHashes),
      nextEligibleFirstMoveTimeInMillis: this.nextEligibleFirstMoveTimeInMillis,
      nextEligibleGuildsScreenViewTimeInMillis: this.nextEligibleGuildsScreenViewTimeInMillis,
    };
  }

  @action mergeStorageBlobWithLocal(part: SharedPart): void {
    const { nextEligibleFirstMoveTimeInMillis: move = 0, nextEligibleGuildsScreenViewTimeInMillis: view = 0 } = part;
    this.customAttributeHashes = new Map(Object.entries(part.customAttributeHashes ?? {}));
    this.nextEligibleFirstMoveTimeInMillis = Math.max(this.nextEligibleFirstMoveTimeInMillis, move);
    this.nextEligibleGuildsScreenViewTimeInMillis = Math.max(this.nextEligibleGuildsScreenViewTimeInMillis, view);
  }

  // For developers

  get userId(): number | undefined {
    return this.brazeUserId;
  }

  get firstName(): string {
    return this.userStore.loggedInUser?.firstName ?? '';
  }

  get nextEligibleMoveTimeString(): string {
    return describeTime(this.nextEligibleFirstMoveTimeInMillis, Date.now());
  }

  get nextEligibleGuildsScreenViewTimeString(): string {
    return describeTime(this.nextEligibleGuildsScreenViewTimeInMillis, TimeUtils.serverTime);
  }

  @action toggleDebugIsLogInDevelopmentEnabled(): void {
    this.isLogInDevelopmentEnabled = !this.isLogInDevelopmentEnabled;
  }

  testCustomEvent(): void {
    braze()?.logCustomEvent?.(CustomEventTypes.TestCustomEvent, {});
  }

  testPurchaseEvent(): void {
    braze()?.logPurchase?.('test_purchase', 1, 'USD');
  }

  @action debugResetNextEligibleGuildsScreenViewTime(): void {
    this.nextEligibleGuildsScreenViewTimeInMillis = 0;
  }
}

const describeTime = (time: number, now: number): string => (time > now ? new Date(time).toLocaleString() : 'Now');

declare module '@/core/container/Token' {
  interface Bound {
    BrazeStore: BrazeStore;
  }
}
