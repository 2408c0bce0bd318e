import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import type { HostInstance, ImageProps, ImageSourcePropType } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { FastImageWithFallback } from '@/ui/pictures/FastImageWithFallback';

/** What a season's points look like: a key, unless the season has a picture of its own. Observable. */
export const pointsImageSource = (): ImageSourcePropType =>
  DependencyContainer.find(DomainStoreTypes.SeasonPass)?.currentSeasonPassChallenge?.getAssetSourceByKey(
    'doober_image',
  ) ?? Images.icon_pgl_doober_small;

interface PointsPictureProps extends Pick<ImageProps, 'style'> {
  readonly ref?: Ref<HostInstance> | undefined;
}

/** One of the season's points. */
export const PointsPicture = observer(function PointsPicture({ ref, style }: PointsPictureProps) {
  return (
    <FastImageWithFallback
      ref={ref}
      source={pointsImageSource()}
      fallbackSource={Images.icon_pgl_doober_small}
      resizeMode="contain"
      style={style}
    />
  );
});
