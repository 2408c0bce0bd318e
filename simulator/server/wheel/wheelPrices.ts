/** Packages that only a wheel sells, with their price in coins. */
export const kHint = 'word_wheel_hint';
export const kPhase = 'word_wheel_phase';

export const wheelPrices: Readonly<Record<string, number>> = {
  [kHint]: 10,
  [kPhase]: 20,
  word_wheel_bonus_20: 20,
  word_wheel_bonus_30: 30,
  word_wheel_bonus_40: 40,
};
