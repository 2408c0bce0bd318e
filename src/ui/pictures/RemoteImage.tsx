import { Image, type ImageProps } from 'react-native';
import { getFastImageSourceWithWebCacheControl } from './remoteSources';

export interface RemoteImageProps extends Omit<ImageProps, 'source' | 'src'> {
  uri: string;
}

/** A picture from the network, kept by the device. */
export const RemoteImage = ({ uri, ...props }: RemoteImageProps) => (
  <Image {...props} source={getFastImageSourceWithWebCacheControl({ uri })} />
);
