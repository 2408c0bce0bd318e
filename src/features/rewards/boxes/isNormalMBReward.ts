import type { EconomyStore } from '@/features/economy';

/** Whether a product stands in the grid with the other rewards of a box, and has no page or list of its own. */
export const isNormalMBReward = (productId: string, economyStore: EconomyStore): boolean =>
  economyStore.isProductCoinType(productId) ||
  economyStore.isProductPowerup(productId) ||
  economyStore.isProductGuildsDailyPuzzlePowerup(productId) ||
  economyStore.isProductGuildsCoin(productId) ||
  economyStore.isProductQuickPlayEventsEnergy(productId) ||
  economyStore.isProductCollectionCoin(productId) ||
  economyStore.isProductSoloChallengeTicket(productId);
