import type { OfferRecord } from '@/features/store/models/OfferModel';
import { memory, now } from './service';

export const kTidesOffer = 'lrm3_offer_tides';
export const kComebackOffer = 'lrm3_offer_comeback';

const kHour = 3_600_000;

/** What the maker offers at the moment. The first one ends soon; the second has been there before, as version 1. */
export const offers = memory((): readonly OfferRecord[] => [
  {
    package_identifier: kTidesOffer,
    version: 1,
    end_date: new Date(now() + 6 * kHour).toISOString(),
    config: { en: { config_store: { title: 'Tides pack' } } },
  },
  {
    package_identifier: kComebackOffer,
    version: 2,
    config: { en: { config_store: { title: 'Back to the board' } } },
  },
]);

export const offerIds = [kTidesOffer, kComebackOffer];

/** For the experiment. */
export const offerVariables = () => ({ priority_store: offerIds, config_data: { packages: offers.now } });

/** Ends the first offer in a moment. */
export function endOfferSoon(): void {
  const end_date = new Date(now() + 15_000).toISOString();
  offers.now = offers.now.map(offer => (offer.package_identifier === kTidesOffer ? { ...offer, end_date } : offer));
}
