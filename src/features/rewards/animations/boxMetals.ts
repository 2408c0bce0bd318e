/** The colours of mystery boxes, each from top to bottom. Pictures and animations share them. */
export const boxMetals = {
  bronze: { face: ['#E9A06A', '#C06A38'], back: '#7C3A18', lid: ['#F6BE8E', '#D27D48'], trim: ['#FFE9C9', '#F6C98F'] },
  silver: { face: ['#C3CEDF', '#8E9DB8'], back: '#53607C', lid: ['#E2E9F3', '#AEBBD0'], trim: ['#FFFFFF', '#DDE5F1'] },
  gold: { face: ['#FFCB4D', '#F09A1E'], back: '#A85A0A', lid: ['#FFE28A', '#FFB62B'], trim: ['#FFF6D6', '#FFE3A0'] },
  platinum: {
    face: ['#8EDDE6', '#3E9FBF'],
    back: '#1C5F7C',
    lid: ['#C2F3F5', '#6CC3D8'],
    trim: ['#FFFFFF', '#D8F6FA'],
  },
} satisfies Readonly<Record<string, BoxMetal>>;

/**
 * Pairs run from the upper colour of a gradient to the lower one.
 */
export interface BoxMetal {
  face: [`#${string}`, `#${string}`];
  /**
   * Flat, for the edge below lid and front. Write six digits: boxParts appends two more for
   * opacity, and the type checks only the "#", so a short form would compile and give a broken
   * colour.
   */
  back: `#${string}`;
  lid: [`#${string}`, `#${string}`];
  trim: [`#${string}`, `#${string}`];
}
