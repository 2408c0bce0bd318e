import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface FilmPlayerHandle {
  /** From the beginning. */
  replay(): void;
  play(): void;
}

export interface FilmSize {
  /** In seconds. */
  readonly duration: number;
  /** Nothing where the file does not say it. */
  readonly width: number | undefined;
  readonly height: number | undefined;
}

export interface FilmPlayerProps {
  uri: string;
  muted: boolean;
  paused: boolean;
  repeat: boolean;
  /** The device's own buttons lie over the picture. */
  controls: boolean;
  onLoad: (film: FilmSize) => void;
  /** The first picture can be seen. */
  onReady: () => void;
  /** In seconds, some times a second. */
  onProgress: (time: number) => void;
  /** 0 while the film stands still. */
  onRateChange: (rate: number) => void;
  onEnd: () => void;
  onError: (error: unknown) => void;
  ref?: Ref<FilmPlayerHandle>;
  style?: StyleProp<ViewStyle>;
}
