import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { kAtOnce } from '@/ui/tooltip/kAtOnce';
import { debugMinigameGameDialogFunction } from '../../debugMinigameGameDialogFunction';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import type { MinigameEventsGameModel } from '../board/MinigameEventsGameModel';
import { BoardFTUEStageWordFlip, kBoardTooltipTimeoutDelay } from '../firstUseStages';
import { minigameSizes } from '../stores/sizeConstants';
import { MinigameUIFoundWordListWithTooltip } from './MinigameUIFoundWordList';
import { MinigameUIHeartGaugeWithTooltip } from './MinigameUIHeartGauge';
import { CounterPanel, MinigameUIResourceCountWithTooltip } from './MinigameUIResourceCount';

interface WordHuntGameScreenHeaderProps {
  game: MinigameEventsGameModel;
  minigameEvent: MinigameEvent;
  boardFTUEStage: BoardFTUEStageWordFlip;
  /** Nothing else leads on but a press on the counter of flips. */
  mustFillMeter: boolean;
  updateBoardFTUEStageCallback: (stage: BoardFTUEStageWordFlip) => void;
  showOutOfResourceDialog: () => unknown;
  showResourceTooltip: () => unknown;
}

const { FreePlay, NotInFTUE, Resource, WordListOne, WordListThree, WordListTwo } = BoardFTUEStageWordFlip;
const kDistance = 5;

function tooltipText(stage: BoardFTUEStageWordFlip): string {
  if (stage === WordListOne) return loc('minigame_events_board_ftue_one_tooltip_text');
  if (stage === WordListTwo) return loc('minigame_events_board_ftue_three_tooltip_text');
  if (stage === WordListThree) return loc('minigame_events_board_ftue_eight_tooltip_text');
  return loc('minigame_events_board_ftue_five_tooltip_text');
}

/** Where the tooltip of the word list stands: without an arrow it lies over the board. */
function wordListTooltip(stage: BoardFTUEStageWordFlip) {
  if (stage === WordListTwo) {
    return {
      tooltipPosition: 'above',
      verticalDistanceBetweenTooltipAndComponent: 10,
      arrowAlignment: 'center',
    } as const;
  }
  const isOverBoard = stage === NotInFTUE || stage === WordListThree || stage === FreePlay;
  const distance = minigameSizes().portraitHeaderMarginTop ? 140 : 120;
  return {
    tooltipPosition: 'below',
    verticalDistanceBetweenTooltipAndComponent: isOverBoard ? distance : 0,
    arrowAlignment: isOverBoard ? 'none' : 'center',
  } as const;
}

/** Hearts, flips and the words to find. */
export const WordHuntGameScreenHeader = observer(function WordHuntGameScreenHeader(
  props: WordHuntGameScreenHeaderProps,
) {
  const { boardFTUEStage: stage, game, minigameEvent: event } = props;
  /** The first word was found: it ends the tour. */
  const endTour = () => stage === FreePlay && props.updateBoardFTUEStageCallback(NotInFTUE);
  return (
    <View style={styles.header}>
      <View style={styles.panels}>
        <Hearts event={event} game={game} stage={stage} />
        <Moves {...props} />
      </View>
      <MinigameUIFoundWordListWithTooltip
        game={game}
        minigameEvent={event}
        inFtue={stage === FreePlay && !game.isOver}
        ignoreFade
        event={AppEvents.ShowMinigameEventsBoardFtueWordListTooltip}
        hideEvent={AppEvents.HideMinigameEventsBoardFtueWordListTooltip}
        useStandardTooltip
        tooltipText={tooltipText(stage)}
        onTooltipDismiss={endTour}
        {...wordListTooltip(stage)}
      />
    </View>
  );
});

/** How many the player has left. A press tells how to get more. */
const Moves = observer(function Moves(props: WordHuntGameScreenHeaderProps) {
  const { boardFTUEStage: stage, game, minigameEvent: event } = props;
  const screens = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const events = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
  const { challengeId, eventIdAndStageForTaxonomy, resourceAmount } = event;
  const nameOf = (product: { readonly localizedProductName: string } | undefined) =>
    product?.localizedProductName ?? '';
  return (
    <MinigameUIResourceCountWithTooltip
      title={loc('minigame_events_board_moves_left')}
      minigameEvent={event}
      currentCount={resourceAmount}
      resourceImageSource={screens.getResourceImageSource(challengeId)}
      onPress={() => (resourceAmount > 0 ? props.showResourceTooltip() : props.showOutOfResourceDialog())}
      onLongPress={debugMinigameGameDialogFunction(challengeId)}
      showFtueHand={props.mustFillMeter}
      event={AppEvents.ShowMinigameEventsResourcesTooltip}
      hideEvent={AppEvents.HideMinigameEventsResourcesTooltip}
      useStandardTooltip
      arrowAlignment="center"
      tooltipPosition="below"
      verticalDistanceBetweenTooltipAndComponent={kDistance}
      tooltipMinScreenMargin={12}
      forceFlow={props.mustFillMeter}
      onTooltipShown={() => {
        if (stage === FreePlay) MinigameEventsTaxonomy.trackMinigameFtueResourceMid(game, eventIdAndStageForTaxonomy);
      }}
      autoDismiss={stage === Resource || stage === FreePlay ? 0 : 5 * kSecondInMillis}
      tooltipText={sprintf(
        loc(stage === Resource ? 'minigame_events_board_ftue_two_tooltip_text' : 'minigame_events_board_earn_more'),
        nameOf(events.getEventPointCoinProduct(challengeId)),
        nameOf(events.getResourceCoinProduct(challengeId)),
      )}
    />
  );
});

interface HeartsProps {
  event: MinigameEvent;
  game: MinigameEventsGameModel;
  stage: BoardFTUEStageWordFlip;
}

const Hearts = observer(function Hearts({ event, game, stage }: HeartsProps) {
  const isExplained = stage === BoardFTUEStageWordFlip.Hearts;
  const explain = () => {
    if (isExplained) MinigameEventsTaxonomy.trackMinigameFtueHearts(game, event.eventIdAndStageForTaxonomy);
    const { ShowMinigameEventsHeartGaugeTooltip } = AppEvents;
    DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(ShowMinigameEventsHeartGaugeTooltip, kAtOnce);
  };
  return (
    <CounterPanel event={event} title={loc('minigame_events_board_hearts')} onPress={explain} style={styles.hearts}>
      <MinigameUIHeartGaugeWithTooltip
        totalHearts={game.fuseLength}
        currentHearts={game.fuseLength - game.damage}
        minigameEvent={event}
        event={AppEvents.ShowMinigameEventsHeartGaugeTooltip}
        hideEvent={AppEvents.HideMinigameEventsHeartGaugeTooltip}
        useStandardTooltip
        arrowAlignment="center"
        tooltipPosition="below"
        verticalDistanceBetweenTooltipAndComponent={kDistance}
        tooltipText={loc('minigame_events_board_hearts_tooltip')}
        autoDismiss={isExplained ? 0 : kBoardTooltipTimeoutDelay}
      />
    </CounterPanel>
  );
});

const styles = StyleSheet.create({
  header: { alignSelf: 'stretch', gap: 13 },
  panels: { flexDirection: 'row', justifyContent: 'center', gap: 8, paddingHorizontal: 12 },
  hearts: { flexShrink: 1, flexGrow: 1, maxWidth: 420 },
});
