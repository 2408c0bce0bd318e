/** Profile frames: a ring for a portrait 81 % as wide, and its ornament, in a box of 138. */
import { glyphOutline } from '../draw/glyph.ts';
import { arm, ottoLight } from '../draw/otto.ts';
import { outlines, round, soft } from '../draw/outline.ts';
import { fit, piece } from '../draw/piece.ts';
import { tile } from '../draw/tile.ts';
import { planet, ringed } from '../draw/planets.ts';
import type { Family } from '../look.ts';

const ring = (outer: number, inner: number, face: string[], back: string, depth = 3, shape = outlines.round) =>
  piece(
    `${shape(69 - outer, 69 - outer, outer * 2, outer * 2)}M${69 - inner} 69a${inner} ${inner} 0 1 0 ${inner * 2} 0a${inner} ${inner} 0 1 0 ${-inner * 2} 0Z`,
    { face, back, depth, light: 0.7, lip: 1.6 },
  );
const around = (count: number, reach: number, draw: (i: number) => string, from = 0, to = 360) =>
  Array.from({ length: count }, (_, i) => {
    const turn = from + ((to - from) * i) / (to - from === 360 ? count : count - 1);
    return `<g transform="translate(69 69) rotate(${round(turn)}) translate(0 ${-reach})">${draw(i)}</g>`;
  }).join('');
const GOLD = ['#FFE89A', '#FFB62B'];

/** A glyph of so many points, round the middle of its place. */
const mark = (glyph: string, face: string[], back: string, size: number) =>
  piece(glyphOutline(glyph), {
    face,
    back,
    depth: 2.4,
    light: 0.7,
    lip: 1.3,
    unit: size / 256,
    transform: `translate(${-size / 2} ${-size / 2}) scale(${round(size / 256)})`,
  });

export const frames: Record<string, () => string> = {
  gilded: () =>
    ring(66, 55, GOLD, '#B5650C') +
    ring(58.5, 55.5, ['#FFF6D6', '#FFE3A0'], '#B5650C', 0) +
    around(8, 60.5, () => `<circle r="3.1" fill="#B5650C"/><circle r="3.1" cy="-.8" fill="#FFF6D6"/>`, 22.5, 382.5),
  /** Letters sit on the lower edge, so the frame can carry a word. */
  wordsmith: () =>
    ring(64, 55, ['#8571E0', '#5243A8'], '#2A1F63') +
    around(9, -59, i => `<g transform="translate(-9 -10)">${tile(0, 0, 18, 'WORDSMITH'[i])}</g>`, 66, -66),
  feather: () =>
    ring(62, 55, ['#7BC8D8', '#1F8F96'], '#0D575C') +
    around(
      12,
      61,
      i => `<g transform="rotate(${i % 2 ? 62 : 78})">${mark('feather', ['#FFFFFF', '#D9F2F0'], '#0D575C', 26)}</g>`,
    ),
  crown: () =>
    ring(65, 55, ['#B53A63', '#7C1730'], '#4A0B1C') +
    ring(58.5, 55.5, GOLD, '#B5650C', 0) +
    around(5, 58, i => mark('crown-simple', GOLD, '#B5650C', i === 2 ? 38 : 26), -64, 64) +
    around(5, 60, () => '<circle r="3.4" fill="#B5650C"/><circle r="3.4" cy="-1" fill="#FFE89A"/>', 110, 250),
  laurel: () => {
    const leaf = piece('M0 -13Q8 -4 0 9Q-8 -4 0 -13Z', {
      face: ['#8FD96B', '#2C8440'],
      back: '#13502A',
      depth: 1.6,
      light: 0.6,
      lip: 1.2,
    });
    return (
      ring(61, 55, GOLD, '#B5650C') +
      [-1, 1]
        .map(side =>
          around(
            9,
            59.5,
            i => `<g transform="rotate(${side * (i % 2 ? -52 : -112)}) scale(.86)">${leaf}</g>`,
            side * 26,
            side * 172,
          ),
        )
        .join('') +
      around(1, 60, () =>
        piece(outlines.star(-11, -11, 22, 22), { face: GOLD, back: '#A85A0A', depth: 2.4, light: 0.7, lip: 1.4 }),
      )
    );
  },
  tide: () => {
    const shell =
      piece('M0 9L-10 -1Q-13 -5 -9 -8Q-7 -11 -4 -9Q0 -13 4 -9Q7 -11 9 -8Q13 -5 10 -1Z', {
        face: ['#FFD9E4', '#F58BB0'],
        back: '#9C2F5E',
        depth: 2.2,
        light: 0.8,
        lip: 1.4,
      }) +
      '<path d="M0 7L-5 -6M0 7V-8M0 7L5 -6" stroke="#9C2F5E" stroke-opacity=".4" stroke-width="1.3" stroke-linecap="round"/>';
    const foam = around(
      20,
      59.5,
      () => '<path d="M-9 3Q-9 -6 0 -6Q6 -6 6 -1Q6 3 2 2.4Q6 5 9 3V6H-9Z" fill="#fff" fill-opacity=".92"/>',
    );
    return (
      ring(66, 54.5, ['#7FD8F2', '#1D70C1'], '#0F3F73') +
      foam +
      ring(57.5, 54.5, ['#2E8FDC', '#15549B'], '#0F3F73', 0) +
      around(1, -59, () => `<g transform="rotate(180) scale(1.15)">${shell}</g>`)
    );
  },
  ember: () => {
    const flame = piece('M0 -17C3 -9 11 -6 9 3Q7 10 0 10Q-8 10 -9 3C-9 -3 -4 -5 -5 -10Q-1 -10 0 -17Z', {
      face: ['#FFD25A', '#F0502B'],
      back: '#9C2A12',
      depth: 2,
      light: 0.5,
      lip: 1.3,
    });
    const outside =
      '<clipPath id="out"><path clip-rule="evenodd" d="M0 0H138V138H0ZM13 69a56 56 0 1 0 112 0a56 56 0 1 0 -112 0Z"/></clipPath>';
    return (
      outside +
      `<g clip-path="url(#out)">${around(15, 57, i => `<g transform="scale(${[0.78, 0.6][i % 2]})">${flame}</g>`, -126, 126)}</g>` +
      ring(60, 54, ['#FF9A5C', '#C93F1E'], '#7A1F08') +
      ring(56, 54, ['#FFE28A', '#FFB62B'], '#7A1F08', 0)
    );
  },
  stargazer: () =>
    ring(65, 55, ['#4A4370', '#2C2146'], '#140C2A') +
    ring(57, 55, GOLD, '#B5650C', 0) +
    around(
      11,
      60.6,
      i => `<path d="${outlines.star(-4, -4, 8, 8)}" fill="#FFE28A" transform="scale(${[1, 0.55, 0.75][i % 3]})"/>`,
      48,
      312,
    ) +
    around(1, 59, () =>
      piece(glyphOutline('moon'), {
        face: ['#FFF6D6', '#FFC23C'],
        back: '#8A4A08',
        depth: 2,
        light: 0.7,
        lip: 1.2,
        unit: 26 / 256,
        transform: 'translate(-13 -14) scale(.1016)',
      }),
    ),
  /** Otto's arms round the portrait. */
  hug: () => {
    const curve = (s: 1 | -1) =>
      arm([69 - 5 * s, 127, 69 + 72 * s, 126, 69 + 72 * s, 26, 69 + 20 * s, 12], 16, 8, s === 1 ? 1 : -1);
    return (
      ottoLight(10, 130) +
      ring(60, 55, ['#FFC9B4', '#FF9B7C'], '#A92B3F', 2) +
      curve(-1) +
      curve(1) +
      around(1, 59, () =>
        piece(glyphOutline('heart'), {
          face: ['#FF9DB4', '#CF3F79'],
          back: '#6E1238',
          depth: 2.4,
          light: 0.7,
          lip: 1.4,
          unit: 26 / 256,
          transform: 'translate(-13 -11) scale(.1016)',
        }),
      )
    );
  },
  crystal: () =>
    ring(63, 55, ['#E2FBFF', '#6CC3D8'], '#1C5F7C') +
    around(12, 62, i =>
      piece(
        soft(
          [
            [0, -9],
            [5, 0],
            [0, 8],
            [-5, 0],
          ],
          0.1,
        ),
        {
          face: ['#FFFFFF', '#7CCBDD'],
          back: '#2A7391',
          depth: 1.4,
          light: 0.8,
          lip: 1,
          transform: `scale(${i % 3 ? 0.7 : 1.1})`,
        },
      ),
    ),
  orbit: () => {
    const at = (turn: number, reach: number, thing: string) =>
      `<g transform="translate(69 69) rotate(${turn}) translate(0 ${-reach}) rotate(${-turn})">${thing}</g>`;
    return [
      ring(65, 55, ['#8A6BEA', '#4A2FA8'], '#1E0F5C'),
      ring(61.5, 59.5, ['#FFB3D3', '#FF9AC4'], '#FF9AC4', 0),
      at(28, 60, planet(0, 0, 9, ['#7FE3E0', '#2A8FB8'], '#1A4C80')),
      at(118, 60, planet(0, 0, 7, ['#FFC9A0', '#F0746A'], '#8E2F5E')),
      at(-62, 60, planet(0, 0, 6, ['#F2F4FA', '#AEB8CE'], '#5F6C88')),
      at(205, 58, ringed(0, 0, 12, ['#FFE89A', '#FF9E3D'], '#A8481A', '#FFF3D0')),
    ].join('');
  },
  /** A rope, and what holds a ship. */
  anchor: () =>
    ring(64, 55, ['#F2DCAF', '#C99A5B'], '#6E4416') +
    around(30, 59.5, () => '<path d="M-3 5L3 -5" stroke="#8A5A24" stroke-opacity=".6" stroke-width="2"/>') +
    around(1, -57, () => `<g transform="rotate(180)">${mark('anchor', ['#9BE0F0', '#2A8FB8'], '#145A74', 36)}</g>`),
  /** A club's arms at the foot of the ring. */
  crest: () =>
    ring(65, 55, ['#9B6BDF', '#5A2F9C'], '#331560') +
    ring(57, 54.5, GOLD, '#B5650C', 0) +
    around(
      1,
      -57,
      () => `<g transform="rotate(180)">${mark('shield-star', ['#FFF6D6', '#FFB62B'], '#8A4A08', 34)}</g>`,
    ),
  banner: () => {
    const pennant = piece('M-6 -7H6L0 9Z', {
      face: ['#FF9DB4', '#CF3F79'],
      back: '#6E1238',
      depth: 1.4,
      light: 0.5,
      lip: 1,
    });
    return (
      ring(60, 55, ['#FFF6D6', '#E7C27A'], '#8A5A1C', 2) +
      around(13, 61, i => `<g transform="rotate(180) scale(${i % 2 ? 0.55 : 0.72})">${pennant}</g>`, -130, 130)
    );
  },
  bloom: () => {
    const petal = '<ellipse cy="-5" rx="3.7" ry="4.8" fill="#FFF4F8" stroke="#B3426F" stroke-width=".7"/>';
    const flower = Array.from({ length: 5 }, (_, i) => `<g transform="rotate(${i * 72})">${petal}</g>`).join('');
    return (
      ring(63, 55, ['#FFB3CB', '#E0628F'], '#8C2A52') +
      around(12, 59, i => `<g transform="scale(${i % 2 ? 0.62 : 1})">${flower}<circle r="2.8" fill="#FFB62B"/></g>`)
    );
  },
  melon: () =>
    ring(66, 55, ['#4DB668', '#1F7A3E'], '#0E4A22') +
    ring(62.5, 55, ['#F2FFE6', '#D6F2BE'], '#1F7A3E', 0) +
    ring(61, 55, ['#FF7F8C', '#E8455F'], '#B02743', 0) +
    around(18, 58, () => '<ellipse rx="1.2" ry="1.9" fill="#3B1320"/>'),
  bubbles: () =>
    ring(61, 55, ['#8FE3EE', '#2E9DBD'], '#145A74') +
    around(
      16,
      60.5,
      i =>
        `<circle r="${[7.2, 3.4, 5.2, 2.8][i % 4]}" fill="#D9FAFF" fill-opacity=".92" stroke="#1F7E9C" stroke-width="1"/>` +
        `<circle r="1.3" cx="-1.4" cy="-1.6" fill="#fff"/>`,
    ),
  /** Velvet and gold, with the word that it was won for and a crown above it. */
  lexicon: () => {
    const star = (i: number) =>
      `<path d="${outlines.star(-3.4, -3.4, 6.8, 6.8)}" fill="#FFE28A" transform="scale(${i % 2 ? 0.6 : 1})"/>`;
    const letter = (i: number) => `<g transform="translate(-7.5 -9)">${tile(0, 0, 15, 'LEXICON'[i])}</g>`;
    return (
      ring(65, 55, ['#A03A7E', '#4B1262'], '#2A0838') +
      ring(58, 54.5, GOLD, '#B5650C', 0) +
      around(7, -60, letter, 57, -57) +
      around(10, 61.5, star, 34, 102) +
      around(10, 61.5, star, -102, -34) +
      around(1, 58, () => mark('crown-simple', ['#FFF6D6', '#FFB62B'], '#8A4A08', 36))
    );
  },
  plum: () =>
    ring(64, 55, ['#B884E8', '#7A3FB5'], '#431C6B') +
    around(24, 59.5, () => '<circle r="1.7" fill="#fff" fill-opacity=".75"/>'),
  mint: () => ring(64, 55, ['#A5F0D0', '#2FA47C'], '#12583F') + ring(60.5, 58.5, ['#FFFFFF', '#E4FFF4'], '#12583F', 0),
};

/** The last word of the name says which. */
export const frame: Family = {
  defaults: { size: [138, 138] },
  draw: ({ name, size }) => fit(frames[name.split('_').at(-1)!]!(), [138, 138], size),
};
