import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { carouselPages } from '@/features/games-list';
import { featurePart } from '@/ui/featurePart';
import { pageIdOf } from './carousel/pageIdOf';

const CommsChannelCarouselCell = featurePart(
  'CommsChannelCarouselCell',
  () => import('./carousel/CommsChannelCarouselCell'),
);
const store = () => DependencyContainer.get(DomainStoreTypes.CommsChannel);
const find = (pageId?: string) => store().carouselSurfacingEntries.find((...entry) => pageIdOf(...entry) === pageId);

/** Each promotion has a page of its own in the carousel. */
export function registerPromotions(): void {
  carouselPages.register({
    section: 'CommsChannel',
    isShown: () => store().carouselSurfacingEntries.length > 0,
    entries: () => store().carouselSurfacingEntries.map(pageIdOf),
    Cell: CommsChannelCarouselCell,
    phylum: pageId => find(pageId)?.featureId,
    onView: pageId => store().noteSeen(find(pageId)?.featureId ?? ''),
  });
}
