// @vitest-environment jsdom
import { expect, it, vi } from 'vitest';
import { ModalAnimations, ModalEntranceAnimation, ModalExitAnimation } from './ModalAnimations';

/**
 * The trip through JSON turns each animated value into its current number, which can be compared.
 */
const seen = (modal: ModalAnimations, width: number) =>
  JSON.parse(JSON.stringify(modal.getDialogContentAnimStyle(width)));

it('brings a modal in, and out only once', () => {
  const { FadeIn, SlideFromRight } = ModalEntranceAnimation;
  const modal = new ModalAnimations([FadeIn, SlideFromRight], [ModalExitAnimation.SlideToRight]);
  // The slide starts one width to the right, 1 × 300. The inner scale of 0.5 appears as 0.1 + 0.5
  // × 0.9 = 0.55.
  expect(seen(modal, 300)).toEqual({ opacity: 0, transform: [{ translateX: 300 }, { scale: 0.55 }] });
  modal.performEntranceAnimations(vi.fn());
  // Read without waiting, so the test relies on animations that finish at once. The scale is 1
  // although no growing was requested.
  expect(seen(modal, 300)).toEqual({ opacity: 1, transform: [{ translateX: 0 }, { scale: 1 }] });
  expect(seen(modal, 0)).toMatchObject({ opacity: 0 });

  const [first, second] = [vi.fn(), vi.fn()];
  modal.performExitAnimations(first);
  modal.performExitAnimations(second);
  expect(seen(modal, 300)).toEqual({ opacity: 1, transform: [{ translateX: 300 }, { scale: 1 }] });
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([1, 0]);
});
