import { LocUtils } from './LocUtils';

/** "1,204", as the player's language writes it. `decimals` is how many stand behind the point, zeros too. */
export const numberText = (value: number, decimals?: number): string =>
  value.toLocaleString(
    LocUtils.getCurrentLocaleCode(),
    decimals === undefined ? {} : { minimumFractionDigits: decimals, maximumFractionDigits: decimals },
  );

/** "30%", as the player's language writes it. */
export const percentText = (percent: number): string =>
  (percent / 100).toLocaleString(LocUtils.getCurrentLocaleCode(), { style: 'percent' });
