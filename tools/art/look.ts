import type { Colour } from './draw/colour.ts';
import type { Mood } from './draw/otto.ts';
import type { Plate } from './draw/outline.ts';
import type { Portrait } from './draw/portrait.ts';

export type FamilyName =
  | 'backdrop'
  | 'bot'
  | 'box'
  | 'button'
  | 'checkbox'
  | 'chip'
  | 'clubShield'
  | 'crest'
  | 'event'
  | 'frame'
  | 'language'
  | 'level'
  | 'logo'
  | 'medal'
  | 'pack'
  | 'paint'
  | 'player'
  | 'powerUp'
  | 'prize'
  | 'ribbon'
  | 'scene'
  | 'sign'
  | 'square'
  | 'star'
  | 'sticker'
  | 'tabOff'
  | 'tabOn'
  | 'tail'
  | 'ticket'
  | 'ticketStub'
  | 'tileStyle'
  | 'token'
  | 'veil';

/**
 * What a manifest entry may say about its picture; all of it is optional. The name alone gives the family, the glyph
 * and the colour. Lengths other than `size` are shares of the picture's shorter side.
 */
export interface Entry {
  family?: FamilyName;
  /** Width and height in points. Where a screen fixes a box, give that box: pictures are cropped to it. */
  size?: [width: number, height: number];
  /** Pixels a point. */
  density?: number;
  /** An icon of Phosphor. */
  glyph?: string;
  /** "#" and six digits, or gold, silver, bronze, platinum; every other tone follows from it. */
  colour?: Colour;
  /** Letters where a family writes some: bonus squares, languages, logos, tiles of a prize. */
  label?: string;
  /** Otto's, in stickers. */
  mood?: Mood;
  /** The name of a picture in `scenes/`, for the families `scene` and `event`. */
  scene?: string;
  /** A player's features, for the family `player`. */
  portrait?: Portrait;

  plate?: Plate;
  face?: Colour[];
  back?: Colour;
  depth?: number;
  light?: number;
  shade?: number;
  rim?: Colour;
  rimWidth?: number;
  /** Sunk onto its back. */
  pressed?: boolean;

  /** The glyph's size and place. */
  scale?: number;
  shift?: number;
  ink?: Colour | Colour[];
  inkBack?: Colour;
  inkDepth?: number;
  inkLight?: number;
  inkRim?: Colour;
  inkRimWidth?: number;
  /** Thickens the glyph, in units of its box of 256. */
  bold?: number;
}

/** An entry after the rules: everything that every family needs is settled. */
export interface Look extends Entry {
  name: string;
  family: FamilyName;
  size: [width: number, height: number];
  density: number;
  glyph: string;
  colour: Colour;
}

export interface Family {
  /** What its pictures share. An entry overrides any of it. */
  defaults: Entry & { size: [width: number, height: number] };
  /** Answers SVG content in a box of the picture's size. */
  draw: (look: Look) => string;
}
