/*
 * Builds the after-move card for a minigame event, in one form that leads to a board and one that
 * sells a full meter. `build` picks the event and keeps its id in the model; the cell looks the
 * event up again by that id whenever it draws. A press first brings the stage up to date, then
 * plays on or opens the offer. Once the meter is filled, the same card turns from selling to
 * playing.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { TimeUtils } from '@/core/time/TimeUtils';
import {
  AfterTurnBaseCell,
  type AfterTurnCard,
  type AfterTurnCellData,
  type AfterTurnCellProps,
  type AfterTurnCellType,
  AfterTurnNavigationSource,
  CommonAfterTurnStyles,
} from '@/features/after-turn';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { StandardButtonText } from '@/ui/buttons/StandardButtonText';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Gradient } from '@/ui/layout/Gradient';
import { CountdownClock } from '@/ui/progress/CountdownClock';
import { AccentColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { EventGood } from '../earning/meter/EventGood';
import { MinigameEventsProgressBar } from '../earning/meter/MinigameEventsProgressBar';
import { EventPicture } from '../event/EventPicture';
import { ResourceBalance } from '../event/ResourceBalance';
import '../event/texts/minigameEventTexts';
import { MinigameEventsThemeColors } from '../featureColours';
import type { MinigameEvent } from '../models/MinigameEvent';
import { EventTypeImageName, type MinigameEventType } from '../models/minigameNames';
import { MinigameEventsTaxonomy } from '../taxonomy/MinigameEventsTaxonomy';
import { MinigameEventsFeatureTaxonomy as words } from '../taxonomy/words';
import { markFillOffered, offerFill, playOn, refreshStage } from './pressMinigameCard';

/**
 * Just the id is kept, not the event, so `isOver` and the cell see the event as the store has it
 * now, or that it is gone.
 */
interface MinigameCellData extends AfterTurnCellData {
  readonly challengeId: number;
}

/**
 * Looked up at each use, so that loading this module asks nothing of the container.
 */
const events = () => DependencyContainer.get(DomainStoreTypes.MinigameEvents);
const store = () => DependencyContainer.get(ScreenStoreTypes.MinigameEvents);

/** An event, among the suggestions after a move: its board, or with `isBuythrough` a full meter for coins. */
export const minigameCard = (
  cellType: AfterTurnCellType,
  eventType: MinigameEventType,
  isBuythrough: boolean,
): AfterTurnCard<MinigameCellData> => ({
  // Answers a list of one card, or an empty one where no event fits. The fixed source matters for
  // the meter: the cell marks the offer as seen when it mounts, and with the source of the game
  // board a later build would then find it resting and lose the card.
  build() {
    const event = isBuythrough
      ? // Whether it rests now was asked before.
        store().getAtuxBuythroughMinigameEvent(eventType, AfterTurnNavigationSource.MinigameBoard)
      : store().getAtuxPlayableMinigameEvent(eventType);
    if (!event) return [];
    // `||` lets an empty name fall back to the type's description, too.
    const name = event.localizedThemeName || store().eventDescription(eventType);
    return [
      {
        cellType,
        buttonText: loc('atux_button_text_play'),
        title: sprintf(loc('minigame_events_atux_event_name'), name),
        challengeId: event.challengeId,
      },
    ];
  },
  // The card itself knows by now whether there is something to buy or to play.
  press() {},
  // An event that the store no longer knows counts as over, like one that has expired or is
  // complete.
  isOver({ challengeId }) {
    const event = events().getMinigameEvent(challengeId);
    return !event || event.isExpired || event.isComplete;
  },
  Cell: props => <AfterTurnMinigameEventsCell {...props} isBuythrough={isBuythrough} />,
});

type CellProps = AfterTurnCellProps<MinigameCellData> & { readonly isBuythrough: boolean };

const AfterTurnMinigameEventsCell = observer(function AfterTurnMinigameEventsCell(props: CellProps) {
  const { isBuythrough, model, navigationSource, onRemoveItem } = props;
  // Starts as the card was registered and goes to false once the meter is filled. `isBuythrough`
  // stays as it is, so it can't tell what the card offers at the moment.
  const [showBuythrough, setShowBuythrough] = useState(isBuythrough);
  const event = events().getMinigameEvent(model.challengeId);
  // Reports what the card offers at the time: after the meter is filled, the next click counts as
  // `playMoveFlow` instead of `doober_meter_buythrough`.
  const track = (kingdom: string) => {
    if (!event) return;
    const place = navigationSource === AfterTurnNavigationSource.MinigameBoard ? words.minigameAtux : words.atux;
    const offer = showBuythrough ? words.doober_meter_buythrough : words.playMoveFlow;
    const { eventIdAndStageForTaxonomy: stage, eventStateForTaxonomy: state, eventType, resourceAmount } = event;
    MinigameEventsTaxonomy.trackAtuxCard(eventType, kingdom, place, offer, state, resourceAmount, stage);
  };
  useMountEffect(() => {
    track(Taxonomy.view);
    // Seeing the offer is enough to start its rest; whether the player buys makes no difference.
    if (event && isBuythrough) markFillOffered(event, TimeUtils.serverTime);
  });
  // Must stay below the hooks: React needs them in the same number and order at each render, and
  // the event may vanish between two of them.
  if (!event) return null;
  // Tells three answers of `refreshStage` apart. Undefined means that the player has gone on, so
  // nothing may open any more; false means that there is no board to play, and `playOn` then leads
  // to the event's page unless the player is on its board already; true leads to the board. The
  // meter's offer needs no board, but it too waits for the refresh, so that it is made for the
  // current stage.
  const press = async () => {
    track(Taxonomy.click);
    const isBoardKnown = await refreshStage(event);
    if (isBoardKnown === undefined) return undefined;
    if (!showBuythrough) return playOn(event, isBoardKnown);
    // If the dialog closes without a purchase, the card keeps its offer and can be pressed again.
    if (await offerFill(event, navigationSource)) setShowBuythrough(false);
  };
  const isUnderWay = event.hasPayToPlayMinigameInProgress;
  return (
    <AfterTurnBaseCell
      model={model}
      stripeColor={MinigameEventsThemeColors.stripeColor}
      titleStyle={{ color: event.themeConfig.mainColor }}
      titleNumberOfLines={2}
      subcontent={
        <View style={styles.subcontent}>
          {showBuythrough && <Meter event={event} />}
          {!showBuythrough && event.isWordFlip && <ResourceBalance event={event} />}
        </View>
      }
      buttonContent={<ButtonContent event={event} isUnderWay={isUnderWay} showBuythrough={showBuythrough} />}
      onPressHandler={press}
      onRemoveItem={onRemoveItem}
    >
      <Logo event={event} />
    </AfterTurnBaseCell>
  );
});

interface ButtonContentProps {
  event: MinigameEvent;
  isUnderWay: boolean;
  showBuythrough: boolean;
}

/**
 * The order of the cases decides: a board under way comes first and shows no price, then the meter
 * with its cost in coins, then the plain invitation to play.
 */
const ButtonContent = observer(function ButtonContent({ event, isUnderWay, showBuythrough }: ButtonContentProps) {
  if (isUnderWay)
    return <StandardButtonText style={styles.button}>{loc('minigame_events_atux_continue')}</StandardButtonText>;
  if (showBuythrough) {
    return (
      <StandardButtonText style={styles.button}>
        <PriceLabel
          isSmall
          text={loc('minigame_events_atux_buythrough')}
          price={events().getDooberBuythroughCost(event)}
        />
      </StandardButtonText>
    );
  }
  const source = store().getResourceImageSource(event.challengeId);
  const text = loc('minigame_events_atux_playable');
  // Memory Match shows its resource on the button itself. A word flip event has its balance above
  // the button, so the text is enough there.
  return (
    <StandardButtonText style={styles.button}>
      {event.isMemoryMatch ? <PriceLabel isSmall text={text} currency={source} price={event.resourceAmount} /> : text}
    </StandardButtonText>
  );
});

/**
 * The picture of 60 sits in a box of 74, which leaves a rim of 7 on each side for the event's
 * colours. The clock appears when the end is near.
 */
const Logo = observer(function Logo({ event }: { event: MinigameEvent }) {
  const { end, start } = event.themeConfig.mainColorGradient;
  const { square_logo } = EventTypeImageName;
  return (
    <>
      <Gradient colors={[start, end]} style={styles.box}>
        <EventPicture
          source={store().getMinigameEventTypeImageSource(event.eventType, square_logo)}
          style={styles.logo}
        />
      </Gradient>
      {event.isEndingSoon && (
        <CountdownClock
          timeRemaining={event.timeLeft}
          numComponents={1}
          style={CommonAfterTurnStyles.clock}
          imageStyle={[CommonAfterTurnStyles.clockImage, styles.hurriedImage]}
          textStyle={[CommonAfterTurnStyles.clockText, styles.hurriedText]}
        />
      )}
    </>
  );
});

/** The event's meter, for the width of a card. */
const Meter = ({ event: { challengeId } }: { event: MinigameEvent }) => (
  <View style={styles.meter}>
    <MinigameEventsProgressBar
      challengeId={challengeId}
      hideEventDooberIcon
      hideResourceIcon
      progressBarStyle={styles.bar}
    />
    <EventGood challengeId={challengeId} kind="point" size={24} style={styles.point} />
    <EventGood challengeId={challengeId} kind="resource" size={24} style={styles.resource} />
  </View>
);

/**
 * `subcontent` has a fixed height, so the button stays in place when the meter gives way to a
 * balance or to nothing. With its margins it takes up 26 + 3 - 5 = 24. The meter's icons are 24
 * wide and stick out by 8, so each covers 16 of the bar and 112 - 32 = 80 stay free between them.
 */
const styles = StyleSheet.create({
  subcontent: { alignItems: 'center', justifyContent: 'center', height: 26, marginTop: 3, marginBottom: -5 },
  button: { fontFamily: FontNames.museo700, fontSize: 14, color: NeutralColors.white },
  box: { alignItems: 'center', justifyContent: 'center', width: 74, height: 74, borderRadius: 18 },
  logo: { width: 60, height: 60 },
  hurriedImage: { tintColor: AccentColors.scarlet },
  hurriedText: { color: AccentColors.scarlet },
  meter: { width: 112, justifyContent: 'center' },
  bar: { height: 20 },
  point: { position: 'absolute', left: -8 },
  resource: { position: 'absolute', right: -8 },
});
