import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { ChallengeCountdown } from '@/features/challenges';
import { type FeatureCellProps, GameListConstants } from '@/features/games-list';
import { CardRow, CellStripe, GameListHeaderPillButton } from '@/features/games-list/later';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { MinigameEventsThemeColors } from '../../featureColours';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { EventTypeImageName } from '../../models/minigameNames';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import { EventPicture } from '../EventPicture';
import { ResourceBalance } from '../ResourceBalance';
import '../texts/minigameEventTexts';
import { kMinigameEventsCellHeight } from './kMinigameEventsCellHeight';

/** An event that the player can play now. */
export default observer(function MinigameEventsCell({ row, index }: FeatureCellProps) {
  const event = DependencyContainer.get(DomainStoreTypes.MinigameEvents).getMinigameEvent(Number(row?.id));
  return event ? <EventRow event={event} index={index} /> : null;
});

/** What the event is about, and what a press does. */
function textsOf({ hasPayToPlayMinigameInProgress, isMemoryMatch, isWordFlip }: MinigameEvent) {
  if (isWordFlip) return { description: loc('minigame_events_gamelist_cell_description_word_hunt') };
  if (!isMemoryMatch) return { description: '' };
  return hasPayToPlayMinigameInProgress
    ? {
        description: loc('minigame_events_gamelist_cell_description_memory_match_continue'),
        pill: loc('minigame_events_gamelist_cell_play_continue'),
      }
    : {
        description: loc('minigame_events_gamelist_cell_description_memory_match'),
        pill: loc('minigame_events_gamelist_cell_play_now'),
      };
}

const EventRow = observer(function EventRow({ event, index }: { event: MinigameEvent; index: number }) {
  const store = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const { eventType, hasPayToPlayMinigameInProgress, isWordFlip } = event;
  const { mainColor, mainColorGradient } = event.themeConfig;
  const { description, pill } = textsOf(event);
  const name = event.localizedThemeName && `${event.localizedThemeName} `;
  const track = (what: string) =>
    MinigameEventsTaxonomy.trackGameslistCell(
      eventType,
      what,
      String(index),
      event.resourceAmount,
      event.eventIdAndStageForTaxonomy,
    );
  useMountEffect(() => track(Taxonomy.viewed));
  const press = () => {
    track(Taxonomy.clicked);
    void store.showMinigameEvents(event, Taxonomy.gamesList, isWordFlip || hasPayToPlayMinigameInProgress);
  };
  return (
    <CardRow height={kMinigameEventsCellHeight} isLast={index === store.gameslistCellSection.length - 1}>
      <BetterTouchableHighlight
        accessibilityRole="button"
        underlayColor={NeutralColors.black + HexOpacity(0.06)}
        onPress={press}
        style={styles.row}
      >
        <CellStripe color={MinigameEventsThemeColors.stripeColor} />
        <Gradient colors={[mainColorGradient.start, mainColorGradient.end]} style={styles.plate}>
          <EventPicture
            source={store.getMinigameEventTypeImageSource(eventType, EventTypeImageName.square_logo)}
            style={styles.logo}
          />
        </Gradient>
        <View style={styles.texts}>
          <View style={styles.head}>
            {pill && <GameListHeaderPillButton text={pill} />}
            <ChallengeCountdown darkClock hideClock={false} challengeModel={event.challengeModel} />
          </View>
          <FittingText numberOfLines={1} style={[styles.name, { color: mainColor }]}>
            {sprintf(loc('minigame_events_gamelist_cell_event_name'), name || store.eventDescription(eventType))}
          </FittingText>
          <View style={styles.foot}>
            <FittingText
              numberOfLines={2}
              minimumFontScale={0.7}
              maxFontSizeMultiplier={GameListConstants.LargestText}
              style={styles.description}
            >
              {description}
            </FittingText>
            {(isWordFlip || !hasPayToPlayMinigameInProgress) && <ResourceBalance event={event} />}
          </View>
        </View>
      </BetterTouchableHighlight>
    </CardRow>
  );
});

const styles = StyleSheet.create({
  row: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingRight: 14,
    paddingLeft: 19,
  },
  plate: { width: 76, height: 76, alignItems: 'center', justifyContent: 'center', borderRadius: 16 },
  logo: { width: 62, height: 62 },
  texts: { flex: 1, gap: 3 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 24 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  description: {
    flex: 1,
    fontFamily: FontNames.museo300,
    fontSize: 16,
    lineHeight: 19,
    color: NeutralColors.slate,
  },
});
