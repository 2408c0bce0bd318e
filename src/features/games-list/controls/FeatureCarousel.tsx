import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { Carousel } from '@/ui/carousel/Carousel';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { StyleCache } from '@/ui/theme/StyleCache';
import { spacing } from '@/ui/theme/tokens';
import { GameListTaxonomy } from '../GameListTaxonomy';
import { CarouselCellLayout } from '../carousel/carouselCells';
import { CarouselLineContext } from '../carousel/CarouselLine';
import { areResultsFolded } from '../models/areResultsFolded';
import { carouselHeight } from '../models/carouselHeight';
import { GameListConstants } from '../models/GameListConstants';
import { isGameWaiting } from '../models/placings';
import type { CarouselSection } from '../stores/FeatureCarouselStore';
import { HeldPlace } from './HeldPlace';
import { useListWidth } from './ListWidth';
import { CardRow } from './rows/CardRow';

const kSecondsOnPage = 5;

/** Counts each page once a visit, and knows when all have gone by. */
function useViews(sections: readonly CarouselSection[]) {
  const tracked = useRef(new Set<string>());
  const [hasGoneRound, setGoneRound] = useState(false);
  // A player who comes back sees the pages anew.
  useEventListener(AppLifeCycleEvent.WarmLaunch, () => {
    tracked.current.clear();
    setGoneRound(false);
  });
  const trackView = (index: number) => {
    const shown = sections[index];
    if (index === 0 && sections.every(({ key }) => tracked.current.has(key))) setGoneRound(true);
    shown?.page.onView?.(shown.entryId);
    if (!shown || tracked.current.has(shown.key)) return;
    tracked.current.add(shown.key);
    const { page, section, entryId } = shown;
    GameListTaxonomy.trackFeatureCarouselViewed(page.phylum ? page.phylum(entryId) : section, page.family?.());
    page.countView?.();
  };
  return { hasGoneRound, trackView };
}

/** What the features have to offer, one page each. They go by once, and then home rests. */
export default observer(function FeatureCarousel() {
  const { carouselSections: sections, getCellTaxonomyParameters } = DependencyContainer.get(
    ScreenStoreTypes.FeatureCarousel,
  );
  const listWidth = useListWidth();
  const { hasGoneRound, trackView } = useViews(sections);
  const isLine = isGameWaiting();
  const width = isLine ? listWidth - 2 * spacing.listSide : listWidth;
  if (sections.length === 0) return null;
  const height = carouselHeight();
  const hasResultsBelow =
    areResultsFolded() && DependencyContainer.get(ScreenStoreTypes.GameList).getNumberOfGamesInSection('Results') > 0;
  const { page, place } = styleCache.getOrCreateStyle(width, height);
  const pages = (
    <CarouselLineContext.Provider value={isLine}>
      <Carousel
        autoPlay={sections.length > 1 && !hasGoneRound}
        showsDots={!isLine}
        autoplayTimeout={kSecondsOnPage}
        width={width}
        height={height}
        onIndexChanged={trackView}
        style={page}
      >
        {sections.map(({ key, section, entryId, page: { Cell } }, index) => (
          <View key={key} style={page}>
            {!isLine && <HeldPlace style={StyleSheet.absoluteFill} />}
            <Cell
              section={section}
              entryId={entryId}
              index={index}
              layout={CarouselCellLayout.FeatureCarousel}
              getOnClickTaxonomy={getCellTaxonomyParameters}
            />
          </View>
        ))}
      </Carousel>
    </CarouselLineContext.Provider>
  );
  return (
    <View style={place}>
      {isLine ? (
        <CardRow isFirst isLast={!hasResultsBelow} height={height}>
          {pages}
        </CardRow>
      ) : (
        pages
      )}
    </View>
  );
});

const { FeatureCarouselGap: marginTop } = GameListConstants;

const styleCache = new StyleCache((width: number, height: number) =>
  StyleSheet.create({ place: { marginTop }, page: { width, height } }),
);
