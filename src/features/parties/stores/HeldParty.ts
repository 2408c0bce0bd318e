import { action, compareStructural, computed, observable, observableRef } from 'mobx';
import { InjectableBase } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { LoggingService } from '@/core/logging/LoggingService';
import type { LoginStore } from '@/net/login/LoginStore';
import {
  PartyGameModel,
  PartyGameStateModel,
  PartyModel,
  PartyMoveModel,
  PartyScoreModel,
  PartyTeamsModel,
  PartyTeamStatsModel,
} from '../models/partyModels';
import type { PartyMoveNews, PartyPlayerRecord, PartyRecord, PartyStats } from '../models/PartyRecord';
import { PartyUtils } from '../models/PartyUtils';
import { PartyMedal, PartyState } from '../models/partyWords';

const kLogLength = 200;

/** Each medal with what it is won by. */
const medals: readonly (readonly [PartyMedal, keyof PartyStats])[] = [
  [PartyMedal.HighestTotalScore, 'points'],
  [PartyMedal.MostWordsPlayed, 'words'],
  [PartyMedal.TopScoringWord, 'top_score'],
];

/** The match that the player is in, and what the native screen shows of it. */
export abstract class HeldParty extends InjectableBase {
  readonly isDebugModeEnabled = true;
  @observableRef accessor party: PartyRecord | null = null;
  /** The server's time in milliseconds when the last news came, or the last poll ended. */
  @observable accessor lastUpdate = 0;

  // Replaced only when their content is new: the native screen hears of each change.
  @observableRef accessor partyModel: PartyModel | undefined;
  @observableRef accessor partyTeamsModel: PartyTeamsModel | undefined;
  @observableRef accessor partyScoreModel: PartyScoreModel | undefined;
  @observableRef accessor partyMoveModel: PartyMoveModel | undefined;
  @observableRef accessor partyTeamStatsModel: PartyTeamStatsModel | undefined;
  @observableRef accessor partyGameStateModel: PartyGameStateModel | undefined;
  @observableRef accessor partyGameModel: PartyGameModel | undefined;

  /** What has happened, for developers. */
  @observableRef accessor partyUpdates: readonly string[] = [];

  protected abstract readonly loginStore: LoginStore;
  protected abstract readonly loggingService: LoggingService;

  protected get playerId(): number {
    return this.loginStore.currentUserId ?? 0;
  }

  @computed get currentPlayerModel(): PartyPlayerRecord | null {
    return (
      this.party?.participants?.flatMap(({ members = [] }) => members).find(({ id }) => id === this.playerId) ?? null
    );
  }

  @computed get currentPlayerGameId(): number | undefined {
    return this.currentPlayerModel?.game_id ?? undefined;
  }

  isTeamMember(userId: number): boolean {
    const { party, playerId } = this;
    const teamId = party ? PartyUtils.getPlayersTeamId(party, playerId) : undefined;
    return teamId !== undefined && teamId === PartyUtils.getPlayersTeamId(party!, userId);
  }

  getPlayerStats(userId: number): PartyStats | undefined {
    return this.statsOfTeamOf(userId)?.[userId];
  }

  /** Players who share a place share the medal. */
  getMedalsForUser(userId: number): readonly PartyMedal[] {
    const team = this.statsOfTeamOf(userId);
    const own = team?.[userId];
    if (!team || !own) return [];
    const best = (what: keyof PartyStats) => Math.max(...Object.values(team).map(stats => stats[what]));
    return medals.flatMap(([medal, what]) => (own[what] > 0 && own[what] === best(what) ? medal : []));
  }

  private statsOfTeamOf(userId: number): Readonly<Record<string, PartyStats>> | undefined {
    const { party } = this;
    const teamId = party ? PartyUtils.getPlayersTeamId(party, userId) : undefined;
    return teamId === undefined ? undefined : party?.results?.[teamId]?.members;
  }

  @action protected take(party: PartyRecord): void {
    this.keep(party);
    this.partyModel = this.renewed(this.partyModel, new PartyModel(party));
    this.partyTeamsModel = this.renewed(this.partyTeamsModel, new PartyTeamsModel(party));
    this.takeScores(party);
    if (party.current_state === PartyState.Complete) {
      const stats = new PartyTeamStatsModel(party);
      this.partyTeamStatsModel = this.renewed(this.partyTeamStatsModel, stats, 'team stats updated');
    }
    // Updated last: after the end of the match the native screen takes no more news.
    const state = new PartyGameStateModel(party.current_state);
    this.partyGameStateModel = this.renewed(this.partyGameStateModel, state, `game state changed to ${state.state}`);
  }

  @action protected takeMove(news: PartyMoveNews): void {
    this.keep(news.party);
    this.takeScores(news.party);
    const move = new PartyMoveModel(news);
    if (move.points <= 0) return;
    const line = `move played ${move.points} by userId: ${move.user_id}`;
    this.partyMoveModel = this.renewed(this.partyMoveModel, move, line);
  }

  @action protected takeBoard(boardData: object): void {
    this.partyGameModel = this.renewed(this.partyGameModel, new PartyGameModel(boardData));
    this.logUpdate('fetched users board. ');
  }

  /** A new match begins with nothing of the last one. */
  @action protected clearParty(): void {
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

  @action protected logUpdate(line: string): void {
    this.loggingService.info(this.name, line);
    if (this.isDebugModeEnabled) this.partyUpdates = [...this.partyUpdates, line].slice(-kLogLength);
  }

  private keep(party: PartyRecord): void {
    this.lastUpdate = TimeUtils.serverTime;
    this.party = party;
  }

  private takeScores(party: PartyRecord): void {
    if (!party.team_scores) return;
    const line = `scores updated ${PartyUtils.getScoreDebugDisplayString(party, this.playerId)}`;
    this.partyScoreModel = this.renewed(this.partyScoreModel, new PartyScoreModel(party), line);
  }

  private renewed<Held>(held: Held | undefined, fresh: Held, line?: string): Held {
    if (compareStructural(held, fresh)) return held!;
    if (line) this.logUpdate(line);
    return fresh;
  }
}
