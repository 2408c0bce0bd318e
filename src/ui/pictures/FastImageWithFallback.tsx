import { type Ref, useState } from 'react';
import { type HostInstance, Image, type ImageProps, type ImageSourcePropType } from 'react-native';
import { getFastImageSourceWithWebCacheControl } from './remoteSources';

interface FastImageWithFallbackProps extends Omit<ImageProps, 'source' | 'src' | 'onError'> {
  source: ImageSourcePropType;
  /** Shown from the first failure on. */
  fallbackSource: ImageSourcePropType;
  onError?: (() => void) | undefined;
  ref?: Ref<HostInstance> | undefined;
}

/** A remote picture, or another one for good once it could not be loaded. */
export function FastImageWithFallback({ source, fallbackSource, onError, ...props }: FastImageWithFallbackProps) {
  const [hasFailed, setHasFailed] = useState(false);
  return (
    <Image
      {...props}
      source={getFastImageSourceWithWebCacheControl(hasFailed ? fallbackSource : source)}
      onError={() => {
        setHasFailed(true);
        onError?.();
      }}
    />
  );
}
