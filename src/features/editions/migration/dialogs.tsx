import { observer } from 'mobx-react-lite';
import type { ComponentType } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { StandardDialogWithBackgroundImage } from '@/ui/dialog/standard/StandardDialogWithBackgroundImage';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { FittingText } from '@/ui/platform/FittingText';
import { ProductRewardCell } from '@/ui/rewards/ProductRewardCell';
import { FontNames, Fonts, NeutralColors } from '@/ui/theme/tokens';
import { MigrationColors } from '../featureColours';
import '../texts/editionTexts';
import { SKUMigrationPromptType } from './SKUMigrationPromptType';
import { SkuMigrationTaxonomy } from './SkuMigrationTaxonomy';

const { IncentV1, NonIncentV1, NonIncentV2, Reversion } = SKUMigrationPromptType;

/** The player follows the invitation. */
const accept = (type: SKUMigrationPromptType) => () => {
  const store = DependencyContainer.get(ScreenStoreTypes.SkuMigration);
  if (type === Reversion) store.openLatestSKU();
  else store.openAppStoreForLatestSKU();
  SkuMigrationTaxonomy.trackPromptClick(type);
};

/** Promises coins: what the current edition gives, whatever an experiment says. */
const SkuMigrationIncentivizedDialog = observer(() => (
  <StandardDialogWithHeader
    topOverflowContent={<Image source={Images.incentivized_install_lrm3} />}
    headerImage={Images.bg_profile_friend}
    title={loc('sku_migration_incent_dialog_title')}
    message={loc('sku_migration_incent_dialog_subtitle')}
    middleContent={<Text style={styles.body}>{loc('sku_migration_incent_dialog_description')}</Text>}
    buttonText={<PriceLabel text={loc('sku_migration_incent_dialog_button')} price={10} />}
    onPress={accept(IncentV1)}
    secondaryButtonText={loc('sku_migration_dialog_not_now')}
  />
));

const SkuMigrationSocialDialog = observer(() => (
  <StandardDialog
    bannerText={loc('sku_migration_social_dialog_banner')}
    bannerImageSource={Images.migration_banner}
    title={loc('sku_migration_social_dialog_title')}
    message={loc('sku_migration_social_dialog_description')}
    middleContent={<Image source={Images.connect_friends} style={styles.centred} />}
    buttonText={loc('sku_migration_dialog_install_now')}
    // The analytics have the names of these two kinds the wrong way round.
    onPress={accept(NonIncentV2)}
    secondaryButtonText={loc('sku_migration_dialog_not_now')}
  />
));

const SkuMigrationKeepAdsFreeDialog = observer(() => (
  <StandardDialogWithHeader
    topOverflowContent={
      <View>
        <Image source={Images.image_ads_free} resizeMode="contain" style={styles.adsFree} />
        <View style={styles.ribbon}>
          <Image source={Images.banner_ads_free_package} style={StyleSheet.absoluteFill} />
          <FittingText numberOfLines={1} style={styles.ribbonText}>
            {loc('sku_migration_ads_free')}
          </FittingText>
        </View>
      </View>
    }
    headerImage={Images.bg_profile_friend}
    title={loc('sku_migration_ads_free_dialog_title')}
    titleTopMargin={5}
    message={loc('sku_migration_ads_free_dialog_subtitle')}
    middleContent={<Text style={styles.body}>{loc('sku_migration_ads_free_dialog_description')}</Text>}
    buttonText={loc('sku_migration_dialog_install_now')}
    onPress={accept(NonIncentV1)}
    secondaryButtonText={loc('sku_migration_dialog_not_now')}
  />
));

const diagonal = {
  colors: MigrationColors.rainbow,
  start: { x: 1, y: 0 },
  end: { x: 0, y: 1 },
};

/** The current edition is there: the player may have forgotten it. */
export const SkuMigrationReversionDialog = observer(() => (
  <StandardDialogWithBackgroundImage
    backgroundGradientProps={diagonal}
    headerContent={<Image source={Images.lrm_logo} style={styles.logo} />}
    title={loc('sku_migration_revert_dialog_title')}
    middleContent={
      <View style={styles.features}>
        <Image source={Images.new_features} />
        <Text style={[styles.body, styles.onColour]}>{loc('sku_migration_revert_dialog_description')}</Text>
      </View>
    }
    buttonText={loc('sku_migration_dialog_open_now')}
    onPress={accept(Reversion)}
    secondaryButtonText={loc('sku_migration_dialog_not_now')}
  />
));

/** Players without ads read that these stay away. Types that this version does not know mean the usual invitation. */
export function promptFor(type: string | undefined, hasNoAds: boolean): ComponentType {
  if (type === IncentV1) return SkuMigrationIncentivizedDialog;
  return type === NonIncentV2 && hasNoAds ? SkuMigrationKeepAdsFreeDialog : SkuMigrationSocialDialog;
}

/** The player has followed the invitation. What it has promised comes with the button. */
export const SkuMigrationCompleteDialog = observer(({ shouldIncentivize }: { shouldIncentivize: boolean }) => (
  <StandardDialogWithHeader
    topOverflowContent={<Image source={Images.incentivized_install_lrm3} />}
    title={loc('sku_migration_complete_dialog_title')}
    message={loc(shouldIncentivize ? 'sku_migration_complete_dialog_incent' : 'sku_migration_complete_dialog_message')}
    buttonText={loc('sku_migration_complete_dialog_button')}
    onPress={() => void DependencyContainer.get(ScreenStoreTypes.SkuMigration).claimMigrationReward()}
    forceFlow
  />
));

interface SkuMigrationRewardDialogProps {
  product: { readonly product_identifier: string; readonly quantity: number };
}

export const SkuMigrationRewardDialog = observer(
  ({ product: { product_identifier, quantity } }: SkuMigrationRewardDialogProps) => (
    <StandardOverlay
      title={loc('sku_migration_reward_dialog_title')}
      middleContent={<ProductRewardCell productIdentifier={product_identifier} count={quantity} />}
      animationOverrides={[kMiddleContentStandardScaleAnimation]}
      buttonText={loc('sku_migration_continue_playing')}
    />
  ),
);

const styles = StyleSheet.create({
  body: { ...Fonts.body, marginTop: 20, marginHorizontal: 25, textAlign: 'center', color: NeutralColors.quillInk },
  onColour: { marginTop: 6, marginHorizontal: 0, color: NeutralColors.white },
  centred: { alignSelf: 'center' },
  adsFree: { width: 135, height: 130 },
  ribbon: {
    position: 'absolute',
    bottom: 8,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 170,
    height: 25,
  },
  ribbonText: {
    width: 130,
    fontFamily: FontNames.museo700,
    fontSize: 20,
    lineHeight: 25,
    textAlign: 'center',
    color: NeutralColors.white,
  },
  logo: { alignSelf: 'center', marginBottom: 15 },
  features: { alignItems: 'center', marginVertical: 20, marginHorizontal: 25 },
});
