import { View } from 'react-native';
import { type DialogAnimationProps, DialogPartAnimation } from '../dialog/animations/dialogAnimations';
import type { EntryTiming } from './sequenceEntries';

interface SequencedTiming extends EntryTiming, DialogAnimationProps {
  /** On unless set to false. */
  readonly fade?: boolean;
  readonly scale?: boolean;
}

/** A part of an overlay, coming and going as its sequence says; without one it stands still. */
export const SequencedPart = ({ timing, ...props }: { timing: SequencedTiming | undefined } & DialogAnimationProps) => {
  if (!timing) return <View pointerEvents="box-none" {...props} />;
  const { fade = true, scale = false, extraEntryDelay: _delay, extraEntryDuration: _duration, ...others } = timing;
  return <DialogPartAnimation fade={fade} scale={scale} pointerEvents="box-none" {...others} {...props} />;
};
