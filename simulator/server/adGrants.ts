import { ClaimType } from '@/features/economy/models/ClaimType';
import { filmCoins, filmPackageId } from './catalogue';
import { giveTrophies } from './clubs/trophies';
import trophies from './documents/club_trophies.json';
import type { Player } from './players';
import { purseOf, tellPurse } from './purses';
import { memory, now } from './service';

/** Where a film is paid for in coins. Elsewhere the app gives what it has promised. */
const coinPlaces = ['DailyBonus', 'FeatureCarousel'];
const kMinute = 60_000;

export const offerwallPays = ['At once', 'In a minute'] as const;

const grants = memory(() => ({
  /** Films for which the app has asked for nothing yet. */
  unpaid: [] as string[],
  films: [] as { readonly player: number; readonly time: number; readonly id: string }[],
  offers: [] as { readonly player: number; readonly coins: number; readonly due: number; isPaid: boolean }[],
  offerwall: 'At once' as (typeof offerwallPays)[number],
}));
/** For the panel. */
export const adSettings = grants;

const dayOf = (time: number) => new Date(time).toDateString();
const filmsToday = ({ id }: Player) =>
  grants.now.films.filter(({ player, time }) => player === id && dayOf(time) === dayOf(now())).length;

export const filmRewards = (player: Player) => ({ next_reward_index: filmsToday(player), all_rewards: filmCoins });

/** The ad service tells that a player has seen a film to its end. */
export function payFilm(player: Player, place: string): void {
  if (place === 'GuildLeaderboard') return giveTrophies(player, trophies.TrophySourceWatchToEarn);
  if (!coinPlaces.includes(place)) return void grants.now.unpaid.push(keyOf(player, place));
  const coins = filmCoins[filmsToday(player)] ?? filmCoins.at(-1)!;
  const { films } = grants.now;
  films.push({ player: player.id, time: now(), id: `film-${films.length + 1}` });
  purseOf(player).promise(ClaimType.WatchToEarn, filmPackageId(coins));
  tellPurse(player);
}

const keyOf = ({ id }: Player, place: string) => `${id} ${place}`;

/** Whether the player has seen a film there that has brought nothing so far. From now on it has. */
export function takeFilm(player: Player, place: string): boolean {
  const index = grants.now.unpaid.indexOf(keyOf(player, place));
  if (index >= 0) grants.now.unpaid.splice(index, 1);
  return index >= 0;
}

/** The offerwall tells that a player has done what was asked. */
export function payOffer(player: Player, coins: number): void {
  const { offers, offerwall } = grants.now;
  offers.push({ player: player.id, coins, due: now() + (offerwall === 'At once' ? 0 : kMinute), isPaid: false });
  payWhatIsDue(player);
}

function payWhatIsDue(player: Player): void {
  for (const offer of grants.now.offers) {
    if (offer.player !== player.id || offer.isPaid || offer.due > now()) continue;
    offer.isPaid = true;
    purseOf(player).coins += offer.coins;
    tellPurse(player);
  }
}

/** What the player's own record says of it. */
export function adRecord(player: Player) {
  payWhatIsDue(player);
  const { films, offers } = grants.now;
  const paid = offers.filter(({ player: id, isPaid }) => isPaid && id === player.id);
  return {
    granted_tavo_w2e_impressions: films
      .filter(film => film.player === player.id)
      .map(({ id, time }) => ({ grant_time: new Date(time).toISOString(), impression_id: id })),
    last_tapjoy_grant_time: paid.length > 0 ? Math.max(...paid.map(({ due }) => due)) : null,
  };
}
