/** Products of the game server's catalogue that the shared rooms name. */

/** Coins, as rewards show them. */
export const kMysteryBoxCoinProductId = 'lrm_coin';

/** Coins, as the store sells them. */
export const kStoreCoinProductId = 'lrm_store_coin';
