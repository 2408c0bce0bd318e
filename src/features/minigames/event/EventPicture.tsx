import { useState } from 'react';
import type { ImageProps } from 'react-native';
import { RemoteImage } from '@/ui/pictures/RemoteImage';

/** As the stores answer it. */
type Source = { readonly uri?: string | undefined } | null;

interface EventPictureProps extends Omit<ImageProps, 'source' | 'src' | 'onError'> {
  source: Source;
  /** Where the event lacks the picture. */
  fallback?: Source;
}

/** A picture that an event brings along. */
export function EventPicture({ source, fallback = null, resizeMode = 'contain', ...props }: EventPictureProps) {
  const [missing, setMissing] = useState<readonly string[]>([]);
  const uri = [source?.uri, fallback?.uri].find(each => each && !missing.includes(each));
  if (!uri) return null;
  const drop = () => setMissing([...missing, uri]);
  return <RemoteImage {...props} uri={uri} resizeMode={resizeMode} onError={drop} />;
}
