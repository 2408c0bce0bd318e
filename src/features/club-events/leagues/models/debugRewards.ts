import { kGuildsCoin, kQuickPlayEventsEnergyProductId, kStoreHindsightProductId } from '@/core/catalogue/productIds';
import { CoinProductType } from '@/features/economy';
import type { LeaderboardReward } from '@/features/leaderboards';

const grant = (
  product_identifier: string,
  product_name: string,
  quantity: number,
  product_type: CoinProductType = CoinProductType.Consumable,
) => ({ product_identifier, product_name, product_type, quantity, updated_at: '2022-03-15T20:01:35+00:00' });

/** What developers win without having played. */
export const debugRewards: LeaderboardReward & { readonly package_thumbnail: string } = {
  coin_products: [
    grant(kQuickPlayEventsEnergyProductId, 'QPE Ticket', 20, CoinProductType.Energy),
    grant('collection_token_tea-riffic_vacation', 'Tea-riffic Vacation Collection Tokens', 50),
    grant('lrm_solo_series_energy', 'Solo Challenge Ticket', 15, CoinProductType.Energy),
  ],
  package_products: [grant(kGuildsCoin, 'Clubs Coin', 10), grant(kStoreHindsightProductId, 'Hindsight', 5)],
  package_thumbnail: 'mystery_box_bronze_07',
  reward_package: 'debug_reward_package',
};
