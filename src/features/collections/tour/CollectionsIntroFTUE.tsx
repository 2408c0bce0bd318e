/*
 * Shows the overlay that introduces a collection and decides where its button leads. Appearing
 * reports a view and marks the introduction as seen; pressing reports a click. After that the
 * route of the moment decides: away from the collections screen the press opens the collection
 * there, and on that screen it hands over to the tour, provided the places to point at were given.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { LocUtils } from '@/core/text/LocUtils';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { CollectionPicture } from '../cards/CollectionPicture';
import type { CollectionModel } from '../models/CollectionModel';
import { CollectionItemPreviewRow } from '../overlays/CollectionItemPreviewRow';
import type { TourPlaces } from '../stores/CollectionTour';
import { CollectionsTaxonomy } from '../taxonomy/CollectionsTaxonomy';
import '../texts/collectionTexts';

interface CollectionsIntroFTUEProps {
  collection: CollectionModel;
  /** On the collection's own screen: the tour goes on there. */
  places?: TourPlaces | undefined;
}

const screens = () => DependencyContainer.get(ScreenStoreTypes.Collections);

/**
 * Gives the overlay its line about the time left, or undefined for a collection that is not
 * active, which then has no such line.
 */
function timeLeftOf({ isActive, timeRemainingInMillis: time }: CollectionModel): string | undefined {
  if (!isActive) return undefined;
  // The limit itself belongs to the short form: with exactly kHourInMillis left one unit is asked
  // for, with one millisecond more two.
  const units = time <= kHourInMillis ? 1 : 2;
  return LocUtils.getStringFromTimeInterval(time, loc('collections_intro_ftue_title_subtext'), units);
}

/** What a collection is: goals pay coins, coins unlock things, and all things together bring the prize. */
export const CollectionsIntroFTUE = observer(function CollectionsIntroFTUE({
  collection,
  places,
}: CollectionsIntroFTUEProps) {
  // Seen is marked on appearing, not on the press, so an introduction that goes away without a
  // press still counts as seen.
  useMountEffect(() => {
    CollectionsTaxonomy.trackCollectionFTUEInteraction(collection.id, Taxonomy.view);
    screens().markSeen('hasSeenMainIntroFTUE');
  });
  const goOn = () => {
    CollectionsTaxonomy.trackCollectionFTUEInteraction(collection.id, Taxonomy.click);
    // The route is read at the press, not at render, because the player may be elsewhere by then.
    const { currentRoute } = DependencyContainer.get(ServiceTypes.Navigation);
    // On any other route `places` plays no part, even if given. On the collections screen without
    // `places` the press does nothing beyond reporting the click. Neither promise is awaited, so
    // goOn returns at once.
    if (currentRoute !== NavigationRouteName.Collections) void screens().displayCollection(collection);
    else if (places) void screens().tour.showCapstoneTooltipFTUEIfNeeded(collection, places);
  };
  return (
    <StandardOverlay
      forceFlow
      subtitle={loc('collections_intro_ftue_title_secondary')}
      title={loc('collections_intro_ftue_title')}
      subtext={timeLeftOf(collection)}
      middleContent={
        <View style={styles.middle}>
          <CollectionPicture
            collection={collection}
            name="collection_ftue_overlay_pgl_sc_cell"
            resizeMode="contain"
            style={styles.goal}
          />
          <CollectionPicture collection={collection} name="icon_ftue_arrow" resizeMode="contain" style={styles.arrow} />
          <CollectionItemPreviewRow capstoneLayout collectionModel={collection} />
        </View>
      }
      message={loc('collections_intro_ftue_content')}
      buttonText={loc('collections_intro_ftue_cta_text')}
      onPress={goOn}
    />
  );
});

const styles = StyleSheet.create({
  middle: { alignItems: 'center', gap: 10 },
  goal: { width: 286, height: 80 },
  arrow: { width: 38, height: 46 },
});
