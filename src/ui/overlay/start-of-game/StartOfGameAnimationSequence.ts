import type { ReactNode } from 'react';
import { elasticOutStrict } from '../../animation/easings';
import type { DialogTimingProps } from '../../dialog/animations/useDialogAnimatedValue';
import { type EntryTiming, sequenceEntries } from '../sequenceEntries';

/** What the start of a game is made of, in the order in which it comes in. */
export const StartOfGameElement = {
  /** Both players and what stands between them. */
  Intro: 'Intro',
  Versus: 'Versus',
  Title: 'Title',
  Subtitle: 'Subtitle',
  MiddleContent: 'MiddleContent',
  Footer: 'Footer',
  CloseButton: 'CloseButton',
} as const;
export type StartOfGameElement = keyof typeof StartOfGameElement;

/** How one element comes and goes. All times are in milliseconds. */
interface StartOfGameAnimationOverride extends Omit<DialogTimingProps, 'entryDelay'>, EntryTiming {
  readonly element: StartOfGameElement;
  /** On unless set to false. */
  readonly fade?: boolean;
  readonly scale?: boolean;
}

const { Intro, Versus, Title, Subtitle, MiddleContent, Footer, CloseButton } = StartOfGameElement;

export const kStartOfGameAnimationOverrides: readonly StartOfGameAnimationOverride[] = [
  { element: Intro, entryDuration: 500, fade: true, scale: false },
  // The players have landed by then.
  {
    element: Versus,
    entryDuration: 400,
    extraEntryDelay: 1200,
    fade: true,
    scale: true,
    entryEasing: elasticOutStrict(0.8, 0.55),
  },
  { element: Title, extraEntryDelay: 100, scale: true },
  { element: Subtitle, extraEntryDelay: 50, scale: true },
  { element: MiddleContent, extraEntryDelay: -300 },
];

const usual = { entryDuration: 500, exitDuration: 300, extraEntryDelay: 0, extraEntryDuration: 0 };

/** Only the presence of the content matters. */
export interface StartOfGameSequenceProps {
  readonly header?: ReactNode;
  readonly animatedPlayers?: boolean | undefined;
  readonly versus?: ReactNode;
  readonly middleContent?: ReactNode;
  readonly footer?: ReactNode;
  readonly forceFlow?: boolean | undefined;
  /** In place of the usual ones. */
  readonly animationOverrides?: readonly StartOfGameAnimationOverride[] | undefined;
}

type Timing = Partial<Omit<StartOfGameAnimationOverride, 'element'>>;

/** When each element comes in. One that is missing takes no time and has nothing but its turn. */
export class StartOfGameAnimationSequence {
  private readonly params: ReadonlyMap<StartOfGameElement, Timing & { readonly entryDelay: number }>;

  constructor(props: StartOfGameSequenceProps) {
    const { animationOverrides = kStartOfGameAnimationOverrides } = props;
    const timingOf = (wanted: StartOfGameElement): Timing => {
      const { element: _, ...override } = animationOverrides.find(({ element }) => element === wanted) ?? {};
      return { ...usual, ...override };
    };
    const presence: readonly (readonly [StartOfGameElement, unknown])[] = [
      [Intro, props.animatedPlayers],
      [Versus, props.versus],
      [Title, props.header],
      [Subtitle, props.header],
      [MiddleContent, props.middleContent],
      [Footer, props.footer],
      [CloseButton, !props.forceFlow],
    ];
    this.params = sequenceEntries(
      presence.map(([element, isThere]) => [element, isThere ? timingOf(element) : {}, Boolean(isThere)]),
    );
  }

  getAnimationParams(element: StartOfGameElement): Timing & { readonly entryDelay: number } {
    return this.params.get(element)!;
  }
}
