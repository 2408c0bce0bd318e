/*
 * Lets the panel set each player's club coins and have the next purchase refused; it has no
 * routes. Coins are read from and written to the player's purse, and the player is told after each
 * change.
 */
import { kGuildsCoin } from '@/core/catalogue/productIds';
import { refusesNext, setClubCoins } from '../clubStore';
import { playerCalled, players } from '../players';
import { purseOf, tellPurse } from '../purses';
import { named, service, toggle } from '../service';

/** What the clubs' store sells lies in `documents/club_store.json`; the economy takes the orders. */
export default service({
  title: 'Club store',
  switches: {
    'Club coins of': named(
      () =>
        players.now.map(player => ({
          name: player.called,
          fields: { 'Club coins': purseOf(player).items.get(kGuildsCoin)?.uses ?? 0 },
          isChanged: false,
        })),
      ({ name, fields }) => {
        const player = playerCalled(name);
        if (!player) return;
        // An entry that is no number becomes 0, as NaN is falsy.
        setClubCoins(purseOf(player), Number(fields?.['Club coins']) || 0);
        tellPurse(player);
      },
    ),
    'The next purchase is refused': toggle(
      () => refusesNext.now,
      isOn => (refusesNext.now = isOn),
    ),
  },
});
