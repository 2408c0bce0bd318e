/*
 * Shows two counters above a board of pairs, read from the game while rendering so that they
 * follow it as an observer. The first carries a tooltip, which a first use relies on at its fourth
 * board: there a hand points at the counter, and showing and dismissing the tooltip are tracked.
 * The other counter is plain and changes colour when few turns are left.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { HighlightText } from '@/ui/controls/HighlightText';
import { AccentColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { debugMinigameGameDialogFunction } from '../../debugMinigameGameDialogFunction';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import { MinigameEventsMemoryMatchFTUE } from '../../taxonomy/words';
import type { MinigameEventsGameModel } from '../board/MinigameEventsGameModel';
import { BoardFTUEStageMemoryMatch, kBoardTooltipTimeoutDelay } from '../firstUseStages';
import { MinigameUIResourceCount, MinigameUIResourceCountWithTooltip } from './MinigameUIResourceCount';

interface MemoryMatchGameScreenHeaderProps {
  game: MinigameEventsGameModel;
  minigameEvent: MinigameEvent;
  boardFTUEStage: BoardFTUEStageMemoryMatch;
  /**
   * Called at every stage, not just in a first use. Its result is ignored.
   */
  onMatchesLeftPressed: () => unknown;
}

const { BoardFour, NotInFTUE } = BoardFTUEStageMemoryMatch;

/** The pairs that are still hidden, and the turns that are left. */
export const MemoryMatchGameScreenHeader = observer(function MemoryMatchGameScreenHeader({
  boardFTUEStage: stage,
  game,
  minigameEvent: event,
  onMatchesLeftPressed,
}: MemoryMatchGameScreenHeaderProps) {
  // Gives the threshold for the warning colour. A count equal to it is coloured already.
  const around = DependencyContainer.get(ScreenStoreTypes.MinigameEventsGame);
  // Goes to false at the first press on the fourth board and never back, so the hand stays away
  // for as long as this header is mounted.
  const [canShowHand, setCanShowHand] = useState(true);
  const { memoryMatchRemainingFlips: flips } = game;
  // Takes the kind of event first and returns the handler, so showing and dismissing share one
  // step and differ only in view or click. On other boards the handler does nothing, though the
  // tooltip can open there too.
  const track = (kingdom: string) => () => {
    if (stage !== BoardFour) return;
    const step = MinigameEventsMemoryMatchFTUE.ItsAMatch;
    MinigameEventsTaxonomy.trackMinigameMemoryMatchFtue(game, kingdom, step, event.eventIdAndStageForTaxonomy);
  };
  // The hand goes before the caller is told, whatever the caller then does with the press.
  const press = () => {
    if (stage === BoardFour) setCanShowHand(false);
    onMatchesLeftPressed();
  };
  // The tooltip gets 5000 milliseconds only outside a first use. Every other stage passes 0, the
  // reminder on a later board included.
  return (
    <View style={styles.header}>
      <MinigameUIResourceCountWithTooltip
        title={loc('minigame_events_board_matches_left')}
        minigameEvent={event}
        currentCount={game.memoryMatchPairsLeftToFind}
        onPress={press}
        onLongPress={debugMinigameGameDialogFunction(event.challengeId)}
        showFtueHand={canShowHand && stage === BoardFour}
        style={styles.counter}
        event={AppEvents.ShowMinigameEventsResourcesMemoryMatchTooltip}
        hideEvent={AppEvents.HideMinigameEventsResourcesMemoryMatchTooltip}
        useStandardTooltip
        arrowAlignment="center"
        tooltipPosition="below"
        tooltipWidth={200}
        autoDismiss={stage === NotInFTUE ? kBoardTooltipTimeoutDelay : 0}
        onTooltipShown={track(Taxonomy.view)}
        onTooltipDismiss={track(Taxonomy.click)}
        tooltipContent={() => (
          <HighlightText baseTextStyle={styles.tooltip}>
            {loc('minigame_events_board_ftue_four_tooltip_text_memory_match')}
          </HighlightText>
        )}
      />
      <MinigameUIResourceCount
        title={loc('minigame_events_board_flips_left')}
        minigameEvent={event}
        currentCount={flips}
        counterStyle={flips <= around.getMemoryMatchFlipsThreshold() && styles.few}
        style={styles.counter}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  header: { flexDirection: 'row', justifyContent: 'center', gap: 8, paddingHorizontal: 12 },
  counter: { minWidth: 126 },
  few: { color: AccentColors.mandarin },
  tooltip: { fontFamily: FontNames.museo300, fontSize: 19, textAlign: 'center', color: NeutralColors.quillInk },
});
