import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { type CarouselCellProps, GenericVerticalCarouselCell, pressOnCell } from '@/features/games-list';
import { useDependency } from '@/ui/hooks/useDependency';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import '../texts/offerTexts';

const kSmallest = 0.7;

/** The offer for new players, in the carousel of home. */
export default observer(function NewUserAdsFreeFeatureCarousel(props: CarouselCellProps) {
  const offerStore = useDependency(ScreenStoreTypes.NewUserAdsFreePackage);
  const { localizedCost, usd_cost = 0 } = offerStore.adsFreePackage ?? {};
  return (
    <GenericVerticalCarouselCell
      headerTitle={loc('new_user_ads_free_feature_carousel_header')}
      backgroundImage={Images.bg_ads_free_package}
      layout={props.layout}
      onPress={pressOnCell(props, () => offerStore.showDialog())}
    >
      <View style={styles.texts}>
        <FittingText numberOfLines={1} minimumFontScale={kSmallest} style={styles.title}>
          {loc('new_user_ads_free_feature_carousel_title')}
        </FittingText>
        <FittingText numberOfLines={1} minimumFontScale={kSmallest} style={styles.description}>
          {loc('new_user_ads_free_feature_carousel_description')}
        </FittingText>
        <View style={styles.button}>
          <FittingText numberOfLines={1} minimumFontScale={kSmallest} style={styles.price}>
            {sprintf(loc('new_user_ads_free_feature_carousel_button'), localizedCost || String(usd_cost))}
          </FittingText>
        </View>
      </View>
      <Image source={Images.image_ads_free_package} resizeMode="contain" style={styles.picture} />
    </GenericVerticalCarouselCell>
  );
});

const kPictureWidth = 105;

const styles = StyleSheet.create({
  texts: { flex: 1, marginRight: kPictureWidth },
  title: { marginTop: 2, fontFamily: FontNames.museo900, fontSize: 21, lineHeight: 26, color: NeutralColors.white },
  description: { fontFamily: FontNames.museo500, fontSize: 15, lineHeight: 19, color: NeutralColors.white },
  /** The whole cell is to be pressed. */
  button: {
    position: 'absolute',
    bottom: 12,
    width: 120,
    height: 28,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 14,
    backgroundColor: NeutralColors.white,
  },
  price: {
    fontFamily: FontNames.museo700,
    fontSize: 15,
    lineHeight: 19,
    textAlign: 'center',
    color: PrimaryColors.denim,
  },
  picture: { position: 'absolute', right: 6, top: 0, bottom: 0, width: kPictureWidth, height: '100%' },
});
