/*
 * Wraps the browser's own video element behind the properties and handle of `FilmPlayerProps`.
 * Media events are turned into plain values for the callbacks, with playing and pausing reported
 * as the rates 1 and 0. Starts go through `play`, which swallows a refusal, so a refused start
 * leaves the film standing without an error.
 */
import { type CSSProperties, type SyntheticEvent, useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FilmPlayerProps } from './FilmPlayerProps';

type Video = HTMLVideoElement;
type VideoEvent = SyntheticEvent<Video>;

/** Browsers may refuse to play before the first touch. */
const play = (video: Video | null) => void video?.play().catch(() => {});

/** Plays a film that the player watches, in a browser. */
export function FilmPlayer({
  uri,
  muted,
  paused,
  repeat,
  controls,
  onLoad,
  onReady,
  onProgress,
  onRateChange,
  onEnd,
  onError,
  ref,
  style,
}: FilmPlayerProps) {
  const video = useRef<Video>(null);
  // Runs on mount too, which is what starts a film that isn't paused: the element has no
  // `autoPlay`.
  useEffect(() => {
    if (paused) video.current?.pause();
    else play(video.current);
  }, [paused]);
  useImperativeHandle(ref, () => ({
    replay() {
      if (video.current) video.current.currentTime = 0;
      play(video.current);
    },
    play: () => play(video.current),
  }));
  // A video element gives 0 as its width and height when the file has no picture; `onLoad` then
  // passes undefined.
  return (
    <View style={style}>
      <video
        ref={video}
        src={uri}
        muted={muted}
        loop={repeat}
        controls={controls}
        controlsList="nofullscreen noremoteplayback nodownload"
        disablePictureInPicture
        playsInline
        preload="auto"
        onLoadedMetadata={({ currentTarget: { duration, videoHeight, videoWidth } }: VideoEvent) =>
          onLoad({ duration, width: videoWidth || undefined, height: videoHeight || undefined })
        }
        onLoadedData={onReady}
        onTimeUpdate={({ currentTarget }: VideoEvent) => onProgress(currentTarget.currentTime)}
        onPlay={() => onRateChange(1)}
        onPause={() => onRateChange(0)}
        onEnded={onEnd}
        onError={({ currentTarget }: VideoEvent) => onError(currentTarget.error)}
        style={filmStyle}
      />
    </View>
  );
}

/**
 * The video is a plain DOM element, so its style has to be one flat object. `fill` stretches the
 * picture to the box, whatever its proportions.
 */
const filmStyle: CSSProperties = {
  ...(StyleSheet.flatten(StyleSheet.absoluteFill) as CSSProperties),
  width: '100%',
  height: '100%',
  objectFit: 'fill',
};
