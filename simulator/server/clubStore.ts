import { kGuildsCoin, kStoreHeatMapProductId } from '@/core/catalogue/productIds';
import { productRecord } from './catalogue';
import type { Player } from './players';
import { purseOf, tellPurse } from './purses';
import { refuse, type Request } from './service';

interface Item {
  readonly productId: string;
  readonly quantity: number;
  /** In club coins. */
  readonly cost: number;
}

const items: Readonly<Record<string, Item>> = {
  'bronze-heat_map': { productId: kStoreHeatMapProductId, quantity: 1, cost: 5 },
};

export function buyFromClub(player: Player, { body }: Request) {
  const item = items[body?.item_identifier];
  const purse = purseOf(player);
  const currency = purse.items.get(kGuildsCoin);
  if (!item || !currency || currency.uses < item.cost)
    return refuse(422, { message: 'The club store does not sell it' });
  const { cost, productId, quantity } = item;
  currency.uses -= cost;
  purse.add(productId, quantity);
  tellPurse(player);
  const left = { currency_product_identifier: kGuildsCoin, currency_balance: currency.uses };
  return { ...productRecord(productId), quantity, ...left };
}
