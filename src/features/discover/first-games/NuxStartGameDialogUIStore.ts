import { action, compareShallow, computed, observable, observableRef, runInAction, when } from 'mobx';
import type { GameCreateType } from '@/core/bridge/GameCreateType';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { raw, serialisable } from '@/core/model';
import { kSecondInMillis, kWeekInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { UserModel } from '@/features/players';
import { RequestFailure } from '@/net/request/RequestFailure';

const kMostUsers = 5;

/** The popups do not wait longer for an answer. */
const kPatience = 1.5 * kSecondInMillis;

/** By its name the dialog is found on the stack. */
export const kNuxStartGameDialog = 'NuxStartGameDialog';

/** By whom a new player was invited, and how the game with them is to begin. */
interface Invitation {
  readonly inviterId: number;
  readonly inviteType: GameCreateType;
}

/** The dialog that suggests a new player's first opponents: to whom it shows, and what it holds. */
export class NuxStartGameDialogUIStore extends InjectableBase {
  readonly preselectNumber = 3;
  @observable accessor hasTrackedDialogViewed = false;
  /** Whoever becomes known while the dialog is up would push the others down under the player's finger. */
  @observableRef private accessor offered: readonly UserModel[] | undefined;
  /** The moment of the dialog has passed without it. */
  private isDeclined = false;
  /** The player has chosen, or does not want to. */
  @serialisable() @observable accessor isFinished = false;
  @serialisable(raw()) @observableRef accessor invitation: Invitation | undefined;

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly discoverStore = inject(DomainStoreTypes.Discover),
    private readonly popupEventsStore = inject(DomainStoreTypes.PopupEvents),
  ) {
    super(ScreenStoreTypes.NuxStartGameDialog);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  override forgetPlayer(): void {
    this.hasTrackedDialogViewed = false;
    this.isDeclined = false;
    this.offered = undefined;
  }

  buildLocalData(): { readonly isFinished: boolean } {
    return { isFinished: this.isFinished };
  }

  @action mergeStorageBlobWithLocal(part: { readonly isFinished?: boolean }): void {
    this.isFinished = part.isFinished ?? false;
  }

  /** For players of the first days who have never begun a game with a person. */
  get enabled(): boolean {
    const { loggedInUser } = this.userStore;
    if (this.isFinished || this.isDeclined || !this.popupEventsStore.isRNPopupEventsEnabled) return false;
    const isNew = loggedInUser !== null && TimeUtils.serverTime - loggedInUser.startDate.getTime() < kWeekInMillis;
    return isNew && !this.gameStore.games.some(game => game.isPvp);
  }

  /** The friend who has invited the player comes first. */
  @computed({ equals: compareShallow }) get users(): readonly UserModel[] {
    const users = [this.invitationData?.inviter, ...(this.offered ?? this.suggested)];
    return [...new Set(users.flatMap(user => user ?? []))].slice(0, kMostUsers);
  }

  private get suggested(): readonly UserModel[] {
    const { partner } = this;
    return [...(partner ? [partner] : []), ...this.discoverStore.discoverUsers];
  }
  private get partner(): UserModel | undefined {
    return DependencyContainer.find(DomainStoreTypes.PracticePartners)?.nextBotUser;
  }

  /** The practice partner's name has come while the dialog is up. */
  get hasLatecomer(): boolean {
    const isMissing = !this.offered?.some(user => user.isPracticePartnerBot);
    return this.offered !== undefined && this.partner !== undefined && isMissing;
  }
  /** They take the last place, unless the player has chosen somebody there. */
  readonly admitLatecomer = action((chosen: readonly UserModel[]): void => {
    const isTaken = chosen.includes(this.users[kMostUsers - 1]!);
    if (this.hasLatecomer && !isTaken) this.offered = [...this.users.slice(0, kMostUsers - 1), this.partner!];
  });

  /** There are no suggestions, and none will come. */
  get hasNobody(): boolean {
    return this.users.length === 0 && this.discoverStore.hasFetchedDiscoveredCandidates;
  }

  /** Not before the first games are over: they come before whatever is offered. */
  get showFbConnect(): boolean {
    return !this.loginStore.isLoggedInToFacebook && !this.gameStore.isBeginner;
  }

  get invitationData(): { readonly inviter: UserModel; readonly inviteType: GameCreateType } | undefined {
    const inviter = this.invitation && this.userStore.getUser(this.invitation.inviterId);
    return inviter && { inviter, inviteType: this.invitation!.inviteType };
  }

  @action onTrackDialogViewed(): void {
    this.hasTrackedDialogViewed = true;
  }

  /** Never fails: the game can begin without the inviter's record. */
  async setInvitationData(inviterId: number, inviteType: GameCreateType): Promise<void> {
    runInAction(() => (this.invitation = { inviterId, inviteType }));
    await this.findInviter();
  }

  private async findInviter(): Promise<void> {
    if (!this.invitation || this.invitationData) return;
    try {
      await this.userStore.findUserByHubixId(this.invitation.inviterId);
    } catch (error) {
      this.loggingService.warn('NuxStartGameDialog findInviter', error);
    }
  }

  isDialogDisplaying(): boolean {
    return this.dialogUIStore.dialogsOnScreen.some(({ requestParams }) => requestParams.name === kNuxStartGameDialog);
  }

  /** Asked when the popup's moment has come. Where the dialog does not show, an invitation is followed at once. */
  async shouldShow(): Promise<boolean> {
    const partners = DependencyContainer.find(DomainStoreTypes.PracticePartners);
    const isKnown = () =>
      this.gameStore.hasFetchedGamesSinceInstall &&
      this.discoverStore.hasFetchedDiscoveredCandidates &&
      !partners?.isNextBotLoading;
    await promiseWithTimeout(Promise.all([this.findInviter(), when(isKnown)]), kPatience);
    if (this.discoverStore.hasFetchedDiscoveredCandidates) runInAction(() => (this.offered = this.suggested));
    const shows = this.enabled && !this.hasNobody;
    this.isDeclined = !shows;
    if (!shows) void this.playWithInviter();
    return shows;
  }

  /** The player has chosen these. Where the game with the inviter alone has failed, the next start begins it. */
  @action finish(opponentIds: readonly number[] = []): void {
    this.isFinished = true;
    if (this.invitation && !opponentIds.includes(this.invitation.inviterId)) this.invitation = undefined;
  }

  /**
   * Begins one game for an invitation, also when the inviter begins it at the same time. The game does not open.
   * Without an answer the next start asks again.
   */
  async playWithInviter(): Promise<void> {
    const { invitation } = this;
    const isSamePlayer = samePlayer();
    runInAction(() => (this.invitation = undefined));
    if (!invitation || this.gameStore.games.some(({ opponent }) => opponent?.id === invitation.inviterId)) return;
    try {
      await this.gameStore.createStandardGame(invitation.inviterId, invitation.inviteType);
    } catch (error) {
      this.loggingService.warn('NuxStartGameDialog createGame failed', error);
      const isUnanswered = error instanceof RequestFailure && error.status === undefined;
      if (isUnanswered && isSamePlayer()) runInAction(() => (this.invitation ??= invitation));
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    NuxStartGameDialogUIStore: NuxStartGameDialogUIStore;
  }
}
