/*
 * Presents a player's first coins of a collection in an overlay. Showing it marks it as seen and
 * reports a view; the main button reports a click and then opens the collection. The picture and
 * the name in the text come from the collection passed in.
 */
import { StyleSheet } from 'react-native';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { CollectionPicture } from '../cards/CollectionPicture';
import type { CollectionModel } from '../models/CollectionModel';
import { CollectionsTaxonomy } from '../taxonomy/CollectionsTaxonomy';
import '../texts/collectionTexts';

/** The player's first coins of a collection, and what they are for. */
export function CollectionCoinIntroFTUE({ collection }: { collection: CollectionModel }) {
  const screens = DependencyContainer.get(ScreenStoreTypes.Collections);
  useMountEffect(() => {
    // Marked when it appears and not when a button is pressed, so closing it at once also counts
    // as seen.
    screens.markSeen('hasSeenCollectionCoinFTUE');
    CollectionsTaxonomy.trackCollectionCoinFTUEInteraction(collection.id, Taxonomy.view);
  });
  // Serves only the main button; the secondary one gets a text but no handler here, which leaves
  // its press to StandardOverlay.
  const goThere = () => {
    CollectionsTaxonomy.trackCollectionCoinFTUEInteraction(collection.id, Taxonomy.click);
    void screens.displayCollection(collection, false);
  };
  return (
    <StandardOverlay
      subtitle={loc('collection_coin_ftue_subtitle')}
      title={loc('collection_coin_ftue_title')}
      subtext={sprintf(loc('collection_coin_ftue_description'), collection.localizedCollectionName)}
      middleContent={
        <CollectionPicture
          collection={collection}
          name="icon_collection_coin_pack"
          resizeMode="contain"
          style={styles.pack}
        />
      }
      buttonText={loc('collection_coin_ftue_primary_cta')}
      onPress={goThere}
      secondaryButtonText={loc('collection_coin_ftue_secondary_cta')}
    />
  );
}

const styles = StyleSheet.create({ pack: { width: 150, height: 150 } });
