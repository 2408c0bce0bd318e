import { useImperativeHandle, useRef } from 'react';
import Video, { type VideoRef } from 'react-native-video';
import type { FilmPlayerProps } from './FilmPlayerProps';

/** Plays a film that the player watches, on devices. Films that only explain something are a `Film`. */
export function FilmPlayer({
  uri,
  onLoad,
  onReady,
  onProgress,
  onRateChange,
  onEnd,
  onError,
  ref,
  ...props
}: FilmPlayerProps) {
  const video = useRef<VideoRef>(null);
  useImperativeHandle(ref, () => ({
    replay() {
      video.current?.seek(0);
      video.current?.resume();
    },
    play: () => video.current?.resume(),
  }));
  return (
    <Video
      {...props}
      ref={video}
      source={{ uri }}
      resizeMode="stretch"
      playInBackground={false}
      allowsExternalPlayback={false}
      // The player's own music goes on under a film without sound.
      disableFocus={props.muted}
      onLoad={({ duration, naturalSize }) =>
        onLoad({ duration, width: naturalSize?.width, height: naturalSize?.height })
      }
      onReadyForDisplay={onReady}
      onProgress={({ currentTime }) => onProgress(currentTime)}
      onPlaybackRateChange={({ playbackRate }) => onRateChange(playbackRate)}
      onEnd={onEnd}
      onError={onError}
    />
  );
}
