import { LocUtils } from './LocUtils';

/**
 * "1,204", as the player's language writes it. `decimals` is how many stand behind the point, zeros too. What a server sent in
 * place of a number gives an empty text.
 */
export function numberText(value: number | string | null | undefined, decimals?: number): string {
  const number = Number.parseFloat(String(value));
  if (!Number.isFinite(number)) return '';
  const digits = decimals === undefined ? {} : { minimumFractionDigits: decimals, maximumFractionDigits: decimals };
  return number.toLocaleString(LocUtils.getCurrentLocaleCode(), digits);
}

/** "30%", as the player's language writes it. */
export const percentText = (percent: number): string =>
  (percent / 100).toLocaleString(LocUtils.getCurrentLocaleCode(), { style: 'percent' });
