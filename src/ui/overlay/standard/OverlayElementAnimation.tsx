import { useContext } from 'react';
import { View } from 'react-native';
import { type DialogAnimationProps, DialogPartAnimation } from '../../dialog/animations/dialogAnimations';
import { OverlayContext } from './OverlayContext';
import type { OverlayElement } from './OverlayElement';

/** A part of an overlay, coming and going as its sequence says; outside an overlay it stands still. */
export const OverlayElementAnimation = ({ element, ...props }: { element: OverlayElement } & DialogAnimationProps) => {
  const params = useContext(OverlayContext)?.animationSequence.getAnimationParams(element);
  if (!params) return <View pointerEvents="box-none" {...props} />;
  const { fade = true, scale = false, extraEntryDelay: _delay, extraEntryDuration: _duration, ...timing } = params;
  return <DialogPartAnimation fade={fade} scale={scale} pointerEvents="box-none" {...timing} {...props} />;
};
