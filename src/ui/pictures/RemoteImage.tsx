import { useEffect, useState } from 'react';
import { Image, type ImageProps } from 'react-native';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { getFastImageSourceWithWebCacheControl } from './remoteSources';

export interface RemoteImageProps extends Omit<ImageProps, 'source' | 'src'> {
  uri: string;
}

/** In milliseconds. Each further pause is twice as long. */
const kFirstPause = 4 * kSecondInMillis;
const kMostRetries = 8;

/** A picture from the network, kept by the device. One that got lost on its way is asked for again while it is on screen. */
export function RemoteImage({ uri, onError, ...props }: RemoteImageProps) {
  const [retries, setRetries] = useState(0);
  const [lostUri, setLostUri] = useState<string>();
  const isLost = lostUri === uri && retries < kMostRetries;
  useEffect(() => {
    if (!isLost) return undefined;
    const tryAgain = () => {
      setLostUri(undefined);
      setRetries(retries + 1);
    };
    const timer = setTimeout(tryAgain, kFirstPause * 2 ** retries);
    return () => clearTimeout(timer);
  }, [isLost, retries]);
  return (
    <Image
      key={retries}
      {...props}
      source={getFastImageSourceWithWebCacheControl({ uri })}
      onError={event => {
        setLostUri(uri);
        onError?.(event);
      }}
    />
  );
}
