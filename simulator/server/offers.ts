/*
 * Decides what the experiments tell the app to sell: packages in the store, offers after ads, and
 * time without ads. offerVariables picks the answer by the experiment's name and combines the
 * stored offers and unaskedOffers with what is known of the player. The packages are stored ready
 * dressed, so the first one's end date stays put until endOfferSoon moves it; the offers after ads
 * are made anew at each call.
 */
import { ColdLaunchOptimizations, WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { kDayInMillis, kHourInSeconds } from '@/core/time/TimeConstants';
import type { AfterAdOffer } from '@/features/store/offers/after-ads/AfterAdOffer';
import type { OfferRecord } from '@/features/store/models/OfferModel';
import { languages } from '../rules/letters';
import { coinGoods } from '../rules/platformShop';
import { localised } from './localised';
import type { Player } from './players';
import { dialogAfterAds } from './news/dialogs';
import { hasSeason } from './goals/tracks';
import { passSale } from './season/passSale';
import { memory, now } from './service';

export const kTidesOffer = 'lrm3_offer_tides';
export const kComebackOffer = 'lrm3_offer_comeback';
export const kNoBannersMonth = 'no_banners_month';
export const kNewPlayersWeek = 'no_ads_new_players';

const kHour = 3_600_000;

/**
 * What a package looks like in one language; config holds one of these under each.
 */
type Dress = NonNullable<OfferRecord['config']>[string];

/** How an offer is dressed up in each language. */
const inEach = (dress: (say: (texts: string) => string) => Dress) =>
  Object.fromEntries(languages.map(language => [language, dress(texts => localised(texts)[language]!)]));

/** What the maker offers at the moment. The first one ends soon; the second has been there before, as version 1. */
export const offers = memory((): readonly OfferRecord[] => [
  {
    package_identifier: kTidesOffer,
    version: 1,
    end_date: new Date(now() + 6 * kHour).toISOString(),
    config: inEach(say => {
      // Taken once per language and used twice, so the store and the carousel show the same name.
      const title = say('Tides pack|Paquete de mareas|Pack des vagues|Wellenpaket|Pacchetto maree|Pacote das ondas');
      return {
        config_store: {
          title,
          store_background: 'bg_profile_friend',
          ministore_background: 'bg_profile_friend',
        },
        config_feature_carousel: {
          header: say('Today only|Solo hoy|Aujourd’hui seulement|Nur heute|Solo oggi|Só hoje'),
          title,
          subtitle: say(
            'Tiles, coins and a sea breeze|Fichas, monedas y brisa marina|Des lettres, des pièces et un air marin|Steine, Münzen und eine Brise Meer|Tessere, monete e brezza di mare|Peças, moedas e brisa do mar',
          ),
          background_image: 'bg_profile_friend',
        },
      };
    }),
  },
  {
    package_identifier: kComebackOffer,
    version: 2,
    config: inEach(say => ({
      config_store: {
        title: say(
          'Back to the board|De vuelta al tablero|Retour au plateau|Zurück ans Brett|Di nuovo al tabellone|De volta ao tabuleiro',
        ),
      },
    })),
  },
]);

/**
 * The order is the priority, in the store and in the carousel alike. An offer added above needs
 * its id here too, or only config_data knows of it.
 */
export const offerIds = [kTidesOffer, kComebackOffer];

/** Whether the app offers time without ads before anybody asks for it. */
export const unaskedOffers = memory(() => true);

/**
 * A function, since the dialog in the last offer depends on the world at the time of the call.
 */
const offersAfterAds = (): readonly AfterAdOffer[] => [
  {
    identifier: 'adsFreeSeasonPassOffer',
    offer_type: 'iap',
    iapOfferConfig: { package_ids: ['lrm3_bundle_ads_free', 'no_ads_month'] },
  },
  {
    identifier: 'coinPassOffer',
    offer_type: 'iap',
    iapOfferConfig: { package_ids: coinGoods.filter(({ size }) => size === 'large').map(({ id }) => id) },
  },
  { identifier: 'rewardsPassSeasonOffer', offer_type: 'reward_pass' },
  { identifier: 'stockingVaultOffer', offer_type: 'iad', iadOfferConfig: dialogAfterAds() },
];

const kNewFor = 30 * kDayInMillis;
/**
 * Less than 30 days counts as new; exactly 30 no longer does. A date that cannot be parsed gives
 * NaN, which fails the comparison, so that player is not new.
 */
const isNew = ({ since }: Player) => now() - Date.parse(since) < kNewFor;

/** What experiments say that sell something. Without a player, to anybody. */
export function offerVariables(name: string, player?: Player): object | undefined {
  switch (name) {
    case WarmLaunchOptimizations.Offers:
      return { priority_store: offerIds, priority_feature_carousel: offerIds, config_data: { packages: offers.now } };
    case ColdLaunchOptimizations.AfterAdOffers: {
      // Made once, so that offers, prediction and cooldowns name the same identifiers in the same
      // order.
      const afterAds = offersAfterAds();
      return {
        // Newcomers have an offer of their own.
        enabled: unaskedOffers.now && !(player && isNew(player)),
        offers: afterAds,
        dd_prediction_enabled: true,
        dd_prediction: afterAds.map(({ identifier }) => identifier),
        dd_cooldowns: Object.fromEntries(afterAds.map(({ identifier }) => [identifier, kHourInSeconds])),
      };
    }
    // Not bound to unaskedOffers: it stays on, and only the upsell of the pass depends on player,
    // season and sale.
    case ColdLaunchOptimizations.AdsXUpsell:
      // Where one of the season's passes takes the ads away, it is offered in place of the package.
      return {
        enabled: true,
        package_id: kNoBannersMonth,
        rewards_pass_upsell_enabled: player !== undefined && hasSeason(player) && passSale.now === 'three',
      };
    case ColdLaunchOptimizations.NewUserAdsFreePackage:
      // The counterpart of AfterAdOffers: while unaskedOffers is on, a known player gets one of
      // the two, newcomers this one. Without a player both are on.
      return { enabled: unaskedOffers.now && (!player || isNew(player)), min_moves: 3, package_id: kNewPlayersWeek };
    case ColdLaunchOptimizations.ScheduledPopup:
      // Switched off, this gives undefined, where the other two that heed unaskedOffers still
      // answer, with enabled as false.
      return unaskedOffers.now ? { AdsFreeForCoins: { Frequency: 'Day', ViewCap: 1 } } : undefined;
    default:
      return undefined;
  }
}

/** Ends the first offer in a moment. */
export function endOfferSoon(): void {
  const end_date = new Date(now() + 40_000).toISOString();
  // Makes a new list with a new first offer, now 40 seconds from its end. Its version stays 1, and
  // the second offer is kept as it is.
  offers.now = offers.now.map(offer => (offer.package_identifier === kTidesOffer ? { ...offer, end_date } : offer));
}
