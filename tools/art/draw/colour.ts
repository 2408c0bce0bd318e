/** A colour as "#" and six digits, or the name of a metal. */
export type Colour = string;

/** The face, the back and the engraving of a metal: darkened by rule alone, gold would turn to mud. */
export const METALS: Record<string, { base: Colour; back: Colour; ink: Colour }> = {
  gold: { base: '#FFB52E', back: '#B5650C', ink: '#6E3C06' },
  silver: { base: '#B4C0D4', back: '#5F6C88', ink: '#3F4A63' },
  bronze: { base: '#CF7F49', back: '#7C3A18', ink: '#5A2810' },
  platinum: { base: '#7CCBDD', back: '#2A7391', ink: '#164A60' },
};

/** A metal's name becomes its colour. */
export const colourOf = (colour: Colour): Colour => METALS[colour]?.base ?? colour;

/** What a piece is painted with: its face from top to bottom, its back, and the sign on it. */
interface Tones {
  face: [top: Colour, bottom: Colour];
  back: Colour;
  ink: Colour;
  inkBack: Colour;
  inkLight: number;
}

const channels = (hex: Colour) => [1, 3, 5].map(i => parseInt(hex.slice(i, i + 2), 16) / 255);

const hex = (parts: number[]) =>
  `#${parts
    .map(part =>
      Math.round(255 * Math.min(1, Math.max(0, part)))
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')
    .toUpperCase()}`;

/** Mixes `share` (0 to 1) of colour b into colour a. */
export function mix(a: Colour, b: Colour, share: number): Colour {
  const other = channels(b);
  return hex(channels(a).map((part, i) => part + (other[i]! - part) * share));
}

/** A lighter (by > 0) or darker tone that keeps its hue: mixing with white or black alone would turn it grey. */
export function lift(colour: Colour, by: number): Colour {
  const parts = channels(colour);
  const high = Math.max(...parts);
  const light = (high + Math.min(...parts)) / 2;
  const target = light * (1 + by);
  const spread = by < 0 ? 1 + by * 0.8 : Math.min(1.12, (1 - target) / Math.max(0.01, high - light));
  return hex(parts.map(part => target + (part - light) * spread));
}

function luminance(colour: Colour): number {
  const [r, g, b] = channels(colour).map(part => (part <= 0.03928 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4));
  return 0.2126 * r! + 0.7152 * g! + 0.0722 * b!;
}

/** All tones from one colour. Dark faces carry a white sign, metals and light ones an engraved dark sign. */
export function tones(colour: Colour): Tones {
  const base = colourOf(colour);
  const metal = METALS[colour];
  const light = metal !== undefined || luminance(base) > 0.3;
  return {
    face: [light ? mix(base, '#FFFFFF', 0.5) : lift(base, 0.28), base],
    back: metal?.back ?? lift(base, -0.42),
    ink: metal?.ink ?? (light ? lift(base, -0.6) : '#FFFFFF'),
    inkBack: light ? mix(base, '#FFFFFF', 0.6) : lift(base, -0.25),
    inkLight: light ? 0 : 0.55,
  };
}
