/** The clubs' store: what lies behind the name of a league. */
import type { Colour } from '../draw/colour.ts';
import type { Scene } from './index.ts';

const band = ([top, bottom]: readonly [Colour, Colour]): Scene => ({
  size: [366, 42],
  draw: () =>
    [
      `<linearGradient id="band" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>`,
      '<path d="M0 0H366V42H0Z" fill="url(#band)"/><path d="M0 0H366V2H0Z" fill="#FFFFFF" opacity=".6"/>',
    ].join(''),
});

export const clubStoreScenes: Record<string, Scene> = {
  leagueBand_bronze: band(['#F3C8A4', '#DD9A69']),
  leagueBand_silver: band(['#EEF3FB', '#BFCADD']),
  leagueBand_gold: band(['#FFDF85', '#FFB738']),
  leagueBand_platinum: band(['#C9F1F8', '#7FCEDD']),
};
