/*
 * Turns condition statuses and configuration sources into the marked-up texts and colours of the
 * popup debugger. The texts are more than decoration, because areAllMet searches the finished
 * criteria for the failing one.
 */
import { AccentColors, NeutralColors } from '@/ui/theme/tokens';

/** Unavailable: the board was not asked, or has not answered. */
export type ConditionStatus = 'valid' | 'invalid' | 'unavailable';

export const validConditionText = '<b>YES</b>';
/**
 * A criterion fails when its value contains this exact text, tags included. A value that must not
 * count as a failure has to avoid it, as a plain NO does.
 */
export const invalidConditionText = '<b>NO</b>';
export const unavailableConditionText = '<b>UNAVAILABLE</b>';

export const validConditionColor = AccentColors.leaf;
export const invalidConditionColor = AccentColors.scarlet;
export const unavailableConditionColor = NeutralColors.gray;

/**
 * A missing status reads as NO, so it also counts as a failed criterion.
 */
export function getConditionTextForStatus(status: ConditionStatus | undefined): string {
  if (status === 'unavailable') return unavailableConditionText;
  return status === 'valid' ? validConditionText : invalidConditionText;
}

export const getConditionText = (isMet: boolean): string => getConditionTextForStatus(isMet ? 'valid' : 'invalid');

export function getConditionColor(status: ConditionStatus | undefined): string {
  if (status === 'unavailable') return unavailableConditionColor;
  return status === 'invalid' ? invalidConditionColor : validConditionColor;
}

/**
 * A source that is not listed here gives an empty text.
 */
const sourceTexts: Readonly<Record<string, string>> = {
  local: '<b>LOCAL</b>',
  remote: '<b>REMOTE</b>',
  storage: '<b>STORAGE</b>',
};

/** Where a configuration comes from. */
export const getConfigSourceText = (isDefault: boolean, source: string): string =>
  isDefault ? '<b>DEFAULT</b>' : (sourceTexts[source] ?? '');
