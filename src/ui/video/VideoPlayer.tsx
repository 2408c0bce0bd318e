import Video from 'react-native-video';
import type { VideoPlayerProps } from './VideoPlayerProps';

/** Plays a film on devices: without sound, again and again. */
export const VideoPlayer = ({ uri, onStart, onError, style }: VideoPlayerProps) => (
  <Video
    repeat
    muted
    // The player's own music goes on.
    disableFocus
    playInBackground={false}
    resizeMode="cover"
    source={{ uri }}
    onReadyForDisplay={onStart}
    onError={onError}
    style={style}
  />
);
