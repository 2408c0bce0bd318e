/*
 * Turns what players do with the offer into count records that share one counter. The methods are
 * arrow functions that never use `this`, so they can be handed over bare as handlers, as the
 * congratulations overlay does with `trackRewardClosed`.
 */
import { count } from '@/core/analytics/count';
import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';

/**
 * Leaving `counter` out of the record's type keeps callers from naming another one, which the
 * spread would let win.
 */
const countOffer = (record: Omit<CountRecord, 'counter'>) => count({ counter: 'incentivized_fb_connect', ...record });

/** What players make of the offer to connect to the social network. */
export class IncentivizedFbConnectTaxonomy {
  static readonly popup = 'pop_up';
  static readonly rewardPopup = 'reward_pop_up';

  /** `phylum` is where the offer stands. */
  static trackView = (phylum: string, where = '') => countOffer({ kingdom: Taxonomy.view, phylum, class: where });
  static trackClick = (phylum: string, where = '') => countOffer({ kingdom: Taxonomy.click, phylum, class: where });

  static trackPopupDeclined = ({ isCloseButton }: { readonly isCloseButton: boolean }) =>
    countOffer({
      kingdom: Taxonomy.click,
      phylum: IncentivizedFbConnectTaxonomy.popup,
      class: isCloseButton ? Taxonomy.close : 'no_thanks',
    });

  static trackSuccess = (hasSucceeded: boolean) =>
    countOffer({ kingdom: 'connect', class: hasSucceeded ? Taxonomy.success : Taxonomy.fail });

  static trackRewardClaimed = () => countReward(Taxonomy.claim);
  static trackRewardClosed = () => countReward(Taxonomy.close);
  static trackDisconnected = () => countOffer({ kingdom: 'disconnect', phylum: Taxonomy.settings });
}

/**
 * Declared after the class, which works because the arrow functions above read it only when they
 * are called.
 */
const countReward = (kingdom: string) => countOffer({ kingdom, phylum: IncentivizedFbConnectTaxonomy.rewardPopup });
