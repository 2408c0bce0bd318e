import { kMysteryBoxCoinProductId } from '@/core/catalogue/productIds';
import { signedIn } from '../accounts';
import { players, type Player } from '../players';
import { memory, named, refuse, service } from '../service';

/** What every player begins with. */
const kPurse = 1250;

/** Coins by player. */
const purses = memory(() => new Map<number, number>());
const coinsOf = ({ id }: Player) => purses.now.get(id) ?? kPurse;

/** Packages that the app may ask for, and the coins in them. */
const packages = new Map([['lrm_incentivized_push_notifications_reward_1', 50]]);

export default service({
  title: 'Economy',
  routes: {
    'GET hubix/coin_transactions/balance': signedIn(player => ({ coin_balance: coinsOf(player) })),

    'POST hubix/packages/grant': signedIn((player, { body }) => {
      const quantity = packages.get(body?.package_identifier);
      if (quantity === undefined) return refuse(422, { message: 'This package is not given away' });
      purses.now.set(player.id, coinsOf(player) + quantity);
      return { package_products: [{ product_identifier: kMysteryBoxCoinProductId, quantity }] };
    }),
  },
  switches: {
    'Coins of': named(
      () =>
        players.now.map(player => ({
          name: player.name,
          fields: { Coins: coinsOf(player) },
          isChanged: purses.now.has(player.id),
        })),
      ({ name, fields }) => {
        const player = players.now.find(each => each.name === name);
        if (!player) return;
        if (fields) purses.now.set(player.id, Number(fields.Coins));
        else purses.now.delete(player.id);
      },
    ),
  },
});
