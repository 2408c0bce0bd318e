import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { MinigameEventsLandingScreenCollectionsBanner } from '@/features/collections';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { collectionOf } from './collectionOf';

const MinigameEventsLandingScreenCollectionsBannerWithTooltip = withTooltip(
  MinigameEventsLandingScreenCollectionsBanner,
);

/** The collection that belongs to the event, for those who do not know it yet in full. Nothing without one. */
export const CollectionBanner = observer(function CollectionBanner({ event }: { event: MinigameEvent }) {
  const store = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const [compressedMode] = useState(() => store.hasSeenCollectionsFTUETooltip);
  const collection = collectionOf(event);
  if (!collection) return null;
  return (
    <View style={compressedMode ? styles.small : styles.large}>
      <MinigameEventsLandingScreenCollectionsBannerWithTooltip
        minigameEvent={event.themeConfig}
        collectionId={collection.id}
        compressedMode={compressedMode}
        event={AppEvents.ShowMinigameEventsLandingScreenCollectionsBannerTooltip}
        tooltipPosition="above"
        useStandardTooltip
        arrowAlignment="center"
        verticalDistanceBetweenTooltipAndComponent={-10}
        tooltipText={loc('minigame_events_rewards_collections_ftue_2')}
        onTooltipDismiss={() => store.markCollectionsFTUESeen()}
      />
    </View>
  );
});

/** The link hangs below the banner. */
const styles = StyleSheet.create({ small: { marginBottom: 26 }, large: { marginBottom: 50 } });
