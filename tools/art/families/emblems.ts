/** Families that are one plate with one sign, or one sign alone. */
import { emblem } from '../draw/emblem.ts';
import { coin } from '../draw/tile.ts';
import type { Entry, Family, Look } from '../look.ts';

const family = (defaults: Family['defaults'], draw: Family['draw'] = emblem): Family => ({ defaults, draw });

const isOn = ({ name }: Look) => /_on(_|$)/.test(name);

/** Coins bear a tile, whatever their size; every other token its glyph. */
function token(look: Look): string {
  const [width, height] = look.size;
  const size = Math.min(width, height / 1.08);
  return look.glyph === 'coin' ? coin((width - size) / 2, (height - size * 1.08) / 2, size) : emblem(look);
}

const CHECKED: Entry = { glyph: 'check', inkDepth: 0, inkLight: 0, scale: 0.7, bold: 14, colour: '#2C8440' };
const UNCHECKED: Entry = {
  glyph: '',
  face: ['#FFFFFF', '#F4F0F8'],
  back: '#8F84A3',
  shade: 0,
  rim: '#8F84A3',
  rimWidth: 0.06,
};

/** Most signs are white, for the app to tint; a colour in the name is meant: icon_nudge_blue. */
const sign = (look: Look) =>
  emblem({
    ink: /_(blue|green|orange|red|yellow|grey|quillink)(_|$)/.test(look.name) ? look.colour : '#FFFFFF',
    ...look,
  });

/** The language's two letters end the name: icon_loc_medium_en. */
const language = (look: Look) => emblem({ ...look, label: look.label ?? look.name.slice(-2).toUpperCase() });

export const emblems = {
  sign: family({ size: [24, 24], inkDepth: 0, inkLight: 0 }, sign),
  chip: family({ size: [44, 44], plate: 'tile' }),
  button: family({ size: [40, 28], plate: 'round', scale: 0.62 }, look => emblem({ pressed: isOn(look), ...look })),
  // As wide as the tab bar's icon boxes, and sharp while the chosen one stands out larger.
  tabOn: family({
    size: [38, 28],
    density: 4,
    ink: ['#FFE9A3', '#FFB52E'],
    inkBack: '#A85A0A',
    inkDepth: 0.06,
    inkLight: 0.85,
    scale: 1.06,
  }),
  tabOff: family({
    size: [38, 28],
    density: 4,
    ink: ['#D3CBF4', '#B4A8E4'],
    inkBack: '#1D1550',
    inkDepth: 0.045,
    inkLight: 0.3,
    scale: 1.06,
  }),
  token: family({ size: [64, 67], plate: 'round', scale: 0.56 }, token),
  medal: family({ size: [72, 75], plate: 'burst', scale: 0.52 }),
  level: family({ size: [72, 77], plate: 'hex', scale: 0.52 }),
  crest: family({ size: [84, 87], plate: 'shield', rim: '#FFFFFF', rimWidth: 0.027, scale: 0.5 }),
  checkbox: family({ size: [25, 26], plate: 'tile' }, look =>
    emblem({ ...look, ...(isOn(look) ? CHECKED : UNCHECKED) }),
  ),
  language: family({ size: [32, 33], plate: 'round', scale: 0.56, colour: '#1D70C1' }, language),
} satisfies Partial<Record<Look['family'], Family>>;
