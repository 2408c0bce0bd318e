import { observer } from 'mobx-react-lite';
import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { getFastImageSourceWithWebCacheControl } from '@/ui/pictures/remoteSources';

interface EventGoodProps {
  challengeId: number;
  /** What fills the meter, or what a full one gives. */
  kind: 'point' | 'resource';
  size: number;
  style?: StyleProp<ImageStyle>;
}

/** A shell or a flip, as the event draws them. Nothing until their pictures are known. */
export const EventGood = observer(function EventGood({ challengeId, kind, size, style }: EventGoodProps) {
  const screens = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const source =
    kind === 'point' ? screens.getEventPointImageSource(challengeId) : screens.getResourceImageSource(challengeId);
  if (!source.uri) return null;
  return (
    <Image
      source={getFastImageSourceWithWebCacheControl(source)}
      resizeMode="contain"
      style={[{ width: size, height: size }, style]}
    />
  );
});
