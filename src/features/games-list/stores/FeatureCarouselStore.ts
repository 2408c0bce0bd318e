import { computed } from 'mobx';
import type { CountRecord } from '@/core/analytics/CountRecord';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { CarouselCellTaxonomy } from '../carousel/CarouselCellTaxonomy';
import { carouselPages, type CarouselPage, sectionsOutsideCarousel } from '../slots';

/** One page, as the carousel and the inbox draw it. */
export interface CarouselSection {
  readonly key: string;
  readonly section: string;
  readonly entryId?: string | undefined;
  /** The page's place among those of its feature. */
  readonly metaData: { readonly featureDataIndex: number };
  readonly page: CarouselPage;
}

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

  /** All pages that the features offer. Those that the experiment does not name come last. */
  @computed get sections(): readonly CarouselSection[] {
    const { contentOrdering } = this;
    const placeOf = ({ section }: CarouselPage) => (contentOrdering.indexOf(section) + 1 || Infinity) - 1;
    return carouselPages
      .all()
      .filter(page => page.isShown())
      .toSorted((a, b) => (placeOf(a) === placeOf(b) ? 0 : placeOf(a) - placeOf(b)))
      .flatMap(sectionsOf);
  }

  /** They are for newcomers, too. */
  @computed get urgentSections(): readonly CarouselSection[] {
    return this.sections.filter(({ page }) => page.isUrgent?.());
  }

  /** The pages that stand on home. */
  @computed get carouselSections(): readonly CarouselSection[] {
    const { sections, urgentSections } = this;
    const elsewhere = sectionsOutsideCarousel.get()();
    return urgentSections.length > 0 ? urgentSections : sections.filter(({ section }) => !elsewhere.includes(section));
  }
}

function sectionsOf(page: CarouselPage): readonly CarouselSection[] {
  const { section } = page;
  if (!page.entries) return [{ key: section, section, metaData: { featureDataIndex: 0 }, page }];
  return page.entries().map((entryId, featureDataIndex) => {
    return { key: `${section}-${entryId}`, section, entryId, metaData: { featureDataIndex }, page };
  });
}

declare module '@/core/container/Token' {
  interface Bound {
    FeatureCarouselStore: FeatureCarouselStore;
  }
}
