/*
 * Lets players join team matches, follow them, move and leave. Joining settles first whether
 * tickets are due and takes them only once the player has a place. Routes that name a match by its
 * id in the path share one check of membership, while the active match and single boards are
 * looked up from the player. The panel acts on the latest running match or sets troubles that the
 * routes heed.
 */
import { PartyCreateType } from '@/features/parties/models/partyWords';
import { signedIn } from '../accounts';
import { isFilled, misfit } from '../misfit';
import { isRunning, memberOf, parties, partyById, runningPartyOf, type Party } from '../parties/parties';
import { partyRecord } from '../parties/partyRecords';
import { refusalFor, takeTickets } from '../parties/placesForTickets';
import { cancel, fillNow, join, leadToGoal, leave, partyTrouble, takeMove } from '../parties/playParty';
import type { Player } from '../players';
import { action, memory, refuse, service, toggleOf, type Request } from '../service';

const { isInteger } = Number;

/** A route for a match that the player is in. */
const inOwnParty = (handler: (party: Party, player: Player, request: Request) => unknown) =>
  signedIn((player, request) => {
    // An unknown match and one of other players get the same answer. Handlers behind this can
    // count on the player being a member.
    const party = partyById(request.params.id);
    if (!party || !memberOf(party, player)) return refuse(404, { message: 'The player is in no such match' });
    return handler(party, player, request);
  });

/** What each player was told first of each match: it comes again where answers are out of order. */
const firstAnswers = memory(() => new Map<string, { readonly record: object; isNext: boolean }>());

/**
 * With the trouble on, fresh and first answers take turns. `isNext` starts false and is flipped
 * before it is read, so the first request gets the fresh record, the second the first one, the
 * third a fresh one again.
 */
function answerOf(party: Party, player: Player): object {
  const record = partyRecord(party);
  const key = `${party.id}:${player.id}`;
  const first = firstAnswers.now.get(key) ?? { record, isNext: false };
  // Stored even while the trouble is off, so that an early answer is at hand when it is switched
  // on in the middle of a match.
  firstAnswers.now.set(key, first);
  first.isNext = !first.isNext;
  return partyTrouble.now.isOutOfOrder && !first.isNext ? first.record : record;
}

/** The last match that goes on. */
const withLatest = (act: (party: Party) => void) =>
  action(() => {
    // With no match running, the switch does nothing.
    const party = parties.now.all.findLast(isRunning);
    if (party) act(party);
  });

export default service({
  title: 'Team games',
  routes: {
    'POST hubix/parties/join': signedIn((player, { body }) => {
      if (!isInteger(body?.team_size) || body.team_size < 1)
        return refuse(400, { message: 'How many play in a team?' });
      if (partyTrouble.now.isFull) return refuse(409, { message: 'All places are taken' });
      // Asking again for the size of the match one is in costs nothing: in a match of 2, asking
      // for 2 is not new, but asking for 3 is, as is asking without any match.
      const isNew = runningPartyOf(player)?.teamSize !== body.team_size;
      const costsTickets = isNew && body.create_type === PartyCreateType.QuickPlayEvent;
      // Refusals have to come before `join`, or a player without enough tickets would already hold
      // a place. Taking the tickets has to wait until after it, since it needs the member.
      const refusal = costsTickets && refusalFor(player);
      if (refusal) return refusal;
      const party = join(player, body.team_size, body.create_type);
      if (costsTickets) takeTickets(memberOf(party, player));
      return partyRecord(party);
    }),

    'GET hubix/parties/active': signedIn((player, { query }) => {
      const party = runningPartyOf(player);
      // The query holds text, hence the conversion. A running match of another size counts as
      // none.
      return party?.teamSize === Number(query.team_size) ? partyRecord(party) : null;
    }),

    'GET hubix/parties/:id': inOwnParty(answerOf),

    'GET hubix/parties/games/:id': signedIn((player, { params }) => {
      // All matches are searched, ended ones too, but only for the player's own board in each.
      const boards = parties.now.all.flatMap(party => memberOf(party, player)?.board ?? []);
      const board = boards.find(({ id }) => id === Number(params.id));
      return board ? [board] : refuse(404, { message: 'The player has no such board' });
    }),

    'POST hubix/parties/moves': signedIn((player, { body }) => {
      const rules = { from_x: isInteger, from_y: isInteger, to_x: isInteger, to_y: isInteger, move_index: isInteger };
      // The move's shape is checked before its match is looked up, so a malformed move gets 400
      // even when the match does not exist.
      const message = misfit({ ...rules, text: isFilled }, body?.move);
      if (message) return refuse(400, { message });
      const party = partyById(body.party_id);
      return party
        ? takeMove(player, party, body.game_id, body.move)
        : refuse(404, { message: 'There is no such match' });
    }),

    'POST hubix/parties/:id/leave': inOwnParty((party, player) => {
      leave(party, player);
      return {};
    }),
  },
  switches: {
    'Fill the teams': withLatest(fillNow),
    'Near the goal': withLatest(leadToGoal),
    'Cancel the match': withLatest(cancel),
    'No place is free': toggleOf(partyTrouble, 'isFull'),
    'Answers out of order': toggleOf(partyTrouble, 'isOutOfOrder'),
  },
});
