/*
 * Turns requests about clubs into calls of the club functions, which hold the rules for joining,
 * roles and founding. Routes for one club go through `forClub`, which signs the player in, finds
 * the club and passes both on. Two accounts must be kept apart in the handlers: `plid` from the
 * token is the one who acts, while `accountIn` gives the one who is acted on. Refusals are answers
 * with a code, built by `refusal`.
 */
import { signedIn } from '../accounts';
import { clubById, isFull } from '../clubs/clubs';
import { clubSwitches } from '../clubs/clubSwitches';
import type { Club } from '../clubs/clubWords';
import { edit, found as foundClub } from '../clubs/founding';
import { answerRequest, invite, join } from '../clubs/joining';
import { changeRole, end, remove } from '../clubs/membership';
import { done, found, fullRecord, refusal } from '../clubs/records';
import { playerByAccount, type Player } from '../players';
import { service, type Request } from '../service';

/** A route for one club: its id comes in the query, or in the body where there is one. */
const forClub = (handler: (club: Club, player: Player, request: Request) => unknown) =>
  signedIn((player, request) => {
    // The query goes before the body, so if both name a club, the one in the query counts.
    const club = clubById(request.query.guild_id ?? request.body?.guild_id);
    return club ? handler(club, player, request) : refusal('GUILD_NOT_FOUND', 'There is no such club');
  });

/** The account that the request is about. */
const accountIn = ({ body, query }: Request): number => Number(query.player_id ?? body?.player_id);

/** A route for the member whom the request names. */
const forRole = (isGiven: boolean) =>
  forClub((club, { plid }, request) => {
    const role = request.query.role ?? request.body?.role;
    // Whether the acting player may change this role is left to `changeRole`; here the two
    // accounts are only told apart.
    return changeRole(club, plid, accountIn(request), role, isGiven);
  });

const notTheirs = () => refusal('NOT_ALLOWED', 'This is another player');

/**
 * Serves the basic and the full route alike, so both give the same record.
 */
const showFull = forClub(club =>
  club.isLocked ? refusal('GUILD_LOCKED', 'The club is locked') : found(fullRecord(club)),
);

/** What the game platform's server does with clubs. Players are known by their token, whatever the request says. */
export default service({
  title: 'Clubs',
  routes: {
    'GET hubix/guild/basic': showFull,
    'GET hubix/guild/full': showFull,
    'POST hubix/guild/batch_fetch': signedIn((_player, { body }) => {
      const ids = Array.isArray(body) ? (body as unknown[]) : [];
      // Ids without a club drop out, as flatMap removes the empty lists. Of three ids with one
      // unknown, two records come back, so they must be matched by id and not by position.
      return found({ guildList: ids.flatMap(id => clubById(id) ?? []).map(fullRecord) });
    }),

    'POST hubix/guild': signedIn(({ plid }, { body, query }) => {
      // Without a body this compares NaN, which equals nothing, so the lines below can rely on a
      // body being there.
      if (Number(body?.creatorPlayerId) !== plid) return notTheirs();
      const { description, extendedAttributes, inviteStatus, meta, name } = body;
      const { countryCode } = extendedAttributes ?? {};
      // Gathers what the app sends on three levels into the flat details that founding takes.
      const details = { description, inviteStatus, countryCode, guildIcon: meta?.guildProfile?.guildIcon };
      return foundClub(plid, name, details, query.locales);
    }),
    'PUT hubix/guild/edit': forClub((club, { plid }, { body, query }) => {
      const { attributes, extendedAttributes, meta } = body ?? {};
      // Later parts win: a key in the guild profile replaces the same key in either of the
      // attributes. Parts that were not sent add nothing.
      const details = { ...attributes, ...extendedAttributes, ...meta?.guildProfile };
      return edit(club, plid, details, query.locales);
    }),
    'DELETE hubix/guild/delete': forClub((club, { plid }) => {
      // A player who is no member has no roles, and is refused here as well.
      if (!club.members.get(plid)?.roles.includes('LEADER'))
        return refusal('NOT_ALLOWED', 'Only the leader ends a club');
      end(club);
      return done('DELETE_SUCCESS');
    }),

    'POST hubix/guild/join': forClub((club, { plid }, request) =>
      accountIn(request) === plid ? join(club, plid) : notTheirs(),
    ),
    'POST hubix/guild/request_action': forClub((club, { plid }, request) =>
      answerRequest(club, plid, accountIn(request), request.body.is_accept),
    ),
    'POST hubix/guild/invite': forClub((club, { plid }, request) => {
      // Membership is checked first, so that an outsider learns neither whether the other player
      // exists nor whether there is room.
      if (!club.members.has(plid)) return refusal('NOT_ALLOWED', 'Only members invite others');
      if (!playerByAccount(accountIn(request))) return refusal('PLAYER_NOT_FOUND', 'There is no such player');
      return isFull(club) ? refusal('GUILD_IS_FULL', 'There is no room') : invite(club, plid, accountIn(request));
    }),
    'DELETE hubix/guild/remove': forClub((club, { plid }, request) => remove(club, plid, accountIn(request))),
    'POST hubix/guild/add_role': forRole(true),
    'DELETE hubix/guild/remove_role': forRole(false),
  },
  switches: clubSwitches,
});
