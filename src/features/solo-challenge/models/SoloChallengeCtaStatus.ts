/** What a press on a goal does, and what it costs. `…Occupied`: not now, because another game runs. */
export const SoloChallengeCtaStatus = {
  Locked: 'Locked',
  /** Its game is running. */
  Continue: 'Continue',
  /** This goal has all its stars, while others lack some. */
  MasteryCompleted: 'MasteryCompleted',
  Free: 'Free',
  Pay: 'Pay',
  Tokens: 'Tokens',
  WatchToEarn: 'WatchToEarn',
  Energy: 'Energy',
  FreeOccupied: 'FreeOccupied',
  PayOccupied: 'PayOccupied',
  TokensOccupied: 'TokensOccupied',
  WatchToEarnOccupied: 'WatchToEarnOccupied',
  EnergyOccupied: 'EnergyOccupied',
} as const;
export type SoloChallengeCtaStatus = (typeof SoloChallengeCtaStatus)[keyof typeof SoloChallengeCtaStatus];

/** What a goal costs while no other game runs. */
export type SoloPayment = 'Free' | 'Pay' | 'Tokens' | 'WatchToEarn' | 'Energy';
