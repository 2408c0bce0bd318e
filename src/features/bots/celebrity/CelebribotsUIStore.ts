import { action, observable, runInAction } from 'mobx';
import { GameUIState } from '@/core/bridge/GameUIState';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { raw, serialisable } from '@/core/model';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import { PopupGroup } from '@/ui/popups/PopupGroup';

const kTag = 'CelebribotsUIStore';
const kRewardPopup = 'CelebribotReward';
/** How long the frame may take from the server to the player before they hear that it is late. */
const kFramePatience = 10 * kSecondInMillis;

/** What one visit of a famous bot has brought. Keeps until the player has seen it, also after the visit. */
interface Reward {
  readonly botId: number;
  readonly productId: string;
  /** The beginning of the visit: the same bot may come again. */
  readonly startedAt: number;
}

/** Counts wins against a famous bot as games end, and presents what they bring: once, on the board or at home. */
export class CelebribotsUIStore extends InjectableBase {
  /** The board offers the reward. */
  @observable accessor canDisplayRewards = false;
  @serialisable(raw()) @observable private accessor waitingReward: Reward | undefined;
  /** When the last visit began whose reward is known here. */
  @serialisable() @observable private accessor lastRewardedVisit = 0;
  /** The same of the last visit that the player has seen on the Events tab. */
  @serialisable() @observable private accessor lastSeenVisit = 0;
  private isQueued = false;

  constructor(
    private readonly celebribotsStore = inject(DomainStoreTypes.Celebribots),
    private readonly popupStore = inject(ScreenStoreTypes.Popup),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly profileFramesUIStore = inject(ScreenStoreTypes.ProfileFrames),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(ScreenStoreTypes.Celebribots);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(HybridAppEvents.CollectRewardsForCelebribot, () => this.displayReward());
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow('EOG', () => this.hasEndedGame, this.countGame);
    this.follow('wins', () => this.hasAllWins, this.noteReward);
    // On the board the player fetches it there.
    const isDue = () => Boolean(this.waitingReward && this.userStore.loggedInUser?.profile) && !this.isOnBoard;
    this.follow('reward', isDue, isDueNow => isDueNow && this.displayUnlessWorn());
  }

  override forgetPlayer(): void {
    this.canDisplayRewards = false;
    this.isQueued = false;
  }

  get shouldTryToDisplayRewards(): boolean {
    return this.canDisplayRewards;
  }

  get rewardFrameURI(): { readonly uri: string } | undefined {
    const { rewardProduct } = this.celebribotsStore;
    return rewardProduct && this.profileFramesUIStore.uriForProfileFrameThumbnail(rewardProduct);
  }

  get isSeenInEventsTab(): boolean {
    return this.lastSeenVisit === this.celebribotsStore.startedAt;
  }

  @action markSeenInEventsTab(): void {
    this.lastSeenVisit = this.celebribotsStore.startedAt;
  }

  private get isOnBoard(): boolean {
    return this.gameboardStore.isAttachedToGameboard;
  }

  private get hasEndedGame(): boolean {
    const { attachedGame, gameUIState } = this.gameboardStore;
    return gameUIState?.gameState === GameUIState.EOG && this.celebribotsStore.isActiveCelebribotGame(attachedGame);
  }

  private readonly countGame = action((hasEnded: boolean): void => {
    const { attachedGame: game } = this.gameboardStore;
    if (!hasEnded || !game?.isLocalPlayerWinner) return;
    const { celebribotsStore } = this;
    const wasRewarded = this.lastRewardedVisit === celebribotsStore.startedAt && !this.waitingReward;
    celebribotsStore.ensureVictoryIsCounted(game.id);
    this.canDisplayRewards = !wasRewarded && celebribotsStore.victories === celebribotsStore.requiredWins;
  });

  private get hasAllWins(): boolean {
    const { isEventActive, requiredWins, rewardProduct, victories } = this.celebribotsStore;
    return isEventActive && rewardProduct !== undefined && victories >= requiredWins;
  }

  /** Whichever device the wins come from: once a visit. */
  private readonly noteReward = action((hasAllWins: boolean): void => {
    const { celebribotHubixId: botId, rewardProduct, startedAt } = this.celebribotsStore;
    if (!hasAllWins || !botId || !rewardProduct || this.lastRewardedVisit === startedAt) return;
    this.lastRewardedVisit = startedAt;
    this.waitingReward = { botId, productId: rewardProduct.product_identifier, startedAt };
  });

  /** A player who wears the frame already has put it on with another device. */
  private displayUnlessWorn(): void {
    const isWorn = this.waitingReward && this.profileFramesUIStore.isWorn(this.waitingReward.productId);
    if (isWorn) runInAction(() => (this.waitingReward = undefined));
    else this.displayReward();
  }

  /** Shows it as soon as no other popup does. */
  displayReward(): void {
    const { celebribotHubixId: botId, rewardProduct, startedAt } = this.celebribotsStore;
    const known = rewardProduct && botId && { botId, productId: rewardProduct.product_identifier, startedAt };
    const reward = this.waitingReward ?? known;
    const product = reward && this.economyStore.productMap.get(reward.productId);
    if (!reward || !product) {
      this.loggingService.error(kTag, 'displayReward: Celebribot Reward Configuration Error: Product not found');
      return;
    }
    runInAction(() => (this.canDisplayRewards = false));
    if (this.isQueued) return;
    this.isQueued = true;
    this.popupStore.queueDynamicPopup({
      group: PopupGroup.Owed,
      uniqueKey: kRewardPopup,
      endsWithShow: true,
      show: () => this.show(reward).finally(() => (this.isQueued = false)),
    });
  }

  debugDisplayReward(): void {
    this.displayReward();
  }

  private async show({ botId, productId }: Reward): Promise<void> {
    const isSamePlayer = samePlayer();
    const { showVictory } = await loadedWithTexts(import('./CelebribotsVictoryDialog'));
    const reward = this.economyStore.productMap.get(productId);
    if (!isSamePlayer() || !reward) return;
    const dialog = showVictory(this.dialogUIStore, { reward, celebribot: this.userStore.getUser(botId) });
    await dialog.whenDismissed;
    // The dialog may have come while the app was being closed: until the player has left it, it comes again.
    if (isSamePlayer()) runInAction(() => (this.waitingReward = undefined));
  }

  /** The game's end may have reached the player before its frame. */
  async putOn(productId: string): Promise<void> {
    const { economyStore, profileFramesUIStore: frames } = this;
    const isSamePlayer = samePlayer();
    const isThere = () => frames.isProfileFrameOwned(productId);
    if (!isThere()) {
      economyStore.refreshInventory();
      await comesTrue(isThere, kFramePatience);
    }
    if (!isSamePlayer()) return;
    const isWorn = isThere() && (await frames.equipProfileFrameWithProductId(productId));
    if (isWorn || !isSamePlayer()) return;
    const { showFrameIsLate } = await loadedWithTexts(import('./CelebribotsVictoryDialog'));
    showFrameIsLate(this.dialogUIStore);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    CelebribotsUIStore: CelebribotsUIStore;
  }
}
