/** What players collect on tiles for minigame events, and what they play with: for the game server. */
import { placed, shell } from '../draw/sea.ts';
import type { Scene } from './index.ts';
import { flip, sand, teal } from './minigameBoards.ts';

const gold = { face: ['#FFE28A', '#FFB42C'], back: '#9A5108', ridges: '#A8560A' };

const kSize = 56;
const picture = (drawing: string): Scene => ({ size: [kSize, kSize], draw: () => placed(0, 0, kSize, drawing) });

export const minigameGoodsScenes: Record<string, Scene> = {
  minigame_reef_shell: picture(shell()),
  minigame_reef_flip: picture(flip(teal)),
  minigame_shore_shell: picture(shell(gold)),
  minigame_shore_flip: picture(flip(sand)),
};
