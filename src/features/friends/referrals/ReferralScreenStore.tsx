import { observable, runInAction, when } from 'mobx';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { loadedWithTexts } from '@/core/text/translations';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { ClaimType, getPackageImage } from '@/features/economy';
import type { GameModel } from '@/features/games';
import { CurrentUserType, UserGroup, type UserModel } from '@/features/players';
import { getBoxTitle, type MysteryBoxModel } from '@/features/rewards';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import type { IneligibleReason } from './dialogs/referralDialogs';
import { readReferralLink } from './readReferralLink';
import { ReferralState } from './ReferralState';
import './texts/referralTexts';

const { ReferralStateRecipient } = ReferralState;

const loadDialogs = () => loadedWithTexts(import('./dialogs/referralDialogs'));

/** What players see of invitations that pay, on both sides. */
export class ReferralScreenStore extends InjectableBase {
  /** A link is being followed: the same one may be tapped again. */
  @observable accessor isHandlingReferralRecipient = false;

  constructor(
    private readonly gameListStore = inject(ScreenStoreTypes.GameList),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly referralStore = inject(DomainStoreTypes.Referral),
    private readonly userGameUIStore = inject(ScreenStoreTypes.UserGame),
    private readonly tieredReferralsStore = inject(DomainStoreTypes.TieredReferrals),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly mysteryBoxStore = inject(DomainStoreTypes.MysteryBox),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly popupStore = inject(ScreenStoreTypes.Popup),
  ) {
    super(ScreenStoreTypes.Referral);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    const newBox = () => (this.navigationService.isOnGameboard ? null : this.unclaimedMysteryBox);
    this.follow('showCongratulationScreenWithClaimable', newBox, box => {
      if (box) this.showCongratulationScreenWithClaimable(box);
    });
  }

  override forgetPlayer(): void {
    this.isHandlingReferralRecipient = false;
  }

  setIsHandlingReferralRecipient(isHandling: boolean): void {
    runInAction(() => (this.isHandlingReferralRecipient = isHandling));
  }

  // What it says

  get isReferralSenderEnabled(): boolean {
    return this.referralStore.isReferralSenderEnabled;
  }

  get isReferralRecipientEnabled(): boolean {
    return this.referralStore.recipientOptimization.getVariable('master_on') ?? false;
  }

  /** Whether to ask a player by itself to invite others. */
  get canShowSendReferralsDialogFirstTime(): boolean {
    const isLapser = this.userStore.loggedInUser?.type === CurrentUserType.Lapser;
    const isWanted = this.referralStore.isSenderFlow && this.isReferralSenderEnabled;
    return isWanted && !this.tieredReferralsStore.enabled && !isLapser;
  }

  /** The plain invitation shows where there are no prizes. */
  get shouldShowReferrals(): boolean {
    return this.referralStore.includeInFeatureCarousel && !this.tieredReferralsStore.shouldShowTieredReferrals;
  }

  get mysteryBoxImage() {
    return getPackageImage(this.referralStore.mysteryBoxAssetName);
  }

  get mysteryBoxTitle(): string {
    return getBoxTitle(this.referralStore.mysteryBoxAssetName);
  }

  private get isRecipient(): boolean {
    return this.referralStore.referralState === ReferralStateRecipient;
  }

  get dialogTitle(): string {
    return this.isRecipient
      ? sprintf(loc('referrals_title_receiver_mystery_box'), this.referralStore.senderName)
      : loc('referrals_sender_dialog_header');
  }

  get dialogSubtitle(): string {
    const key = this.isRecipient ? 'referrals_subtitle_receiver_mystery_box' : 'referrals_sender_dialog_msg_with_move';
    const { movesThreshold } = this.referralStore;
    return sprintf(loc(key, { count: movesThreshold }), movesThreshold);
  }

  get widgetTitle(): string {
    const { movesLeft } = this.referralStore;
    if (!this.isRecipient) return loc('referrals_widget_more_fun');
    return movesLeft === 1 ? loc('referrals_moves_left') : sprintf(loc('referrals_moves_left_plural'), movesLeft);
  }

  get widgetSubtitle(): string {
    const key = this.isRecipient
      ? 'referrals_widget_invite_friends_receiver_mystery_box'
      : 'referrals_widget_invite_friends_mystery_box';
    return sprintf(loc(key), this.mysteryBoxTitle);
  }

  // Following a link

  /** Links of both kinds come here. No game begins before the player wants it. */
  async executeDeepLink(followed: DeepLinkInfo): Promise<void> {
    await this.whenInitialized;
    if (this.isHandlingReferralRecipient) return;
    const isSamePlayer = samePlayer();
    this.setIsHandlingReferralRecipient(true);
    try {
      if (!(await this.isTypeKnown())) {
        // The invitation comes by itself once the games have.
        const followAgain = () => (isSamePlayer() ? this.executeDeepLink(followed) : undefined);
        return void this.userStore.whenLoggedInUserType.then(followAgain);
      }
      const link = readReferralLink(followed.info);
      const sender = this.whyNot(link.senderId) ?? (await this.findSender(link.senderId!));
      const dialogs = await loadDialogs();
      if (!isSamePlayer()) return;
      if (typeof sender === 'string') return void this.refuse(dialogs, sender);
      const accept = () => {
        const { no_ads_user, user_agent, isTiered } = link;
        const display_name = sender.firstName || sender.displayName;
        this.referralStore.handleReferralDeeplinkParameters({
          display_name,
          no_ads_user,
          user_agent,
          userid: String(sender.id),
        });
        // A new player has an opponent now, and needs no suggestions.
        DependencyContainer.find(ScreenStoreTypes.NuxStartGameDialog)?.finish([sender.id]);
        void this.startGameWithSender(sender.id, isTiered);
      };
      const { movesThreshold } = this.referralStore;
      const dialog = this.dialogUIStore.show(() => (
        <dialogs.ReferralRecipientDialog user={sender} numOfMoves={movesThreshold} onPress={accept} />
      ));
      // Until a link has been followed no popup comes.
      await dialog.whenDismissed;
    } finally {
      if (isSamePlayer()) this.setIsHandlingReferralRecipient(false);
    }
  }

  /** Only the games tell who may be invited. Where they don't come, the player hears so until they do. */
  private async isTypeKnown(): Promise<boolean> {
    const isUnknown = () => !this.userStore.loggedInUser?.isTypeKnown;
    if (!isUnknown()) return true;
    const { spinWhile } = await import('@/ui/popups/whenTold');
    if ((await spinWhile(isUnknown)) && isUnknown()) {
      const refusal = this.refuse(await loadDialogs(), 'unread');
      void this.userStore.whenLoggedInUserType.then(() => refusal.dismiss());
    }
    return !isUnknown();
  }

  private whyNot(senderId: number | undefined): IneligibleReason | undefined {
    const { loggedInUser } = this.userStore;
    if (senderId === undefined) return 'broken';
    if (senderId === loggedInUser?.id) return 'own';
    const isWanted = loggedInUser?.type !== CurrentUserType.Current || this.isBackAgain;
    return this.isReferralRecipientEnabled && isWanted ? undefined : 'player';
  }

  /** Whether the player was away long enough to have been invited as an old friend. */
  private get isBackAgain(): boolean {
    return (this.userStore.timeAway ?? 0) > this.tieredReferralsStore.lapsedDays * kDayInMillis;
  }

  private async findSender(id: number): Promise<UserModel | IneligibleReason> {
    try {
      const sender = this.userStore.getUser(id) ?? (await this.userStore.findUserByHubixId(id));
      return !sender || sender.isBot || sender.isBlockedUser ? 'broken' : sender;
    } catch {
      return 'unread';
    }
  }

  private refuse({ ReferralIneligibleDialog }: Awaited<ReturnType<typeof loadDialogs>>, reason: IneligibleReason) {
    const explain = () => void this.navigationService.navigate({ routeName: NavigationRouteName.ReferralInfo });
    return this.dialogUIStore.show(() => <ReferralIneligibleDialog reason={reason} onNoPressed={explain} />);
  }

  /** Null after a failure, of which the player has been told. */
  async startGameWithSender(opponentId: number | undefined, isTiered = false): Promise<GameModel | null | undefined> {
    if (!opponentId) return undefined;
    const createType = isTiered ? GameCreateType.TieredReferrals : GameCreateType.Referrals;
    return (await this.userGameUIStore.startCreateGameFlow({ opponentId, createType })) ?? null;
  }

  /** The player still has moves to make. */
  handleReferralRecipientClick(): void {
    const [game] = this.gameListStore.yourTurnGames;
    if (game) DependencyContainer.get(DomainStoreTypes.Game).openGame(game.id);
    else void this.navigationService.navigate({ routeName: NavigationRouteName.CreateGame });
  }

  // The box

  /** A box that waits, and of which the player does not know yet. */
  get unclaimedMysteryBox(): MysteryBoxModel | null {
    const packageId = this.economyStore.rewards.unclaimedReferralItem?.data.package_identifier;
    if (!packageId || !this.userStore.loggedInUser) return null;
    return this.mysteryBoxStore.getUnclaimedMysteryBoxes([packageId], ClaimType.ReferralsReward, false)[0] ?? null;
  }

  /** Tells who has earned it, then opens it. Closed, it waits among the player's other boxes. */
  showCongratulationScreenWithClaimable(box: MysteryBoxModel): void {
    const show = () => this.congratulate(box);
    this.popupStore.queueDynamicPopup({
      group: PopupGroup.Owed,
      uniqueKey: `Referral${box.id}`,
      show,
      endsWithShow: true,
    });
  }

  private async congratulate(box: MysteryBoxModel): Promise<void> {
    const isSamePlayer = samePlayer();
    const isThere = () => isSamePlayer() && this.mysteryBoxStore.getMysteryBoxFromClaimableId(box.id) === box;
    if (!this.isRecipient) await this.tieredReferralsStore.fetchCount();
    // A player who has brought nobody was invited: the server may have ended the flow before the box came.
    const isRecipient = this.isRecipient || !this.tieredReferralsStore.count;
    const friend = await this.findFriend(isRecipient);
    const { ReferralCompletionDialog } = await loadDialogs();
    if (!isThere()) return;
    const { movesThreshold } = this.referralStore;
    const dialog = this.dialogUIStore.show<boolean>(() => (
      <ReferralCompletionDialog
        isRecipient={isRecipient}
        movesThreshold={movesThreshold}
        user={friend}
        onOpenPress={() => dialog.setResult(true)}
      />
    ));
    // Another device may open the box while the player looks at this.
    const stopWatching = when(
      () => !isThere(),
      () => void dialog.dismiss(),
    );
    await dialog.whenDismissed;
    stopWatching();
    if (!isThere()) return;
    const isOpening = dialog.result && (await DependencyContainer.get(ScreenStoreTypes.MysteryBox).claim(box));
    if (!isOpening) box.markAcknowledged();
  }

  /** Who has invited the player, or whom the player has brought last. */
  private async findFriend(isRecipient: boolean): Promise<UserModel | undefined> {
    const { loggedInUser } = this.userStore;
    const brought = loggedInUser?.redeemed_referrals;
    const id = Number(isRecipient ? this.referralStore.senderUserId : Array.isArray(brought) && brought.at(-1));
    if (!Number.isSafeInteger(id) || id <= 0) return undefined;
    if (!this.userStore.getUser(id)) {
      await this.userStore.fetchUsersAndProfilesByHubixIds([id], UserGroup.Miscellaneous);
    }
    return this.userStore.getUser(id);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    ReferralScreenStore: ReferralScreenStore;
  }
}
