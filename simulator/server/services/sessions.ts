/*
 * Answers sign-in with a session, or with whatever the player's standing puts in its place. The
 * hash is checked first, then the newcomer is greeted, and only then does the standing decide.
 */
import { createHash } from 'node:crypto';
import { signedIn } from '../accounts';
import { banned } from '../acquaintances';
import { identityOf } from '../identities';
import { outcasts, type Standing, standings } from '../outcasts';
import type { Player } from '../players';
import { choice, memory, refuse, service } from '../service';
import { greet } from './users';

/** Turned on the panel for everybody who signs in. */
const standing = memory((): Standing => 'in good standing');

/**
 * The two Facebook fields are left out altogether for a player without that identity.
 */
function sessionOf(player: Player) {
  const { facebook, name } = identityOf(player) ?? {};
  return {
    id: player.id,
    vantrel_account_id: player.plid,
    ...(facebook && { fb_uid_string: facebook, facebook_name: name }),
  };
}

const isHashRight = ({ bundle_name, client_version, hash }: Readonly<Record<string, string>>) =>
  hash === createHash('sha1').update(`${bundle_name}, ${client_version}`).digest('hex');

export default service({
  title: 'Sign-in',
  routes: {
    'POST hubix/sessions/create': signedIn((player, { query, headers }) => {
      if (!isHashRight(query)) return refuse(400, { message: 'The hash does not fit the bundle name and the version' });
      greet(player, headers['accept-language']);
      // A ban outweighs the player's own entry among the outcasts, and that outweighs the panel's
      // choice for everybody. A standing that yields null or undefined lets the ordinary session
      // through.
      const own = banned.now.has(player.id) ? 'banned' : outcasts.now.get(player.id);
      return standings[own ?? standing.now](player) ?? sessionOf(player);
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
