import { LocUtils } from '@/core/text/LocUtils';

/** As many as a graph has room for. */
export const kMostMonths = 5;

/** "1,204", as the player's language writes it. */
export const numberText = (value: number): string => value.toLocaleString(LocUtils.getCurrentLocaleCode());
