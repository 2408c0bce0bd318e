/*
 * Draws the top of the landing page: the event's picture, left out on a small screen, above its
 * name. Name and image come from the event first and from its type as a fallback, and each layout
 * reports the height upward.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { EventTypeImageName, MinigameEventImageName } from '../../models/minigameNames';
import { EventName } from '../EventName';
import { EventPicture } from '../EventPicture';

interface MinigameEventsLandingHeaderProps {
  minigameEvent: MinigameEvent;
  /** There is no room for the picture. */
  smallScreen: boolean;
  /**
   * Called on every layout, so the receiver decides which height counts.
   */
  onHeight: (height: number) => void;
}

/** An event's picture and its name. */
export const MinigameEventsLandingHeader = observer(function MinigameEventsLandingHeader({
  minigameEvent: event,
  smallScreen,
  onHeight,
}: MinigameEventsLandingHeaderProps) {
  const { eventDescription, getMinigameEventTypeImageSource } = DependencyContainer.get(
    ScreenStoreTypes.MinigameEvents,
  );
  return (
    <View onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)} style={styles.head}>
      {!smallScreen && (
        <EventPicture
          source={event.getAssetSourceByKey(MinigameEventImageName.start_of_event_middle_content)}
          fallback={getMinigameEventTypeImageSource(event.eventType, EventTypeImageName.dialog_logo)}
          style={styles.picture}
        />
      )}
      <EventName name={event.localizedThemeName || eventDescription(event.eventType)} tileSize={38} maxWidth={358} />
    </View>
  );
});

/**
 * Negative margins let the picture overlap its surroundings: it takes 158 - 16 - 8 = 134 of the
 * column's height.
 */
const styles = StyleSheet.create({
  head: { alignItems: 'center', paddingBottom: 16 },
  picture: { width: 266, height: 158, marginTop: -16, marginBottom: -8 },
});
