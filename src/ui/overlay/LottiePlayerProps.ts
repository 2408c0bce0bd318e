import type { AnimationObject } from 'lottie-react-native';
import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** What plays a vector animation, for its owner to start. */
export interface LottieHandle {
  /** Starts the animation, or starts it again. */
  play(): void;
}

export interface LottiePlayerProps {
  /** Animation data of the app, or a remote file. */
  source: AnimationObject | { uri: string };
  /** Starts again at its end; otherwise it stops there. */
  loop?: boolean;
  /** The position shown before it plays, from 0 to 1. */
  progress?: number;
  /** Where the pictures lie that the animation refers to: "lottie/". */
  imageAssetsFolder?: string;
  resizeMode?: 'contain' | 'cover';
  style?: StyleProp<ViewStyle>;
  onAnimationFinish?: () => void;
  /** A remote file could not be loaded. */
  onError?: (error: unknown) => void;
  ref?: Ref<LottieHandle>;
}
