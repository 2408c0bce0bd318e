/** The ladder of the solo series. */
import { outlines, rect } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import type { Scene } from './index.ts';

const heights = [5, 7, 9, 11.5, 14];
/** From very easy to very hard, as the words beside them. */
const colours = ['#64A500', '#8EB000', '#D8A301', '#D2630E', '#AA0015'];

/** Five bars, as many of them filled as the bot is strong. */
const difficulty = (level: number): Scene => ({
  size: [28, 14],
  draw: () =>
    heights
      .map((height, place) => {
        const colour = place < level ? colours[level - 1] : '#D9D0E2';
        return `<path d="${rect(place * 6, 14 - height, 4, height, 1.5)}" fill="${colour}"/>`;
      })
      .join(''),
});

/** The way up is not open yet. */
const goalLocked: Scene = {
  size: [30, 33],
  draw: () =>
    piece(outlines.round(2, 2, 26, 26), {
      face: ['#8C82A3', '#6B6184'],
      back: '#443B5C',
      depth: 2.4,
      light: 0.4,
      lip: 1.4,
    }) +
    `<path d="M11 14V11.5A4 4 0 0 1 19 11.5V14" fill="none" stroke="#fff" stroke-width="2.6"/><path d="${rect(9, 13, 12, 9, 2.5)}" fill="#fff"/>`,
};

/** The place of a star that is still to be earned. */
const starOff: Scene = {
  size: [27, 28],
  draw: () =>
    `<path d="${outlines.star(1, 1.5, 25, 25)}" fill="#E9E2EF" stroke="#D3C8DE" stroke-width="1.2" stroke-linejoin="round"/>`,
};

export const soloSeriesScenes = {
  difficulty1: difficulty(1),
  difficulty2: difficulty(2),
  difficulty3: difficulty(3),
  difficulty4: difficulty(4),
  difficulty5: difficulty(5),
  goalLocked,
  starOff,
};
