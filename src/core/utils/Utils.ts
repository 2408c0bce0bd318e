import * as colours from './colours';
import { errorHeaderKeys, getNetworkError } from './getNetworkError';
import { uniqueId, uniqueNumericId } from './identifiers';
import { validatePosition } from './measureAsync';
import { isStringNonEmpty, validateEmail } from './texts';

const isArrayType = (value: unknown): value is readonly unknown[] => Array.isArray(value);

/** Small answers that the whole app asks for. The functions that stand alone lie beside it, each under its own name. */
export const Utils = {
  uniqueId,
  uniqueNumericId,

  validatePosition,
  validateEmail,

  /** An observable list counts as well. */
  isArrayType,
  isArrayNonEmpty: (value: unknown): value is readonly [unknown, ...unknown[]] =>
    isArrayType(value) && value.length > 0,
  isStringNonEmpty,

  fromEntries: <Value>(pairs: Iterable<readonly [string, Value]>): Record<string, Value> => Object.fromEntries(pairs),

  errorHeaderKeys,
  getNetworkError,

  modifyColorHSL: colours.modifyColorHSL,
  rgbToHsl: colours.rgbToHsl,
  hslToRgb: colours.hslToRgb,
  hue2rgb: colours.hue2rgb,
  convertToTwoDigitHexCodeFromDecimal: colours.convertToTwoDigitHexCodeFromDecimal,
} as const;
