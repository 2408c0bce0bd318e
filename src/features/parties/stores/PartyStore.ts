import { action, computed, observable, runInAction, when } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { isLastingRefusal } from '@/net/request/isRefusal';
import type { RequestFailure } from '@/net/request/RequestFailure';
import type { PartyMoveNews, PartyRecord } from '../models/PartyRecord';
import { PartySession } from '../models/PartySession';
import { PartyUtils } from '../models/PartyUtils';
import { kDuelTeamSize, PartyMessageType, PartyState, type PartyType } from '../models/partyWords';
import { HeldParty } from './HeldParty';

/** What the server publishes to the members of a match. */
interface PartyMessage {
  readonly event: PartyMessageType;
  readonly data: PartyMoveNews;
}

/** How exactly the time until the next poll is kept. */
const kPollingResolution = kSecondInMillis / 2;

const { Cancelled, InProgress, SearchingForPlayers } = PartyState;
const isRunning = ({ current_state }: PartyRecord) =>
  current_state === SearchingForPlayers || current_state === InProgress;

/** Joins matches between teams and follows the one that the player is in, by messages and polls. */
export class PartyStore extends HeldParty {
  private session = new PartySession();
  /** Why the last match has ended here. */
  @observable accessor hasLeftElsewhere = false;
  /** The server has not answered yet. */
  @observable private accessor isPolling = false;
  /** A match that was only found may be played on another device: nothing here gives its place away. */
  private hasJoined = false;
  /** The last match is left before the next one is joined. */
  private leaving: Promise<void> | undefined;
  /** Settles when the server has answered. */
  private lastMove: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly partyService = inject(ServiceTypes.Party),
    private readonly whirraService = inject(ServiceTypes.Whirra),
    protected readonly loginStore = inject(DomainStoreTypes.Login),
    protected readonly loggingService = inject(ServiceTypes.Logging),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
  ) {
    super(DomainStoreTypes.Party);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    this.loginStore.beforeSignOut.add(() => this.leaveParty());
    void this.nonBlockingInit();
  }

  override forgetPlayer(): void {
    this.stopFollowingParty();
    this.session = new PartySession();
    this.partyUpdates = [];
  }

  /** Answers null when that failed, or when the player has left meanwhile. */
  async joinParty(partyType: PartyType): Promise<PartyRecord | null> {
    this.stopFollowingParty();
    const session = (this.session = new PartySession());
    const createType = PartyUtils.getCreateTypeForPartyType(partyType);
    try {
      await this.leaving;
      if (session.isOver) return null;
      const party = await this.partyService.joinAvailableParty(PartyUtils.getTeamSize(partyType), createType);
      if (!party) throw new Error('The server names no match');
      if (session.isOver) this.returnSeat(party);
      else this.followParty(party, session, true);
    } catch (error) {
      this.loggingService.warn('PartyStore joinParty', error);
      if (!session.isOver) this.stopFollowingParty();
    }
    return session === this.session ? this.party : null;
  }

  /** Gives the player's place away, unless the match is over. Never fails. */
  async leaveParty(): Promise<void> {
    const { party } = this;
    this.stopFollowingParty();
    if (party && isRunning(party) && this.hasJoined) await this.giveUpSeat(party);
  }

  /** Forgets the match on this device only: the player may return to it. */
  @action stopFollowingParty(): void {
    this.session.end();
    this.isPolling = false;
    this.clearParty();
  }

  /** Finds a duel that the app was closed in. */
  async nonBlockingInit(): Promise<void> {
    await this.userStore.whenLoggedInUser;
    await when(() => this.gameStore.hasFetchedGamesSinceColdLaunch, { name: 'PartyStore.nonBlockingInit' });
    if (this.gameStore.getActiveGames(game => game.isLightningDuel).length === 0) return;
    const pause = this.userStore.getUserLastActiveElapsedTime(this.playerId) ?? 0;
    if (pause < this.configStore.getNumber('PartiesActivePollingTime') * kSecondInMillis) await this.findDuel();
  }

  /** Follows a duel that the player is in, whoever knows of it: another device, or a server whose answer got lost. */
  async findDuel(): Promise<void> {
    const { party, playerId, session } = this;
    if (party && isRunning(party)) return this.fetchParty();
    try {
      // One that the player is just leaving would be found again.
      await this.leaving;
      const found = await this.partyService.fetchActivePartyForTeamSize(kDuelTeamSize);
      // Meanwhile the player may have begun another match, or another player have signed in.
      if (found && session === this.session && playerId === this.playerId)
        this.followParty(found, (this.session = new PartySession()), false);
    } catch (error) {
      this.loggingService.warn('PartyStore findDuel', error);
    }
  }

  /** In milliseconds; 0 while there is nothing to ask. */
  @computed get pollingRate(): number {
    const { party, partyGameStateModel } = this;
    if (partyGameStateModel?.state === SearchingForPlayers) return this.pollingRateLobby;
    if (partyGameStateModel?.state !== InProgress || !party) return 0;
    const isAlmostComplete = PartyUtils.isGameAlmostComplete(party, this.pollingSpeedupPointsRemaining, this.playerId);
    return isAlmostComplete ? this.pollingRateAlmostComplete : this.pollingRateInGame;
  }

  get pollingRateLobby(): number {
    return this.configStore.getNumber('PartiesLobbyPollingIntervalInMs');
  }
  get pollingRateInGame(): number {
    return this.configStore.getNumber('PartiesGamePollingIntervalInMs');
  }
  get pollingRateAlmostComplete(): number {
    return this.configStore.getNumber('PartiesFinalPollingIntervalInMs');
  }
  get pollingSpeedupPointsRemaining(): number {
    return this.configStore.getNumber('PartiesFinalPollingPointsRemaining');
  }

  /** A whole interval has passed without news, the player looks on, and no poll is on its way. */
  @computed get shouldPoll(): boolean {
    const isInFront = this.appLifeCycleStore.appState === ApplicationState.Active;
    if (this.pollingRate === 0 || this.isPolling || !isInFront) return false;
    return TimeUtils.serverNow(kPollingResolution) - this.lastUpdate >= this.pollingRate;
  }

  async fetchParty(): Promise<void> {
    const { party, session } = this;
    if (!party || this.isPolling) return;
    runInAction(() => (this.isPolling = true));
    this.logUpdate('polling...');
    const update = await this.partyService.getPartyData(party.id).catch((error: unknown) => {
      if (isLastingRefusal(error) && !session.isOver) this.endLeftParty(party);
      return undefined;
    });
    if (session.isOver) return;
    runInAction(() => {
      this.logUpdate(update ? 'polling update received' : 'polling update failed');
      if (update) this.handlePartyUpdated(update);
      // Also after a failure, and after an answer that came too late, the next poll waits.
      this.lastUpdate = TimeUtils.serverTime;
      this.isPolling = false;
    });
  }

  async fetchGameboardData(gameId: number): Promise<void> {
    const { session } = this;
    try {
      const [boardData] = (await this.partyService.getGameboardData(gameId)) ?? [];
      if (session.isOver) return;
      if (!boardData) throw new Error('The server has no board for the player');
      this.takeBoard(boardData);
    } catch (error) {
      this.loggingService.warn('PartyStore fetchGameboardData', error);
      if (!session.isOver) this.cancelParty();
    }
  }

  handlePartyUpdated(party: PartyRecord): void {
    if (!this.isNews(party)) return this.logUpdate('discarded party data as it is out of date');
    this.take(party);
    if (!isRunning(party)) this.session.end();
  }

  handleMovePlayed(news: PartyMoveNews): void {
    if (this.isNews(news.party)) this.takeMove(news);
    else this.logUpdate('discarded party data on move message as it is out of date');
  }

  /** The native screen's word for the server, after those before it. Answers null when it was not taken. */
  readonly sendMove = (payload: object): Promise<PartyRecord | null> => {
    const { session } = this;
    const sent = this.lastMove.then(() => (session.isOver ? null : this.deliverMove(payload, session)));
    this.lastMove = sent;
    return sent;
  };

  private async deliverMove(payload: object, session: PartySession): Promise<PartyRecord | null> {
    try {
      const answer = await this.partyService.sendMove(payload);
      if (answer && !session.isOver) this.handlePartyUpdated(answer.party);
      return answer?.party ?? null;
    } catch (error) {
      // The match has just ended: its last news are on their way.
      const isTooLate = (error as RequestFailure).response?.status === HttpStatusCodes.FailedDependency;
      if (!isTooLate && !session.isOver) await this.explainRefusal(session);
      return null;
    }
  }

  private async explainRefusal(session: PartySession): Promise<void> {
    runInAction(() => (this.isPolling = false));
    await this.fetchParty();
    if (!session.isOver) this.cancelParty();
  }

  readonly handleWhirraMessage = ({ event, data }: PartyMessage): void => {
    this.logUpdate(`whirra message received: ${event}`);
    switch (event) {
      case PartyMessageType.PartyMove:
        return this.handleMovePlayed(data);
      case PartyMessageType.PartyJoin:
      case PartyMessageType.PartyLeave:
      case PartyMessageType.PartyStart:
      case PartyMessageType.PartyFinish:
        return this.handlePartyUpdated(data.party);
      case PartyMessageType.PartyTimeout:
        return undefined;
      default:
        return this.loggingService.warn('PartyStore', 'Unhandled whirra message.');
    }
  };

  private isNews(party: PartyRecord): boolean {
    const isHeld = !this.session.isOver && party.id === this.party?.id;
    return isHeld && !PartyUtils.isPartyDataStale(this.party, party, this.playerId);
  }

  /** Listens before it takes the record: with that the match may be over at once. */
  private followParty(party: PartyRecord, session: PartySession, hasJoined: boolean): void {
    this.hasJoined = hasJoined;
    runInAction(() => {
      this.hasLeftElsewhere = false;
      this.partyUpdates = [];
      this.party = party;
    });
    this.lastMove = Promise.resolve();
    const { eventEmitterService, whirraService } = this;
    const type = WhirraCommandiPubType.hubixPartyMessage;
    eventEmitterService.addListener(HybridAppEvents.PartySendMove, this.sendMove);
    whirraService.registeriPubListener({
      object: this,
      type,
      onResponse: this.handleWhirraMessage,
      afterGap: () => this.fetchParty(),
    });
    session.hold(
      () => eventEmitterService.removeListener(HybridAppEvents.PartySendMove, this.sendMove),
      () => whirraService.unregisteriPubListenerObject(this, type),
      this.follow('shouldPoll', () => this.shouldPoll, this.pollWhenDue),
      this.follow('currentPlayerGameId', () => this.currentPlayerGameId, this.openBoard),
    );
    this.handlePartyUpdated(party);
  }

  private readonly pollWhenDue = (isDue: boolean): void => {
    if (isDue) void this.fetchParty();
  };

  private readonly openBoard = (gameId: number | undefined): void => {
    if (gameId === undefined) return;
    this.logUpdate(`player game id updated to: ${gameId}`);
    void this.fetchGameboardData(gameId);
  };

  /** The player cannot go on. Another one gets their place. */
  private cancelParty(): void {
    const { party } = this;
    if (!party) return;
    this.take({ ...party, current_state: Cancelled });
    this.session.end();
    if (this.hasJoined) void this.giveUpSeat(party);
  }

  /** The server no longer knows the player in it: they have given it up on another device. */
  private endLeftParty(party: PartyRecord): void {
    runInAction(() => {
      this.isPolling = false;
      this.hasLeftElsewhere = true;
      this.take({ ...party, current_state: Cancelled });
    });
    this.session.end();
  }

  /** The player has left before the server's answer came. A later join may have led to the same match. */
  private returnSeat(party: PartyRecord): void {
    if (this.session.isOver) void this.giveUpSeat(party);
  }

  private giveUpSeat({ id }: PartyRecord): Promise<void> {
    this.leaving = this.partyService
      .leaveParty(id)
      .catch((error: unknown) => this.loggingService.warn('PartyStore leaveParty', error));
    return this.leaving;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    PartyStore: PartyStore;
  }
}
