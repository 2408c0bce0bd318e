import type { DialogTimingProps } from '../../dialog/animations/useDialogAnimatedValue';
import {
  kDefaultDialogAnimationOutDuration,
  kDefaultOverlayAnimationPerElementDuration,
} from '../../dialog/dialogConstants';
import { type EntryTiming, sequenceEntries } from '../sequenceEntries';
import { OverlayElement } from './OverlayElement';
import type { StandardOverlayProps } from './StandardOverlayProps';

/** What a caller changes about the timing of one part. All times are in milliseconds. */
export interface OverlayAnimationOverride extends Omit<DialogTimingProps, 'entryDelay'>, EntryTiming {
  readonly element: OverlayElement;
  readonly scale?: boolean;
  /** On unless set to false. */
  readonly fade?: boolean;
}

interface OverlayElementParams extends Omit<OverlayAnimationOverride, 'element'> {
  /** Counted from the moment at which the overlay begins to come in. */
  readonly entryDelay: number;
  readonly entryDuration: number;
  readonly exitDuration: number;
  readonly extraEntryDelay: number;
  readonly extraEntryDuration: number;
}

/** What the sequence reads of an overlay's properties: only whether a part is there, and the overrides. */
export type OverlaySequenceProps = Partial<StandardOverlayProps>;

const hasBanner = ({ bannerText }: OverlaySequenceProps) => Boolean(bannerText);

/** In the order in which they come in, with what brings each of them about. */
const parts: readonly (readonly [OverlayElement, (props: OverlaySequenceProps) => boolean])[] = [
  [OverlayElement.Logo, ({ logoContent }) => Boolean(logoContent)],
  [OverlayElement.Banner, hasBanner],
  [OverlayElement.BannerLottie, hasBanner],
  [OverlayElement.BannerText, hasBanner],
  [OverlayElement.Subtitle, ({ subtitle }) => Boolean(subtitle)],
  [OverlayElement.Title, ({ title }) => Boolean(title)],
  [OverlayElement.Subtext, ({ subtext }) => Boolean(subtext)],
  [OverlayElement.MiddleContent, ({ middleContent }) => Boolean(middleContent)],
  [OverlayElement.BodyText, ({ message }) => Boolean(message)],
  [OverlayElement.PrimaryButton, ({ buttonText, onPress }) => Boolean(buttonText || onPress)],
  [
    OverlayElement.SecondaryButton,
    ({ secondaryButtonText, onPressSecondary }) => Boolean(secondaryButtonText || onPressSecondary),
  ],
  [OverlayElement.CloseButton, ({ forceFlow }) => !forceFlow],
];

/** When each part of an overlay comes in. */
export class OverlayAnimationSequence {
  private readonly params: ReadonlyMap<OverlayElement, OverlayElementParams>;

  constructor(props: OverlaySequenceProps) {
    this.params = sequenceEntries(
      parts.map(([element, isPresent]) => [element, paramsOf(element, props.animationOverrides), isPresent(props)]),
    );
  }

  /** Also of a part that only joins later, such as a title that one page of a slide show brings. */
  getAnimationParams(element: OverlayElement): OverlayElementParams {
    return this.params.get(element)!;
  }
}

const paramsOf = (element: OverlayElement, overrides: readonly OverlayAnimationOverride[] = []) => {
  const { element: _, ...override }: Partial<OverlayAnimationOverride> = Object.assign(
    {},
    ...overrides.filter(({ element: overridden }) => overridden === element),
  );
  return {
    // A ribbon unfolds by itself, and its text need not wait for that.
    entryDuration: element === OverlayElement.BannerLottie ? 0 : kDefaultOverlayAnimationPerElementDuration,
    exitDuration: kDefaultDialogAnimationOutDuration,
    extraEntryDelay: 0,
    extraEntryDuration: 0,
    ...override,
  };
};
