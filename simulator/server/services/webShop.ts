/*
 * Lets a player go from the app to a shop page, buy packages there and have the app hear of it.
 * The app fetches a token, the page trades it for a visit, and each purchase names that visit. The
 * page's sales and those of the switches both end in sell, which fills the purse, logs the
 * purchase and publishes it. The app then asks for the purchases after a date that it knows.
 */
import { randomUUID } from 'node:crypto';
import { packageRecord, packages } from '../catalogue';
import { signedIn } from '../accounts';
import { playerCalled, type Player } from '../players';
import { purseOf, tellPurse } from '../purses';
import { publish } from '../realtime';
import { vipProductOf } from '../season/plannedSeasons';
import { currentSeason } from '../season/seasons';
import { noteVipSale } from '../season/vip';
import { action, choice, memory, now, refuse, service } from '../service';

const kGoodFor = 5 * 60_000;

type Pass = { readonly player: Player; readonly end: number };
type Purchase = { readonly playerId: number; readonly packageId: string; readonly transaction_date: number };

/** One token lets one visitor in. */
const tokens = memory(() => new Map<string, Pass>());
const visits = memory(() => new Map<string, Player>());
const purchases = memory((): Purchase[] => []);
const buyer = memory(() => 'Maya');

/**
 * The whole offer of the page; the switches can sell packages besides these.
 */
const kGoods = ['medium', 'large', 'xlarge'].map(size => `com.vantrel.lrm3.coin.pack_coins_${size}`);

const recordOf = (packageId: string) => packageRecord(packages.now.get(packageId)!);

/**
 * The package must be in the catalogue: its contents are read without a check.
 */
function sell(player: Player, packageId: string): void {
  purseOf(player).addAll(packages.now.get(packageId)!.contents);
  noteVipSale(player, packageId);
  const last = purchases.now.at(-1)?.transaction_date ?? 0;
  // Dates strictly rise, even within one millisecond: after 1000, a sale at 1000 is dated 1001.
  // The purchases route compares with a strict greater-than, so an equal date would be skipped.
  purchases.now.push({ playerId: player.id, packageId, transaction_date: Math.max(now(), last + 1) });
  tellPurse(player);
  publish(player.plid, 'hubix|webstore-purchase', {});
}

function sellToBuyer(packageId: string | undefined): void {
  const player = playerCalled(buyer.now);
  if (player && packageId) sell(player, packageId);
}

export default service({
  title: 'Web shop',
  routes: {
    'GET hubix/users/mercova_token': signedIn(player => {
      const token = randomUUID();
      tokens.now.set(token, { player, end: now() + kGoodFor });
      return { token };
    }),
    'GET hubix/users/mercova_purchases': signedIn((player, { query }) =>
      purchases.now
        .filter(({ playerId, transaction_date }) => playerId === player.id && transaction_date > Number(query.since))
        .map(({ packageId, transaction_date }) => ({ package: recordOf(packageId), transaction_date })),
    ),
    'POST shop/visits': ({ body }) => {
      const pass = tokens.now.get(body?.token);
      // Spent before it is checked, so a refused try uses the token up as well.
      tokens.now.delete(body?.token);
      // The id arrives as text, hence String. A pass still counts at the very millisecond of its
      // end.
      if (!pass || pass.end < now() || String(pass.player.plid) !== body.game_player_id)
        return refuse(403, { message: 'The shop does not know who this is' });
      const visit = randomUUID();
      visits.now.set(visit, pass.player);
      return { visit, name: pass.player.name, goods: kGoods.map(recordOf) };
    },
    'POST shop/purchases': ({ body }) => {
      const player = visits.now.get(body?.visit);
      if (!player || !kGoods.includes(body.package_identifier)) return refuse(403, { message: 'This is not for sale' });
      sell(player, body.package_identifier);
      return { coins: purseOf(player).coins };
    },
  },
  switches: {
    Buyer: choice(
      ['Maya', 'Greta', 'Leo'],
      () => buyer.now,
      name => (buyer.now = name),
    ),
    'Buy coins there': action(() => sellToBuyer(kGoods[0])),
    'Buy paint there': action(() => sellToBuyer('iris_paint_20')),
    'Buy the season’s pass there': action(() => {
      const season = currentSeason();
      sellToBuyer(season && vipProductOf(season));
    }),
  },
});
