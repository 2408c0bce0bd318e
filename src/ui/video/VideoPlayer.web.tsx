/*
 * Shows a muted, looping video element that fills its box, cropped where the proportions differ,
 * and that is hidden from screen readers.
 */
import { createElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { VideoPlayerProps } from './VideoPlayerProps';

/** Plays a film in a browser: without sound, again and again. */
export const VideoPlayer = ({ uri, onStart, onError, style }: VideoPlayerProps) => (
  <View style={style}>
    {createElement('video', {
      src: uri,
      autoPlay: true,
      loop: true,
      muted: true,
      playsInline: true,
      'aria-hidden': true,
      onPlaying: onStart,
      // The event itself carries no reason; that is in the element's `error`.
      onError: (event: { readonly currentTarget: { readonly error: unknown } }) => onError(event.currentTarget.error),
      style: styles.film,
    })}
  </View>
);

const styles = {
  film: { ...StyleSheet.flatten(StyleSheet.absoluteFill), width: '100%', height: '100%', objectFit: 'cover' },
};
