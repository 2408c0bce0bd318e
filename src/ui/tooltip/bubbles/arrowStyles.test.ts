import { expect, it } from 'vitest';
import { TooltipArrowPositionStyle, TooltipArrowSharedStyle } from './arrowStyles';

const still = { marginLeft: 0, marginRight: 0, marginTop: 0, marginBottom: 0 };

it.each([
  ['top', 'rounded-left', 0, { alignArrow: 'flex-start', marginLeft: 10, marginBottom: -5 }],
  ['bottom', 'rounded-right', 4, { alignArrow: 'flex-end', marginRight: 6, marginTop: -5 }],
  ['top', 'left', 3, { alignArrow: 'flex-start', marginLeft: 23 }],
  ['top', 'right', 3, { alignArrow: 'flex-end', marginRight: 17 }],
  ['top', 'absolute-right', 3, { alignArrow: 'flex-end', marginRight: 3 }],
  ['top', 'center', -90, { alignArrow: 'center', marginLeft: -180 }],
  ['top', 'none', 8, { alignArrow: 'center' }],
] as const)('places an arrow: %s, %s, offset %d', (position, alignment, offset, expected) => {
  expect(TooltipArrowPositionStyle(position, alignment, offset, 20)).toEqual({ ...still, ...expected });
});

it('makes an arrow that is twice as wide as high, and a pill of half the height', () => {
  const { arrowTop, background } = TooltipArrowSharedStyle.getOrCreateStyle('top', 'center', 0, 20, true);
  expect(arrowTop).toMatchObject({
    borderLeftWidth: 10,
    borderRightWidth: 10,
    borderBottomWidth: 10,
    borderTopWidth: 0,
  });
  expect(background).toMatchObject({ borderRadius: 20, paddingHorizontal: 20 });
});
