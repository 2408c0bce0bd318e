/*
 * Shows what a refill offers at the moment: a row for coins, a row for a film, and below them a
 * season pass banner. Everything shown is derived from the refill, and as observers the components
 * draw again when its offers or state change. A press goes back into refill.refill, which checks
 * again whether it may go on. The refs passed in end up on the ticket pictures, so that the dialog
 * knows where a flight starts.
 */
import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import { type HostInstance, Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { useFilmOffer } from '@/features/ads';
import { spokenPrice } from '@/features/economy';
import { StandardButtonText } from '@/ui/buttons/StandardButtonText';
import { FontNames, NeutralColors, StandardGradientButtonColors } from '@/ui/theme/tokens';
import { smallTicketImage } from '../controls/ticketImages';
import { EnergyDialogSeasonPassBanner } from '../slots';
import { type EnergyRefill, EnergyRefillState, EnergyRefillType } from './EnergyRefill';
import { RefillRow } from './RefillRow';

const { Coins, WatchToEarnSoloChallenge } = EnergyRefillType;

interface RefillOffersProps {
  refill: EnergyRefill;
  /** Receive the tickets from which others fly. */
  ticketRefs: Readonly<Record<EnergyRefillType, Ref<HostInstance>>>;
}

/** The ways to more tickets: one row each. */
export const RefillOffers = observer(({ refill, ticketRefs }: RefillOffersProps) => {
  // While a refill is under way these are the offers kept from its start, so rows do not vanish or
  // change their numbers while tickets fly in.
  const { canBuy, count, filmCount, filmsLeft, hasFilm, isFilmSeen, isFree, price } = refill.offers;
  // Called on every render, as hooks must be, and steered by its flag instead. A film that has
  // been seen but not yet paid out needs no new one, so the flag is off then.
  useFilmOffer('SoloChallengeEnergy', hasFilm && !isFilmSeen);
  // What both rows share. Disabling covers only the refill's own state; presses during a visit to
  // the coin store are turned away by the refill itself.
  const row = (type: EnergyRefillType) => ({
    image: smallTicketImage(refill.request.energyType),
    disabled: refill.refillState !== EnergyRefillState.Refill,
    onPress: () => refill.refill(type),
    ticketRef: ticketRefs[type],
  });
  // Rounded up to whole coins: 35 coins for 2 tickets give 17.5, shown as 18. With a count of 0
  // this is no usable number, but it is shown only under canBuy, which requires a count above 0.
  const priceOfOne = Math.ceil(price / count);
  return (
    <>
      {canBuy && (
        <RefillRow
          {...row(Coins)}
          count={count}
          spokenPrice={isFree ? '0' : spokenPrice('', price)}
          title={loc('lrm3_quick_play_event_get_energy_refill_for')}
          detail={
            isFree
              ? undefined
              : sprintf(loc('energy_refill_price_of_one', { count: priceOfOne }), numberText(priceOfOne))
          }
        >
          <Image source={Images.icon_coin_small} style={styles.coin} />
          <StandardButtonText style={[styles.label, isFree && styles.waived]}>{numberText(price)}</StandardButtonText>
          {isFree && <StandardButtonText style={styles.label}>0</StandardButtonText>}
        </RefillRow>
      )}
      {hasFilm && (
        <RefillRow
          {...row(WatchToEarnSoloChallenge)}
          isSecondary
          count={filmCount}
          title={loc('lrm3_get_energy_w2e_add_tickets')}
          detail={
            isFilmSeen
              ? loc('energy_refill_film_seen')
              : sprintf(loc('lrm3_get_energy_w2e_view_limit', { count: filmsLeft }), filmsLeft)
          }
        >
          {!isFilmSeen && <Image source={Images.icon_watch_to_earn} style={styles.film} />}
          <StandardButtonText style={[styles.label, styles.pale]}>
            {loc(isFilmSeen ? 'energy_refill_take' : 'energy_refill_watch')}
          </StandardButtonText>
        </RefillRow>
      )}
      <SeasonPassBanner refill={refill} />
    </>
  );
});

/** Says what the pass does for tickets, or could do. */
const SeasonPassBanner = observer(({ refill }: { refill: EnergyRefill }) => {
  // Looked up for the solo series only. For other tickets it stays undefined, and both branches
  // below draw nothing.
  const banners = refill.isSoloSeries ? DependencyContainer.find(ScreenStoreTypes.SeasonPass) : undefined;
  const hasPass = DependencyContainer.find(DomainStoreTypes.SeasonPass)?.hasVIPForCurrentSeason;
  // Pass holders leave here even if their banner is not due, so they never get the one for players
  // without a pass. Only that other banner is told where the player came from.
  if (hasPass) return banners?.shouldShowSCPremiumBanner && <EnergyDialogSeasonPassBanner />;
  const { taxonomyAttribute, taxonomyFrom } = refill.request;
  return (
    banners?.shouldShowSCNonPremiumBanner && (
      <EnergyDialogSeasonPassBanner taxonomyFrom={taxonomyFrom} taxonomyAttribute={taxonomyAttribute} />
    )
  );
});

/**
 * Shared by the film icon and its label, so that both match the font colour of the secondary
 * button.
 */
const paleInk = StandardGradientButtonColors.Secondary.denim.fontColor;

const styles = StyleSheet.create({
  coin: { width: 20, height: 21 },
  film: { width: 20, height: 16, tintColor: paleInk },
  label: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 17, color: NeutralColors.white },
  pale: { color: paleInk },
  waived: { opacity: 0.7, textDecorationLine: 'line-through' },
});
