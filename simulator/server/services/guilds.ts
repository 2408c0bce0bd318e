/*
 * Serves the lists that connect players and clubs: open requests, invitations, recommendations and
 * search. Each route first demands a signed-in player, and many add a guard on top that checks the
 * path: whether the asker is the player named there, whether the club exists, or whether the asker
 * belongs to it. A guard that fails returns a refusal record, so the handler behind it runs only
 * once the checks have passed. The handlers keep no state of their own; they read the clubs and
 * change them through the functions for joining and withdrawing.
 */
import { signedIn } from '../accounts';
import { alive, allClubs, clubById, clubOf, isAlive } from '../clubs/clubs';
import type { Club } from '../clubs/clubWords';
import { endInvitation, join, pendingOf, withdrawRequest } from '../clubs/joining';
import { done, found, fullRecord, refusal } from '../clubs/records';
import { searchClubs } from '../clubs/search';
import type { Player } from '../players';
import { service, type Request } from '../service';

/** A route about the player who asks. */
const forSelf = (handler: (account: number, request: Request) => unknown) =>
  signedIn(({ plid }, request) =>
    Number(request.params.player) === plid ? handler(plid, request) : refusal('NOT_ALLOWED', 'This is another player'),
  );

/**
 * Checks the club only. A route that also has a :player parameter has to compare it with the asker
 * itself, as the ones for cancelling a request and answering an invitation do.
 */
const forClub = (handler: (club: Club, player: Player, request: Request) => unknown) =>
  signedIn((player, request) => {
    const club = clubById(request.params.guild);
    return club ? handler(club, player, request) : refusal('GUILD_NOT_FOUND', 'There is no such club');
  });

/**
 * Builds on forClub, so an unknown club is refused before membership is looked at. The handler is
 * not told who asks.
 */
const forMember = (handler: (club: Club, request: Request) => unknown) =>
  forClub((club, { plid }, request) =>
    club.members.has(plid) ? handler(club, request) : refusal('NOT_ALLOWED', 'This is for members'),
  );

/**
 * The key in the answer can differ from the club's own field: 'invitations' goes out as 'invites'.
 * Entries are copied before playerId becomes text, so the club's stored entries stay as they are.
 * An empty list is still found here, unlike in ownList.
 */
const listOf = (kind: 'requests' | 'invitations', name: string) =>
  forMember(club => found({ [name]: alive(club[kind]).map(each => ({ ...each, playerId: String(each.playerId) })) }));

/** A player's own list. The server knows only those players who are on one. */
const ownList = (kind: 'requests' | 'invitations', name: string) =>
  forSelf(account => {
    const list = pendingOf(allClubs(), kind, account);
    return list.length > 0 ? found({ [name]: list }) : refusal('PLAYER_NOT_FOUND', 'There is nothing for the player');
  });

/**
 * A missing or lapsed invitation is refused whatever the action is. Only the exact text 'accept'
 * joins the club; any other value, undefined included, ends the invitation as declined.
 */
function answerInvitation(club: Club, account: number, action: unknown) {
  if (!isAlive(club.invitations, account)) return refusal('PLAYER_WAS_NOT_INVITED', 'There is no such invitation');
  if (action === 'accept') return join(club, account);
  endInvitation(club, account);
  return done('INVITE_DECLINED');
}

/** The clubs' own server. */
export default service({
  title: 'Club lists',
  routes: {
    'GET guilds/v3/app/:app/player/:player/guildid': signedIn((_player, { params }) => {
      const club = clubOf(Number(params.player));
      return club ? found({ guildId: String(club.id) }) : refusal('PLAYER_NOT_FOUND', 'The player has no club');
    }),
    'POST guilds/v3/app/:app/batch/player/guildIds': signedIn((_player, { body }) => {
      // A body that is no array counts as an empty batch and gets an empty list back, not an
      // error.
      const accounts = Array.isArray(body) ? (body as unknown[]) : [];
      // Wrapping and flattening turns "a club or nothing" into a list of one or none, so a player
      // without a club still has an entry, with empty guildIds.
      const idsOf = (account: unknown) => [clubOf(Number(account)) ?? []].flat().map(({ id }) => String(id));
      return found({
        playerGuildIds: accounts.map(account => ({ playerId: String(account), guildIds: idsOf(account) })),
      });
    }),
    'POST guilds/v3/app/:app/player/:player/recommendation': forSelf((account, { query }) => {
      const first = Number(query.offset) || 0;
      // The first one is where many know each other already.
      const [known, ...more] = allClubs();
      // The first club moves to the end: A, B, C are offered as B, C, A. Secret clubs and those
      // the player belongs to drop out before the paging, so offset counts only clubs that can be
      // shown. There has to be at least one club, as the filter reads known.
      const others = [...more, known!].filter(club => club.kind !== 'SECRET' && !club.members.has(account));
      // With offset 2 and limit 3 this takes the indexes 2 to 4; an offset past the end gives an
      // empty list.
      return found(others.slice(first, first + Number(query.limit)).map(({ id }) => ({ guildId: String(id) })));
    }),
    'GET guilds/v3/app/:app/guild/search': signedIn((_player, { query }) =>
      found({ resultSet: searchClubs(query).map(fullRecord) }),
    ),

    'GET guilds/v3/app/:app/guild/:guild/request/full': listOf('requests', 'requests'),
    'GET guilds/v3/app/:app/player/:player/request/full': ownList('requests', 'requests'),
    'DELETE guilds/v3/app/:app/guild/:guild/request/player/:player': forClub((club, { plid }, { params }) => {
      if (Number(params.player) !== plid) return refusal('NOT_ALLOWED', 'This is another player');
      withdrawRequest(club, plid);
      return done('REQUEST_CANCELLED');
    }),

    'GET guilds/v3/app/:app/guild/:guild/invite/full': listOf('invitations', 'invites'),
    'GET guilds/v3/app/:app/player/:player/invite/full': ownList('invitations', 'invites'),
    'POST guilds/v3/app/:app/player/:player/invite/guild/:guild': forClub((club, { plid }, { body, params }) =>
      Number(params.player) === plid
        ? answerInvitation(club, plid, body?.action)
        : refusal('NOT_ALLOWED', 'This is another player'),
    ),
    'DELETE guilds/v3/app/:app/player/:player/invite/guild/:guild': forMember((club, { params }) => {
      // Here :player is the one who was invited, not the one who asks, so any member can take back
      // an invitation.
      endInvitation(club, Number(params.player));
      return done('INVITE_CANCELLED');
    }),
  },
});
