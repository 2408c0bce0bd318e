import { useContext } from 'react';
import type { DialogAnimationProps } from '../../dialog/animations/dialogAnimations';
import { SequencedPart } from '../SequencedPart';
import { OverlayContext } from './OverlayContext';
import type { OverlayElement } from './OverlayElement';

/** A part of an overlay, coming and going as its sequence says; outside an overlay it stands still. */
export const OverlayElementAnimation = ({ element, ...props }: { element: OverlayElement } & DialogAnimationProps) => (
  <SequencedPart timing={useContext(OverlayContext)?.animationSequence.getAnimationParams(element)} {...props} />
);
