/*
 * Checks the entry delays that an overlay's properties and overrides lead to, in milliseconds. A
 * helper builds one sequence and reads the delays of the named parts from it; the numbers rest on
 * a default of 250 for each part present.
 */
import { expect, it } from 'vitest';
import { kMiddleContentStandardScaleAnimation } from './kMiddleContentStandardScaleAnimation';
import { OverlayAnimationSequence, type OverlaySequenceProps } from './OverlayAnimationSequence';
import { OverlayElement } from './OverlayElement';

const { BodyText, Banner, CloseButton, MiddleContent, PrimaryButton, Subtext, Title } = OverlayElement;
const all = { title: 'A', subtext: 'B', middleContent: 'C', buttonText: 'D' };

const delays = (props: OverlaySequenceProps) => {
  const sequence = new OverlayAnimationSequence(props);
  return (...elements: OverlayElement[]) => elements.map(element => sequence.getAnimationParams(element).entryDelay);
};

it('brings in one part after another, and those that are missing take no time', () => {
  expect(delays(all)(Title, Subtext, MiddleContent, PrimaryButton, CloseButton)).toEqual([0, 250, 500, 750, 1000]);
  // A press handler alone makes the button present, even without a text.
  expect(delays({ onPress: () => {}, forceFlow: true })(PrimaryButton)).toEqual([0]);
  expect(delays({ middleContent: 'A' })(CloseButton)).toEqual([250]);
});

it('adds what overrides say to all that follows, and never begins before the overlay does', () => {
  const late = delays({
    ...all,
    animationOverrides: [
      { element: Subtext, extraEntryDelay: 1000 },
      { element: MiddleContent, extraEntryDelay: -1000 },
      { element: PrimaryButton, extraEntryDelay: 1000 },
    ],
  });
  // Subtext begins at 250 + 1000 and ends at 1500; the middle content steps back to 500 and ends
  // at 750, which puts the button at 1750.
  expect(late(Subtext, MiddleContent, PrimaryButton, CloseButton)).toEqual([1250, 500, 1750, 2000]);

  const held = delays({
    ...all,
    animationOverrides: [{ ...kMiddleContentStandardScaleAnimation, extraEntryDuration: 1000 }],
  });
  // The button's 2000 is 500 + 500 + 1000, so this also relies on the shared scale animation
  // having an `entryDuration` of 500.
  expect(held(MiddleContent, PrimaryButton)).toEqual([500, 2000]);

  const early = delays({ ...all, animationOverrides: [{ element: Title, extraEntryDelay: -400 }] });
  // The title's true begin is -400, so the subtext's is -150, shown as 0, and the middle content's
  // is 100.
  expect(early(Title, Subtext, MiddleContent)).toEqual([0, 0, 100]);
});

it('knows the place of a part that only joins later, and serves whoever draws a single one', () => {
  // Neither title nor body text is present, yet both get the delay they would have.
  expect(delays({ middleContent: 'A', buttonText: 'B' })(Title, BodyText, PrimaryButton)).toEqual([0, 250, 250]);
  const animationOverrides = [{ element: Banner, extraEntryDelay: 440 }];
  expect(delays({ bannerText: 'Season of Tides', animationOverrides })(Banner)).toEqual([440]);
});
