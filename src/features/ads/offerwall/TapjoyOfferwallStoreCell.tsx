import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ImageBackground } from '@/ui/pictures/ImageBackground';
import { FittingText } from '@/ui/platform/FittingText';
import { boxShadows, FontNames, NeutralColors, semantic } from '@/ui/theme/tokens';
import { TapjoyOfferwallTaxonomy } from './TapjoyOfferwallTaxonomy';

/** The way from the store to the offerwall. The third edition has a card of its own. */
export const TapjoyOfferwallStoreCell = ({ onTapCTA }: { onTapCTA: () => void }) => {
  useMountEffect(() => TapjoyOfferwallTaxonomy.trackOfferwall('view', 'mainStore'));
  const open = () => {
    onTapCTA();
    TapjoyOfferwallTaxonomy.trackOfferwall('click', 'mainStore');
  };
  const isThird = AppInfoService.isLorimo3();
  const label = loc('tapjoy_offerwall_store_cell_cta');
  const picture = <Image source={Images.icon_offerwall} style={styles.picture} />;
  return (
    <ImageBackground
      source={isThird ? Images.bg_store_store_offerwall : Images.bg_store_offerwall_lrm1lrm2}
      resizeMode="cover"
      imageStyle={styles.ground}
      style={[styles.card, isThird ? styles.third : styles.others]}
    >
      {!isThird && picture}
      <View style={[styles.texts, isThird && styles.centred]}>
        <FittingText
          role="heading"
          numberOfLines={2}
          maxFontSizeMultiplier={1.2}
          style={[styles.title, isThird && styles.largeTitle]}
        >
          {loc('tapjoy_offerwall_store_cell_title')}
        </FittingText>
        <FittingText adjustsFontSizeToFit={false} style={[styles.body, isThird && styles.smallBody]}>
          {loc('tapjoy_offerwall_store_cell_body')}
        </FittingText>
        {isThird ? (
          <StandardPrimaryButton buttonSize="medium" onPress={open} style={styles.button}>
            {label}
          </StandardPrimaryButton>
        ) : (
          <CapsuleButton title={label} onPress={open} style={styles.capsule} />
        )}
      </View>
      {isThird && picture}
    </ImageBackground>
  );
};

const openOfferwall = () => void DependencyContainer.get(ScreenStoreTypes.TapjoyOfferwall).displayOfferwall();

/** As the store shows it. */
export default function OfferwallInStore() {
  return <TapjoyOfferwallStoreCell onTapCTA={openOfferwall} />;
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 8,
    width: '100%',
    maxWidth: 720,
    marginBottom: 12,
    padding: 12,
    backgroundColor: NeutralColors.white,
    boxShadow: boxShadows.card,
  },
  third: { minHeight: 155, borderRadius: 20 },
  others: { minHeight: 186, borderRadius: 20 },
  ground: { width: '100%', height: '100%', borderRadius: 20 },
  picture: { width: 115, height: 115 },
  texts: { flex: 1, gap: 4 },
  centred: { alignItems: 'center' },
  title: { fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 20, color: NeutralColors.quillInk },
  largeTitle: { fontSize: 18, lineHeight: 22, textAlign: 'center' },
  body: { fontFamily: FontNames.museo300, fontSize: 14, lineHeight: 18, color: semantic.quietText },
  smallBody: { fontSize: 13, lineHeight: 17, textAlign: 'center' },
  button: { width: 154, marginTop: 6 },
  capsule: { position: 'relative', alignSelf: 'flex-start', marginTop: 6 },
});
