/** The kinds of tickets. The server may know others: any text names a balance. */
export enum EnergyType {
  QuickPlayEvent = 'QuickPlayEvent',
  SoloSeriesEnergy = 'solo_series_energy',
}

/** How a refill is paid for, where it costs no coins. */
export enum EnergyPurchaseType {
  /** Comes with the season pass. */
  Premium = 'premium_rp_refill',
}
