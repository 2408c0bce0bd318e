import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { CarouselCellLayout, type CarouselCellProps, GameListConstants, pressOnCell } from '@/features/games-list';
import { CarouselLine, GameEventsHelpers, useIsCarouselLine } from '@/features/games-list/later';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { LargeImageBackground } from '@/ui/layout/LargeImageBackground';
import { FittingText } from '@/ui/platform/FittingText';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { AccentColors, FontNames, Fonts, NeutralColors } from '@/ui/theme/tokens';

/** Coins for a film, in the carousel of home. One film a day; a failed one can be tried again. */
export default observer(function WatchToEarnCarouselCell(props: CarouselCellProps) {
  const films = DependencyContainer.get(ScreenStoreTypes.WatchToEarn);
  useMountEffect(() => films.reportSurfaced('FeatureCarousel'));
  const watch = pressOnCell(props, async () => {
    if (await films.showWatchToEarn('FeatureCarousel', true)) films.registerFeatureCarouselClick();
  });
  const title = loc('w2e_feature_carousel_title');
  const description = sprintf(loc('w2e_feature_carousel_description'), films.coinRewardAmount);
  if (useIsCarouselLine()) {
    return <CarouselLine title={title} description={description} picture={Images.fc_film_w2e} onPress={watch} />;
  }
  const card = GameEventsHelpers.rootStyle(props.layout === CarouselCellLayout.EventsTab);
  return (
    <LargeImageBackground
      source={Images.fc_banner_w2e}
      resizeMode="cover"
      style={[styles.cell, card]}
      imageStyle={styles.background}
    >
      <Image source={Images.fc_film_w2e} style={styles.picture} />
      <BetterTouchableHighlight
        accessibilityLabel={title}
        underlayColor={NeutralColors.black + HexOpacity(0.2)}
        onPress={watch}
        style={StyleSheet.absoluteFill}
      />
      <View pointerEvents="box-none" style={styles.content}>
        <View style={styles.texts}>
          <FittingText numberOfLines={1} maxFontSizeMultiplier={kLargestText} style={styles.title}>
            {title}
          </FittingText>
          <FittingText numberOfLines={2} maxFontSizeMultiplier={kLargestText} style={styles.description}>
            {description}
          </FittingText>
        </View>
        <CapsuleButton
          title={loc('w2e_feature_carousel_watch_button')}
          onPress={watch}
          style={styles.button}
          titleStyle={styles.buttonTitle}
        />
      </View>
    </LargeImageBackground>
  );
});

/** The card does not grow. */
const kLargestText = 1.15;
const kRoomForPicture = 112;

const styles = StyleSheet.create({
  cell: { height: GameListConstants.FeatureCarouselHeight },
  /** Without a width the picture would be as wide as its file, and end in the middle of a tablet's card. */
  background: { width: '100%' },
  picture: { position: 'absolute', right: 0, top: 21 },
  content: { flex: 1, alignItems: 'flex-start', paddingTop: 20, paddingHorizontal: 16 },
  texts: { alignSelf: 'stretch', marginRight: kRoomForPicture },
  title: { fontFamily: FontNames.museo700, fontSize: 20, color: NeutralColors.white },
  description: { ...Fonts.label2, color: NeutralColors.white },
  button: { position: 'relative', height: 28, marginTop: 12, backgroundColor: NeutralColors.white },
  buttonTitle: { minWidth: 80, textAlign: 'center', color: AccentColors.navy },
});
