/** The offerwall's section of the store. */
export const kTapjoyOfferwallStoreSubtabId = 'tapjoy_offerwall';

/** Where in the store the offerwall stands. */
export const TapjoyOfferwallStoreCellPosition = {
  /** Before everything else that is on offer. */
  BEST_OFFERS: 'best_offers',
  PREMIUMS: 'premiums',
} as const;
export type TapjoyOfferwallStoreCellPosition =
  (typeof TapjoyOfferwallStoreCellPosition)[keyof typeof TapjoyOfferwallStoreCellPosition];
