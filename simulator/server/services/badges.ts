/*
 * Lists a player's badges by kind and lets the panel give one to the first player.
 */
import { signedIn } from '../accounts';
import { badges, badgesOf, giveBadge } from '../badges';
import { playerById, players } from '../players';
import { choice, refuse, service } from '../service';

/**
 * The switch reads as this after each gift too, so it works like a button and the same badge can
 * be picked again.
 */
const kNone = 'none';
const byTitle = new Map(Object.values(badges).map(badge => [badge.title, badge]));

export default service({
  title: 'Badges',
  routes: {
    'GET hubix/badges': signedIn((_player, { query: { badge_types, user_id = '' } }) => {
      // The query names whose badges are wanted, which need not be the asker's.
      const player = playerById(user_id);
      if (!player || !badge_types) return refuse(400, { message: 'Name the player and the kinds' });
      const types = badge_types.split(',');
      return { badges: badgesOf(player).filter(({ type }) => types.includes(type)) };
    }),
  },
  switches: {
    /** The app hears of it with its next look. */
    'Give Maya': choice(
      [kNone, ...byTitle.keys()],
      () => kNone,
      title => {
        const badge = byTitle.get(title);
        // `kNone` has no entry in the map, so picking it gives nothing.
        if (badge) giveBadge(players.now[0]!, badge);
      },
    ),
  },
});
