/*
 * Turns matches into the records that devices read, and sends them out. Each message carries the
 * whole match as it stands at that moment, so callers must change the match first and call tell
 * afterwards. The same record also serves as a direct answer to a request. A running duel is given
 * a second form besides, as an entry among the ordinary games of its player.
 */
import { pictureOf, playerById, type Player } from '../players';
import { publish } from '../realtime';
import { userRecord } from '../services/users';
import {
  byTeam,
  memberOf,
  membersOf,
  parties,
  playersIn,
  isRunning,
  resultsOf,
  scoreOf,
  type Member,
  type Party,
} from './parties';

/** Bots take the last places one after the other. */
export const kFilling = 4000;

/**
 * The board's id is null until the match starts, as boards are dealt only then. After a player has
 * left a running match, the record still bears their name and picture, with both bot flags set.
 */
function memberRecord({ playerId, participantId, isBot, isReplaced, board }: Member) {
  const player = playerById(playerId)!;
  const { first_name, last_name, vantrel_account_id } = userRecord(player);
  return {
    id: playerId,
    first_name,
    last_name,
    name: player.name,
    image: pictureOf(player) || null,
    game_type: 'WordGame',
    party_participant_id: participantId,
    game_id: board?.id ?? null,
    bot: isBot,
    vantrel_account_id,
    replaced_user_as_bot: isReplaced,
  };
}

/** What its members are told of a match. */
export function partyRecord(party: Party) {
  const { id, state, createType, teamSize, goal, createdAt, searchEndsAt, teams } = party;
  // Bots need kFilling after the end of the search to take the last places, so the closing time
  // lies that much later: a search that ends at 20 s closes at 24 s.
  return {
    id,
    current_state: state,
    create_type: createType ?? null,
    max_per_team: teamSize,
    win_condition: { value: goal, type: 'points' },
    created_at: new Date(createdAt).toISOString(),
    will_close_at: new Date(searchEndsAt + kFilling).toISOString(),
    active: isRunning(party),
    participants: teams.map(team => ({
      id: team.id,
      name: team.name,
      image: null,
      members: team.members.map(memberRecord),
    })),
    team_scores: byTeam(party, scoreOf),
    results: state === 'searching' ? null : resultsOf(party),
  };
}

type PartyEvent = 'party_finish' | 'party_join' | 'party_leave' | 'party_move' | 'party_start';

/** To everybody who looks on. */
export function tell(party: Party, event: PartyEvent, news: object = {}): void {
  // The record is built once and shared by all receivers. Fields in news come last and would
  // replace a party of the same name.
  const data = { party: partyRecord(party), ...news };
  // Bots get no message, and neither does a player who has just left, since their place is already
  // free or a bot's by then.
  for (const { plid } of playersIn(party)) publish(plid, 'hubix|party-message', { event, data });
}

/** A duel stands among its players' games, so that a device finds it again. */
export const duelRecordsOf = (player: Player): readonly { readonly id: number }[] =>
  parties.now.all.flatMap(party => {
    const { board } = memberOf(party, player) ?? {};
    // Only a match of one against one that has begun is listed. While the search goes on there is
    // no board, and a finished duel drops out again.
    if (!board || party.teamSize > 1 || party.state !== 'in_progress') return [];
    const users = membersOf(party).flatMap(({ playerId }) => playerById(playerId) ?? []);
    // The moves are taken out here and sent as an empty list, whatever the board holds; the turn
    // is given to the player who asks.
    const { party_id: _party, is_solo: _solo, moves: _moves, ...fields } = board;
    return {
      ...fields,
      create_type: 'lightning_duel',
      was_matchmaking: false,
      users: users.map(userRecord),
      moves: [],
      moves_count: 0,
      current_move_user_id: player.id,
      is_matchmaking: false,
      is_over: false,
    };
  });
