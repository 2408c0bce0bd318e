/*
 * Decides what the friends screen shows and runs the invitation flow. Sections are built from a
 * fixed order, each kept only if its stores call for it. An invitation goes from loading the
 * dialogs through showing one to waiting for its dismissal, with ads hidden meanwhile; a flag
 * keeps a second flow from starting. Results come back through callbacks handed to the dialog, and
 * deep links enter the same flow.
 */
import { compareShallow, computed } from 'mobx';
import { Platform } from 'react-native';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';
import { isAndroid } from '@/core/build/isAndroid';
import { ExplainedNumberValueFactory } from '@/core/explained/ExplainedNumberValueFactory';
import type { ExplainedValue } from '@/core/explained/ExplainedValue';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import { loadedWithTexts } from '@/core/text/translations';
import { SocialTaxonomy } from '@/features/discover';
import type { UserModel } from '@/features/players';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { SocialSectionModel } from '../models/SocialSectionModel';
import { SocialSectionType } from '../models/SocialSectionType';
import { InviteFriendsEntryPoint } from '../share/InviteFriendsEntryPoint';
import type { ShareResult } from '../share/sendInvitation';
import { FriendSearch } from './FriendSearch';

/**
 * Hiding and unhiding must name the same reason, so both calls share this constant.
 */
const kHidingReason = 'InviteFriendDialog';

/**
 * The dialogs are imported on demand, which keeps them out of the start of this module. The module
 * system keeps what it has loaded, so a second call does not evaluate them again.
 */
const loadDialogs = () => loadedWithTexts(import('../share/inviteDialogs'));

/** What the screen of friends shows, and the way to invite more of them. */
export class SocialScreenStore extends InjectableBase {
  private readonly search: FriendSearch;
  /**
   * Kept so that `onDialogResult` can close the dialog which `showInviteFriendsShareFlow` opened.
   */
  private inviteDialog: ContentSurfacingController | undefined;
  /**
   * True from the start of the flow until its dialog has gone, the loading included.
   */
  private isInviting = false;

  constructor(
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly presenceStore = inject(DomainStoreTypes.Presence),
    private readonly tabletUIStore = inject(ScreenStoreTypes.Tablet),
    private readonly dynamicLinkStore = inject(DomainStoreTypes.DynamicLink),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly incentivizedFbConnectUIStore = inject(ScreenStoreTypes.IncentivizedFbConnect),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly tieredReferralsStore = inject(DomainStoreTypes.TieredReferrals),
    private readonly referralScreenStore = inject(ScreenStoreTypes.Referral),
  ) {
    super(ScreenStoreTypes.Social);
    this.search = new FriendSearch(userStore);
    this.awaitDependenciesAndInit();
  }

  override forgetPlayer(): void {
    this.clearSearchText();
  }

  /** Asks who is online now. */
  async fetchFriends(): Promise<void> {
    // Presence needs a player, so this waits for the login. The request itself is only started:
    // the returned promise does not tell when presence has arrived.
    await this.userStore.whenLoggedInUser;
    void this.userStore.playerFriends.fetchUsersPresence();
  }

  // The search

  get searchText(): string {
    return this.search.text;
  }

  /** Nothing while there is no text. */
  get searchResults(): readonly UserModel[] | undefined {
    return this.search.results;
  }

  readonly onChangeText = (text: string): void => this.search.change(text);

  clearSearchText(): void {
    this.search.change('');
  }

  // The sections

  /** The online friends. Equal lists cause no new drawing. */
  @computed({ equals: compareShallow }) private get onlineFriends(): readonly UserModel[] {
    return this.userStore.friends.filter(({ id }) => this.presenceStore.isOnline(id));
  }

  /**
   * Friends who are active but not online, so that nobody stands in both lists. If Ann is online
   * and both Ann and Bob are active, Ann is listed as online and only Bob here.
   */
  @computed({ equals: compareShallow }) private get activeFriends(): readonly UserModel[] {
    const isHere = new Set(this.onlineFriends);
    return this.userStore.friends.filter(friend => !isHere.has(friend) && this.presenceStore.isActive(friend.id));
  }

  /**
   * The shallow comparison keeps the old array when a new one holds the same friends, so
   * `sections` is not worked out again for it.
   */
  @computed({ equals: compareShallow }) private get newAndReactFriends(): readonly UserModel[] {
    return this.userStore.playerFriends.newAndReactFriends;
  }

  /** From top to bottom. */
  @computed get sections(): readonly SocialSectionModel[] {
    return this.getPopulatedSections();
  }

  /**
   * The order of the `add` calls is the order on screen; a section that is not needed leaves no
   * gap. To move a section, move its call.
   */
  getPopulatedSections(): readonly SocialSectionModel[] {
    const sections: SocialSectionModel[] = [];
    const add = (type: SocialSectionType, friends?: readonly UserModel[]) =>
      this.addSectionIfNeeded(new SocialSectionModel(type, friends), sections);
    add(SocialSectionType.TieredReferrals);
    add(SocialSectionType.IncentivizedFbConnect);
    add(SocialSectionType.NewAndReact, this.newAndReactFriends);
    add(SocialSectionType.Discover);
    add(SocialSectionType.OnlineFriends, this.onlineFriends);
    add(SocialSectionType.ActiveFriends, this.activeFriends);
    add(SocialSectionType.Referrals);
    add(SocialSectionType.FacebookConnect);
    add(SocialSectionType.NewGame);
    return sections;
  }

  addSectionIfNeeded(section: SocialSectionModel, sections: SocialSectionModel[]): void {
    if (this.isNeeded(section)) sections.push(section);
  }

  /**
   * Offers and actions ask their own stores, whereas lists of friends are judged by their content.
   * A new type without a case of its own falls under the last rule and stays hidden until it has
   * data.
   */
  private isNeeded({ type, data }: SocialSectionModel): boolean {
    const isOfferShown = this.incentivizedFbConnectUIStore.shouldShow;
    switch (type) {
      case SocialSectionType.Discover:
        return true;
      case SocialSectionType.TieredReferrals:
        return this.tieredReferralsStore.shouldShowTieredReferrals;
      case SocialSectionType.Referrals:
        return this.referralScreenStore.shouldShowReferrals;
      case SocialSectionType.IncentivizedFbConnect:
        return isOfferShown;
      case SocialSectionType.FacebookConnect:
        // Gives way to the incentivized offer, so the two never show together.
        return !this.loginStore.isLoggedInToFacebook && !isOfferShown;
      case SocialSectionType.NewGame:
        // Phones get this section in either orientation, tablets only in portrait.
        return !DeviceInfoService.usesTabletUI() || this.tabletUIStore.isPortrait;
      default:
        return data.length > 0;
    }
  }

  /**
   * The number travels with a text that says where it comes from. A further source for the badge
   * would be one more `addValue` before `create`.
   */
  @computed get badgeCount(): ExplainedValue<number> {
    const sum = new ExplainedNumberValueFactory();
    const value = this.userStore.playerFriends.newAndReactFriendsCount;
    sum.addValue({ value, explanation: 'Unseen new and reactivated friend(s)' });
    return sum.create();
  }

  /** Counts a press on the row that looks for a random opponent. */
  readonly handleSmartMatchPressed = (numGamesMatchMaking: number): void =>
    SocialTaxonomy.trackSmartMatchCellClick(numGamesMatchMaking);

  // Invitations

  @computed get inviteFriendEnabled(): boolean {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.InviteFriendDialog).getVariable('enabled');
  }

  /** Asks how to reach the friend. The ads stay away until the dialog has gone. */
  async showInviteFriendsShareFlow(entryPoint: InviteFriendsEntryPoint): Promise<void> {
    // A second call during a running flow returns at once and does not wait for the first one's
    // dialog.
    if (this.isInviting) return;
    // Set before the first `await`; any later, and two quick presses could both get past the check
    // above.
    this.isInviting = true;
    // Taken before loading, because the player may change while the dialogs are on their way. In
    // that case no dialog opens for the new player.
    const isSamePlayer = samePlayer();
    const { onDialogResult, onDialogShown } = this;
    try {
      const { InviteFriendDialog } = await loadDialogs();
      if (!isSamePlayer()) return;
      const inviteDialogParams = { entryPoint, onDialogResult, onDialogShown };
      this.inviteDialog = this.dialogUIStore.show(() => <InviteFriendDialog inviteDialogParams={inviteDialogParams} />);
      // Holds the flow open while the dialog is up. Without this wait, the `finally` block would
      // free the flag and bring the ads back at once.
      await this.inviteDialog.whenDismissed;
    } finally {
      // Reached on dismissal, on a change of player and on a failed import alike, so no outcome
      // can block later invitations.
      this.isInviting = false;
      nativeModule<RNAdsBridge>('RNAdsBridge')?.unhideAdsWithReason?.(kHidingReason);
    }
  }

  /**
   * Called by the dialog when it mounts, so ads are not hidden while it is still loading. Without
   * the native module or its method, nothing happens.
   */
  readonly onDialogShown = (): void => nativeModule<RNAdsBridge>('RNAdsBridge')?.hideAdsWithReason?.(kHidingReason);

  /** Android does not know whether something was sent: its players may go on inviting. */
  readonly onDialogResult = async (result: ShareResult): Promise<void> => {
    // A dismissed sheet leaves the dialog open, so the player can pick another channel.
    if (isAndroid() || result !== 'sharedAction') return;
    // Waits for the invitation dialog to go before the thanks are loaded and shown, so the two do
    // not lie on top of each other.
    await this.inviteDialog?.dismiss();
    const { InviteFriendSentDialog } = await loadDialogs();
    this.dialogUIStore.show(() => <InviteFriendSentDialog />);
  };

  /** A short link to a game with the player. `medium` is the way on which it is shared. Empty where none can be made. */
  readonly getInviteLink = (medium: string): Promise<string> =>
    this.dynamicLinkStore.generateShortUrl({
      analytics: { campaign: 'invite', medium, source: Platform.OS },
      parameters: {
        qv_action: DeepLinkAction.Game,
        qv_class: 'invite',
        qv_opponent_id: this.userStore.loggedInUser?.id,
        qv_phylum: 'dynamicLink',
      },
      social: { imageUrl: this.configStore.getString('LorimoInviteImageURL') },
    });

  /**
   * Waits for the store to be ready, since the switch is read from another store. With invitations
   * off, any link that arrives here gets the notice, whatever its screen; with them on, only the
   * `InviteFriend` screen opens the flow.
   */
  async executeDeepLink({ info }: DeepLinkInfo): Promise<void> {
    await this.whenInitialized;
    if (!this.inviteFriendEnabled) {
      const { InviteUnavailableDialog } = await loadDialogs();
      this.dialogUIStore.show(() => <InviteUnavailableDialog />);
    } else if (info.qv_screen === DeepLinkScreen.InviteFriend) {
      // Not awaited: the link counts as handled once the flow has begun, not when the player
      // closes the dialog.
      void this.showInviteFriendsShareFlow(InviteFriendsEntryPoint.Deeplink);
    }
  }
}

/**
 * Adds this store to the container's `Bound` interface by declaration merging; it exists for the
 * type checker only.
 */
declare module '@/core/container/Token' {
  interface Bound {
    SocialScreenStore: SocialScreenStore;
  }
}
