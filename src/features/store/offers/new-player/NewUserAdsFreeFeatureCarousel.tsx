import { observer } from 'mobx-react-lite';
import { Image, ImageBackground, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { type CarouselCellProps, pressOnCell } from '@/features/games-list';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { useDependency } from '@/ui/hooks/useDependency';
import { FittingText } from '@/ui/platform/FittingText';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { FontNames, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import '../texts/offerTexts';

const kSmallest = 0.7;

/** The offer for new players, in the carousel of home. */
export default observer(function NewUserAdsFreeFeatureCarousel(props: CarouselCellProps) {
  const offerStore = useDependency(ScreenStoreTypes.NewUserAdsFreePackage);
  const { localizedCost, usd_cost = 0 } = offerStore.adsFreePackage ?? {};
  const press = pressOnCell(props, () => offerStore.showDialog());
  return (
    <BetterTouchableHighlight
      debounceDuration={250}
      underlayColor={NeutralColors.black + HexOpacity(0.2)}
      onPress={press}
      style={styles.cell}
    >
      <ImageBackground source={Images.bg_ads_free_package} resizeMode="cover" style={styles.ground}>
        <View style={styles.texts}>
          <FittingText numberOfLines={1} minimumFontScale={kSmallest} style={styles.header}>
            {loc('new_user_ads_free_feature_carousel_header')}
          </FittingText>
          <FittingText numberOfLines={1} minimumFontScale={kSmallest} style={styles.title}>
            {loc('new_user_ads_free_feature_carousel_title')}
          </FittingText>
          <FittingText numberOfLines={1} minimumFontScale={kSmallest} style={styles.description}>
            {loc('new_user_ads_free_feature_carousel_description')}
          </FittingText>
          <CapsuleButton
            title={sprintf(loc('new_user_ads_free_feature_carousel_button'), localizedCost || String(usd_cost))}
            titleStyle={styles.price}
            onPress={press}
            style={styles.button}
          />
        </View>
        <Image source={Images.image_ads_free_package} resizeMode="contain" style={styles.picture} />
      </ImageBackground>
    </BetterTouchableHighlight>
  );
});

const styles = StyleSheet.create({
  cell: { width: '100%', height: '100%' },
  ground: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, height: '100%', paddingLeft: 16 },
  header: { marginTop: 14, fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 19, color: NeutralColors.white },
  title: { marginTop: 4, fontFamily: FontNames.museo900, fontSize: 20, lineHeight: 25, color: NeutralColors.white },
  description: { fontFamily: FontNames.museo500, fontSize: 15, lineHeight: 19, color: NeutralColors.white },
  button: {
    left: 16,
    bottom: 12,
    width: 120,
    borderColor: NeutralColors.white,
    backgroundColor: NeutralColors.white,
  },
  price: { fontFamily: FontNames.museo700, color: PrimaryColors.denim },
  picture: { width: 105, height: '100%', marginRight: 12 },
});
