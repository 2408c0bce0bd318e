/*
 * Shows the landing page of one event: background, bar with the time left, header, and either the
 * completed page or the running event with its stage track, play button and progress card. The
 * screen finds the event by the route's id, `Page` holds the scrolling state, and `Content` owns a
 * `LandingVisit`. That visit is the shared hub: it receives the scroll view, track and meter, and
 * the children read its flags and call its methods. Two measured heights decide whether the page
 * must scroll, which also drops the picture and the lead text.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useRef, useState } from 'react';
import { type HostInstance, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { ScreenSize } from '@/core/device/ScreenSize';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { BelowTabletBanner } from '@/shell/headers/BelowTabletBanner';
import { FocusedBackLayer } from '@/shell/navigation/FocusedBackLayer';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { HeaderLeftButton } from '@/ui/controls/HeaderLeftButton';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { AnimatedFTUEHand } from '@/ui/tour/AnimatedFTUEHand';
import { useTopInset } from '@/ui/layout/topInset';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames } from '@/ui/theme/tokens';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { contentOfStep, type StepContent, StepText } from '../../tours/StepText';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import { MinigameEventsFeatureTaxonomy } from '../../taxonomy/words';
import { EventBackground } from '../EventBackground';
import { inkOf } from '../inkOf';
import '../texts/minigameEventTexts';
import { TimeLeft } from '../TimeLeft';
import { useEventParams } from '../useEventParams';
import { useLeaveIfGone } from '../useLeaveIfGone';
import { CollectionBanner } from './CollectionBanner';
import { isBannerNew } from './collectionOf';
import { CompletedPage } from './CompletedPage';
import { FlipFlight } from './FlipFlight';
import { LandingVisit } from './LandingVisit';
import { MinigameEventsLandingHeader } from './MinigameEventsLandingHeader';
import { MinigameEventsLandingRewardTrack } from './MinigameEventsLandingRewardTrack';
import { MinigameLandingScreenProgressCardWithTooltip } from './MinigameEventsLandingScreenProgressCard';
import { PlayButtonWithTooltip } from './PlayButton';
import { pointsOf } from './pointsOf';

/** The page of one event. */
const MinigameEventsLandingScreen = observer(function MinigameEventsLandingScreen() {
  const { challengeId, source } = useEventParams();
  // The event can be absent, and then nothing is drawn. The leaving hook still has to be called
  // before that return, because React needs the same hooks in the same order on each render.
  const event = DependencyContainer.get(DomainStoreTypes.MinigameEvents).getMinigameEvent(challengeId);
  useLeaveIfGone(event);
  if (!event) return null;
  return (
    <BelowTabletBanner name={NavigationRouteName.MinigameEventsLanding}>
      {/* A link may lead from one event to another. */}
      <Page key={challengeId} event={event} source={source} />
    </BelowTabletBanner>
  );
});
export default MinigameEventsLandingScreen;

const Page = observer(function Page({ event, source }: { event: MinigameEvent; source: string }) {
  const { isMinigameLandingLoading } = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  // Only ever set to true. Scrolling removes the picture and the lead text, so a page allowed to
  // go back could fit again, show them and outgrow the window once more. It lives here because the
  // background needs it as well as the content.
  const [isScrolling, setScrolling] = useState(DeviceInfoService.isSmallScreenDevice);
  return (
    <ScreenWithLoadingSpinner
      name="MinigameEventsLandingScreen"
      isLoading={isMinigameLandingLoading}
      renderContentWhileLoading
      blurBackground
      includeOfflineGamelist
      hasHeaderInside
    >
      <EventBackground event={event} hideHeader={isScrolling} />
      <Content event={event} source={source} isScrolling={isScrolling} onTooHigh={() => setScrolling(true)} />
    </ScreenWithLoadingSpinner>
  );
});

interface ContentProps {
  event: MinigameEvent;
  source: string;
  isScrolling: boolean;
  /**
   * May come more than once, as later layouts compare the same kept heights again; the receiver
   * has to bear repeats.
   */
  onTooHigh: () => void;
}

/** It is there only while there is a network: with it the visit ends. */
const Content = observer(function Content({ event, isScrolling, onTooHigh, source }: ContentProps) {
  // While `isMinigameLandingAnimating` holds, the scroll view takes no touches; the bar with the
  // back button lies outside it and still does.
  const store = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  // One visit per mounted content. The key on `Page` renews it when the event changes, so a visit
  // keeps a single event for life.
  const [visit] = useState(() => new LandingVisit(event.challengeId));
  // A plain object changed in place, so measuring alone renders nothing. Zero stands for not
  // measured yet.
  const [heights] = useState(() => ({ head: 0, content: 0 }));
  const { height: window } = useWindowDimensions();
  const inset = useTopInset();
  // Runs at each focus, and what `arrive` returns serves as the cleanup on blur. The memoised
  // callback matters: a new function on each render would make both run again while the page is in
  // focus.
  useFocusEffect(useCallback(() => visit.arrive(), [visit]));
  // Tracked per mount, not per focus, so coming back from a screen on top does not count again.
  useMountEffect(() =>
    MinigameEventsTaxonomy.trackMinigameLanding(
      event.eventType,
      source,
      event.eventStateForTaxonomy,
      event.resourceAmount,
      event.eventIdAndStageForTaxonomy,
      MinigameEventsFeatureTaxonomy[isBannerNew(event) ? 'collectionFtue' : 'collectionNull'],
    ),
  );
  /** Only the first heights count: later the page scrolls or does not. */
  const measure = (part: keyof typeof heights) => (height: number) => {
    // `||=` keeps the first height above zero and passes over a layout that reports 0.
    heights[part] ||= height;
    // With a window of 800, an inset of 50, the bar of 44 and a bottom bar of 30, the room is 676.
    // A head of 200 and content of 476 just fit; one more makes the page scroll. Either height may
    // come first, so the test waits for both.
    const room = window - inset - kBar - ScreenSize.bottomBarHeight();
    if (heights.head > 0 && heights.content > 0 && heights.head + heights.content > room) onTooHigh();
  };
  return (
    <View style={[styles.page, { paddingTop: inset }]}>
      <View style={styles.bar}>
        <FocusedBackLayer>
          <HeaderLeftButton color={inkOf(event)} />
        </FocusedBackLayer>
        <TimeLeft event={event} />
      </View>
      <ScrollView
        ref={page => void (visit.page = page)}
        scrollEnabled={isScrolling}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.scrolled, { paddingBottom: ScreenSize.bottomBarHeight() + 16 }]}
        style={store.isMinigameLandingAnimating && styles.untouchable}
      >
        <MinigameEventsLandingHeader minigameEvent={event} smallScreen={isScrolling} onHeight={measure('head')} />
        <View
          onLayout={({ nativeEvent }) => measure('content')(nativeEvent.layout.height)}
          style={[styles.content, isScrolling && styles.close]}
        >
          {event.isComplete ? (
            <CompletedPage event={event} visit={visit} />
          ) : (
            <RunningEvent event={event} isScrolling={isScrolling} visit={visit} />
          )}
        </View>
      </ScrollView>
    </View>
  );
});

interface RunningEventProps {
  readonly event: MinigameEvent;
  /** There is no room for words that are not needed. */
  readonly isScrolling: boolean;
  readonly visit: LandingVisit;
}

/** The stages, the way to the board, and what brings more flips for it. */
const RunningEvent = observer(function RunningEvent({ event, isScrolling, visit }: RunningEventProps) {
  // Joins two siblings: the play button takes it as `iconRef`, and the flight of flips as its
  // target.
  const flips = useRef<HostInstance>(null);
  const lead = event.isWordFlip
    ? 'minigame_events_landing_lead_word_hunt'
    : 'minigame_events_landing_lead_memory_match';
  return (
    <>
      {!isScrolling && (
        <FittingText numberOfLines={2} style={[styles.lead, { color: inkOf(event) }]}>
          {loc(lead)}
        </FittingText>
      )}
      <CollectionBanner event={event} />
      <MinigameEventsLandingRewardTrack ref={track => void (visit.track = track)} minigameEvent={event} />
      <PlayButtonWithTooltip
        minigameEvent={event}
        visit={visit}
        iconRef={flips}
        event={AppEvents.ShowMinigameEventsLandingButtonTooltip}
        hideEvent={AppEvents.HideMinigameEventsLandingScreenEarningDoobersTooltip}
        tooltipPosition="above"
        useStandardTooltip
        arrowAlignment="center"
        tooltipContent={contentOfStep}
      />
      <View style={styles.card}>
        <MinigameLandingScreenProgressCardWithTooltip
          minigameEvent={event}
          inFtue={visit.ftueTooltipScreenLock || visit.isPointing}
          takeMeter={meter => void (visit.meter = meter)}
          onPressPlay={visit.hideLandingScreenFTUEEvent}
          onPressBuythrough={() => void visit.onPressBuythrough()}
          event={AppEvents.ShowMinigameEventsLandingScreenEarningDoobersTooltip}
          hideEvent={AppEvents.HideMinigameEventsLandingScreenEarningDoobersTooltip}
          tooltipPosition="above"
          useStandardTooltip
          arrowAlignment="center"
          tooltipContent={(step?: StepContent | null) => contentOfStep(step) ?? <CapWarning event={event} />}
        >
          <FlipFlight event={event} visit={visit} target={flips} />
        </MinigameLandingScreenProgressCardWithTooltip>
        {visit.isPointing && (
          <AnimatedFTUEHand
            autoPlay
            size={kHand}
            style={[styles.hand, canBuy(event) ? styles.atFirstWay : styles.atOnlyWay]}
          />
        )}
      </View>
    </>
  );
});

/** More points bring nothing now. */
const CapWarning = observer(({ event }: { event: MinigameEvent }) => (
  <StepText>{sprintf(loc('minigame_events_landing_memory_match_resource_warning'), pointsOf(event))}</StepText>
));

/**
 * Called while `RunningEvent` renders, so MobX tracks the observables it reads and the hand can
 * move when the answer changes: 26% from the left if buying is on, 50% if not.
 */
const canBuy = (event: MinigameEvent): boolean =>
  DependencyContainer.get(DomainStoreTypes.MinigameEvents).isBuythroughEnabled(event);

/**
 * Used for the bar's style and for the room in `measure`; both must agree, or the page would
 * scroll too early or too late.
 */
const kBar = 44;
/**
 * The hand is placed by its left edge, so another size also moves its finger against the button.
 */
const kHand = 56;

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: kBar,
    paddingRight: 14,
    paddingLeft: 6,
  },
  scrolled: { flexGrow: 1, alignItems: 'center' },
  untouchable: { pointerEvents: 'none' },
  content: { alignItems: 'center', alignSelf: 'center', width: '100%', maxWidth: 560, gap: 14 },
  close: { gap: 8 },
  lead: { paddingHorizontal: 20, fontFamily: FontNames.museo500, fontSize: 18, lineHeight: 23, textAlign: 'center' },
  card: { alignSelf: 'stretch', marginTop: 18 },
  /** Its finger on the button that leads to games. */
  hand: { position: 'absolute', bottom: -12 },
  atFirstWay: { left: '26%' },
  atOnlyWay: { left: '50%' },
});
