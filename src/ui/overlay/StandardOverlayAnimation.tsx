import type { ViewProps } from 'react-native';
import { DialogFadingAnimation } from '../dialog/animations/dialogAnimations';
import { kDefaultOverlayAnimationPerElementDuration } from '../dialog/dialogConstants';

/** Fades an overlay's content in and out with its dialog. */
export const StandardOverlayAnimation = (props: Pick<ViewProps, 'pointerEvents' | 'style' | 'children'>) => (
  <DialogFadingAnimation
    pointerEvents="box-none"
    entryDuration={kDefaultOverlayAnimationPerElementDuration}
    {...props}
  />
);
