/** The kinds of tickets. The server may know others: any text names a balance. */
export const EnergyType = {
  QuickPlayEvent: 'QuickPlayEvent',
  SoloSeriesEnergy: 'solo_series_energy',
} as const;
export type EnergyType = (typeof EnergyType)[keyof typeof EnergyType];

/** How a refill is paid for, where it costs no coins. */
export const EnergyPurchaseType = {
  /** Comes with the season pass. */
  Premium: 'premium_rp_refill',
} as const;
export type EnergyPurchaseType = (typeof EnergyPurchaseType)[keyof typeof EnergyPurchaseType];
