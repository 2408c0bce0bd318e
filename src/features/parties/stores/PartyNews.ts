import { action, compareStructural } from 'mobx';
import { inject, ServiceTypes } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import {
  PartyGameModel,
  PartyGameStateModel,
  PartyModel,
  PartyMoveModel,
  PartyScoreModel,
  PartyTeamsModel,
  PartyTeamStatsModel,
} from '../models/partyModels';
import type { PartyMoveNews, PartyRecord } from '../models/PartyRecord';
import { PartyUtils } from '../models/PartyUtils';
import { PartyMessageType, PartyState } from '../models/partyWords';
import type { PartyStore } from './PartyStore';

/** What the server publishes to the members of a match. */
interface PartyMessage {
  readonly event: PartyMessageType;
  readonly data: PartyMoveNews;
}

type Models = Pick<
  PartyStore,
  | 'partyModel'
  | 'partyTeamsModel'
  | 'partyScoreModel'
  | 'partyMoveModel'
  | 'partyTeamStatsModel'
  | 'partyGameStateModel'
  | 'partyGameModel'
>;

const kLogLength = 200;

/**
 * Takes over what the server tells of the match, by messages and answers. The store's models are replaced only when their
 * content is new: the native screen hears of each change.
 */
export class PartyNews {
  constructor(
    private readonly store: PartyStore,
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  readonly handleWhirraMessage = ({ event, data }: PartyMessage): void => {
    this.log(`whirra message received: ${event}`);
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

  readonly handlePartyUpdated = (party: PartyRecord): void => {
    if (!this.isNews(party)) return this.log('discarded party data as it is out of date');
    this.take(party);
    if (!PartyUtils.isRunning(party)) this.store.session.end();
  };

  readonly handleMovePlayed = (news: PartyMoveNews): void => {
    if (this.isNews(news.party)) this.takeMove(news);
    else this.log('discarded party data on move message as it is out of date');
  };

  private isNews(party: PartyRecord): boolean {
    const { party: held, playerId, session } = this.store;
    return !session.isOver && party.id === held?.id && !PartyUtils.isPartyDataStale(held, party, playerId);
  }

  @action take(party: PartyRecord): void {
    this.keep(party);
    this.renew('partyModel', new PartyModel(party));
    this.renew('partyTeamsModel', new PartyTeamsModel(party));
    this.takeScores(party);
    const { current_state } = party;
    if (current_state === PartyState.Complete) {
      this.renew('partyTeamStatsModel', new PartyTeamStatsModel(party), 'team stats updated');
    }
    // Updated last: after the end of the match the native screen takes no more news.
    const line = `game state changed to ${current_state}`;
    this.renew('partyGameStateModel', new PartyGameStateModel(current_state), line);
  }

  @action private takeMove(news: PartyMoveNews): void {
    this.keep(news.party);
    this.takeScores(news.party);
    const move = new PartyMoveModel(news);
    if (move.points > 0) this.renew('partyMoveModel', move, `move played ${move.points} by userId: ${move.user_id}`);
  }

  @action takeBoard(boardData: object): void {
    this.renew('partyGameModel', new PartyGameModel(boardData));
    this.log('fetched users board. ');
  }

  /** For developers. */
  readonly log = action((line: string): void => {
    const { store } = this;
    this.loggingService.info(store.name, line);
    if (store.isDebugModeEnabled) store.partyUpdates = [...store.partyUpdates, line].slice(-kLogLength);
  });

  private keep(party: PartyRecord): void {
    this.store.lastUpdate = TimeUtils.serverTime;
    this.store.party = party;
  }

  private takeScores(party: PartyRecord): void {
    if (!party.team_scores) return;
    const scores = PartyUtils.getScoreDebugDisplayString(party, this.store.playerId);
    this.renew('partyScoreModel', new PartyScoreModel(party), `scores updated ${scores}`);
  }

  private renew<Name extends keyof Models>(name: Name, fresh: Models[Name], line?: string): void {
    const held: Models = this.store;
    if (compareStructural(held[name], fresh)) return;
    if (line) this.log(line);
    held[name] = fresh;
  }
}
