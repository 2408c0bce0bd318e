/** What players collect on tiles for minigame events, and what they play with: for the game server. */
import { placed, shell } from '../draw/sea.ts';
import { sign } from '../draw/sign.ts';
import { materials, tile, type Material } from '../draw/tile.ts';
import type { Scene } from './index.ts';

const teal: Material = { face: ['#35B9B4', '#14787F'], back: '#083F49', ink: '#FFFFFF' };
const sand: Material = { face: ['#FF9B6B', '#E2613C'], back: '#8A2E14', ink: '#FFFFFF' };
const gold = { face: ['#FFE28A', '#FFB42C'], back: '#9A5108', ridges: '#A8560A' };

/** A tile that turns over. */
const flip = (front: Material) =>
  `<g transform="rotate(-8 50 50)">${tile(30, 20, 62, '', { material: materials.own })}</g>` +
  `<g transform="rotate(-8 50 50)">${tile(8, 16, 62, '', { material: front })}</g>` +
  sign('arrow-clockwise', 17, 22, 46, { face: '#FFFFFF', back: front.back, depth: 3, light: 0, bold: 12 });

const kSize = 56;
const picture = (drawing: string): Scene => ({ size: [kSize, kSize], draw: () => placed(0, 0, kSize, drawing) });

export const minigameGoodsScenes: Record<string, Scene> = {
  minigame_reef_shell: picture(shell()),
  minigame_reef_flip: picture(flip(teal)),
  minigame_shore_shell: picture(shell(gold)),
  minigame_shore_flip: picture(flip(sand)),
};
