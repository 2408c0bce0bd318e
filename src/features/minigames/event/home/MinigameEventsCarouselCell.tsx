import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { loc } from '@/core/text/loc';
import { type CarouselCellProps, GameListConstants, pressOnCell } from '@/features/games-list';
import { CarouselLine, useIsCarouselLine } from '@/features/games-list/later';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { FontNames, NeutralColors, radii, spacing } from '@/ui/theme/tokens';
import { EventTypeImageName, MinigameEventImageName } from '../../models/minigameNames';
import { EventPicture } from '../EventPicture';
import { inkOf } from '../inkOf';
import { TimeLeft } from '../TimeLeft';
import '../texts/minigameEventTexts';

/** The event of one kind that ends first. */
export default observer(function MinigameEventsCarouselCell(props: CarouselCellProps) {
  const store = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const isLine = useIsCarouselLine();
  const event = store.getFeatureCarouselMinigameEvent(props.section);
  if (!event) return null;
  const { eventType, isWordFlip } = event;
  const { backgroundGradient } = event.themeConfig;
  const color = inkOf(event);
  const open = pressOnCell(props, () => void store.showMinigameEvents(event, Taxonomy.gamesList));
  const name = event.localizedThemeName || store.eventDescription(eventType);
  const text = loc(isWordFlip ? 'minigame_events_landing_lead_word_hunt' : 'minigame_events_landing_lead_memory_match');
  if (isLine) {
    const logo = store.getMinigameEventTypeImageSource(eventType, EventTypeImageName.square_logo);
    return <CarouselLine title={name} description={text} picture={logo.uri ? logo : undefined} onPress={open} />;
  }
  return (
    <View style={styles.card}>
      <BetterTouchableHighlight
        accessibilityRole="button"
        underlayColor={NeutralColors.black + HexOpacity(0.2)}
        onPress={open}
        style={styles.touchable}
      >
        <Gradient
          useAngle
          angle={118}
          colors={[backgroundGradient.start, backgroundGradient.end]}
          style={styles.ground}
        >
          <EventPicture
            source={event.getAssetSourceByKey(MinigameEventImageName.fc_event_background)}
            resizeMode="cover"
            style={styles.picture}
          />
          <View style={styles.time}>
            <TimeLeft event={event} />
          </View>
          <FittingText
            numberOfLines={1}
            maxFontSizeMultiplier={GameListConstants.LargestText}
            style={[styles.name, { color }]}
          >
            {name}
          </FittingText>
          <FittingText numberOfLines={2} maxFontSizeMultiplier={1} style={[styles.text, { color }]}>
            {text}
          </FittingText>
        </Gradient>
      </BetterTouchableHighlight>
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    height: GameListConstants.FeatureCarouselHeight,
    marginHorizontal: spacing.listSide,
    borderRadius: radii.panel,
  },
  touchable: { flex: 1, borderRadius: radii.panel, overflow: 'hidden' },
  ground: { flex: 1, paddingHorizontal: 16, paddingVertical: 12 },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  time: { alignSelf: 'flex-start' },
  name: { width: '54%', marginTop: 8, fontFamily: FontNames.museo900, fontSize: 24, lineHeight: 29 },
  text: { width: '52%', marginTop: 2, fontFamily: FontNames.museo500, fontSize: 16, lineHeight: 20 },
});
