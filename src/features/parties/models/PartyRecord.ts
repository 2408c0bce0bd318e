import type { PartyState } from './partyWords';

export interface PartyPlayerRecord {
  readonly id: number;
  readonly first_name?: string | null;
  readonly last_name?: string | null;
  /** The username. */
  readonly name: string;
  readonly image?: string | null;
  readonly game_type?: string;
  readonly party_participant_id: number;
  /** The player's own board, as soon as there is one. */
  readonly game_id?: number | null;
  readonly bot: boolean;
  readonly vantrel_account_id?: number | null;
  /** The player has left, and a bot plays on in their place. */
  readonly replaced_user_as_bot?: boolean;
}

export interface PartyTeamRecord {
  readonly id: number;
  readonly name: string;
  readonly image?: string | null;
  readonly members?: readonly PartyPlayerRecord[];
}

/** What a player, or a whole team, has done. */
export interface PartyStats {
  readonly points: number;
  readonly words: number;
  /** The points of the best word. */
  readonly top_score: number;
}

interface PartyTeamStats extends PartyStats {
  /** By player. */
  readonly members: Readonly<Record<string, PartyStats>>;
}

/** A match as the game server tells it. */
export interface PartyRecord {
  readonly id: number;
  readonly current_state: PartyState;
  readonly create_type?: string | null;
  readonly max_per_team: number;
  /** The first team with `value` points wins. */
  readonly win_condition: { readonly value: number; readonly type: string };
  readonly created_at: string;
  /** When the search for players ends. */
  readonly will_close_at: string;
  readonly active: boolean;
  readonly participants?: readonly PartyTeamRecord[];
  /** By team. */
  readonly team_scores?: Readonly<Record<string, number>>;
  /** By team. */
  readonly results?: Readonly<Record<string, PartyTeamStats>> | null;
}

/** What comes with the news of a move. */
export interface PartyMoveNews {
  readonly party: PartyRecord;
  readonly move: { readonly user_id: number; readonly points: number };
  readonly team: { readonly id: number };
}
