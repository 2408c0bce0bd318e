import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { isMotionReduced } from '../animation/reducedMotion';
import { RemoteImage } from '../pictures/RemoteImage';
import { VideoPlayer } from './VideoPlayer';

interface FilmProps {
  uri: string;
  /** Its first picture. */
  stillUri: string;
  /** What it shows, for those who cannot see it. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * A short film that explains something, without sound. Its still stands there until it plays, and stays where it cannot: the
 * film does not come, or the player wants less motion. Where both are missing there is nothing.
 */
export const Film = ({ accessibilityLabel, stillUri, style, uri }: FilmProps) => {
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  const [isPlaying, setPlaying] = useState(false);
  const [isWanted, setWanted] = useState(() => isSecureAddress(uri) && !isMotionReduced());
  const [hasStill, setHasStill] = useState(() => isSecureAddress(stillUri));
  const giveUp = (error: unknown) => {
    loggingService.warn(`Film ${uri}`, error);
    setPlaying(false);
    setWanted(false);
  };
  if (!isWanted && !hasStill) return null;
  return (
    <View accessible accessibilityRole="image" accessibilityLabel={accessibilityLabel} style={[styles.frame, style]}>
      {isWanted && (
        <VideoPlayer uri={uri} onStart={() => setPlaying(true)} onError={giveUp} style={StyleSheet.absoluteFill} />
      )}
      {!isPlaying && hasStill && (
        <RemoteImage
          uri={stillUri}
          resizeMode="cover"
          onError={() => setHasStill(false)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
