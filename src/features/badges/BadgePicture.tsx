import { observer } from 'mobx-react-lite';
import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { Images } from '@/assets/images';
import { RemoteImage } from '@/ui/pictures/RemoteImage';

interface BadgePictureProps {
  /** Without one the place is free. */
  badge: { readonly imageUrl: string } | null | undefined;
  style?: StyleProp<ImageStyle>;
}

export const BadgePicture = observer(function BadgePicture({ badge, style }: BadgePictureProps) {
  return badge?.imageUrl ? (
    <RemoteImage uri={badge.imageUrl} resizeMode="contain" style={style} />
  ) : (
    <Image source={Images.placeholder_badge} resizeMode="contain" style={style} />
  );
});
