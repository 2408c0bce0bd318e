import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoPlayerProps {
  uri: string;
  /** The first picture moves. */
  onStart: () => void;
  /** The film does not come, or cannot be played. */
  onError: (error: unknown) => void;
  style?: StyleProp<ViewStyle>;
}
