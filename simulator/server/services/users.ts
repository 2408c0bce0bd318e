import { signedIn } from '../accounts';
import { installCredentialsOf } from '../identities';
import { playerById, type Player } from '../players';
import { memory, refuse, service } from '../service';

type Fields = Readonly<Record<string, unknown>>;

/** What players have set themselves, by player. */
const settings = memory(() => new Map<number, Fields>());

/** The one game of the simulated world. */
const kGame = 'WordGame';

/** What every service tells of a player. */
export function userRecord({ id, plid, name, level, since }: Player): Fields {
  const { locale = 'en', enabled_locales = ['en'], ...rest } = settings.now.get(id) ?? {};
  return {
    id,
    vantrel_account_id: plid,
    name,
    created_at: since,
    achievement_level: { [kGame]: level },
    user_locales: { [kGame]: locale },
    user_enabled_locales: { [kGame]: enabled_locales },
    reactivated_times: {},
    ...rest,
  };
}

export default service({
  title: 'Players',
  routes: {
    'GET hubix/users/matching_hubixids': signedIn((_player, { query: { fields, hubix_ids = '' } }) => {
      if (!fields || !hubix_ids) return refuse(400, { message: 'Name the fields and the players' });
      return hubix_ids
        .split(',')
        .flatMap(id => playerById(id) ?? [])
        .map(userRecord);
    }),

    'PUT hubix/users/:id': signedIn((player, { params, body }) => {
      if (params.id !== String(player.id)) return refuse(403, { message: 'This is another player' });
      if (!body?.user) return refuse(400, { message: 'There is nothing to change' });
      settings.now.set(player.id, { ...settings.now.get(player.id), ...body.user });
      return userRecord(player);
    }),

    'GET hubix/user_data': signedIn(() => ({ recent_opponents: {} })),

    'GET hubix/users/stats': signedIn(() => []),

    'GET hubix/users/token': signedIn(player => {
      const install_credentials = installCredentialsOf(player);
      return { game_token: { install_credentials }, network_token: { install_credentials } };
    }),

    'POST hubix/users/pre_auth_migration': ({ body, headers }) => {
      if (headers.authorization) return refuse(400, { message: 'This is asked before anybody signs in' });
      return body?.fbid || body?.email ? {} : refuse(400, { message: 'Nobody is named' });
    },
  },
});
