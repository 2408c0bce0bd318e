/** The clubs' store: what lies behind the name of a league. */
import type { Colour } from '../draw/colour.ts';
import { piece } from '../draw/piece.ts';
import { goalScenes } from './goals.ts';
import type { Scene } from './index.ts';

/**
 * Takes the upper colour first, then the lower one. The gradient has to set x2 to 0, because its
 * default of 100% would make it run diagonally. A pale line of 2 lies along the top.
 */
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
  // The dark shapes go first and are a little larger than the goals' padlock drawn over them, so
  // only their rim shows. They are fitted by hand: if that padlock changes shape, they must change
  // too. The shared shift by 2 makes room for the rim.
  draw: () =>
    [
      '<g transform="translate(2 2)">',
      '<path d="M9 15V10.5A6 6 0 0 1 21 10.5V15" fill="none" stroke="#2F5B69" stroke-width="8"/>',
      '<rect x="1.6" y="10.6" width="26.8" height="23.8" rx="7.4" fill="#2F5B69"/>',
      goalScenes.goalPadlock.draw(),
      '</g>',
    ].join(''),
};

/** What stands between two players on the board. */
const tileBag: Scene = {
  size: [48, 54],
  draw: () => {
    const cloth = { face: ['#A593F0', '#6F5CCB'], light: 0.45 };
    // Order matters: the gathered top ends at 13 and the sack starts at 14, and the golden cord,
    // from 11.5 to 16.5, is laid over both to hide the gap.
    return [
      piece('M14 3Q17 0 20 3Q24 -0.5 28 3Q31 0 34 3L32.5 13H15.5Z', { ...cloth, lip: 1.2 }),
      piece('M14 14C5 22 1 32 3 42Q4 49 12 49H36Q44 49 45 42C47 32 43 22 34 14Z', {
        ...cloth,
        back: '#1C1448',
        depth: 3.5,
        lip: 1.6,
      }),
      piece('M14 11.5H34Q36.5 11.5 36.5 14T34 16.5H14Q11.5 16.5 11.5 14T14 11.5Z', {
        face: ['#FFE28A', '#FFB02A'],
        back: '#8A4A08',
        depth: 1.2,
        light: 0.7,
        lip: 1,
      }),
    ].join('');
  },
};

export const clubStoreScenes: Record<string, Scene> = {
  storePadlock: padlock,
  storeTileBag: tileBag,
  leagueBand_bronze: band(['#F3C8A4', '#DD9A69']),
  leagueBand_silver: band(['#EEF3FB', '#BFCADD']),
  leagueBand_gold: band(['#FFDF85', '#FFB738']),
  leagueBand_platinum: band(['#C9F1F8', '#7FCEDD']),
};
