/*
 * Tells apps about players and takes their changes. Records are put together afresh for each
 * request from what many other modules hold, so a change made anywhere shows in the next answer.
 * `userRecord` is what others may see, `userDataOf` adds what is meant for the player alone, and
 * `pick` cuts either down to the fields asked for. Changes from the app go through `change`, those
 * from the panel through `changeOnPanel`.
 */
import { signedIn } from '../accounts';
import { pagesOf } from '../achievements/pages';
import { adRecord } from '../adGrants';
import { banned, blockedBy, blockersOf, recentOpponentsOf, rivalryOf, statsOf } from '../acquaintances';
import { badgesOf } from '../badges';
import { calendarRecord } from '../calendars';
import { claimMarkOf } from '../clubs/sharedGoal';
import { identityOf, installCredentialsOf } from '../identities';
import { languages } from '../../rules/letters';
import {
  bringCrowd,
  daysAgo,
  isAutomaton,
  isCrowdThere,
  pictureOf,
  playerByAccount,
  playerById,
  playerByName,
  playerCalled,
  players,
  type Player,
} from '../players';
import { changeSettings, settingsOf } from '../playerSettings';
import { broughtBy, referralRecord } from '../referrals';
import { isOnline, lastSeen, setGuest } from '../realtime';
import { named, now, refuse, service, toggle, type Named, type Request } from '../service';
import { acceptedTerms, acceptTerms } from '../terms';
import { ticketRecord } from '../tickets';
import { tileBoxOf } from '../tileSets';

type Fields = Readonly<Record<string, unknown>>;

/**
 * The referral tier is no setting: it is taken out and becomes the count of those brought along,
 * with 0 for text that is no number. All other fields are stored as settings.
 */
function change(player: Player, { referral_tier, ...fields }: Fields): void {
  if (referral_tier !== undefined) broughtBy(player).count = Number(referral_tier) || 0;
  changeSettings(player, fields);
}

/** The one game of the simulated world. */
const kGame = 'WordGame';
const kDay = 24 * 3600 * 1000;

/**
 * Names must match exactly, without spaces: 'id, name' yields only the id. Unknown names are
 * passed over in silence.
 */
const pick = (record: Fields, fields: string): Fields =>
  Object.fromEntries(Object.entries(record).filter(([name]) => fields.split(',').includes(name)));

/**
 * Settings win; the usual languages only fill gaps. Somebody who plays 'fr' and has set nothing
 * gets the locale 'en' with 'en' and 'fr' enabled, while automatons have every language enabled.
 */
export const languagesOf = (player: Player) => {
  const usual = isAutomaton(player) ? languages : ['en', ...(player.plays ? [player.plays] : [])];
  const { locale = 'en', enabled_locales = usual } = settingsOf(player);
  return { locale, enabled_locales };
};

/** Newcomers play in the language of their first device, until they choose another. */
export function greet(player: Player, device: string | undefined): void {
  // Only the start of the header counts, so 'fr-CA,en' finds 'fr' if that is known. Sign-in calls
  // this each time; once a locale is set, it changes nothing more.
  const language = languages.find(known => device?.startsWith(known));
  if (!language || player.level > 1 || settingsOf(player).locale) return;
  change(player, { locale: language, enabled_locales: [language] });
}

/**
 * Compared with undefined because 0 is a real value: the player has come back this very moment.
 */
const returnOf = ({ returned }: Player) =>
  returned === undefined ? {} : { [kGame]: new Date(now() - returned * kDay).toISOString() };

/** What every service tells of a player. */
export const userRecord = (player: Player): Fields => ({
  id: player.id,
  vantrel_account_id: player.plid || null,
  name: player.name,
  first_name: player.plid ? player.firstName : null,
  last_name: player.plid ? player.lastName : null,
  image: pictureOf(player) || null,
  created_at: player.since,
  achievement_level: { [kGame]: player.level },
  user_locales: { [kGame]: languagesOf(player).locale },
  user_enabled_locales: { [kGame]: languagesOf(player).enabled_locales },
  last_active_at_times: { [kGame]: new Date(lastSeen(player)).toISOString() },
  last_played_time: Math.floor(lastSeen(player) / 1000),
  reactivated_times: returnOf(player),
  mutual_opponents: [],
  fb_uid_string: identityOf(player)?.facebook ?? null,
  xp_for_current_level: pagesOf(player),
  custom_tileset_id: tileBoxOf(player).equipped,
});

/** What only the player themselves gets to know. */
const userDataOf = (player: Player): Fields => ({
  xp_for_current_level: pagesOf(player),
  recent_opponents: recentOpponentsOf(player),
  blocked_by_users: blockersOf(player),
  accepted_eula: acceptedTerms(player),
  badges: badgesOf(player),
  daily_calendar: calendarRecord(player),
  guild_shared_goal_data: { last_claimed_milestone_completion_timestamp: claimMarkOf(player.plid) },
  ...adRecord(player),
  ...ticketRecord(player),
  ...referralRecord(player),
  ...languagesOf(player),
  word_rivals_ftue: player.level > 1 ? '1' : '0',
  ...settingsOf(player),
});

/** A route that looks several players up. */
const lookUp = (list: string, find: (id: string, player: Player, query: Request['query']) => Player | undefined) =>
  signedIn((player, { query }) => {
    // Ids that find nobody are dropped, so the answer can be shorter than the list and has to be
    // matched by id, not by position.
    const { fields, [list]: ids } = query;
    if (!fields || !ids) return refuse(400, { message: 'Name the fields and the players' });
    return ids
      .split(',')
      .flatMap(id => find(id, player, query) ?? [])
      .map(found => pick(userRecord(found), fields));
  });

/**
 * Keeps only ids of known players, which is what allows the `!` in the presence route. Text that
 * is no number drops out here too.
 */
const idsIn = (text: string | undefined): number[] =>
  text
    ? text
        .split(',')
        .map(Number)
        .filter(id => playerById(id))
    : [];

/** The blocked stay out of sight, unless they are asked for too. */
const byAccount = lookUp('vantrel_account_ids', (id, player, { include_blocked_users }) => {
  // Only the asker's own blocks hide somebody; being blocked by the other does not.
  const found = playerByAccount(Number(id));
  const isHidden = found && include_blocked_users !== 'true' && blockedBy(player).has(found.id);
  return isHidden ? undefined : found;
});

/** Those who hold the simulated devices. */
const holders = () => players.now.slice(0, 2);

/**
 * The labels here are also the keys that `changeOnPanel` reads, so both must be changed together.
 * A holder gets no field for blocking themselves.
 */
const panelFieldsOf = (player: Player): Named => ({
  name: player.called,
  fields: {
    Online: isOnline(player),
    'Joined today': player.since > daysAgo(1),
    'Back since now': player.returned === 0,
    Username: player.name,
    'Suspicious since now': settingsOf(player).suspicious !== undefined,
    Banned: banned.now.has(player.id),
    ...Object.fromEntries(
      holders()
        .filter(holder => holder !== player)
        .map(holder => [`Blocked by ${holder.name}`, blockedBy(holder).has(player.id)]),
    ),
  },
  isChanged: false,
});

function changeOnPanel(
  player: Player,
  {
    Banned: isBanned,
    Online,
    Username,
    'Joined today': isNew,
    'Back since now': isBack,
    'Suspicious since now': isSuspicious,
    ...blocks
  }: Fields,
): void {
  // Compared with true and false because a missing field must leave the ban as it is.
  if (isBanned === true) banned.now.add(player.id);
  if (isBanned === false) banned.now.delete(player.id);
  // Cleared, the field is missing.
  const suspicious = isSuspicious ? Math.floor(now() / 1000) : undefined;
  // Ticking stores the present second, and unticking stores undefined, which the panel reads as
  // not suspicious.
  if (isSuspicious !== undefined) changeSettings(player, { suspicious });
  // Any day before yesterday would do for unticking, as the panel asks only whether the player
  // joined after that.
  if (isNew !== undefined) player.since = isNew ? daysAgo(0) : '2020-01-01';
  if (isBack !== undefined) player.returned = isBack ? 0 : undefined;
  if (Online !== undefined) setGuest(player, Boolean(Online));
  // An emptied name is ignored, so a player is never left without one.
  if (Username) player.name = String(Username);
  // `blocks` holds the fields not named above; the label is built again from the holder's name to
  // find the right one.
  for (const holder of holders()) {
    const isBlocked = blocks[`Blocked by ${holder.name}`];
    if (isBlocked === true) blockedBy(holder).add(player.id);
    if (isBlocked === false) blockedBy(holder).delete(player.id);
  }
}

export default service({
  title: 'Players',
  routes: {
    'GET hubix/users/matching_hubixids': lookUp('hubix_ids', playerById),
    'GET hubix/users/matching_fbids': lookUp('fb_ids', id =>
      players.now.find(player => identityOf(player)?.facebook === id),
    ),
    'GET hubix/users/matching_vantrel_account_ids': byAccount,

    'GET hubix/users': signedIn((_player, { query }) => {
      const found = playerByName(query.name);
      return found ? userRecord(found) : refuse(404, { message: 'Nobody has this name' });
    }),

    'POST hubix/users/presence': signedIn((_player, { body }) => {
      if (body?.snid !== '22') return refuse(400, { message: 'The ids are of another network' });
      // The answer maps each id to the second the player was last seen; unknown ids are simply
      // absent.
      return Object.fromEntries(idsIn(body.ids).map(id => [id, Math.floor(lastSeen(playerById(id)!) / 1000)]));
    }),

    'GET hubix/users/user_rivalries': signedIn((player, { query }) =>
      idsIn(query.user_ids).map(id => rivalryOf(player, id)),
    ),
    'GET hubix/users/stats': signedIn((_player, { query }) => idsIn(query.user_ids).map(statsOf)),

    'GET hubix/user_data': signedIn((player, { query: { fields, game_type } }) => {
      if (game_type !== kGame) return refuse(400, { message: 'This is another game' });
      return fields === undefined ? userDataOf(player) : pick(userDataOf(player), fields);
    }),

    'PUT hubix/update': signedIn((player, { body, query: { fields, game_type } }) => {
      if (game_type !== kGame) return refuse(400, { message: 'This is another game' });
      if (!body || Object.keys(body).length === 0) return refuse(400, { message: 'There is nothing to change' });
      // Changed before the answer is put together, so that the app gets its new values back.
      change(player, body);
      return fields === undefined ? userDataOf(player) : pick(userDataOf(player), fields);
    }),

    'PUT hubix/users/:id': signedIn((player, { params, body }) => {
      // The id in the path must be the signed-in player's own; nobody changes another through this
      // route.
      if (params.id !== String(player.id)) return refuse(403, { message: 'This is another player' });
      if (!body?.user) return refuse(400, { message: 'There is nothing to change' });
      change(player, body.user);
      return userRecord(player);
    }),

    'POST hubix/users/accept_eula': signedIn((player, { body }) => {
      if (!body?.product) return refuse(400, { message: 'Name the product' });
      acceptTerms(player, String(body.product));
      return {};
    }),

    'GET hubix/users/token': signedIn(player => {
      const install_credentials = installCredentialsOf(player);
      return { game_token: { install_credentials }, network_token: { install_credentials } };
    }),

    'POST hubix/users/pre_auth_migration': ({ body, headers }) => {
      // Not wrapped in `signedIn`, as there is no player yet; a request that carries a token is
      // turned away for that reason.
      if (headers.authorization) return refuse(400, { message: 'This is asked before anybody signs in' });
      return body?.fbid || body?.email ? {} : refuse(400, { message: 'Nobody is named' });
    },
  },
  switches: {
    'Maya has 300 more friends': toggle(isCrowdThere, bringCrowd),
    Player: named(
      () => players.now.map(panelFieldsOf),
      ({ name, fields = {} }) => {
        const player = playerCalled(name);
        if (player) changeOnPanel(player, fields);
      },
    ),
  },
});
