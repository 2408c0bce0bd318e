import { closedBox, Grade } from '../draw/box.ts';
import { key } from '../draw/key.ts';
import { sign } from '../draw/sign.ts';
import { tile } from '../draw/tile.ts';
import type { Scene } from './index.ts';

/** A goal as its row shows it: what it asks for in a ring that fills. */
const ring = (x: number, y: number, radius: number, share: number, content: string) => {
  const length = 2 * Math.PI * radius;
  const circle = (stroke: string, rest = '') =>
    `<circle cx="${x}" cy="${y}" r="${radius}" fill="none" stroke="${stroke}" stroke-width="10"${rest}/>`;
  const filled = `stroke-dasharray="${length * share} ${length}" stroke-linecap="round" transform="rotate(-90 ${x} ${y})"`;
  return `<circle cx="${x}" cy="${y}" r="${radius}" fill="#FFFDF9"/>${circle('#E6DFF0')}${circle('#F9743F', ` ${filled}`)}${content}`;
};

const gold = { face: ['#FFE28A', '#FFB02A'], back: '#A85A0A', depth: 2.5, light: 0.8 };

/** Goals pay keys, and keys bring a box. */
const goalsBringKeys: Scene = {
  size: [280, 280],
  draw: () =>
    [
      closedBox(70, 148, 140, 'gold', Grade.Studs),
      ring(60, 66, 46, 1, tile(36, 42, 48, 'Y')),
      ring(220, 66, 46, 0.6, sign('trophy', 194, 40, 52, gold)),
      key(104, 40, 72, -18),
      key(28, 132, 52, 64),
      key(200, 126, 52, 108),
    ].join(''),
};

/** What only the VIP side of a season gives. */
const vipSide: Scene = {
  size: [300, 200],
  draw: () =>
    [
      closedBox(83, 22, 134, 'gold', Grade.Crest),
      ...Array.from('VIP', (letter, place) => tile(58 + place * 64, 128, 56, letter)),
      sign('star-four', 38, 34, 36, gold),
      sign('star-four', 228, 54, 28, gold),
    ].join(''),
};

export const introductionScenes = { goalsBringKeys, vipSide };
