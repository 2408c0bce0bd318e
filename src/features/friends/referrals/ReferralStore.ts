import { action, computed, observable, runInAction } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { serialisable, set } from '@/core/model';
import { CurrentUserType } from '@/features/players';
import { RequestFailure } from '@/net/request/RequestFailure';
import { kRecipientPackage, kSenderPackage } from './experimentDefaults';
import { ReferralLink } from './ReferralLink';
import { ProcessReferralResponse, type ReferralParams } from './ReferralService';
import { ReferralState } from './ReferralState';

const { ReferralStateNone, ReferralStateRecipient, ReferralStateSender } = ReferralState;

/** What a link tells of the player who has shared it. */
interface SenderParameters {
  readonly display_name: string;
  readonly userid: string;
  readonly no_ads_user: string;
  readonly user_agent: string;
}

/** A move as its event tells of it. It has no id until the server has it. */
interface CountedMove {
  readonly id?: number;
  readonly user_id?: number;
  readonly game_id?: number;
  readonly move_index?: number;
}

/** A move is known by its id, and before it has one by its place in its game. */
const namesOf = ({ id = 0, game_id, move_index }: CountedMove): string[] => [
  ...(id > 0 ? [`${id}`] : []),
  ...(game_id && move_index !== undefined ? [`${game_id}:${move_index}`] : []),
];

/** Whether the player invites others or was invited, and how many moves an invited player still has to make. */
export class ReferralStore extends InjectableBase {
  @serialisable() @observable accessor currentReferralState: ReferralState = ReferralStateNone;
  @serialisable() @observable accessor movesCount = 0;
  /** Made without a network, and not in `movesCount` yet. */
  @serialisable() @observable accessor offlineMovesCount = 0;
  @serialisable() @observable accessor senderUserName = '';
  @serialisable() @observable accessor senderUserId = '';
  @serialisable() @observable accessor senderNoAdsUser = '';
  @serialisable() @observable accessor senderInfo = '';
  @serialisable() @observable accessor shouldShowReferralsCell = false;
  /**
   * The server has given the rewards, and the player's waits to be claimed. The next launch asks again: this one may end
   * before the answer.
   */
  @observable private accessor isRewarded = false;
  /** The player was quicker than the answer. */
  private isClaimed = false;
  /** The moves that are in one of the counts. A move comes again when its answer was lost. */
  @serialisable(set()) private readonly countedMoves = observable.set<string>();
  referralLink = '';
  private readonly link = new ReferralLink(this);

  constructor(
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly referralService = inject(ServiceTypes.Referral),
  ) {
    super(DomainStoreTypes.Referral);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow('initReferralState', () => this.possibleSender, this.beginToSend);
    this.follow('handleMoveUpdateForRecipient', () => this.referralState, this.handleStateChange);
    this.follow('handleOfflineMoves', () => this.connectivityStore.isOnline, this.addOfflineMoves);
    this.follow(
      'notifyHubixAllMovesCompleted',
      () => this.isComplete && this.connectivityStore.isOnline,
      isDue => isDue && this.processReferral(),
    );
    const hasReward = () => Boolean(this.economyStore.rewards.unclaimedReferralItem);
    this.follow('rewardIsClaimed', hasReward, (isWaiting, wasWaiting) => {
      if (!wasWaiting || isWaiting) return;
      this.isClaimed = true;
      if (this.isRewarded) this.updateReferralStateAfterClaimingRewards();
    });
  }

  override forgetPlayer(): void {
    this.referralLink = '';
    runInAction(() => (this.isRewarded = false));
  }

  buildLocalData(): { readonly movesCount: number } {
    return { movesCount: this.movesCount };
  }

  @action mergeStorageBlobWithLocal({ movesCount }: { readonly movesCount?: number }): void {
    this.movesCount = movesCount ?? this.movesCount;
  }

  // What the experiments say

  get senderOptimization() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.ReferralsSender);
  }

  get recipientOptimization() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.ReferralsRecipient);
  }

  get isReferralSenderEnabled(): boolean {
    return this.senderOptimization.getVariable('master_on') ?? false;
  }

  get shouldShowCustomText(): boolean {
    return this.senderOptimization.getVariable('use_custom_branch_content');
  }

  get inviteTitle(): string {
    return this.senderOptimization.getVariable('branch_invite_title');
  }

  get contentDescription(): string {
    return this.senderOptimization.getVariable('branch_invite_description');
  }

  getMovesThreshold(): number {
    return this.recipientOptimization.getVariable('moves_threshold');
  }

  // The player's part

  get referralState(): ReferralState {
    return this.currentReferralState;
  }

  get isSenderFlow(): boolean {
    return this.referralState === ReferralStateSender;
  }

  get includeInFeatureCarousel(): boolean {
    return this.shouldShowReferralsCell;
  }

  get senderName(): string {
    return this.senderUserName || '';
  }

  get moves(): number {
    return this.movesCount;
  }

  get movesThreshold(): number {
    return this.getMovesThreshold();
  }

  get movesLeft(): number {
    return Math.max(this.movesThreshold - this.movesCount, 0);
  }

  /** The box that the player would get. Null until the packages are known. */
  @computed get mysteryBoxAssetName(): string | null {
    const packageId = this.referralState === ReferralStateRecipient ? kRecipientPackage : kSenderPackage;
    return this.economyStore.getPackageModel(packageId)?.thumbnail_image ?? null;
  }

  @action setReferralState(state: ReferralState): void {
    this.currentReferralState = state;
  }

  @action setShouldShowReferralsCell(isShown: boolean): void {
    this.shouldShowReferralsCell = isShown;
  }

  /** Players who are new or come back are invited themselves. */
  private get possibleSender(): number | null {
    const { loggedInUser } = this.userStore;
    const isPossible =
      loggedInUser?.isTypeKnown &&
      loggedInUser.type === CurrentUserType.Current &&
      this.optimizationStore.isAvailableFromNetwork &&
      this.isReferralSenderEnabled;
    return isPossible ? loggedInUser.id : null;
  }

  private readonly beginToSend = (playerId: number | null): void => {
    if (playerId !== null && this.referralState === ReferralStateNone) this.setReferralState(ReferralStateSender);
  };

  private readonly handleStateChange = (state: ReferralState): void => {
    const isRecipient = state === ReferralStateRecipient;
    this.setShouldShowReferralsCell(isRecipient || (this.isReferralSenderEnabled && this.isSenderFlow));
    this.eventEmitterService.removeListener(PyxoEvent.PostHubixMoves, this.handleMoveEvent);
    if (isRecipient) this.eventEmitterService.addListener(PyxoEvent.PostHubixMoves, this.handleMoveEvent);
  };

  @action updateReferralStateAfterClaimingRewards(): void {
    const isSender = this.referralState === ReferralStateRecipient && this.isReferralSenderEnabled;
    this.isRewarded = false;
    this.countedMoves.clear();
    this.currentReferralState = isSender ? ReferralStateSender : ReferralStateNone;
  }

  // For those who invite

  readonly getReferralLink = this.link.getReferralLink;
  readonly getSenderParameters = this.link.getSenderParameters;

  // For those who were invited

  /** The player has come through a link: from now on their moves count. */
  @action handleReferralDeeplinkParameters(sender: SenderParameters): void {
    this.movesCount = 0;
    this.countedMoves.clear();
    this.isRewarded = false;
    this.senderNoAdsUser = sender.no_ads_user;
    this.senderUserName = sender.display_name;
    this.senderUserId = sender.userid;
    this.senderInfo = sender.user_agent;
    this.currentReferralState = ReferralStateRecipient;
  }

  readonly handleMoveEvent = action(({ move }: { readonly move?: CountedMove }): void => {
    if (!move || this.referralState !== ReferralStateRecipient) return;
    const isOwn = (move.id ?? 0) > 0 && move.user_id === this.userStore.loggedInUser?.id;
    if (!isOwn && this.connectivityStore.isOnline) return;
    const names = namesOf(move);
    const isKnown = names.some(name => this.countedMoves.has(name));
    for (const name of names) this.countedMoves.add(name);
    if (isKnown) return;
    if (isOwn) this.movesCount += 1;
    else this.offlineMovesCount += 1;
  });

  private readonly addOfflineMoves = (isOnline: boolean): void => {
    if (!isOnline || this.referralState !== ReferralStateRecipient) return;
    runInAction(() => {
      this.movesCount += this.offlineMovesCount;
      this.offlineMovesCount = 0;
    });
  };

  private get isComplete(): boolean {
    const isPlaying = this.referralState === ReferralStateRecipient && !this.isRewarded;
    return isPlaying && this.movesThreshold > 0 && this.movesLeft === 0 && this.userStore.loggedInUser !== null;
  }

  async getReferralParams(): Promise<ReferralParams> {
    await this.userStore.whenLoggedInUser;
    const { loggedInUser } = this.userStore;
    return {
      sender_info: {
        display_name: this.senderUserName || '',
        no_ads_user: this.senderNoAdsUser || '',
        user_agent: this.senderInfo || '',
        userid: this.senderUserId || '',
      },
      user_agent: AppInfoService.userAgent(),
      userid: String(loggedInUser?.id),
      username: loggedInUser?.name ?? '',
    };
  }

  /** After a failure the next launch asks again, or the return of the network. */
  private async processReferral(): Promise<void> {
    const isSamePlayer = samePlayer();
    this.isClaimed = false;
    const isOver = await this.referralService.processReferral(await this.getReferralParams()).then(
      answer => answer === ProcessReferralResponse.AlreadyReceived,
      (error: unknown) =>
        error instanceof RequestFailure && error.response?.data === ProcessReferralResponse.IncompleteData
          ? true
          : undefined,
    );
    if (isOver === undefined || !isSamePlayer() || this.referralState !== ReferralStateRecipient) return;
    if (isOver || this.isClaimed) this.updateReferralStateAfterClaimingRewards();
    else runInAction(() => (this.isRewarded = true));
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    ReferralStore: ReferralStore;
  }
}
