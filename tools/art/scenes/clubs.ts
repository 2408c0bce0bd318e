/** Clubs: the metal frames of their leagues, and what a search without a hit shows. */
import { outlines, round } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { sign } from '../draw/sign.ts';
import type { Scene } from './index.ts';

/** The metals after which the leagues are named. */
export const metals = {
  bronze: { face: ['#F3BE92', '#C9763F'], back: '#74371A', groove: '#A85A2C', leaf: ['#EDB183', '#BF6C38'] },
  silver: { face: ['#F6F9FF', '#AEBBD1'], back: '#56637E', groove: '#8592AC', leaf: ['#E6ECF7', '#A3B1C9'] },
  gold: { face: ['#FFE993', '#FFB12A'], back: '#A3560A', groove: '#DE8A14', leaf: ['#FFDF80', '#F5A31F'] },
  platinum: { face: ['#E6FDFF', '#74CADB'], back: '#1F6474', groove: '#4AA5B8', leaf: ['#D3F6FB', '#68BFD1'] },
} as const;
export type Metal = keyof typeof metals;

/** The higher the league, the richer the outline. Its opening is as wide as a shield: 84 of 108, 12 from the left and 18 from the top. */
const frame = (metal: Metal): Scene => ({
  size: [108, 113],
  draw: () => {
    const { face, back, groove } = metals[metal];
    const paint = { face: [...face], back, depth: 6, light: 0.85, lip: 2.4 };
    const fin = (side: number) => {
      const x = (n: number) => round(54 + side * n);
      return piece(
        `M${x(36)} 30L${x(51)} 17Q${x(54)} 15 ${x(54)} 19L${x(52)} 56Q${x(51)} 62 ${x(46)} 60L${x(36)} 56Z`,
        paint,
      );
    };
    const crown = piece(
      'M33 25L29 5Q28.5 1.5 32 3.5L43 11L51.5 1.5Q54 -1 56.5 1.5L65 11L76 3.5Q79.5 1.5 79 5L75 25Z',
      paint,
    );
    return (
      (metal === 'bronze' ? '' : fin(-1) + fin(1)) +
      (metal === 'gold' || metal === 'platinum' ? crown : '') +
      piece(outlines.shield(7, 12, 94, 94), paint) +
      `<path d="${outlines.shield(10.5, 16, 87, 86)}" fill="${groove}"/>`
    );
  },
});

/** An empty shield under a magnifying glass. */
const noClubs: Scene = {
  size: [75, 75],
  draw: () =>
    piece(outlines.shield(6, 3, 56, 58), {
      face: ['#EBDDFB', '#C9B6F2'],
      back: '#9A83CF',
      depth: 4,
      light: 0.8,
      lip: 2,
    }) + sign('magnifying-glass', 24, 22, 46, { face: ['#7A4CC2', '#5243A8'], back: '#2F2569', depth: 3 }),
};

const trophyPaint = { face: ['#FFE993', '#F9A825'], back: '#A3560A', light: 0.85 };

/** What a club has won together. */
const trophyTrio: Scene = {
  size: [148, 80],
  draw: () =>
    sign('trophy', 4, 18, 56, { ...trophyPaint, depth: 4 }) +
    sign('trophy', 88, 18, 56, { ...trophyPaint, depth: 4 }) +
    sign('trophy', 36, -1, 76, { ...trophyPaint, depth: 5 }),
};

export const clubScenes = {
  trophyTrio,
  clubFrameBronze: frame('bronze'),
  clubFrameSilver: frame('silver'),
  clubFrameGold: frame('gold'),
  clubFramePlatinum: frame('platinum'),
  noClubs,
};
