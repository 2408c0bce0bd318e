import { createHash } from 'node:crypto';
import { signedIn } from '../accounts';
import type { Player } from '../players';
import { choice, memory, refuse, service } from '../service';

/** What the server makes of an account that signs in. */
const standings = {
  'in good standing': () => undefined,
  deleted: ({ plid }: Player) => refuse(410, { ref: 'LRM-4821', vantrel_account_id: plid }),
  suspended: () => refuse(423, { message: 'The account is suspended' }),
  banned: () => refuse(403, { error_category: 'ACCOUNT_DISABLED.', message: 'The account is closed' }),
};
type Standing = keyof typeof standings;

const standing = memory((): Standing => 'in good standing');

const isHashRight = ({ bundle_name, client_version, hash }: Readonly<Record<string, string>>) =>
  hash === createHash('sha1').update(`${bundle_name}, ${client_version}`).digest('hex');

export default service({
  title: 'Sign-in',
  routes: {
    'POST hubix/sessions/create': signedIn((player, { query }) => {
      if (!isHashRight(query)) return refuse(400, { message: 'The hash does not fit the bundle name and the version' });
      const session = { id: player.id, fb_uid_string: '', facebook_name: '', vantrel_account_id: player.plid };
      return standings[standing.now](player) ?? session;
    }),
  },
  switches: {
    'The account is': choice(
      Object.keys(standings) as Standing[],
      () => standing.now,
      chosen => {
        standing.now = chosen;
      },
    ),
  },
});
