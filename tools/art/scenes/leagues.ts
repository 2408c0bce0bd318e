/** The clubs' leagues: a badge for each tier, ribbons, and what shows how a week has ended. */
import { clubShield } from '../draw/clubs.ts';
import type { Colour } from '../draw/colour.ts';
import { outlines, round } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { tile, write } from '../draw/tile.ts';
import { type Metal, metals } from './clubs.ts';
import type { Scene } from './index.ts';

/**
 * These names look up the metals and become part of the scenes' names.
 */
const leagues = ['bronze', 'silver', 'gold', 'platinum'] as const;
/**
 * Its length sets how many tiers each league gets. The badge lists its five pairs of leaves by
 * hand, so a sixth numeral needs a sixth pair there.
 */
const numerals = ['I', 'II', 'III', 'IV', 'V'];

/** On one side of the badge, counted from below. Those of tiers to come are faint. */
function leaf(metal: Metal, side: number, index: number, isReached: boolean): string {
  // The angle is measured from straight down and grows up the side: 22, 49, 76, 103 and 130
  // degrees.
  const turn = ((22 + index * 27) * Math.PI) / 180;
  // The leaves lie on a circle of radius 97 about 120, 120. The lowest on the right comes to about
  // 156, 210, its partner on the left to about 84, 210.
  const x = round(120 + side * Math.sin(turn) * 97);
  const y = round(120 + Math.cos(turn) * 97);
  const { back, leaf: face } = metals[metal];
  const paint = { face: [...face], back, depth: 4, light: 0.75, lip: 2.2 };
  // The leaf is drawn upright about its own origin, so it turns in place and is then moved. On the
  // right it leans by 74, 47, 20, -7 and -34 degrees from the lowest to the highest.
  const place = `translate(${x} ${y}) rotate(${round(side * (74 - index * 27))})`;
  return `<g transform="${place}"${isReached ? '' : ' opacity=".28"'}>${piece('M0 24C-16 12 -15 -12 0 -27C15 -12 16 12 0 24Z', paint)}</g>`;
}

const pearls = [
  [77, 17],
  [120, 9],
  [163, 17],
] as const;

/** As many pairs of leaves as the tier has points. Without a tier it stands for the whole league. */
const badge = (metal: Metal, tier?: number): Scene => ({
  size: [240, 230],
  draw: () => {
    const { back, face, groove } = metals[metal];
    const paint = { face: [...face], back, depth: 10, light: 0.85, lip: 4 };
    // Starts with the highest pair, so each lower leaf lies over the one above it. Tier 2 leaves
    // indexes 0 and 1 in full colour and the rest faint; without a tier all five count as reached.
    const leaves = [4, 3, 2, 1, 0].map(index =>
      [-1, 1].map(side => leaf(metal, side, index, index < (tier ?? numerals.length))).join(''),
    );
    const crown =
      piece('M84 62L76 22Q75 15 82 19L102 34L116 14Q120 9 124 14L138 34L158 19Q165 15 164 22L156 62Z', paint) +
      pearls
        .map(([x, y]) => piece(outlines.round(x - 7, y - 7, 14, 14), { face: [...face], back, depth: 3, light: 0.8 }))
        .join('');
    // The shield covers the inner parts of the leaves and the foot of the crown. In it the groove
    // starts at 54 and the plate at 58, while both end at 180, so the groove shows above the
    // plate. The plate's two colours are swapped against the rim's.
    return [
      ...leaves,
      metal === 'gold' || metal === 'platinum' ? crown : '',
      piece(outlines.shield(50, 40, 140, 150), paint),
      `<path d="${outlines.shield(61, 54, 118, 126)}" fill="${groove}"/>`,
      piece(outlines.shield(61, 58, 118, 122), { face: [face[1], face[0]], light: 0 }),
      tier ? tile(83, 76, 74) + write(numerals[tier - 1]!, 120, 129, 46, '#2C2146') : '',
    ].join('');
  },
});

const ribbon = (face: Colour[], back: Colour): Scene => ({
  size: [200, 44],
  draw: () => piece('M0 0H200L188 20L200 40H0L12 20Z', { face, back, depth: 4, light: 0.5, lip: 2 }),
});

const arrow = (face: Colour[], back: Colour): Scene => ({
  size: [70, 56],
  draw: () =>
    piece('M32 5Q35 2 38 5L66 32Q69 35 66 38L59 45Q56 48 53 45L35 28L17 45Q14 48 11 45L4 38Q1 35 4 32Z', {
      face,
      back,
      depth: 6,
      light: 0.7,
      lip: 3,
    }),
});

/**
 * Six entries for each metal: leagueBadge_gold for the whole league, then leagueBadge_gold_1 to
 * leagueBadge_gold_5. Tiers count from 1, since a tier of 0 would count as none when the numeral
 * is drawn.
 */
const badges = leagues.flatMap(metal => [
  [`leagueBadge_${metal}`, badge(metal)] as const,
  ...numerals.map((_, index) => [`leagueBadge_${metal}_${index + 1}`, badge(metal, index + 1)] as const),
]);

export const leagueScenes: Record<string, Scene> = {
  ...Object.fromEntries(badges),
  leagueRibbon_bronze: ribbon(['#F3BE92', '#D98A55'], '#74371A'),
  leagueRibbon_silver: ribbon(['#F6F9FF', '#C4CEE0'], '#56637E'),
  leagueRibbon_gold: ribbon(['#FFDB7D', '#FFBC33'], '#A85A0A'),
  leagueRibbon_platinum: ribbon(['#E6FDFF', '#8ED6E4'], '#1F6474'),
  leagueRibbonDown: ribbon(['#B13A72', '#8E1F50'], '#5A0F31'),
  leagueArrowUp: arrow(['#8BE09A', '#3FA257'], '#14491F'),
  leagueArrowDown: arrow(['#E58AB2', '#B13A72'], '#5A0F31'),
  leagueShield: { size: [84, 87], draw: () => clubShield('sword', '#6A3FB0') },
};
