import { computed } from 'mobx';
import type { CountRecord } from '@/core/analytics/CountRecord';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { CarouselCellTaxonomy } from '../carousel/CarouselCellTaxonomy';
import { carouselPages, type CarouselPage } from '../slots';

/** Knows what the carousel on the games list shows. */
export class FeatureCarouselStore extends InjectableBase {
  constructor(private readonly optimizationStore = inject(DomainStoreTypes.Optimization)) {
    super(ScreenStoreTypes.FeatureCarousel);
    this.awaitDependenciesAndInit();
  }

  get contentOrdering(): readonly string[] {
    const ordering = this.optimizationStore
      .getOptimization(ColdLaunchOptimizations.FeatureCarousel)
      .getVariable('content_ordering');
    return Array.isArray(ordering) ? ordering : [];
  }

  /** How a press on a page's cell is counted. */
  readonly getCellTaxonomyParameters = (section: string): CountRecord =>
    CarouselCellTaxonomy.getFeatureCarouselCellClickTaxonomyParameters(section);

  /** Pages that the experiment does not name come last. */
  @computed get sections(): readonly CarouselPage[] {
    const { contentOrdering } = this;
    const placeOf = ({ section }: CarouselPage) => (contentOrdering.indexOf(section) + 1 || Infinity) - 1;
    return carouselPages
      .all()
      .filter(page => page.isShown())
      .toSorted((a, b) => (placeOf(a) === placeOf(b) ? 0 : placeOf(a) - placeOf(b)));
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    FeatureCarouselStore: FeatureCarouselStore;
  }
}
