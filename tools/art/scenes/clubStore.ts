/** The clubs' store: what lies behind the name of a league. */
import type { Colour } from '../draw/colour.ts';
import { goalScenes } from './goals.ts';
import type { Scene } from './index.ts';

const band = ([top, bottom]: readonly [Colour, Colour]): Scene => ({
  size: [366, 42],
  draw: () =>
    [
      `<linearGradient id="band" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>`,
      '<path d="M0 0H366V42H0Z" fill="url(#band)"/><path d="M0 0H366V2H0Z" fill="#FFFFFF" opacity=".6"/>',
    ].join(''),
});

/** The goals' padlock, for light grounds: with a dark line around it. */
const padlock: Scene = {
  size: [34, 38],
  draw: () =>
    [
      '<g transform="translate(2 2)">',
      '<path d="M9 15V10.5A6 6 0 0 1 21 10.5V15" fill="none" stroke="#2F5B69" stroke-width="8"/>',
      '<rect x="1.6" y="10.6" width="26.8" height="23.8" rx="7.4" fill="#2F5B69"/>',
      goalScenes.goalPadlock.draw(),
      '</g>',
    ].join(''),
};

export const clubStoreScenes: Record<string, Scene> = {
  storePadlock: padlock,
  leagueBand_bronze: band(['#F3C8A4', '#DD9A69']),
  leagueBand_silver: band(['#EEF3FB', '#BFCADD']),
  leagueBand_gold: band(['#FFDF85', '#FFB738']),
  leagueBand_platinum: band(['#C9F1F8', '#7FCEDD']),
};
