import { Image, type ImageProps } from 'react-native';

export interface RemoteImageProps extends Omit<ImageProps, 'source' | 'src'> {
  uri: string;
}

/** A picture from the network. The one place that fetches them, so that they can be cached here. */
export const RemoteImage = ({ uri, ...props }: RemoteImageProps) => <Image {...props} source={{ uri }} />;
