import { key } from '../draw/key.ts';
import { head, ottoLight } from '../draw/otto.ts';
import { outlines, rect } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { sign } from '../draw/sign.ts';
import type { Scene } from './index.ts';

/** What goals pay. */
const pointsKey: Scene = { size: [60, 48], draw: () => key(0, 0, 60) };

const gold = { face: ['#FFE28A', '#FFB02A'], back: '#A85A0A', depth: 1.5, light: 0.8 };

/** Stands before goals that come with the season's pass. */
const crown: Scene = { size: [48, 48], draw: () => sign('crown-simple', 1.2, -0.3, 45.6, gold) };

/** A game to win. */
const trophy: Scene = { size: [60, 60], draw: () => sign('trophy', 2, 0, 56, { ...gold, depth: 2.5 }) };

/** Before goals that the player has yet to unlock. */
const padlock: Scene = {
  size: [30, 34],
  draw: () =>
    [
      '<path d="M9 15V10.5A6 6 0 0 1 21 10.5V15" fill="none" stroke="#fff" stroke-width="3.6"/>',
      piece(rect(4, 13, 22, 16, 5), { face: ['#FFFFFF', '#DCE9F8'], back: '#7F9CC4', depth: 3, light: 0 }),
      '<circle cx="15" cy="20" r="2.3" fill="#1F4A82"/>',
      '<path d="M15 20V24.5" stroke="#1F4A82" stroke-width="2.2" stroke-linecap="round"/>',
    ].join(''),
};

/** The stamp for players who have reached everything. A ribbon lies over its lower part. */
const allGoalsReached: Scene = {
  size: [180, 184],
  draw: () =>
    [
      ottoLight(44, 122),
      piece(outlines.burst(2, 0, 176, 176), {
        face: ['#FFE48C', '#FFB62B'],
        back: '#B5650C',
        depth: 8,
        light: 0.75,
        lip: 3,
      }),
      piece(outlines.round(25, 23, 130, 130), { face: ['#4FB565', '#2C8440'], light: 0 }),
      `<circle cx="90" cy="88" r="58" fill="none" stroke="#fff" stroke-opacity=".55" stroke-width="3" stroke-dasharray="1 9.12" stroke-linecap="round"/>`,
      head(90, 46, 74, 'glad'),
    ].join(''),
};

export const goalScenes = { allGoalsReached, pointsKey, goalCrown: crown, goalTrophy: trophy, goalPadlock: padlock };
