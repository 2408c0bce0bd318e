import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { type CarouselCellProps, pressOnCell } from '@/features/games-list';
import { RightImageCarouselCell } from '@/features/games-list/later';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import '../texts/offerTexts';

/** The offer for new players, in the carousel of home. */
export default observer(function NewUserAdsFreeFeatureCarousel(props: CarouselCellProps) {
  const offerStore = DependencyContainer.get(ScreenStoreTypes.NewUserAdsFreePackage);
  const { localizedCost, usd_cost = 0 } = offerStore.adsFreePackage ?? {};
  return (
    <RightImageCarouselCell
      headerTitle={loc('new_user_ads_free_feature_carousel_header')}
      title={loc('new_user_ads_free_feature_carousel_title')}
      description={loc('new_user_ads_free_feature_carousel_description')}
      image={Images.image_ads_free_package}
      backgroundImage={Images.bg_ads_free_package}
      layout={props.layout}
      onPress={pressOnCell(props, () => offerStore.showDialog())}
    >
      <View style={styles.button}>
        <FittingText numberOfLines={1} minimumFontScale={0.7} style={styles.price}>
          {sprintf(loc('new_user_ads_free_feature_carousel_button'), localizedCost || String(usd_cost))}
        </FittingText>
      </View>
    </RightImageCarouselCell>
  );
});

const styles = StyleSheet.create({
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
});
