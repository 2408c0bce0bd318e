/*
 * Draws a banner with the number of waiting VIP rewards and a button that opens the offer under
 * the given origin. The count comes from the previews in the season pass store, and the banner
 * redraws when it changes. It does not check whether the player already has the VIP side, so that
 * is up to whoever places it.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { SeasonSaleColors } from '../../featureColours';
import { kUpgradeBannerHeight } from '../../slots';
import type { PassOrigin } from '../../taxonomy/words';
import '../texts/saleTexts';
import { openOffer } from './openOffer';

/** Above the path and the goals: how many rewards wait on the VIP side. */
const SeasonPassUpgradeBanner = observer(function SeasonPassUpgradeBanner({ origin }: { origin: PassOrigin }) {
  const { passPreviews } = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const { later, now } = passPreviews.vipRewardCounts;
  // Rewards that count now go first, and later ones stand in only when there are none: now 3 and
  // later 5 show 3, now 0 and later 5 show 5. With both at 0 the banner still appears, with a 0.
  const count = now || later;
  // The count is given twice below: loc takes it along with the key, and sprintf writes it into
  // the text.
  return (
    <Gradient colors={SeasonSaleColors.banner} style={styles.banner}>
      <Image source={Images.icon_vip_crown} style={styles.crown} />
      <View style={styles.texts}>
        <FittingText role="heading" numberOfLines={1} style={styles.title}>
          {loc('season_pass_vip_purchase_title')}
        </FittingText>
        <FittingText numberOfLines={2} maxFontSizeMultiplier={1} style={styles.detail}>
          {sprintf(loc('season_pass_upgrade_waiting', { count }), count)}
        </FittingText>
      </View>
      <StandardSecondaryButton
        buttonSize="small"
        disableUpperCasing
        onPress={() => openOffer(origin)}
        textStyle={styles.label}
      >
        {loc('season_pass_upgrade_see')}
      </StandardSecondaryButton>
    </Gradient>
  );
});
export default SeasonPassUpgradeBanner;

/**
 * The height is a shared constant, so the texts must fit into it; this is why the detail does not
 * grow with the system's font size. The shadow has no blur and draws a solid edge 4 points below
 * the box, outside that height.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: kUpgradeBannerHeight,
    paddingRight: 14,
    paddingLeft: 12,
    borderWidth: 2,
    borderRadius: 16,
    borderColor: SeasonSaleColors.gold,
    boxShadow: `0 4px 0 ${SeasonSaleColors.bannerBack}`,
  },
  crown: { width: 42, height: 42 },
  texts: { flex: 1 },
  title: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21, color: NeutralColors.white },
  detail: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 17, color: SeasonSaleColors.bannerText },
  label: { fontSize: 17 },
});
