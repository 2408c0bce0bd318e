import { createContext, useContext } from 'react';
import type { ViewProps } from 'react-native';
import { DialogPartAnimation } from '../animations/dialogAnimations';
import type { DialogTimingProps } from '../animations/useDialogAnimatedValue';

/** The parts of a standard dialog that animate on their own. */
export enum DialogElement {
  TopOverflowContent = 'TopOverflowContent',
  CloseButton = 'CloseButton',
}

export type DialogElementAnimationParams = DialogTimingProps & ViewProps & { fade?: boolean; scale?: boolean };

interface StandardDialogContextValue {
  readonly animationSequence: {
    getAnimationParams(element: DialogElement): DialogElementAnimationParams;
  };
}

/** Through it, a standard dialog tells each of its parts how to come and go. */
export const StandardDialogContext = createContext<StandardDialogContextValue | undefined>(undefined);

/** A part of a standard dialog, moving as its dialog says; without one it stands still. */
export const DialogElementAnimation = ({ element, ...viewProps }: { element: DialogElement } & ViewProps) => {
  const sequence = useContext(StandardDialogContext)?.animationSequence;
  const { fade = false, scale = false, ...params } = sequence?.getAnimationParams(element) ?? {};
  return <DialogPartAnimation fade={fade} scale={scale} pointerEvents="box-none" {...params} {...viewProps} />;
};
