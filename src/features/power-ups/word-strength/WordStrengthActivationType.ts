/** How players turn the meter on. The native board and analytics know the values. */
export enum WordStrengthActivationType {
  Coins = 'coins',
  Free = 'free',
  None = 'none',
  Trial = 'ftue',
  W2E = 'w2e',
}
