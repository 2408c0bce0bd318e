/*
 * Pays players for watched films and finished offers, and lets the panel choose when the offerwall
 * pays.
 */
import { signedIn } from '../accounts';
import { adSettings, filmRewards, offerwallPays, payFilm, payOffer } from '../adGrants';
import { playerById, type Player } from '../players';
import { choice, refuse, service, type Request } from '../service';

/** The routes below `adservice` are called by the services behind the ads, never by the app's script. */
const ofService =
  (pay: (player: Player, body: Request['body']) => void) =>
  ({ body }: Request) => {
    // The caller is a service and not the player, so the body has to name whom to pay. A missing
    // id becomes NaN, which matches nobody.
    const player = playerById(Number(body?.player));
    if (!player) return refuse(404, { message: 'Nobody has this id' });
    pay(player, body);
    return {};
  };

/**
 * Coins that are missing or not a number count as 0.
 */
export default service({
  title: 'Films and offers',
  routes: {
    'POST adservice/films': ofService((player, { point }) => payFilm(player, String(point))),
    'POST adservice/offers': ofService((player, { coins }) => payOffer(player, Number(coins) || 0)),
    'GET hubix/tavo_varying_rewards': signedIn(filmRewards),
  },
  switches: {
    'Offerwall pays': choice(
      offerwallPays,
      () => adSettings.now.offerwall,
      when => (adSettings.now.offerwall = when),
    ),
  },
});
