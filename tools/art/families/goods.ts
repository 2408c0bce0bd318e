/** What players buy, win and use up. */
import { coinPacks, type CoinPack } from '../draw/coins.ts';
import { lift, mix, tones } from '../draw/colour.ts';
import { rect } from '../draw/outline.ts';
import { fit } from '../draw/piece.ts';
import { part, powerUp, powerUps, type PowerUpKind } from '../draw/powerUps.ts';
import { sign } from '../draw/sign.ts';
import { blankTile, paintPot, tileStyles, tileStyleSize, type TileStyleName } from '../draw/tileStyles.ts';
import type { Family, Look } from '../look.ts';

/** The letters in the name: icon_powerup_wf_toolbox. */
function kindOf({ name }: Look): PowerUpKind {
  if (name.includes('foresight')) return 'fs';
  if (name.includes('tileboost')) return 'tb';
  const kind = (Object.keys(powerUps) as PowerUpKind[]).find(letters => `${name}_`.includes(`_${letters}_`));
  if (!kind) throw new Error(`${name} names no power-up`);
  return kind;
}

const amountOf = ({ name }: Look) => /_(x*large|medium|small)/.exec(name)?.[1] ?? 'small';

/** One, three fanned out, or a crate of them. */
function powerUpPack(kind: PowerUpKind, amount: string): string {
  if (amount === 'small') return powerUp(kind, 20, 9, 80);
  if (amount === 'medium')
    return powerUp(kind, 4, 15, 56, -12) + powerUp(kind, 60, 15, 56, 12) + powerUp(kind, 30, 27, 62);
  return powerUp(kind, 4, 8, 50, -14) + powerUp(kind, 66, 8, 50, 14) + powerUp(kind, 33, 0, 54) + crate(kind);
}

function crate(kind: PowerUpKind): string {
  const { colour, glyph } = powerUps[kind];
  const { face, back } = tones(colour);
  const nail = (x: number) => `<circle cx="${x}" cy="70.5" r="3.2" fill="#FFE28A"/>`;
  return [
    part(rect(8, 48, 104, 46, 11), [mix(face[1], '#FFFFFF', 0.12), lift(colour, -0.18)], back, 6),
    `<path d="${rect(15, 55, 90, 31, 7)}" fill="#fff" fill-opacity=".14"/>`,
    nail(24) + nail(96),
    sign(glyph, 45, 55, 30, { face: ['#FFFFFF', '#FFF2D0'], back, depth: 2.5, light: 0 }),
  ].join('');
}

function pack(look: Look): string {
  const amount = amountOf(look);
  if (!look.name.includes('_coins')) return fit(powerUpPack(kindOf(look), amount), [120, 102], look.size);
  return fit(coinPacks[amount as CoinPack](), [120, 102], look.size);
}

/** The style in the name: tileset_coral, tileset_coral_paint. */
function styleOf({ name }: Look) {
  const [, style = ''] = /^tileset_([a-z]+)/.exec(name) ?? [];
  if (!Object.hasOwn(tileStyles, style)) throw new Error(`${name} names no tile style`);
  return tileStyles[style as TileStyleName];
}

/** A notched card with its feature's sign. */
function ticket({ colour, glyph, size }: Look): string {
  const { face, back } = tones(colour);
  const card = 'M14 16H86Q94 16 94 24V34A8 8 0 0 0 94 50V60Q94 68 86 68H14Q6 68 6 60V50A8 8 0 0 0 6 34V24Q6 16 14 16Z';
  const content = [
    '<g transform="rotate(-9 50 42)">',
    part(card, face, back, 6),
    '<path d="M30 22V62" stroke="#fff" stroke-opacity=".7" stroke-width="2.6" stroke-dasharray="3.5 5" stroke-linecap="round"/>',
    `<path d="${rect(36, 22, 48, 40, 7)}" fill="#fff" fill-opacity=".17"/>`,
    sign(glyph, 43, 24, 34, { face: ['#FFFFFF', '#FFF2D0'], back, depth: 3, light: 0 }),
    '</g>',
  ];
  return fit(content.join(''), [100, 84], size);
}

/** A large ticket whose right part is free for a number. */
function ticketStub({ colour, glyph, size }: Look): string {
  const { face, back } = tones(colour);
  const card =
    'M23 14H157Q172 14 172 29V47A13 13 0 0 0 172 73V91Q172 106 157 106H23Q8 106 8 91V73A13 13 0 0 0 8 47V29Q8 14 23 14Z';
  const content = [
    '<g transform="rotate(-5 90 62)">',
    part(card, face, back, 9),
    '<path d="M62 24V97" stroke="#fff" stroke-opacity=".7" stroke-width="3.6" stroke-dasharray="5 7.5" stroke-linecap="round"/>',
    `<path d="${rect(73, 25, 80, 70, 12)}" fill="${lift(back, -0.3)}" fill-opacity=".34"/>`,
    sign(glyph, 25, 43, 32, { face: ['#FFFFFF', '#FFF2D0'], back, depth: 3, light: 0 }),
    '</g>',
  ];
  return fit(content.join(''), [180, 124], size);
}

export const goods = {
  powerUp: {
    defaults: { size: [100, 104] },
    draw: look => fit(powerUps[kindOf(look)].draw(), [100, 104], look.size),
  },
  pack: { defaults: { size: [120, 102] }, draw: pack },
  paint: { defaults: { size: [60, 60] }, draw: look => fit(paintPot(styleOf(look)), [60, 60], look.size) },
  tileStyle: {
    defaults: { size: tileStyleSize },
    draw: look => fit(blankTile(styleOf(look)), tileStyleSize, look.size),
  },
  ticket: { defaults: { size: [100, 84] }, draw: ticket },
  ticketStub: { defaults: { size: [180, 124] }, draw: ticketStub },
} satisfies Partial<Record<Look['family'], Family>>;
