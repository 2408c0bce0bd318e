import { action, observable } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { Model, serialisable } from '@/core/model';

const kTextsWithoutAds = ['season_pass_atux_cta_ads_free', 'season_pass_atux_cta_ads_free_rewards'] as const;
const kTextsWithAds = ['season_pass_atux_cta_ads_eligible', 'season_pass_atux_cta_ads_eligible_no_ads'] as const;

/** When the suggestions after a move come with an offer of the VIP side. */
export class AfterTurnOffer {
  constructor(
    private readonly kept: { readonly shownOffers: ShownOffers },
    private readonly seasonPassStore = inject(DomainStoreTypes.SeasonPass),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {}

  /** Another record once the store has read what it keeps. */
  private get shown(): ShownOffers {
    return this.kept.shownOffers;
  }

  follow(): void {
    const countMove = action(() => void (this.shown.currentMovesToShowAtuxBannerCount += 1));
    this.eventEmitterService.addListener(PyxoEvent.PostHubixMoves, countMove);
  }

  get shouldShowAtuxBanner(): boolean {
    const { currentSeasonPassChallenge, passOffers } = this.seasonPassStore;
    if (!this.variables.getVariable('surfacing_banner') || !passOffers.isVipOnSale) return false;
    const { currentMovesToShowAtuxBannerCount, season, seenAtuxBannerCount } = this.shown;
    const seenCount = season === currentSeasonPassChallenge?.id ? seenAtuxBannerCount : 0;
    const hasRested = currentMovesToShowAtuxBannerCount >= this.variables.getVariable('surfacing_banner_moves');
    return hasRested && seenCount < this.variables.getVariable('surfacing_banner_impressions');
  }

  /** What the button says. A choice that this app does not know yet is the first one. */
  callToActionFor(hasNoAds: boolean): string {
    const texts = hasNoAds ? kTextsWithoutAds : kTextsWithAds;
    return texts[this.variables.getVariable(hasNoAds ? 'cta_copy_ads_free' : 'cta_copy_ads_eligible')] ?? texts[0];
  }

  readonly resetCurrentMovesToShowAtuxBannerCount = action((): void => {
    this.shown.currentMovesToShowAtuxBannerCount = 0;
  });

  /** Each season has a count of its own. */
  readonly incrementSeenAtuxBannerCount = action((): void => {
    const season = this.seasonPassStore.currentSeasonPassChallenge?.id;
    this.shown.seenAtuxBannerCount = season === this.shown.season ? this.shown.seenAtuxBannerCount + 1 : 1;
    this.shown.season = season;
  });

  /** It shows with the next suggestions. */
  readonly debugResetAtuxBannerVisibility = action((): void => {
    this.shown.seenAtuxBannerCount = 0;
    this.shown.currentMovesToShowAtuxBannerCount = this.variables.getVariable('surfacing_banner_moves');
  });

  private get variables() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.SeasonPass);
  }
}

/** Kept with the store. */
export class ShownOffers extends Model {
  /** Since the banner was last up. */
  @serialisable() @observable accessor currentMovesToShowAtuxBannerCount = 0;
  @serialisable() @observable accessor seenAtuxBannerCount = 0;
  /** The season of that count. */
  @serialisable() @observable accessor season: number | undefined;
  /** Among the refills of the ladder's tickets, since a time by the server's clock. */
  @serialisable() @observable accessor ticketsOfferCount = 0;
  @serialisable() @observable accessor ticketsOffersBegun = 0;
}
