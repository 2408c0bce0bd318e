import { DependencyContainer, ServiceTypes } from '@/core/container';
import { isHexColour } from '@/core/utils/colours';

const hexByte = (value: number) => Math.round(value).toString(16).padStart(2, '0');

/** Red, green and blue from 0 to 255. */
export const channelsOf = (colour: string) => [1, 3, 5].map(start => parseInt(colour.slice(start, start + 2), 16));

/** From 0 to 1. */
export const opacityOf = (colour: string) => (colour.length === 9 ? parseInt(colour.slice(7), 16) / 255 : 1);

/** The two digits that give a colour of the tables this opacity: `NeutralColors.black + HexOpacity(0.2)`. */
export const HexOpacity = (fraction: number): string => hexByte(fraction * 255);

/** The same colour at this opacity, whatever opacity it had. */
export function adjustHexOpacity(colour: string, fraction: number): string;
export function adjustHexOpacity(colour: string | undefined, fraction: number): string | undefined;
export function adjustHexOpacity(colour: string | undefined, fraction: number): string | undefined {
  return colour && colour.slice(0, 7) + HexOpacity(fraction);
}

/** Whether a text from outside is a colour with six digits, or eight where it is see-through. */
export const validateHTMLColorHex = (colour: string, _callerName?: string): boolean => isHexColour(colour);

/** A lighter shade, or a darker one for a negative percentage. */
export function shadeColor(colour: string | undefined, percent: number): string {
  if (!colour) return 'transparent';
  if (!isHexColour(colour)) {
    const message = 'Provided color in shadeColor() is not in HEX RGB value';
    DependencyContainer.get(ServiceTypes.Logging).error('shadeColor', message);
    return colour;
  }
  const shaded = channelsOf(colour).map(channel => Math.min(255, Math.floor((channel * (100 + percent)) / 100)));
  return `rgb(${shaded.join(',')})`;
}

/** What a see-through `overlay` on `base` looks like. */
export function combineColors(base: string, overlay: string | undefined): string;
export function combineColors(base: string | undefined, overlay: string | undefined): string | undefined;
export function combineColors(base: string | undefined, overlay: string | undefined): string | undefined {
  if (!base || !overlay || !isHexColour(base) || !isHexColour(overlay)) return base;
  const baseShare = (1 - opacityOf(overlay)) * opacityOf(base);
  const opacity = baseShare + opacityOf(overlay);
  if (!opacity) return 'rgba(0, 0, 0, 0)';
  const above = channelsOf(overlay);
  const mixed = channelsOf(base).map((channel, i) => (baseShare * channel + opacityOf(overlay) * above[i]!) / opacity);
  return `rgba(${[...mixed, opacity].join(', ')})`;
}

/** On the way from one opaque colour to another: 0 is the first of them, 1 the second. */
export const colourBetween = (from: string, to: string, share: number): string => {
  const target = channelsOf(to);
  return `#${channelsOf(from)
    .map((channel, i) => hexByte(channel + (target[i]! - channel) * share))
    .join('')}`;
};

/** Cuts a gradient into sections that each begin where the one before ends. */
export function findSectionGradientHexColors(startColor: string, endColor: string, sections: number) {
  const start = channelsOf(startColor);
  const end = channelsOf(endColor);
  const colourAt = (section: number) =>
    `#${start.map((from, i) => hexByte(Math.ceil(from + ((end[i]! - from) * section) / sections))).join('')}`;
  return Array.from({ length: sections }, (_, i) => ({
    startColor: i ? colourAt(i) : startColor,
    endColor: colourAt(i + 1),
  }));
}

/** Whether dark ink is read better on it than white, as eyes weigh the channels. */
export const isLightColour = (colour: string): boolean => {
  const [red = 0, green = 0, blue = 0] = channelsOf(colour);
  return red * 0.299 + green * 0.587 + blue * 0.114 > 160;
};
