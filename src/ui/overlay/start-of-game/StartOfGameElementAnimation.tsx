import { createContext, useContext } from 'react';
import type { DialogAnimationProps } from '../../dialog/animations/dialogAnimations';
import { SequencedPart } from '../SequencedPart';
import type { StartOfGameAnimationSequence, StartOfGameElement } from './StartOfGameAnimationSequence';

/** Through it, content finds out when its turn is. */
export const StartOfGameOverlayContext = createContext<
  { readonly animationSequence: StartOfGameAnimationSequence } | undefined
>(undefined);

/** An element of the start of a game, coming and going in its turn; elsewhere it stands still. */
export const StartOfGameElementAnimation = ({
  element,
  ...props
}: { element: StartOfGameElement } & DialogAnimationProps) => {
  const sequence = useContext(StartOfGameOverlayContext)?.animationSequence;
  return <SequencedPart timing={sequence?.getAnimationParams(element)} {...props} />;
};
