import { observer } from 'mobx-react-lite';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { AppInfoService } from '@/core/build/AppInfoService';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { SkuDifferentiationTaxonomy } from '@/features/games-list';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FastImageWithFallback } from '@/ui/pictures/FastImageWithFallback';
import { FittingText } from '@/ui/platform/FittingText';
import '../texts/editionTexts';
import { cellStyles } from '../cellStyles';
import { SkuMigrationButton } from './SkuMigrationButton';

/** A picture of the server, or the app's own where there is none. */
const sourceOf = (uri: string, own: ImageSourcePropType): ImageSourcePropType => (isSecureAddress(uri) ? { uri } : own);

/** Invites the player to the current edition, among their games. */
export default observer(function MigrationCell() {
  const store = DependencyContainer.get(ScreenStoreTypes.SkuMigration);
  const { isLatestSKUInstalled, isLrm2SeasonPassEnabled } = store;
  useMountEffect(() => SkuDifferentiationTaxonomy.trackMigrationCellView(isLrm2SeasonPassEnabled));
  const press = () => {
    SkuDifferentiationTaxonomy.trackMigrationCellClick(isLrm2SeasonPassEnabled);
    if (isLatestSKUInstalled) store.openLatestSKU();
    else store.openAppStoreForLatestSKU();
  };
  const [background, logo] = AppInfoService.isLorimo1()
    ? [Images.bg_migration_cell_lorimo1, Images.image_redirection_lorimo1]
    : [Images.bg_migration_cell_lorimo2, Images.image_redirection_lrm2sunset];
  return (
    <BetterTouchableOpacity
      accessible={false}
      accessibilityRole="none"
      activeOpacity={1}
      onPress={press}
      style={cellStyles.cell}
    >
      <FastImageWithFallback
        key={store.cellBackgroundImageUrl}
        source={sourceOf(store.cellBackgroundImageUrl, background)}
        fallbackSource={background}
        style={cellStyles.background}
      />
      <FastImageWithFallback
        key={store.cellLogoImageUrl}
        source={sourceOf(store.cellLogoImageUrl, logo)}
        fallbackSource={logo}
        resizeMode="contain"
        style={cellStyles.logo}
      />
      <View style={cellStyles.texts}>
        <FittingText numberOfLines={1} style={cellStyles.title}>
          {store.cellTitleText}
        </FittingText>
        <FittingText numberOfLines={2} minimumFontScale={0.8} style={cellStyles.text}>
          {store.cellDescriptionText}
        </FittingText>
        <View style={styles.button}>
          <SkuMigrationButton onPress={press} />
        </View>
      </View>
    </BetterTouchableOpacity>
  );
});

const styles = StyleSheet.create({ button: { marginTop: 8 } });
