import { DependencyContainer, DomainStoreTypes } from '@/core/container';

export const TapjoyOfferwallTaxonomyAction = { click: 'click', view: 'view' } as const;
export const TapjoyOfferwallTaxonomyLocation = { mainStore: 'main_store', miniStore: 'mini_store' } as const;

type Action = keyof typeof TapjoyOfferwallTaxonomyAction;
type Location = keyof typeof TapjoyOfferwallTaxonomyLocation;

const analytics = () => DependencyContainer.get(DomainStoreTypes.Analytics);

/** What players do with the offerwall. */
export class TapjoyOfferwallTaxonomy {
  static trackOfferwall = (action: Action, location: Location) =>
    analytics().count({
      counter: 'offerwall',
      kingdom: TapjoyOfferwallTaxonomyAction[action],
      phylum: TapjoyOfferwallTaxonomyLocation[location],
      class: 'offerwall_button',
    });

  static trackOfferwallGrantDialog = (action: Action) =>
    analytics().count({
      counter: 'offerwall',
      kingdom: TapjoyOfferwallTaxonomyAction[action],
      phylum: 'grant_dialog',
    });
}
