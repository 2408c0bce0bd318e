import { signedIn } from '../accounts';
import { blockedBy } from '../acquaintances';
import { playerWithPin } from '../pins';
import { pictureOf, playerByAccount, playerById, players, type Player } from '../players';
import { wornFrames } from '../frames';
import { purseOf } from '../purses';
import { publish } from '../realtime';
import { choice, memory, refuse, service } from '../service';

type Fields = Record<string, unknown>;

/** The others have not said where they live. */
const homes: Readonly<Record<string, Fields>> = {
  Maya: { countryCode: 'PT' },
  Greta: { countryCode: 'DE' },
  Inês: { countryCode: 'PT' },
  Suki: { countryCode: 'JP' },
  DavidK: { state: 'CA', countryCode: 'US' },
};

/** What players changed of their profiles, by network-account id. */
const changes = memory(() => new Map<number, Fields>());
const profileOf = (player: Player): Fields => ({
  plid: player.plid,
  hubixId: player.id,
  username: player.name,
  email: player.email,
  firstName: player.firstName,
  lastName: player.lastName,
  image: pictureOf(player),
  location: homes[player.name] ?? {},
  gender: '',
  phone: '',
  creationTime: player.since,
  school: '',
  privacy: {},
  badges: { badge_count: 0, latest_badges: [] },
  profile_frame_id: wornFrames[player.name] ?? null,
  age: 30,
  consent_for_ads: true,
  ...changes.now.get(player.plid),
});

const isTaken = (field: string, value: unknown, own: Player) =>
  value !== undefined && players.now.some(other => other !== own && profileOf(other)[field] === value);

/** Nobody wears what they do not have. Without a frame the field is empty. */
const canWear = (player: Player, frameId: unknown) => !frameId || purseOf(player).items.has(String(frameId));

const saveFates = ['is kept', 'is refused'] as const;
const saveFate = memory<(typeof saveFates)[number]>(() => 'is kept');

/** The errors of each field, in the words that the app knows. */
const errorsOf = (fields: Fields, player: Player): Fields => ({
  ...(isTaken('username', fields.username, player) && { username: 'has already been taken' }),
  ...(isTaken('email', fields.email, player) && { email: 'has already been taken' }),
  ...(!canWear(player, fields.profile_frame_id) && { profile_frame_id: 'is not owned' }),
  ...(/[^\w\s-]/.test(zipOf(fields)) && { 'user_profile.zip': 'is invalid' }),
});

const zipOf = ({ location }: Fields) => String((location as Fields | undefined)?.zip ?? '');

const savedProfile = (player: Player) => {
  const { firstName, lastName, gender, age, location } = profileOf(player);
  const { city, countryCode, state, zip } = location as Fields;
  return { first_name: firstName, last_name: lastName, gender, age, city, country_code: countryCode, state, zip };
};

export default service({
  title: 'Network accounts',
  routes: {
    'GET networkaccount/profiles': signedIn((_player, { query: { fields = '', plids = '' } }) => {
      if (!fields || !plids) return refuse(400, { message: 'Name the fields and the players' });
      const asked = plids.split(',').flatMap(plid => playerByAccount(Number(plid)) ?? []);
      const pick = (profile: Fields) => Object.fromEntries(fields.split(',').map(field => [field, profile[field]]));
      return {
        profiles: Object.fromEntries(asked.map(player => [player.plid, pick(profileOf(player))])),
      };
    }),

    'PUT networkaccount/profiles': signedIn((player, { body }) => {
      const fields: Fields | undefined = body?.profile;
      if (!fields) return refuse(400, { message: 'There is no profile' });
      const fate = saveFate.now;
      saveFate.now = 'is kept';
      if (fate === 'is refused') return refuse(503, { message: 'Profiles are not saved now' });
      const errors = errorsOf(fields, player);
      if (Object.keys(errors).length > 0) return refuse(412, errors);
      changes.now.set(player.plid, { ...changes.now.get(player.plid), ...fields });
      publish(player.plid, 'wl|profile-updated', {});
      return { profile: savedProfile(player) };
    }),

    'GET networkaccount/blocked_list': signedIn(player => ({ blocked_users: [...blockedBy(player)] })),

    'POST networkaccount/block': signedIn((player, { body }) => {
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
