import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { ScreenSize } from '@/core/device/ScreenSize';
import { loc } from '@/core/text/loc';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { BelowTabletBanner } from '@/shell/headers/BelowTabletBanner';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { HighlightText } from '@/ui/controls/HighlightText';
import { HeaderLeftButton } from '@/ui/controls/HeaderLeftButton';
import { useTopInset } from '@/ui/layout/topInset';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { EventBackground } from '../../event/EventBackground';
import { inkOf } from '../../event/inkOf';
import { TimeLeft } from '../../event/TimeLeft';
import { useEventParams } from '../../event/useEventParams';
import { useLeaveIfGone } from '../../event/useLeaveIfGone';
import type { MinigameEvent } from '../../models/MinigameEvent';
import type { MinigameEventsGameModel } from '../board/MinigameEventsGameModel';
import { MinigameUIBoardWithTooltip } from '../board/MinigameUIBoard';
import { BoardFTUEStageMemoryMatch, BoardFTUEStageWordFlip, kBoardTooltipTimeoutDelay } from '../firstUseStages';
import { MemoryMatchGameScreenHeader } from '../header/MemoryMatchGameScreenHeader';
import { WordHuntGameScreenHeader } from '../header/WordHuntGameScreenHeader';
import '../texts/minigameBoardTexts';
import { BoardVisit } from './BoardVisit';
import { OutOfHearts } from './OutOfHearts';
import { tileWidthHeight } from './tileWidthHeight';

/** The board of an event's stage. */
export default observer(function MinigameEventsGameScreen() {
  const { challengeId, source } = useEventParams();
  return (
    <BelowTabletBanner name={NavigationRouteName.MinigameEventsGame}>
      {/* A link may lead from one event to another. */}
      <Visit key={challengeId} challengeId={challengeId} source={source} />
    </BelowTabletBanner>
  );
});

const Visit = observer(function Visit({ challengeId, source }: { challengeId: number; source: string }) {
  const [visit] = useState(() => new BoardVisit(challengeId, source));
  useEffect(() => visit.enter(), [visit]);
  const { board, event } = visit;
  useLeaveIfGone(event);
  if (!event || !board) return null;
  return (
    <ScreenWithLoadingSpinner
      name="MinigameEventsGameScreen"
      isLoading={visit.shouldShowLoading}
      text={visit.loadingText}
      renderContentWhileLoading
      blurBackground
      includeOfflineGamelist
      hasHeaderInside
    >
      <EventBackground event={event} />
      <Content visit={visit} board={board} event={event} />
      {visit.showOutOfHeartsBanner && <OutOfHearts event={event} onGone={visit.afterBanner} />}
      <DebugConsole board={board} event={event} />
    </ScreenWithLoadingSpinner>
  );
});

interface ContentProps {
  visit: BoardVisit;
  board: MinigameEventsGameModel;
  event: MinigameEvent;
}

const Content = observer(function Content({ board, event, visit }: ContentProps) {
  // The board gets its size anew when the device is turned.
  useWindowDimensions();
  const color = inkOf(event);
  return (
    <View style={[styles.page, { paddingTop: useTopInset(), paddingBottom: ScreenSize.bottomBarHeight() }]}>
      <View style={styles.bar}>
        <HeaderLeftButton color={color} onPress={visit.handleBackPress} />
        <StageTitle board={board} event={event} stage={visit.boardFTUEStageWordFlip} color={color} />
      </View>
      <View style={styles.area}>
        {event.isWordFlip ? (
          <WordHuntGameScreenHeader
            game={board}
            minigameEvent={event}
            boardFTUEStage={visit.boardFTUEStageWordFlip}
            mustFillMeter={visit.mustFillMeter}
            updateBoardFTUEStageCallback={visit.updateBoardFTUEStageWordFlip}
            showOutOfResourceDialog={visit.showOutOfResourceDialog}
            showResourceTooltip={visit.showResourceTooltip}
          />
        ) : (
          <MemoryMatchGameScreenHeader
            game={board}
            minigameEvent={event}
            boardFTUEStage={visit.boardFTUEStageMemoryMatch}
            onMatchesLeftPressed={visit.showMemoryMatchPreGameDialog}
          />
        )}
        <MinigameUIBoardWithTooltip
          key={board.id}
          game={board}
          minigameEvent={event}
          onPressedTile={visit.onPressedTile}
          shouldFlipRemainingTiles={visit.shouldFlipRemainingTiles}
          shouldDropTiles={visit.shouldDropTiles}
          showFTUEHandAtIndex={visit.ftueHandAtIndex}
          tileSize={tileWidthHeight(board)}
          event={AppEvents.ShowMinigameEventsBoardMemoryMatchTooltip}
          hideEvent={AppEvents.HideMinigameEventsBoardMemoryMatchTooltip}
          useStandardTooltip
          tooltipPosition="above"
          verticalDistanceBetweenTooltipAndComponent={5}
          goesAfterMS={getBoardTooltipTimeout(visit.boardFTUEStageMemoryMatch)}
          tooltipContent={renderBoardTooltipContent(visit.boardFTUEStageMemoryMatch)}
        />
      </View>
    </View>
  );
});

const { BoardFive, BoardOne, BoardThree, BoardTwo, FlipReminder } = BoardFTUEStageMemoryMatch;

const boardTips: Partial<Record<BoardFTUEStageMemoryMatch, string>> = {
  [BoardOne]: 'minigame_events_board_ftue_one_tooltip_text_memory_match',
  [BoardTwo]: 'minigame_events_board_ftue_two_tooltip_text_memory_match',
  [BoardThree]: 'minigame_events_board_ftue_three_tooltip_text_memory_match',
  [BoardFive]: 'minigame_events_board_ftue_five_tooltip_text_memory_match',
  [FlipReminder]: 'minigame_events_board_reminder_tooltip_text_memory_match',
};
const renderBoardTooltipContent = (stage: BoardFTUEStageMemoryMatch) => () => {
  const tip = boardTips[stage];
  return tip && <HighlightText baseTextStyle={styles.tip}>{loc(tip)}</HighlightText>;
};

/** What asks for a flip stays until there was one. */
const kUntilFlip = kMinuteInMillis;
const getBoardTooltipTimeout = (stage: BoardFTUEStageMemoryMatch): number =>
  stage < BoardFive ? kUntilFlip : kBoardTooltipTimeoutDelay;

interface StageTitleProps {
  board: MinigameEventsGameModel;
  event: MinigameEvent;
  stage: BoardFTUEStageWordFlip;
  color: string;
}

/** "Stage 3/5" of the board, which the event may have left already, with the time that is left in the event's last days. */
const StageTitle = observer(function StageTitle({ board, color, event, stage }: StageTitleProps) {
  if (stage !== BoardFTUEStageWordFlip.NotInFTUE) return null;
  const title = `${loc('minigame_events_board_title')}${board.stage + 1}/${event.stageGameIds.length}`;
  return (
    <>
      <FittingText
        accessibilityRole="header"
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        style={[styles.title, { color }]}
      >
        {title}
      </FittingText>
      <View style={styles.clock}>{event.isEndingSoon && <TimeLeft event={event} />}</View>
    </>
  );
});

/** For developers. */
const DebugConsole = observer(function DebugConsole({ board, event }: Omit<ContentProps, 'visit'>) {
  const around = DependencyContainer.get(ScreenStoreTypes.MinigameEventsGame);
  const isAllowed = DependencyContainer.find(DomainStoreTypes.Debug)?.supportsDebugMenu;
  if (!around.debugViewsEnabled || !isAllowed) return null;
  const outcome = board.isWinning ? 'won winning' : board.isLosing ? 'loss losing' : ' ';
  const [whenOver, before] = outcome.split(' ');
  const status = `[${board.isCompleted ? whenOver : before}]`;
  const moves = `\nmoves/pending: ${board.moves.length}/${board.numberOfPendingMoves} ${status}`;
  const frequency = around.getInterstitialFlipFrequency(event.eventType, board.stage);
  const ads = around.isFlipInterstitialEnabled(event.eventType)
    ? ` AdsFlip: ${around.flipInterstitialCount}/${frequency}`
    : '';
  return <Text style={styles.console}>{`id: ${board.id}${moves}${ads}`}</Text>;
});

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { flexDirection: 'row', alignItems: 'center', height: 44 },
  title: {
    flex: 1,
    fontFamily: FontNames.museo700,
    fontSize: 22,
    lineHeight: 28,
    textAlign: 'center',
  },
  /** As wide as the way back, so that the title stands in the middle. */
  clock: { minWidth: 76, alignItems: 'flex-end' },
  area: { flex: 1, alignItems: 'center', gap: 12, paddingTop: 4 },
  tip: {
    fontFamily: FontNames.museo300,
    fontSize: 18,
    lineHeight: 23,
    textAlign: 'center',
    color: NeutralColors.quillInk,
  },
  console: {
    position: 'absolute',
    bottom: 20,
    left: 12,
    fontFamily: FontNames.museo500,
    fontSize: 12,
    color: NeutralColors.white,
    pointerEvents: 'none',
  },
});
