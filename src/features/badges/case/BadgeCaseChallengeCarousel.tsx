/*
 * Shows the store's running badge challenges, one as a plain card and several as pages to swipe
 * through. With none it takes up no room.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { ChallengeModel } from '@/features/challenges';
import { Carousel } from '@/ui/carousel/Carousel';
import { BadgeCaseChallenge } from './BadgeCaseChallenge';

const kHeight = 110;

/** What players can win a badge with now. */
export default observer(function BadgeCaseChallengeCarousel({
  onPress,
}: {
  onPress: (challenge: ChallengeModel) => unknown;
}) {
  const { challengeCarouselItems } = DependencyContainer.get(ScreenStoreTypes.BadgeCase);
  // Zero until the first layout. Several pages wait for it, as the carousel needs a width in
  // numbers; a single card does not. The hook stands before the early return because hooks must
  // run in the same order on each render.
  const [width, setWidth] = useState(0);
  if (challengeCarouselItems.length === 0) return null;
  const pages = challengeCarouselItems.map((challenge, place) => (
    <BadgeCaseChallenge key={place} challenge={challenge} onPress={onPress} />
  ));
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={{ height: kHeight }}>
      {pages.length === 1
        ? pages
        : width > 0 && (
            <Carousel width={width} height={kHeight}>
              {pages}
            </Carousel>
          )}
    </View>
  );
});
