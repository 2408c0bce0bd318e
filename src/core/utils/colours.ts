import { DependencyContainer } from '../container/DependencyContainer';
import { ServiceTypes } from '../container/ServiceTypes';

const hexColour = /^#[\da-f]{6}(?:[\da-f]{2})?$/i;

/** Six digits, or eight for a colour that is see-through. */
export const isHexColour = (colour: string): boolean => hexColour.test(colour);

/** A colour from the server, or the fallback where it sent none or no colour. */
export function sanitizeColor<Fallback>(color: string | null | undefined, fallback: Fallback, tag: string) {
  if (!color) return fallback;
  if (isHexColour(color)) return color;
  const message = `Expected a hexadecimal color, but got: ${color}, fallback: ${String(fallback)}`;
  DependencyContainer.find(ServiceTypes.Logging)?.error(tag, message);
  return fallback;
}

/** Two digits for a channel, whatever lies outside 0 to 255. */
export function convertToTwoDigitHexCodeFromDecimal(value: number): string {
  return Math.round(Math.min(255, Math.max(0, value)))
    .toString(16)
    .padStart(2, '0');
}

/** Channels from 0 to 255; hue, saturation and lightness from 0 to 1. */
type Three = [number, number, number];

export function rgbToHsl(r: number, g: number, b: number): Three {
  const [red, green, blue] = [r / 255, g / 255, b / 255];
  const max = Math.max(red, green, blue);
  const min = Math.min(red, green, blue);
  const range = max - min;
  const lightness = (max + min) / 2;
  if (range === 0) return [0, 0, lightness];
  const saturation = range / (lightness > 0.5 ? 2 - max - min : max + min);
  if (max === red) return [((green - blue) / range + (green < blue ? 6 : 0)) / 6, saturation, lightness];
  if (max === green) return [((blue - red) / range + 2) / 6, saturation, lightness];
  return [((red - green) / range + 4) / 6, saturation, lightness];
}

/** One channel from 0 to 1, between `p` and `q`, at the turn `t` of the colour wheel. */
export function hue2rgb(p: number, q: number, t: number): number {
  const turn = t < 0 ? t + 1 : t > 1 ? t - 1 : t;
  if (turn < 1 / 6) return p + (q - p) * 6 * turn;
  if (turn < 1 / 2) return q;
  if (turn < 2 / 3) return p + (q - p) * (2 / 3 - turn) * 6;
  return p;
}

export function hslToRgb(h: number, s: number, l: number): Three {
  if (s === 0) return [l * 255, l * 255, l * 255];
  const q = l < 0.5 ? l * (1 + s) : l + s - l * s;
  const p = 2 * l - q;
  return [hue2rgb(p, q, h + 1 / 3) * 255, hue2rgb(p, q, h) * 255, hue2rgb(p, q, h - 1 / 3) * 255];
}

/** The colour with its hue, saturation and lightness shifted, each by a part of 1; an opacity is kept. */
export function modifyColorHSL(
  color: string | null | undefined,
  hueDelta: number | null = 0,
  saturationDelta: number | null = 0,
  lightnessDelta: number | null = 0,
): string | null {
  if (!color || color.length < 7 || color.length > 9) return null;
  if (hueDelta === null || saturationDelta === null || lightnessDelta === null) return null;
  const channel = (start: number) => parseInt(color.slice(start, start + 2), 16);
  const [red, green, blue] = [channel(1), channel(3), channel(5)];
  if ([red, green, blue].some(Number.isNaN)) return null;
  const [h, s, l] = rgbToHsl(red, green, blue);
  const shifted = hslToRgb(h + hueDelta, s + saturationDelta, l + lightnessDelta);
  const opacity = color.length === 9 ? color.slice(7) : '';
  return `#${shifted.map(convertToTwoDigitHexCodeFromDecimal).join('')}${opacity}`;
}
