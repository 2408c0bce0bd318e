/** What the native screen is told of a match, each model as JSON: the names of their fields are the screen's. */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { getProfilePicUrl } from '@/ui/pictures/getProfilePicUrl';
import type { PartyMoveNews, PartyPlayerRecord, PartyRecord, PartyTeamRecord } from './PartyRecord';
import { PartyUtils } from './PartyUtils';
import { kDuelTeamSize, type PartyState } from './partyWords';

const kPictureSize = 50;

export class PartyGoalModel {
  readonly value: number;
  readonly type: string;

  constructor({ value, type }: PartyRecord['win_condition']) {
    this.value = value;
    this.type = type;
  }
}

/**
 * Renames the server's fields to those of the screen, so a changed property name here changes the
 * JSON.
 */
export class PartyModel {
  readonly match_id: number;
  readonly full_team_size: number;
  readonly create_type: string;
  readonly goal: PartyGoalModel;
  readonly created_at: string;
  readonly lobby_end_time: string;
  readonly active: boolean;

  constructor(party: PartyRecord) {
    this.match_id = party.id;
    this.full_team_size = party.max_per_team;
    // This is not the record's own `create_type` but a value derived from it and the team size.
    // `isQuickPlayDuelRunning` compares it with `PartyGameboardCreateType`, so the raw value would
    // not do here.
    this.create_type = PartyUtils.getGameboardCreateType(party);
    this.goal = new PartyGoalModel(party.win_condition);
    this.created_at = party.created_at;
    this.lobby_end_time = party.will_close_at;
    this.active = party.active;
  }

  /**
   * A getter lives on the prototype, so `JSON.stringify` leaves it out and the screen does not
   * receive it.
   */
  get isDuel(): boolean {
    return this.full_team_size === kDuelTeamSize;
  }
}

/**
 * A last name alone is not used: without a first name the username stands in. Filtering drops an
 * empty last name, so no space trails after the first.
 */
const nameOf = ({ first_name, last_name, name }: PartyPlayerRecord): string =>
  first_name ? [first_name, last_name].filter(Boolean).join(' ') : name;

/**
 * A missing user store or an unknown user counts as not blocked.
 */
const isBlocked = ({ id }: PartyPlayerRecord): boolean =>
  DependencyContainer.find(DomainStoreTypes.User)?.getUser(id)?.isBlockedUser === true;

/** Whom the player has blocked bears no name, and shows no face. */
export class PartyPlayerModel {
  readonly id: number;
  readonly name: string;
  /** An address; empty for a player without a picture of their own. */
  readonly image: string;
  readonly game_type: string | undefined;
  readonly party_participant_id: number;
  readonly bot: boolean;
  readonly vantrel_account_id: number | null | undefined;
  readonly replaced_user_as_bot: boolean | undefined;

  constructor(player: PartyPlayerRecord) {
    // This is read once, at construction: a model that exists already keeps its name and picture
    // when the player blocks somebody later, and only a new one reflects it.
    const isHidden = isBlocked(player);
    this.id = player.id;
    this.name = isHidden ? loc('rewarded_leaderboards_list_cell_blocked_user') : nameOf(player);
    this.image = isHidden ? '' : getProfilePicUrl(player.id, kPictureSize, player.image, false);
    this.game_type = player.game_type;
    this.party_participant_id = player.party_participant_id;
    this.bot = player.bot;
    this.vantrel_account_id = player.vantrel_account_id;
    this.replaced_user_as_bot = player.replaced_user_as_bot;
  }
}

export class PartyTeamModel {
  readonly id: number;
  readonly name: string;
  readonly image: string | null | undefined;
  readonly members: readonly PartyPlayerModel[];

  /**
   * Members that are absent become an empty list, so the JSON has an array either way.
   */
  constructor({ id, name, image, members = [] }: PartyTeamRecord) {
    this.id = id;
    this.name = name;
    this.image = image;
    this.members = members.map(player => new PartyPlayerModel(player));
  }
}

/**
 * Each team's models are built anew from the record, and a record without participants gives an
 * empty list.
 */
export class PartyTeamsModel {
  readonly participants: readonly PartyTeamModel[];

  constructor({ participants = [] }: PartyRecord) {
    this.participants = participants.map(team => new PartyTeamModel(team));
  }
}

/**
 * Holds the record's own score object, not a copy. If the record has none, the field is undefined
 * and disappears from the JSON.
 */
export class PartyScoreModel {
  readonly team_scores: PartyRecord['team_scores'];

  constructor({ team_scores }: PartyRecord) {
    this.team_scores = team_scores;
  }
}

/**
 * Unlike an undefined value, `results` of null stays in the JSON as `"team_stats":null`.
 */
export class PartyTeamStatsModel {
  readonly team_stats: PartyRecord['results'];

  constructor({ results }: PartyRecord) {
    this.team_stats = results;
  }
}

/**
 * The parameter property makes `state` a field of the instance, which is what puts it into the
 * JSON.
 */
export class PartyGameStateModel {
  constructor(readonly state: PartyState) {}
}

/**
 * Flattens the nested news of a move: the player and points come from `move`, the team from
 * `team`.
 */
export class PartyMoveModel {
  readonly user_id: number;
  readonly team_id: number;
  readonly points: number;

  constructor({ move, team }: PartyMoveNews) {
    this.user_id = move.user_id;
    this.team_id = team.id;
    this.points = move.points;
  }
}

export class PartyGameModel {
  /** In JSON. */
  readonly game_data: string;

  /** Takes the player's board data as the server sends them. */
  constructor(boardData: object) {
    // The board data become a string within the model, so they are encoded twice once the model
    // itself is turned into JSON: `{a: 1}` arrives as `{"game_data":"{\"a\":1}"}` and has to be
    // parsed a second time.
    this.game_data = JSON.stringify(boardData);
  }
}
