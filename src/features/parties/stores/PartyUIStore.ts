import { reaction, runInAction } from 'mobx';
import { GameType } from '@/core/bridge/GameType';
import { GameUIState } from '@/core/bridge/GameUIState';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { NavigationEvent } from '@/core/events/NavigationEvent';
import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { loadedWithTexts } from '@/core/text/translations';
import { DialogType, showPlayerCards } from '@/features/discover';
import { SourceType, UserGroup, type UserModel } from '@/features/players';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { hasLeft } from '@/ui/loading/hasLeft';
import type { PartyPlayerModel } from '../models/partyModels';
import type { PartyRecord } from '../models/PartyRecord';
import { PartySession } from '../models/PartySession';
import { PartyUtils } from '../models/PartyUtils';
import { PartyState, PartyType } from '../models/partyWords';
import { PartyFeatureTaxonomy, PartyTaxonomy } from '../PartyTaxonomy';
import { partyBridge } from '../RNPartyBridge';
import { PartyFarewells } from './PartyFarewells';
import { PartyMirror } from './PartyMirror';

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

/** How long the native screen shows its lobby before it hears how the match stands. */
const kMirroringDelay = 400;

const { createGameFail } = PartyFeatureTaxonomy;
const lightningGames: readonly (GameType | undefined)[] = [GameType.LightningRound, GameType.LightningDuel];

const partyDialogs = () => loadedWithTexts(import('../dialogs/partyDialogs'));

/** Brings the player into matches between teams, and out of them. */
export class PartyUIStore extends InjectableBase {
  session = new PartySession();
  private readonly mirror = new PartyMirror(state => this.handleEnd(state));
  private readonly farewells = new PartyFarewells(this);

  constructor(
    private readonly partyStore = inject(DomainStoreTypes.Party),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
  ) {
    super(ScreenStoreTypes.Party);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    const { eventEmitterService } = this;
    // Who signs out waits for no match, and hears of none that fails.
    this.loginStore.beforeSignOut.add(async () => this.session.end());
    eventEmitterService.addListener(HybridAppEvents.PartyRematch, this.rematch);
    eventEmitterService.addListener(HybridAppEvents.PartyLeave, this.handleLeaveParty);
    eventEmitterService.addListener(HybridAppEvents.PartyShowProfileCards, this.showProfileCards);
    eventEmitterService.addListener(NavigationEvent.LeaveGameboard, this.keepPlace);
    // The mirroring ends with the match, but its end page still offers another one. That needs the network, too.
    reaction(() => this.isOffline && this.isOnEndPage, this.handleConnectivityChange, {
      name: 'PartyUIStore.isOfflineOnEndPage',
    });
  }

  override forgetPlayer(): void {
    this.session.end();
    this.session = new PartySession();
  }

  get partyType(): PartyType | undefined {
    return this.session.partyType;
  }

  get isRejoin(): boolean {
    return this.session.isRejoin;
  }

  /** Calls that come while a match is being joined get the same match. */
  joinParty(partyType: PartyType, isRematch = false): Promise<JoinPartyResult> {
    if (this.session.joining) return this.session.joining;
    const session = (this.session = this.session.next());
    session.joining = this.join(session, partyType, isRematch).finally(() => (session.joining = undefined));
    return session.joining;
  }

  leaveParty(): void {
    this.session.end();
    void this.partyStore.leaveParty();
  }

  /** The player leaves the screen, and keeps their place. */
  pauseParty(): void {
    this.session.isPaused = true;
    this.session.end();
  }

  /** A link or a notice leads elsewhere: the match goes on when the player returns. */
  private readonly keepPlace = (): void => {
    if (this.isMatchRunning() && !this.session.isGivenUp) this.pauseParty();
  };

  /** A game takes the place of the match on the board: while that is running, the player is asked once. */
  mayLeaveForGame(): true | Promise<boolean> {
    const isPlaying = this.isMatchRunning() && this.navigationService.isOnGameboard;
    const { isGivenUp, isPaused } = this.session;
    return !isPlaying || isGivenUp || isPaused || this.askToLeave();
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

  /** The native screen says so whenever it closes. */
  readonly handleLeaveParty = (): void => {
    if (!this.session.isPaused) this.leaveParty();
  };

  /** The player's whole team, the best first. */
  readonly showProfileCards = async (userId: number): Promise<void> => {
    const { party, partyTeamsModel } = this.partyStore;
    const teamId = party ? PartyUtils.getPlayersTeamId(party, userId) : undefined;
    const team = partyTeamsModel?.participants.find(({ id }) => id === teamId);
    if (!team) return;
    const pointsOf = ({ id }: PartyPlayerModel) => this.partyStore.getPlayerStats(id)?.points ?? 0;
    const members = team.members
      .filter(({ id }) => !this.userStore.getUser(id)?.isBlockedUser)
      .toSorted((a, b) => pointsOf(b) - pointsOf(a));
    if (members.every(({ id }) => id !== userId)) return;
    await showPlayerCards({
      users: members.map(member => this.userOf(member)),
      initialCardIndex: members.findIndex(({ id }) => id === userId),
      type: DialogType.Party,
    });
  };

  readonly onAttachedToGameboard = (): void => {
    const { session } = this;
    this.stopWaitingForGameboard();
    this.mirror.sendInitialData(this.isRejoin);
    if (this.isRejoin) return this.listen(session);
    const timer = setTimeout(() => this.listen(session), kMirroringDelay);
    session.hold(() => clearTimeout(timer));
    return undefined;
  };

  private listen(session: PartySession): void {
    this.mirror.listenToPartyUpdates(session);
    // What the mirror tells first may end the match.
    if (session.isOver) return;
    session.hold(this.follow('handleConnectivityChange', () => this.isOffline, this.handleConnectivityChange));
  }

  private async join(session: PartySession, partyType: PartyType, isRematch: boolean): Promise<JoinPartyResult> {
    if (this.qualityOfService.getVariable('tvt_show_unavailable_dialog')) {
      void this.farewells.showServiceUnavailableDialog(partyType);
      return JoinPartyResult.Fail;
    }
    const { showLoading } = await partyDialogs();
    const loading = isRematch || session.isOver ? undefined : showLoading();
    void loading?.whenDismissed.then(() => hasLeft(loading) && session === this.session && this.leaveParty());
    try {
      const party = session.isOver ? null : await this.partyStore.joinParty(partyType);
      if (session.isOver) return JoinPartyResult.Fail;
      if (!party) {
        void this.farewells.showErrorDialog('Error due to failure in joining a party', partyType, createGameFail);
        return JoinPartyResult.Fail;
      }
      const isRejoin = (session.isRejoin = this.hasPoints(party));
      const isWanted = !isRejoin || this.partyStore.partyModel?.isDuel || (await this.isRejoinWanted(partyType));
      if (session.isOver) return JoinPartyResult.Fail;
      if (!isWanted) return this.declineRejoin();
      // The native screen finds its place among the script's, not in a dialog that is on its way out.
      await loading?.dismiss();
      if (session.isOver) return JoinPartyResult.Fail;
      session.partyType = partyType;
      this.open(session, isRematch);
      return isRejoin ? JoinPartyResult.Rejoin : JoinPartyResult.New;
    } finally {
      void loading?.dismiss();
    }
  }

  private readonly isMatchRunning = () => this.partyStore.party?.current_state === PartyState.InProgress;

  private async askToLeave(): Promise<boolean> {
    const { session } = this;
    const { askToLeave } = await partyDialogs();
    const isLeaving = await askToLeave(() => !this.isMatchRunning());
    session.isGivenUp ||= isLeaving;
    return isLeaving;
  }

  get qualityOfService() {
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
    this.mirror.sendInitialData(this.isRejoin);
    // The screen is still up.
    if (isRematch) return this.onAttachedToGameboard();
    if (this.partyStore.partyModel?.isDuel) bridge?.activateDuel?.();
    else bridge?.activateCoopGame?.();
    this.eventEmitterService.addListener(HybridAppEvents.PartyGameboardAttached, this.onAttachedToGameboard);
    session.hold(this.stopWaitingForGameboard);
    bridge?.navigateToPartyGame?.();
    this.navigationService.uncoverGameboard();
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

  private get isOffline(): boolean {
    return !this.connectivityStore.isOnline;
  }

  get isOnEndPage(): boolean {
    const { gameState, gameType } = this.gameboardStore.gameUIState ?? {};
    return this.navigationService.isOnGameboard && gameState === GameUIState.EOG && lightningGames.includes(gameType);
  }

  private handleEnd(state: PartyState): void {
    this.session.end();
    if (state !== PartyState.Cancelled) return;
    if (this.partyStore.hasLeftElsewhere) void this.farewells.tellThatPlayerHasLeft();
    else void this.farewells.showErrorDialog('Error due to cancelled party state');
  }

  private readonly handleConnectivityChange = (isOffline: boolean): void => {
    if (isOffline) void this.farewells.handleConnectivityLost();
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    PartyUIStore: PartyUIStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.PartyShowProfileCards]: [userId: number];
  }
}
