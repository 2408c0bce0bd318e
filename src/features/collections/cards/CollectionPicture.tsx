import { Image, type ImageProps } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import type { CollectionModel } from '../models/CollectionModel';

interface CollectionPictureProps extends Omit<ImageProps, 'source' | 'src'> {
  collection: CollectionModel;
  /** As the app calls it. */
  name: string;
}

/** One of the pictures that a collection brings; nothing where it brings none. */
export function CollectionPicture({ collection, name, ...props }: CollectionPictureProps) {
  const source = collection.getAssetSourceByKey(name);
  const noteFailure = () =>
    DependencyContainer.get(ServiceTypes.Logging).error(
      'CollectionPicture',
      `Error loading ${name} from source ${source?.uri}`,
    );
  return source && <Image {...props} source={source} onError={noteFailure} />;
}
