import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import '../texts/discoverTexts';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { areDevicesKnown } from '@/core/remote-storage/areDevicesKnown';
import { loc } from '@/core/text/loc';
import type { CardContentProps } from '@/features/games';
import { featurePart } from '@/ui/featurePart';
import type { DiscoverCarouselProps } from './DiscoverCarousel';

/** A row of opponents whom the player has not met. */
export const DiscoverCarousel = featurePart<DiscoverCarouselProps>('DiscoverCarousel');

/** The row on home. */
export const HomeDiscover = observer(function HomeDiscover() {
  useIntroduction();
  return <DiscoverCarousel fromScreen={Taxonomy.gamesList} />;
});

/** Asks for the tooltip that tells what the row is for, as soon as the player sees the row. For observers. */
function useIntroduction(): void {
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  const discoverStore = DependencyContainer.get(DomainStoreTypes.Discover);
  const isAsked = useRef(false);
  const isSeen = DependencyContainer.get(ScreenStoreTypes.GameList).visibleTypes.includes('Discover');
  // Held back, the tooltip would come when the row may have moved away.
  const isHeld = DependencyContainer.get(ScreenStoreTypes.Popup).arePopupsSuppressed;
  const isDue = isSeen && areDevicesKnown() && !isHeld && !discoverStore.hasIntroducedRow;
  useEffect(() => {
    if (!isDue || isAsked.current) return;
    isAsked.current = true;
    const { games } = DependencyContainer.get(DomainStoreTypes.Game);
    eventEmitterService.emitWithType(AppEvents.ShowDiscoverCellTooltip, {
      tooltipText: loc(games.length > 0 ? 'discover_cell_tooltip' : 'discover_cell_tooltip_first'),
      onShow: () => discoverStore.markRowIntroduced(),
      onDismiss: () => (isAsked.current = false),
    });
  }, [isDue, eventEmitterService, discoverStore]);
}

/** The row among the ways to play. */
export const CreateGameDiscover = ({ title, fromScreen }: CardContentProps) => (
  <DiscoverCarousel fromScreen={fromScreen} customTitle={title} />
);
