/*
 * Checks the horizontal placement with plain numbers, on a screen that is always 375 wide. One
 * group covers places worked out from a width the caller gives, the other places found from a
 * measured bubble.
 */
import { describe, expect, it, vi } from 'vitest';
import { ScreenSize } from '@/core/device/ScreenSize';
import type { TooltipDialogProps } from './TooltipDialogProps';
import { pointingLeftData, tooltipLeftData } from './tooltipPlacement';

vi.spyOn(ScreenSize, 'screenWidth').mockReturnValue(375);

/** With its middle there. */
const anchorAt = (centre: number) => ({ pageX: centre - 10, pageY: 300, width: 20, height: 20 });

describe('a bubble whose width the caller knows', () => {
  it.each<[string, TooltipDialogProps, { left: number; correction: number }]>([
    ['is pushed back on screen', { tooltipMinScreenMargin: 10 }, { left: 10, correction: -90 }],
    ['may lie at the edge itself', { tooltipMinScreenMargin: 0 }, { left: 0, correction: -80 }],
    ['stays beyond the edge without a margin', {}, { left: -80, correction: 0 }],
  ])('%s', (_, props, expected) => {
    // The bubble wants to begin at 20 - 100 = -80. A margin of 10 moves it by 90, and the arrow
    // has to go back as far.
    expect(tooltipLeftData(anchorAt(20), { tooltipWidth: 200, ...props })).toEqual(expected);
  });

  it('is pushed back from the right too, and has a place without an anchor', () => {
    const props = { tooltipWidth: 200, tooltipMinScreenMargin: 10 };
    // Here it wants 255, but the furthest left edge is 375 - 10 - 200 = 165.
    expect(tooltipLeftData(anchorAt(355), props)).toEqual({ left: 165, correction: 90 });
    expect(tooltipLeftData(undefined, { ...props, tooltipAdditionalLeftOffset: 7 })).toEqual({
      left: 7,
      correction: 0,
    });
  });
});

describe('a bubble that nobody has placed', () => {
  const bubble = { width: 200, height: 40 };
  it.each([
    ['center', 180, { left: 80, correction: 0 }],
    ['center', 50, { left: 10, correction: -60 }],
    ['left', 180, { left: 151, correction: 0 }],
    ['right', 345, { left: 165, correction: 9 }],
    ['absolute-right', 20, { left: 10, correction: 173 }],
  ] as const)('points with its arrow at the anchor: %s, %d', (alignment, centre, expected) => {
    // For 'right' at 345 the arrow's middle is 171 along the bubble, so the bubble wants 174, gets
    // 165, and the arrow moves by 9.
    expect(pointingLeftData(anchorAt(centre), bubble, alignment, 9)).toEqual(expected);
  });

  it('keeps its arrow on the bubble in the corner of the screen', () => {
    // The anchor is at 12, but the arrow stops 18 along a bubble that begins at 10.
    const { left, correction } = pointingLeftData(anchorAt(12), bubble, 'center', 9);
    expect(left + 100 + correction).toBe(28);
  });
});
