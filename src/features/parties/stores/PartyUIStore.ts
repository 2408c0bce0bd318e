import { observable, reaction, runInAction } from 'mobx';
import { GameType } from '@/core/bridge/GameType';
import { GameUIState } from '@/core/bridge/GameUIState';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { loadedWithTexts } from '@/core/text/translations';
import { DialogType, showPlayerCards } from '@/features/discover';
import { SourceType, UserGroup, type UserModel } from '@/features/players';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { hasLeft } from '@/ui/loading/hasLeft';
import type { PartyPlayerModel } from '../models/partyModels';
import type { PartyRecord } from '../models/PartyRecord';
import { PartySession } from '../models/PartySession';
import { PartyUtils } from '../models/PartyUtils';
import { PartyState, PartyType } from '../models/partyWords';
import { PartyFeatureTaxonomy, PartyTaxonomy } from '../PartyTaxonomy';
import { partyBridge } from '../RNPartyBridge';
import { MirroredParty } from './MirroredParty';

export enum JoinPartyResult {
  /** Not joined: switched off, refused, or the player has left meanwhile. */
  Fail,
  /** The player did not want to return to a running match. */
  RejoinDenied,
  /** Back in a running match. */
  Rejoin,
  /** In a match without points so far. */
  New,
}

/** The native screen shows its lobby for so long before it hears how the match stands. */
const kMirroringDelay = 400;

const { createGameFail } = PartyFeatureTaxonomy;
const lightningGames: readonly (GameType | undefined)[] = [GameType.LightningRound, GameType.LightningDuel];

const partyDialogs = () => loadedWithTexts(import('../dialogs/partyDialogs'));

/** Brings the player into matches between teams, and out of them. */
export class PartyUIStore extends MirroredParty {
  /** Of the match that was joined last. */
  @observable accessor partyType: PartyType | undefined;
  private session = new PartySession();
  private joining: Promise<JoinPartyResult> | undefined;
  /** The player has agreed to leave it for a game that is still to open. */
  private givenUp: PartySession | undefined;
  private isTellingOffline = false;

  constructor(
    protected readonly partyStore = inject(DomainStoreTypes.Party),
    protected readonly loggingService = inject(ServiceTypes.Logging),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
  ) {
    super(ScreenStoreTypes.Party);
    const stores = [partyStore, loginStore, optimizationStore, navigationService, connectivityStore, userStore];
    this.awaitDependenciesAndInit([...stores, gameboardStore]);
  }

  override async init(): Promise<void> {
    const { eventEmitterService } = this;
    eventEmitterService.addListener(HybridAppEvents.PartyRematch, this.rematch);
    eventEmitterService.addListener(HybridAppEvents.PartyLeave, this.handleLeaveParty);
    eventEmitterService.addListener(HybridAppEvents.PartyShowProfileCards, this.showProfileCards);
    // The mirroring ends with the match, but its end page still offers another one. That needs the network, too.
    reaction(() => this.isOffline && this.isOnEndPage, this.handleConnectivityChange, {
      name: 'PartyUIStore.isOfflineOnEndPage',
    });
  }

  override forgetPlayer(): void {
    this.endSession();
    this.session = new PartySession();
    this.partyType = undefined;
    this.isRejoin = false;
  }

  /** Calls that come while a match is being joined get the same match. */
  joinParty(partyType: PartyType, isRematch = false): Promise<JoinPartyResult> {
    if (this.joining) return this.joining;
    const joining = this.join(partyType, isRematch).finally(() => {
      if (this.joining === joining) this.joining = undefined;
    });
    this.joining = joining;
    return joining;
  }

  leaveParty(): void {
    this.endSession();
    void this.partyStore.leaveParty();
  }

  /** A game takes the place of the match on the board: while that is running, the player is asked once. */
  mayLeaveForGame(): true | Promise<boolean> {
    const isPlaying =
      this.partyStore.party?.current_state === PartyState.InProgress && this.navigationService.isOnGameboard;
    return !isPlaying || this.session === this.givenUp || this.askToLeave();
  }

  /** A link never takes a player away from a game. */
  async executeDeepLink({ info }: DeepLinkInfo): Promise<void> {
    await this.whenInitialized;
    const isPlaying = this.navigationService.isOnGameboard || this.gameboardStore.isAttachedToGameboard;
    if (info.qv_screen === DeepLinkScreen.TvT && !isPlaying) await this.joinParty(PartyType.LightningRound);
  }

  readonly rematch = (): void => {
    if (this.partyType !== undefined) void this.joinParty(this.partyType, true);
  };

  readonly handleLeaveParty = (): void => this.leaveParty();

  /** The player's whole team, the best first. */
  readonly showProfileCards = async (userId: number): Promise<void> => {
    const { party, partyTeamsModel } = this.partyStore;
    const teamId = party ? PartyUtils.getPlayersTeamId(party, userId) : undefined;
    const team = partyTeamsModel?.participants.find(({ id }) => id === teamId);
    if (!team) return;
    const pointsOf = ({ id }: PartyPlayerModel) => this.partyStore.getPlayerStats(id)?.points ?? 0;
    const members = team.members.toSorted((a, b) => pointsOf(b) - pointsOf(a));
    await showPlayerCards({
      users: members.map(member => this.userOf(member)),
      initialCardIndex: members.findIndex(({ id }) => id === userId),
      type: DialogType.Party,
    });
  };

  readonly onAttachedToGameboard = (): void => {
    const { session } = this;
    this.stopWaitingForGameboard();
    this.sendInitialData();
    if (this.isRejoin) return this.listenToPartyUpdates(session);
    const timer = setTimeout(() => this.listenToPartyUpdates(session), kMirroringDelay);
    session.hold(() => clearTimeout(timer));
    return undefined;
  };

  private async join(partyType: PartyType, isRematch: boolean): Promise<JoinPartyResult> {
    this.session.end();
    const session = (this.session = new PartySession());
    if (this.qualityOfService.getVariable('tvt_show_unavailable_dialog')) {
      void this.showServiceUnavailableDialog(partyType);
      return JoinPartyResult.Fail;
    }
    const { showLoading } = await partyDialogs();
    const loading = isRematch || session.isOver ? undefined : showLoading();
    void loading?.whenDismissed.then(() => hasLeft(loading) && session === this.session && this.leaveParty());
    try {
      const party = session.isOver ? null : await this.partyStore.joinParty(partyType);
      if (session.isOver) return JoinPartyResult.Fail;
      if (!party) {
        void this.showErrorDialog('Error due to failure in joining a party', partyType, createGameFail);
        return JoinPartyResult.Fail;
      }
      const isRejoin = this.hasPoints(party);
      runInAction(() => (this.isRejoin = isRejoin));
      const isWanted = !isRejoin || this.partyStore.partyModel?.isDuel || (await this.isRejoinWanted(partyType));
      if (session.isOver) return JoinPartyResult.Fail;
      if (!isWanted) return this.declineRejoin();
      // The native screen finds its place among the script's, not in a dialog that is on its way out.
      await loading?.dismiss();
      if (session.isOver) return JoinPartyResult.Fail;
      runInAction(() => (this.partyType = partyType));
      this.open(session, isRematch);
      return isRejoin ? JoinPartyResult.Rejoin : JoinPartyResult.New;
    } finally {
      void loading?.dismiss();
    }
  }

  private async askToLeave(): Promise<boolean> {
    const { session } = this;
    const { askToLeave } = await partyDialogs();
    const isLeaving = await askToLeave();
    if (isLeaving) this.givenUp = session;
    return isLeaving;
  }

  private get qualityOfService() {
    return this.optimizationStore.getOptimization(WarmLaunchOptimizations.QualityOfService);
  }

  private hasPoints(party: PartyRecord): boolean {
    const userId = this.loginStore.currentUserId;
    if (party.current_state !== PartyState.InProgress || userId === null) return false;
    const own = PartyUtils.getPlayersTeamScore(party, userId) ?? 0;
    return own + (PartyUtils.getOpposingTeamScore(party, userId) ?? 0) > 0;
  }

  private async isRejoinWanted(partyType: PartyType): Promise<boolean> {
    const { askToRejoin } = await partyDialogs();
    PartyTaxonomy.trackRejoinDialogView(partyType);
    const isWanted = await askToRejoin();
    PartyTaxonomy.trackRejoinDialogDismiss(partyType, isWanted);
    return isWanted;
  }

  /** The match goes on without a word to the server: the player may still return to it. */
  private declineRejoin(): JoinPartyResult {
    this.partyStore.stopFollowingParty();
    this.session.end();
    return JoinPartyResult.RejoinDenied;
  }

  private open(session: PartySession, isRematch: boolean): void {
    const bridge = partyBridge();
    bridge?.reset?.();
    this.sendInitialData();
    // The screen is still up.
    if (isRematch) return this.onAttachedToGameboard();
    if (this.partyStore.partyModel?.isDuel) bridge?.activateDuel?.();
    else bridge?.activateCoopGame?.();
    this.eventEmitterService.addListener(HybridAppEvents.PartyGameboardAttached, this.onAttachedToGameboard);
    session.hold(this.stopWaitingForGameboard);
    bridge?.navigateToPartyGame?.();
    return undefined;
  }

  private readonly stopWaitingForGameboard = (): void =>
    this.eventEmitterService.removeListener(HybridAppEvents.PartyGameboardAttached, this.onAttachedToGameboard);

  private userOf({ id, name }: PartyPlayerModel): UserModel {
    const user = this.userStore.getOrAddUser(id, UserGroup.Party);
    runInAction(() => {
      // Friends and opponents keep the name that the app knows them by.
      user.name ||= name;
      user.source_set = SourceType.Party;
    });
    return user;
  }

  // The ends of a match

  protected get isOffline(): boolean {
    return !this.connectivityStore.isOnline;
  }

  private get isOnEndPage(): boolean {
    const { gameState, gameType } = this.gameboardStore.gameUIState ?? {};
    return this.navigationService.isOnGameboard && gameState === GameUIState.EOG && lightningGames.includes(gameType);
  }

  protected handleEnd(state: PartyState): void {
    this.session.end();
    if (state !== PartyState.Cancelled) return;
    if (this.partyStore.hasLeftElsewhere) void this.tellThatPlayerHasLeft();
    else void this.showErrorDialog('Error due to cancelled party state');
  }

  protected readonly handleConnectivityChange = (isOffline: boolean): void => {
    if (isOffline) void this.handleConnectivityLost();
  };

  /** Both the match and its end page may notice. */
  private async handleConnectivityLost(): Promise<void> {
    if (this.isTellingOffline) return;
    this.isTellingOffline = true;
    const { partyType } = this;
    try {
      this.leaveParty();
      const { tellOffline } = await partyDialogs();
      PartyTaxonomy.trackOfflineDialogView(partyType);
      await this.leadHomeAfter(tellOffline(), () => PartyTaxonomy.trackOfflineDialogDismissed(partyType));
    } finally {
      this.isTellingOffline = false;
    }
  }

  private async tellThatPlayerHasLeft(): Promise<void> {
    const { tellThatPlayerHasLeft } = await partyDialogs();
    await this.leadHomeAfter(tellThatPlayerHasLeft());
  }

  private async showServiceUnavailableDialog(partyType: PartyType): Promise<void> {
    const { tellUnavailable } = await partyDialogs();
    const title = this.qualityOfService.getVariable('tvt_unavailable_dialog_title');
    const description = this.qualityOfService.getVariable('tvt_unavailable_dialog_description');
    PartyTaxonomy.trackErrorDialogView(partyType);
    await this.leadHomeAfter(tellUnavailable(title, description), () =>
      PartyTaxonomy.trackErrorDialogDismiss(partyType),
    );
  }

  private async showErrorDialog(debugText: string, partyType = this.partyType, failure?: string): Promise<void> {
    const { tellFailure } = await partyDialogs();
    PartyTaxonomy.trackErrorDialogView(partyType, failure);
    const dialog = tellFailure(`${debugText} \nTaxonomy: ${failure ?? 'not specified'}`);
    await this.leadHomeAfter(dialog, () => PartyTaxonomy.trackErrorDialogDismiss(partyType, failure));
  }

  /** Unless the player has gone somewhere else by then. */
  private async leadHomeAfter(dialog: Promise<void>, onClose?: () => void): Promise<void> {
    const { gameboardStore, navigationService, session } = this;
    const { currentRoute } = navigationService;
    const { attachedGameId } = gameboardStore;
    await dialog;
    onClose?.();
    const isStillThere =
      session === this.session &&
      currentRoute === navigationService.currentRoute &&
      attachedGameId === gameboardStore.attachedGameId;
    if (isStillThere) await navigationService.navigate({ routeName: NavigationRouteName.GameList });
  }

  private endSession(): void {
    this.session.end();
    this.joining = undefined;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    PartyUIStore: PartyUIStore;
  }
}
