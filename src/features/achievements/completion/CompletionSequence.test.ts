/*
 * Checks that taps shorten the explained sequence without dropping a step or a page. Each run
 * plays a whole sequence on a fake clock, in ticks of 300 ms, and reports what it saw; the two
 * reports are then compared.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer } from '@/core/container';
import { AchievementTaxonomy } from '../AchievementTaxonomy';
import { CompletionSequence } from './CompletionSequence';

const kTap = 300;

beforeEach(() => {
  vi.useFakeTimers();
  // Each store is an empty object, so the player's level is simply undefined.
  vi.spyOn(DependencyContainer, 'get').mockReturnValue({});
  vi.spyOn(AchievementTaxonomy, 'trackCompletionFTUEStepView').mockImplementation(() => {});
  vi.spyOn(AchievementTaxonomy, 'trackCompletionFTUEContinue').mockImplementation(() => {});
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** Plays the explained sequence to its end, with a press on each button. Answers the steps, and the time that it took. */
async function playThrough(isTapped: boolean) {
  const sequence = new CompletionSequence({ achievementId: 1, isTour: true, fromXp: 340, toXp: 360 });
  // Answers each measurement at once with the same rectangle. `doobers` and `reward` stay null, so
  // their animations are skipped.
  const view = { measureInWindow: (answer: (...place: number[]) => void) => answer(10, 20, 30, 40) } as never;
  Object.assign(sequence.views, { layer: view, card: view, cardPage: view, hudPage: view });
  const steps: unknown[] = [];
  let isOver = false;
  void sequence.play().then(() => (isOver = true));
  const begun = Date.now();
  // A sequence that never settles ends the loop after a minute of fake time.
  while (!isOver && Date.now() - begun < 60_000) {
    await vi.advanceTimersByTimeAsync(kTap);
    if (isTapped) sequence.hurry();
    if (!sequence.isButtonEnabled) continue;
    // Read before the press, which leads to the tooltip being cleared.
    steps.push(sequence.tooltip?.step);
    sequence.press();
  }
  return { steps, pages: sequence.pages, milliseconds: Date.now() - begun };
}

it('goes faster with taps, and leaves nothing out', async () => {
  const [calm, hurried] = [await playThrough(false), await playThrough(true)];
  const whole = { steps: [1, 2, 3], pages: 360 };
  expect([calm, hurried]).toMatchObject([whole, whole]);
  expect(hurried.milliseconds).toBeLessThan(calm.milliseconds / 2);
});
