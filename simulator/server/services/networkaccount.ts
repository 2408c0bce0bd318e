/*
 * Answers for players' profiles, their pictures and whom they have blocked. A profile is put
 * together at each request from the player's record, fixed values and the stored changes, so
 * nothing has to be kept in step. A save passes the switch on the panel, then the field checks,
 * then `change`, and is announced only at the end; a refusal at any step leaves the profile as it
 * was. The block routes all work on the one set that `blockedBy` gives for a player, found by
 * sign-in or by PIN.
 */
import { signedIn } from '../accounts';
import { blockedBy } from '../acquaintances';
import { badgeSummaryOf } from '../badges';
import { identityOf } from '../identities';
import { playerWithPin } from '../pins';
import { pictureOf, playerByAccount, playerById, players, type Player } from '../players';
import { wornFrames } from '../frames';
import { purseOf } from '../purses';
import { publish } from '../realtime';
import { keepPicture, socialPictureOf } from '../sentPictures';
import { choice, memory, refuse, service } from '../service';

type Fields = Record<string, unknown>;

/** The others have not said where they live. */
const homes: Readonly<Record<string, Fields>> = {
  Maya: { countryCode: 'PT', zip: '1100-148' },
  Greta: { countryCode: 'DE' },
  Inês: { countryCode: 'PT' },
  Suki: { countryCode: 'JP' },
  DavidK: { state: 'CA', countryCode: 'US' },
};

/** What players changed of the rest of their profiles, by network-account id. */
const changes = memory(() => new Map<number, Fields>());
/**
 * Stored changes are spread last and so win over everything above them. A stored location replaces
 * the one from `homes` as a whole, which is why `change` merges the two before it stores one.
 */
const profileOf = (player: Player): Fields => ({
  plid: player.plid,
  hubixId: player.id,
  username: player.name,
  email: player.email,
  firstName: player.firstName,
  lastName: player.lastName,
  image: pictureOf(player),
  location: homes[player.called] ?? {},
  gender: '',
  phone: '',
  creationTime: player.since,
  school: '',
  privacy: {},
  badges: badgeSummaryOf(player),
  profile_frame_id: wornFrames[player.called] ?? null,
  age: 30,
  consent_for_ads: true,
  ...changes.now.get(player.plid),
});

/** Only the player themselves gets to know these. */
const kPrivate: readonly string[] = ['email', 'age'];

/** Capitals make no other name, and no other address. */
const isTaken = (field: 'name' | 'email', value: unknown, own: Player) =>
  typeof value === 'string' &&
  value !== '' &&
  players.now.some(other => other !== own && other[field].toLowerCase() === value.toLowerCase());

/**
 * Only a value that is no string falls back to the usual one; an empty string is text and is
 * written.
 */
const asText = (value: unknown, usual: string) => (typeof value === 'string' ? value : usual);

/** Name and address are the player's own, so that all other services know them too. */
function change(player: Player, fields: Fields): void {
  // What is named here goes to the player or the identity, and the rest into `changes`. The
  // password must stay among the named fields: left in `others`, it would become part of the
  // profile that `profileOf` returns.
  const { username, email, firstName, lastName, password, location, ...others } = fields;
  player.name = asText(username, player.name);
  player.email = asText(email, player.email);
  player.firstName = asText(firstName, player.firstName);
  player.lastName = asText(lastName, player.lastName);
  const identity = identityOf(player);
  if (identity && typeof password === 'string') identity.password = password;
  // Laid over the present home, so that a partial location loses nothing: with state 'CA' and
  // country 'US' known, sending only a city keeps both.
  const home = { ...(profileOf(player).location as Fields), ...(location as Fields | undefined) };
  // Earlier changes stay unless the same field comes again. Without a sent location none is
  // stored, and the home goes on coming from `homes` or an earlier change.
  changes.now.set(player.plid, { ...changes.now.get(player.plid), ...others, ...(location ? { location: home } : {}) });
}

/** Nobody wears what they do not have. Without a frame the field is empty. */
const canWear = (player: Player, frameId: unknown) => !frameId || purseOf(player).items.has(String(frameId));

const saveFates = ['is kept', 'is refused'] as const;
/**
 * Holds for one save only: the PUT route sets it back to 'is kept' as soon as it has read it.
 */
const saveFate = memory<(typeof saveFates)[number]>(() => 'is kept');

/** The errors of each field, in the words that the app knows. */
const errorsOf = (fields: Fields, player: Player): Fields => ({
  ...(isTaken('name', fields.username, player) && { username: 'has already been taken' }),
  ...(isTaken('email', fields.email, player) && { email: 'has already been taken' }),
  ...(!canWear(player, fields.profile_frame_id) && { profile_frame_id: 'is not owned' }),
  ...(/[^\w\s-]/.test(zipOf(fields)) && { 'user_profile.zip': 'is invalid' }),
});

/**
 * No location or no zip becomes an empty text, which the check in `errorsOf` lets through.
 * Letters, digits, underscores, spaces and hyphens pass too, while '12#4' is invalid.
 */
const zipOf = ({ location }: Fields) => String((location as Fields | undefined)?.zip ?? '');

/**
 * The saved profile goes back under other names than it is read by, and with the location laid
 * flat. Parts of the location that are not known come out undefined.
 */
const savedProfile = (player: Player) => {
  const { firstName, lastName, gender, age, location } = profileOf(player);
  const { city, countryCode, state, zip } = location as Fields;
  return { first_name: firstName, last_name: lastName, gender, age, city, country_code: countryCode, state, zip };
};

export default service({
  title: 'Network accounts',
  routes: {
    'GET networkaccount/profiles': signedIn((player, { query: { fields = '', plids = '' } }) => {
      if (!fields || !plids) return refuse(400, { message: 'Name the fields and the players' });
      // Ids that belong to nobody drop out, so the answer can hold fewer profiles than were asked
      // for.
      const asked = plids.split(',').flatMap(plid => playerByAccount(Number(plid)) ?? []);
      const pick = (known: Player) => {
        const profile = profileOf(known);
        // For other players the private fields are left out altogether rather than sent empty.
        // Players who ask for themselves get every field they name.
        const told = fields.split(',').filter(field => known === player || !kPrivate.includes(field));
        return Object.fromEntries(told.map(field => [field, profile[field]]));
      };
      return { profiles: Object.fromEntries(asked.map(known => [known.plid, pick(known)])) };
    }),

    'PUT networkaccount/profiles': signedIn((player, { body }) => {
      const fields: Fields | undefined = body?.profile;
      if (!fields) return refuse(400, { message: 'There is no profile' });
      // The fate is read and reset before the fields are checked, so a refusal is used up by this
      // request even if its fields were wrong. A request without a profile has returned before and
      // uses up nothing.
      const fate = saveFate.now;
      saveFate.now = 'is kept';
      if (fate === 'is refused') return refuse(503, { message: 'Profiles are not saved now' });
      // All errors are gathered before answering, so a taken name and an invalid zip are told
      // together.
      const errors = errorsOf(fields, player);
      if (Object.keys(errors).length > 0) return refuse(412, errors);
      change(player, fields);
      publish(player.plid, 'wl|profile-updated', {});
      return { profile: savedProfile(player) };
    }),

    /** A picture that the player has taken, or the one that they have at the social network. */
    'POST networkaccount/picture': signedIn(async (player, { body }) => {
      // The old picture stays until there is a new one: both sources can come back empty, and then
      // nothing is set or announced.
      const picture = body?.source === 'facebook' ? socialPictureOf(player) : await keepPicture(player, body?.image);
      if (!picture) return refuse(400, { message: 'This is no square picture without anything else in it' });
      player.picture = picture;
      publish(player.plid, 'wl|profile-updated', {});
      return { image: pictureOf(player) };
    }),

    'GET networkaccount/blocked_list': signedIn(player => ({ blocked_users: [...blockedBy(player)] })),

    'POST networkaccount/block': signedIn((player, { body }) => {
      // A missing list counts as an empty one and is refused. One unknown id refuses the whole
      // list before the first is added, so no list is blocked by halves.
      const ids: number[] = (body?.hubix_users ?? []).map(({ hubix_id }: { hubix_id: number }) => hubix_id);
      if (ids.length === 0 || !ids.every(playerById)) return refuse(400, { message: 'These are no players' });
      for (const id of ids) blockedBy(player).add(id);
      return { blocked_users: [...blockedBy(player)] };
    }),

    // For the page on which players see whom they have blocked: it knows them by their PIN alone.
    'GET networkaccount/blocked_players': ({ query }) => {
      const player = playerWithPin(query.pin);
      if (!player) return refuse(403, { message: 'The PIN is nobody’s' });
      return [...blockedBy(player)].flatMap(id => playerById(id) ?? []).map(({ id, name }) => ({ id, name }));
    },
    'POST networkaccount/unblock': ({ body }) => {
      const player = playerWithPin(body?.pin);
      if (!player) return refuse(403, { message: 'The PIN is nobody’s' });
      // Blocked ids are kept as numbers, and a set would not find the text '7' for 7. An id that
      // is not blocked changes nothing.
      blockedBy(player).delete(Number(body.user_id));
      return { blocked_users: [...blockedBy(player)] };
    },
  },
  switches: {
    'The next profile': choice(
      saveFates,
      () => saveFate.now,
      fate => (saveFate.now = fate),
    ),
  },
});
