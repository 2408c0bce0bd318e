/*
 * Lays out an event's stages in a scrolling row and brings the current one to the middle on
 * layout. Each cell registers its handle in a map; the handle given to the page reads that map and
 * chains the cells' animations with scrolling. Its two moments both end in `onDone`: one plays the
 * way to a newly reached stage and its unlocking, the other scrolls to the last stage, explains
 * its reward and scrolls back.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import type { MinigameEvent } from '../../models/MinigameEvent';
import type { RewardTrackHandle } from './LandingVisit';
import { MinigameEventsLandingRewardsCell, type RewardsCellHandle } from './MinigameEventsLandingRewardsCell';
import {
  kMinigameRewardCellCurrentSize,
  kMinigameRewardCellSize,
  kTooltipEventPrefix,
  kWayLength,
} from './trackMeasures';

interface MinigameEventsLandingRewardTrackProps {
  minigameEvent: MinigameEvent;
  ref?: Ref<RewardTrackHandle>;
}

/**
 * Distance between the starts of two neighbouring small cells. The stages before the current one
 * are all small, so with `currentStage` 3 the scroll offset is exactly 3 * `kStep`.
 */
const kStep = kMinigameRewardCellSize + kWayLength;

/** All stages of an event in a row, the current one in the middle. */
export const MinigameEventsLandingRewardTrack = observer(function MinigameEventsLandingRewardTrack({
  minigameEvent: event,
  ref,
}: MinigameEventsLandingRewardTrackProps) {
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  const scroller = useRef<ScrollViewInstance>(null);
  const [cells] = useState(() => new Map<number, RewardsCellHandle>());
  // Zero until the first layout; `side` is clamped to 0 for that time instead of going negative.
  const [width, setWidth] = useState(0);
  const { currentStage } = event;
  /** Room at both ends, so that the first and the last stage come to the middle, too. */
  const side = Math.max(0, (width - kMinigameRewardCellCurrentSize) / 2);
  const show = (stage: number, animated: boolean) => scroller.current?.scrollTo({ x: stage * kStep, animated });

  // The room at both ends comes with the width, after the first layout.
  const showStage = useEffectEvent(() => {
    // Scrolls one frame later, when the new padding can be in place; a newer width or an unmount
    // cancels the waiting frame.
    const frame = requestAnimationFrame(() => show(currentStage, false));
    return () => cancelAnimationFrame(frame);
  });
  useEffect(() => showStage(), [width]);

  // Without a dependency list the handle is rebuilt on each render, so its methods see the latest
  // `currentStage`.
  useImperativeHandle(ref, () => momentsOf(event, cells, stage => show(stage, true)));

  return (
    <ScrollView
      ref={scroller}
      horizontal
      showsHorizontalScrollIndicator={false}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onContentSizeChange={() => show(currentStage, false)}
      onScrollBeginDrag={() => eventEmitterService.emit(AppEvents.HideMinigameEventsStageRewardTooltip)}
      contentContainerStyle={[styles.track, { paddingHorizontal: side }]}
      style={styles.window}
    >
      {event.stageGameIds.map((_, stage) => (
        <View key={stage}>
          <MinigameEventsLandingRewardsCell
            ref={cell => {
              if (cell) cells.set(stage, cell);
              else cells.delete(stage);
            }}
            minigameEvent={event}
            stage={stage}
          />
        </View>
      ))}
    </ScrollView>
  );
});

/** What the track shows when the page asks for it. `show` brings a stage to the middle. */
function momentsOf(
  { currentStage, stageGameIds }: MinigameEvent,
  cells: ReadonlyMap<number, RewardsCellHandle>,
  show: (stage: number) => void,
): RewardTrackHandle {
  // With no stages this is -1, no cell is found, and the tooltip request is done at once.
  const last = stageGameIds.length - 1;
  const events = DependencyContainer.get(ServiceTypes.EventEmitter);
  const tooltip = `${kTooltipEventPrefix}${last}`;
  const explain = (onDismiss: () => void) =>
    events.emit(tooltip, {
      bypassPopupStore: true,
      ignoreExecuteTooltip: true,
      eventData: { showFTUE: true },
      onDismiss,
    });
  return {
    showStageCompleteAnimation(onDone) {
      // At stage 0 there is no cell before, so unlocking starts directly; at stage 2, cell 1 first
      // runs its connector.
      const [before, reached] = [cells.get(currentStage - 1), cells.get(currentStage)];
      const unlock = () => (reached ? reached.startUnlockAnimation(onDone) : onDone());
      show(currentStage);
      if (before) before.startConnectorAnimation(unlock);
      else unlock();
    },
    showRewardTooltip(onDone) {
      const cell = cells.get(last);
      // A reward that the app does not know has no tooltip, which nobody would close.
      if (!cell || !events.hasListener(tooltip)) return onDone();
      // Runs on dismissal, so the page goes on only after the player has closed the tooltip.
      const end = () => {
        show(currentStage);
        onDone();
      };
      show(last);
      cell.startHighlightAnimation(() => explain(end));
    },
  };
}

const styles = StyleSheet.create({
  window: { flexGrow: 0, alignSelf: 'stretch' },
  track: { alignItems: 'center', gap: kWayLength, height: kMinigameRewardCellCurrentSize + 24 },
});
