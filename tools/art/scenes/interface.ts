/** Small drawings that belong to one place of the interface. */
import { lift } from '../draw/colour.ts';
import { rect } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { tile } from '../draw/tile.ts';
import type { Scene } from './index.ts';

/** The "i" of information buttons; the button's colour tints it. */
const infoSign: Scene = {
  size: [20, 20],
  draw: () =>
    '<circle cx="10" cy="4.5" r="2.2" fill="#fff"/><rect x="8.25" y="8.3" width="3.5" height="9.6" rx="1.75" fill="#fff"/>',
};

/** The same in a ring, for buttons without a plate of their own. */
const infoRing: Scene = {
  size: [20, 20],
  draw: () =>
    '<circle cx="10" cy="10" r="8.6" fill="none" stroke="#fff" stroke-width="1.9"/><circle cx="10" cy="6.3" r="1.35" fill="#fff"/><rect x="8.9" y="8.7" width="2.2" height="6" rx="1.1" fill="#fff"/>',
};

const infoDisc: Scene = {
  size: [20, 20],
  draw: () =>
    '<mask id="i"><path d="M0 0H20V20H0Z" fill="#fff"/><circle cx="10" cy="6.3" r="1.4"/><rect x="8.85" y="8.7" width="2.3" height="6" rx="1.15"/></mask><circle cx="10" cy="10" r="9.5" fill="#fff" mask="url(#i)"/>',
};

/** A letter tile that turns while the player waits: it stands out from paper and from velvet. */
const spinner: Scene = { size: [54, 54], draw: () => tile(10, 8, 34, 'L') };

/** The frame of a reward, seen straight on. */
const rewardFrame: Scene = {
  size: [96, 96],
  draw: () =>
    piece(rect(2, 2, 92, 87, 18), { face: ['#FFFFFF', '#F1ECFB'], back: '#B9A9E6', depth: 5, light: 1, lip: 2 }) +
    `<path d="${rect(8, 8, 80, 75, 13)}" fill="#E4DBF8" fill-opacity=".55"/>`,
};

/** The lower edge of a header, curved. */
const headerCurve: Scene = {
  size: [375, 30],
  draw: () => {
    const wave = (drop: number) => `M0 0H375V${drop - 8}Q187.5 ${drop + 14} 0 ${drop - 8}Z`;
    return `<path d="${wave(18)}" fill="${lift('#5243A8', -0.42)}"/><path d="${wave(14)}" fill="#5243A8"/>`;
  },
};

export const interfaceScenes = { infoSign, infoRing, infoDisc, spinner, rewardFrame, headerCurve };
