/*
 * Tells in the energy dialog what the VIP side does for tickets, in one of two forms. An owner
 * reads when the next refill comes; anyone else gets an offer with a button that starts the unlock
 * flow. The choice follows the store, so the banner changes by itself when the VIP side arrives.
 * An offer is counted when the banner goes away, not when it appears.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { durationText } from '@/core/text/durationText';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { EnergyDialogSeasonPassBannerProps } from '@/features/energy';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { SeasonSaleColors } from '../../featureColours';
import { SeasonPassPurchaseDialogTaxonomy } from '../../taxonomy/words';
import '../texts/saleTexts';

/** What the VIP side does for the ladder's tickets. */
const EnergyDialogSeasonPassBanner = observer(function EnergyDialogSeasonPassBanner(
  _props: EnergyDialogSeasonPassBannerProps,
) {
  const { hasVIPForCurrentSeason } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  // countTicketsOffer is handed over as the cleanup of the mount effect, so it has to work without
  // its receiver. Whether it runs is settled on mounting: a player who buys while the banner is
  // open has still seen an offer.
  const { startUnlockVIPFlow, unaskedOffers } = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  // The offer stays until the refill closes, also the last one of the day.
  useMountEffect(() => (hasVIPForCurrentSeason ? undefined : unaskedOffers.countTicketsOffer));
  return (
    <View style={styles.banner}>
      <Image source={Images.icon_vip_crown} style={styles.crown} />
      <FittingText numberOfLines={3} adjustsFontSizeToFit={false} style={styles.text}>
        {hasVIPForCurrentSeason ? <OwnRefill /> : loc('season_pass_tickets_offer')}
      </FittingText>
      {!hasVIPForCurrentSeason && (
        <StandardSecondaryButton
          buttonSize="small"
          disableUpperCasing
          onPress={() => void startUnlockVIPFlow(SeasonPassPurchaseDialogTaxonomy.SoloUpsell)}
        >
          {loc('season_pass_upgrade_see')}
        </StandardSecondaryButton>
      )}
    </View>
  );
});
export default EnergyDialogSeasonPassBanner;

/**
 * Returns bare text, since it stands inside a text element. As an observer of its own it can
 * redraw for the time without the whole banner.
 */
const OwnRefill = observer(function OwnRefill() {
  const { energyNextPremiumRegenTime: next } = DependencyContainer.get(DomainStoreTypes.SoloChallengeCommon);
  // Milliseconds between two times: 90 minutes ahead gives 5,400,000.
  const left = next - TimeUtils.serverNow(kMinuteInMillis);
  // A time that has come or passed gets the text without a duration, so zero or a negative span is
  // never shown.
  if (left <= 0) return loc('season_pass_tickets_owner');
  return sprintf(loc('season_pass_tickets_owner_next'), durationText(left, { units: 1, long: true }));
});

/**
 * The banner has a minimum height rather than a fixed one, so three lines of text can stretch it.
 * In the text style, font and size follow the spread and so win over those of label2.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 56,
    paddingVertical: 8,
    paddingHorizontal: 16,
    backgroundColor: SeasonSaleColors.goods,
  },
  crown: { width: 28, height: 28 },
  text: { ...Fonts.label2, flex: 1, fontFamily: FontNames.museo500, fontSize: 16, color: NeutralColors.quillInk },
});
