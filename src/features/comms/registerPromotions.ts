import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { type CarouselCellProps, carouselPages } from '@/features/games-list';
import { featurePart } from '@/ui/featurePart';

const CommsChannelCarouselCell = featurePart<CarouselCellProps>('CommsChannelCarouselCell');
const store = () => DependencyContainer.get(DomainStoreTypes.CommsChannel);

/** Each promotion has a page of its own in the carousel. */
export function registerPromotions(): void {
  CommsChannelCarouselCell.register(() => import('./carousel/CommsChannelCarouselCell'));
  carouselPages.register({
    section: 'CommsChannel',
    isShown: () => store().carouselSurfacingEntries.length > 0,
    entries: () => [...new Set(store().carouselSurfacingEntries.map(({ featureId }) => featureId))],
    Cell: CommsChannelCarouselCell,
    phylum: entryId => entryId,
    onView: entryId => store().noteSeen(entryId ?? ''),
  });
}
