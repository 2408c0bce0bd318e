import { action, computed, observable, observableRef, runInAction, when } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import type {
  PartyGameModel,
  PartyGameStateModel,
  PartyModel,
  PartyMoveModel,
  PartyScoreModel,
  PartyTeamsModel,
  PartyTeamStatsModel,
} from '../models/partyModels';
import type { PartyPlayerRecord, PartyRecord, PartyStats } from '../models/PartyRecord';
import { PartySession } from '../models/PartySession';
import { medalsOf, statsOf } from '../models/partyStats';
import { PartyUtils } from '../models/PartyUtils';
import { kDuelTeamSize, type PartyMedal, PartyState, type PartyType } from '../models/partyWords';
import { PartyMoves } from './PartyMoves';
import { PartyNews } from './PartyNews';
import { PartyPolls } from './PartyPolls';
import { untilAnswered } from './untilAnswered';

/** Joins matches between teams and follows the one that the player is in, by messages and polls. */
export class PartyStore extends InjectableBase {
  readonly isDebugModeEnabled = true;
  @observableRef accessor party: PartyRecord | null = null;
  /** The server's time in milliseconds when the last news came, or the last poll ended. */
  @observable accessor lastUpdate = 0;

  // What the native screen shows
  @observableRef accessor partyModel: PartyModel | undefined;
  @observableRef accessor partyTeamsModel: PartyTeamsModel | undefined;
  @observableRef accessor partyScoreModel: PartyScoreModel | undefined;
  @observableRef accessor partyMoveModel: PartyMoveModel | undefined;
  @observableRef accessor partyTeamStatsModel: PartyTeamStatsModel | undefined;
  @observableRef accessor partyGameStateModel: PartyGameStateModel | undefined;
  @observableRef accessor partyGameModel: PartyGameModel | undefined;

  /** What has happened, for developers. */
  @observableRef accessor partyUpdates: readonly string[] = [];

  session = new PartySession();
  /** Why the last match has ended here. */
  @observable accessor hasLeftElsewhere = false;
  /** A match that was only found may be played on another device: nothing here gives its place away. */
  private hasJoined = false;
  /** The last match is left before the next one is joined. */
  private leaving: Promise<void> | undefined;
  private joining: Promise<PartyRecord | null> | undefined;

  private readonly news = new PartyNews(this);
  private readonly polls = new PartyPolls(this, this.news);
  private readonly moves = new PartyMoves(this, this.polls);

  constructor(
    private readonly partyService = inject(ServiceTypes.Party),
    private readonly whirraService = inject(ServiceTypes.Whirra),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly gameStore = inject(DomainStoreTypes.Game),
  ) {
    super(DomainStoreTypes.Party);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    this.loginStore.beforeSignOut.add(async () => {
      await this.leaveParty();
      // A seat that the server is still looking for is given up, too, and its tickets come back.
      await this.joining;
      await this.leaving;
    });
    void this.nonBlockingInit();
  }

  override forgetPlayer(): void {
    this.stopFollowingParty();
    this.session = new PartySession();
    this.partyUpdates = [];
  }

  /** Answers null when that failed, or when the player has left meanwhile. */
  joinParty(partyType: PartyType): Promise<PartyRecord | null> {
    return (this.joining = this.join(partyType));
  }

  private async join(partyType: PartyType): Promise<PartyRecord | null> {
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
    if (party && PartyUtils.isRunning(party) && this.hasJoined) await this.giveUpSeat(party);
  }

  /** Forgets the match on this device only: the player may return to it. */
  @action stopFollowingParty(): void {
    this.session.end();
    this.polls.forgetLast();
    this.party = null;
    this.lastUpdate = 0;
    this.partyModel = undefined;
    this.partyTeamsModel = undefined;
    this.partyScoreModel = undefined;
    this.partyMoveModel = undefined;
    this.partyTeamStatsModel = undefined;
    this.partyGameStateModel = undefined;
    this.partyGameModel = undefined;
  }

  /** Finds a duel that the app was closed in. */
  async nonBlockingInit(): Promise<void> {
    await this.userStore.whenLoggedInUser;
    await when(() => this.gameStore.hasFetchedGamesSinceColdLaunch, { name: 'PartyStore.nonBlockingInit' });
    if (this.gameStore.getActiveGames(game => game.isLightningDuel).length === 0) return;
    const pause = this.userStore.getUserLastActiveElapsedTime(this.playerId) ?? 0;
    if (pause < this.configStore.getNumber('PartiesActivePollingTime') * kSecondInMillis) await this.findDuel();
  }

  /** Follows a duel that the player is in, also one that only another device knows of, or the server after a lost answer. */
  async findDuel(): Promise<void> {
    const { party, session } = this;
    const isSamePlayer = samePlayer();
    if (party && PartyUtils.isRunning(party)) return this.fetchParty();
    try {
      // One that the player is just leaving would be found again.
      await this.leaving;
      const found = await this.partyService.fetchActivePartyForTeamSize(kDuelTeamSize);
      // Meanwhile the player may have begun another match, or another player have signed in.
      if (found && session === this.session && isSamePlayer())
        this.followParty(found, (this.session = new PartySession()), false);
    } catch (error) {
      this.loggingService.warn('PartyStore findDuel', error);
    }
  }

  // The players

  get playerId(): number {
    return this.loginStore.currentUserId ?? 0;
  }

  @computed get currentPlayerModel(): PartyPlayerRecord | null {
    const members = this.party?.participants?.flatMap(team => team.members ?? []);
    return members?.find(({ id }) => id === this.playerId) ?? null;
  }

  @computed get currentPlayerGameId(): number | undefined {
    return this.currentPlayerModel?.game_id ?? undefined;
  }

  isTeamMember(userId: number): boolean {
    const teamIdOf = (id: number) => this.party && PartyUtils.getPlayersTeamId(this.party, id);
    return teamIdOf(userId) != null && teamIdOf(userId) === teamIdOf(this.playerId);
  }

  getPlayerStats(userId: number): PartyStats | undefined {
    return statsOf(this.party, userId);
  }

  getMedalsForUser(userId: number): readonly PartyMedal[] {
    return medalsOf(this.party, userId);
  }

  // The server's news

  /** In milliseconds; 0 while there is nothing to ask. */
  get pollingRate(): number {
    return this.polls.pollingRate;
  }
  get shouldPoll(): boolean {
    return this.polls.shouldPoll;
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

  async fetchGameboardData(gameId: number): Promise<void> {
    const { session } = this;
    try {
      const answer = await untilAnswered(session, () => this.partyService.getGameboardData(gameId));
      const [boardData] = answer ?? [];
      if (session.isOver) return;
      if (!boardData) throw new Error('The server has no board for the player');
      this.news.takeBoard(boardData);
    } catch (error) {
      this.loggingService.warn('PartyStore fetchGameboardData', error);
      if (!session.isOver) this.cancelParty();
    }
  }

  readonly fetchParty = this.polls.fetchParty;
  /** In any order: what is older than the known is left out. */
  readonly handleWhirraMessage = this.news.handleWhirraMessage;
  readonly handlePartyUpdated = this.news.handlePartyUpdated;
  readonly handleMovePlayed = this.news.handleMovePlayed;
  /** The native screen's word for the server. Answers null when it was not taken. */
  readonly sendMove = this.moves.sendMove;

  /** Listens before it takes the record: with that the match may be over at once. */
  private followParty(party: PartyRecord, session: PartySession, hasJoined: boolean): void {
    this.hasJoined = hasJoined;
    runInAction(() => {
      this.hasLeftElsewhere = false;
      this.partyUpdates = [];
      this.party = party;
    });
    this.moves.begin();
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
    this.news.log(`player game id updated to: ${gameId}`);
    void this.fetchGameboardData(gameId);
  };

  /** The player cannot go on. Another one gets their place. */
  cancelParty(): void {
    const { party } = this;
    if (!party) return;
    this.news.take({ ...party, current_state: PartyState.Cancelled });
    this.session.end();
    if (this.hasJoined) void this.giveUpSeat(party);
  }

  /** The server no longer knows the player in it: they have given it up on another device. */
  endLeftParty(party: PartyRecord): void {
    runInAction(() => {
      this.polls.forgetLast();
      this.hasLeftElsewhere = true;
      this.news.take({ ...party, current_state: PartyState.Cancelled });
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

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.PartySendMove]: [move: object];
  }
}
