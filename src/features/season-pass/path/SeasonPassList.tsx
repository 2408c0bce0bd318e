/*
 * Draws the levels of the running season as one long list, with a backdrop behind it and the
 * heads, the upgrade banner and the action buttons laid over it. The exported component mounts one
 * Path per season. Path builds a PathScroll, a PathGuide and a ViewableRows that live as long as
 * it does, and shares them between the list's callbacks and the small hooks below. Touches and
 * scrolling flow into these objects, and requests from tours are answered with the views that rows
 * have handed to ViewableRows. Row height and top room are worked out in each render and go alike
 * to the layout, the padding and PathScroll, so that their offsets agree.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  Animated,
  FlatList,
  type FlatListInstance,
  type HostInstance,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { SeasonLevelReward } from '@/features/challenges';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { useLatest } from '@/ui/hooks/useLatest';
import { BottomSafeAreaSpacerView } from '@/ui/layout/BottomSafeAreaSpacerView';
import { Gradient } from '@/ui/layout/Gradient';
import { spacing } from '@/ui/theme/tokens';
import { CellPosition } from './CellPosition';
import { kActionsHeight, PathActions } from './foot/PathActions';
import { SeasonPassListFooterCell } from './foot/SeasonPassListFooterCell';
import { PathGuide } from './PathGuide';
import { PathHeads } from './PathHeads';
import { UpgradePlace, upgradePlaceHeight } from '../sale/places/UpgradePlace';
import { kPathSide, kPathWidth, rowHeightOn, rowLayout } from './pathLayout';
import { PathMotionProvider } from './PathMotion';
import { PathScroll } from './PathScroll';
import { plainSand, plainWater } from './groundColours';
import { Sand, Water } from './RowGround';
import { SeasonPassCell } from './SeasonPassCell';
import { ViewableRows } from './ViewableRows';
import { useIsInFront } from './useIsInFront';

interface SeasonPassListProps {
  /** The level to show, from 0. */
  scrollToLevel?: number | null | undefined;
  /** Goes up as the screen's header makes room, in points. */
  shrinkAnimationValue?: Animated.Value | undefined;
  /** What the screen's header covers of the list, in points. */
  topRoom?: number | undefined;
}

/** The path through the levels of the season. */
export const SeasonPassList = observer(function SeasonPassList(props: SeasonPassListProps) {
  const seasonId = DependencyContainer.get(ScreenStoreTypes.SeasonPass).currentSeasonPassChallengeId;
  // The key makes a new season mount a new Path, so the scroll, guide and viewable objects held in
  // its state never carry over from one season to the next.
  return seasonId === undefined ? null : <Path key={seasonId} {...props} />;
});

/** How many rows are drawn at once, and how often, in milliseconds. */
const rendering = {
  maxToRenderPerBatch: 5,
  updateCellsBatchingPeriod: 250,
  windowSize: 5,
  viewabilityConfig: { viewAreaCoveragePercentThreshold: 30 },
} as const;
/**
 * Milliseconds to wait after the list failed to scroll to an index, before the same index is tried
 * again.
 */
const kRetry = 500;

/**
 * The index serves as key, so a row's identity is its place: rows must keep their order within a
 * season, or a cell's state would pass to another level.
 */
const keyOf = (_: SeasonLevelReward, index: number) => String(index);

const Path = observer(function Path({
  scrollToLevel,
  shrinkAnimationValue,
  topRoom: headerRoom = 0,
}: SeasonPassListProps) {
  const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const { rewardsWithoutBonus: rows } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const { height } = useWindowDimensions();
  const rowHeight = rowHeightOn(height);
  // This sum is both the list's top padding and a part of the measures for rowLayout. If the two
  // differed, the computed row offsets would no longer match where the rows are drawn.
  const topRoom = headerRoom + upgradePlaceHeight();
  const measures = { rowHeight, topRoom, firstOffset: store.firstListRewardCellOffset };
  const list = useRef<FlatListInstance>(null);
  // PathScroll is built only once, but the window's size, the header's room and the number of rows
  // can change later. Its function reads this ref whenever it is called, and so gets current
  // measures instead of those of the first render.
  const latest = useLatest({ ...measures, rowCount: rows.length });
  // The initialiser runs for the first render only, so the guide sees just the scrollToLevel of
  // that moment. Later values reach the list through useScrollToLevel.
  const [path] = useState(() => {
    const scroll = new PathScroll(() => ({ ...latest.current, list: list.current }));
    return { scroll, guide: new PathGuide(scroll, scrollToLevel ?? undefined), viewable: new ViewableRows(scroll) };
  });
  // The list starts one row above guide.firstLevel, held within the rows: with 30 rows, a first
  // level of 12 gives index 11, while 0 gives -1 and is raised to 0.
  const { guide, scroll, viewable } = path;
  useGuide(guide);
  useTours(viewable, scroll);
  useScrollToLevel(scroll, scrollToLevel);
  const banner = useBanner();
  const renderRow = useRowRenderer(rows.length, rowHeight, viewable);
  useMountEffect(() => store.updateTopVisibleLevel(1));
  return (
    <PathMotionProvider>
      <View style={styles.whole}>
        <Backdrop />
        <FlatList
          {...rendering}
          ref={list}
          initialNumToRender={Math.ceil(height / rowHeight)}
          data={rows}
          keyExtractor={keyOf}
          renderItem={renderRow}
          getItemLayout={(_, index) => rowLayout(index, measures)}
          initialScrollIndex={Math.min(Math.max(guide.firstLevel - 1, 0), rows.length - 1)}
          onContentSizeChange={guide.begin}
          onViewableItemsChanged={viewable.onViewableItemsChanged}
          onScrollToIndexFailed={async ({ index }) => {
            await TimeUtils.sleep(kRetry);
            scroll.scrollToLevel(index);
          }}
          onTouchMove={guide.giveWay}
          onScrollBeginDrag={scroll.beginDrag}
          onScrollEndDrag={scroll.endDrag}
          onMomentumScrollEnd={scroll.endScrollTracking}
          showsVerticalScrollIndicator={false}
          ListFooterComponent={<Foot level={rows.length} />}
          ListFooterComponentStyle={styles.rest}
          contentContainerStyle={[styles.content, { paddingTop: topRoom }]}
        />
        <Animated.View style={[styles.heads, { transform: [{ translateY: upBy(shrinkAnimationValue) }] }]}>
          <PathHeads topRoom={topRoom} />
          <UpgradePlace innerRef={banner} style={[styles.upgrade, { top: headerRoom + kAboveBanner }]} />
        </Animated.View>
        <PathActions scrollToLevel={level => scroll.scrollToLevel(level)} />
      </View>
    </PathMotionProvider>
  );
});

/** Always the same function for the same levels: with a new one the list draws all its rows again. */
function useRowRenderer(rowCount: number, cellHeight: number, viewable: ViewableRows) {
  // The first test wins, so a single row counts as First and not as Last. With 30 rows, index 0 is
  // First, 29 is Last and the rest are Center. Anything else that the row comes to use from
  // outside must join the dependencies, or rows keep drawing with an old value.
  return useCallback(
    ({ item, index }: { item: SeasonLevelReward; index: number }) => (
      <SeasonPassCell
        reward={item}
        cellPosition={
          index === 0 ? CellPosition.First : index === rowCount - 1 ? CellPosition.Last : CellPosition.Center
        }
        cellHeight={cellHeight}
        freeRewardCellRef={index === 0 ? viewable.takeFirstFreeReward : undefined}
        vipRewardCellRef={viewable.takeVipReward(index)}
      />
    ),
    [rowCount, cellHeight, viewable],
  );
}

/** The list itself begins at the first level that it is asked for. */
function useScrollToLevel(scroll: PathScroll, level: number | null | undefined): void {
  // Starts with the level of the first render, so the first run of the effect finds no difference
  // and does not scroll.
  const wasAsked = useRef(level);
  const goToLevel = useEffectEvent(() => {
    // The type is tested because 0 is a real level, which a plain truth test would drop.
    if (typeof level === 'number' && level !== wasAsked.current) scroll.scrollToLevel(level);
    // Null is remembered too. Going from 8 to null and back to 8 therefore scrolls again, while a
    // repeated 8 does not.
    wasAsked.current = level;
  });
  useEffect(() => goToLevel(), [level]);
}

/** The names of the two sides stay below the header. */
const upBy = (shrink: Animated.Value | undefined) => (shrink ? Animated.multiply(shrink, -1) : 0);

/** The guide is at work while the app and the screen are in front. */
function useGuide(guide: PathGuide): void {
  const isInFront = useIsInFront();
  // The guide's cleanup is handed over as a bare function, here and to the listener below, so it
  // must work without its object. It can run twice in a row, once for the Background event and
  // once when this effect ends, and has to bear that.
  useEffect(() => {
    if (!isInFront) return undefined;
    guide.setup();
    return guide.cleanup;
  }, [guide, isInFront]);
  // A return to the app need not change isInFront, in which case the effect would not run again;
  // this listener sets the guide up after the Background event has stopped it.
  useEventListener(AppLifeCycleEvent.WarmLaunch, () => isInFront && guide.setup());
  useEventListener(AppLifeCycleEvent.Background, guide.cleanup);
}

interface RefRequest<Answer> {
  readonly refCallback: (answer: Answer) => unknown;
}

/** A tour asks where it stands. */
function useBanner() {
  const banner = useRef<HostInstance>(null);
  // The answer is given at once from the ref, and is null while no banner is mounted.
  useEventListener(AppEvents.SeasonPassUpgradeBannerRefRequest, ({ refCallback }: RefRequest<HostInstance | null>) =>
    refCallback(banner.current),
  );
  return banner;
}

/** Tours ask for what they point at, and have the list show all that there is to win. */
function useTours(rows: ViewableRows, scroll: PathScroll): void {
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  // The tooltip event is sent from the callback given to runThrough, so it is PathScroll that
  // decides when the tour goes on.
  useEventListener(AppEvents.StartNuxAllRewardsFlow, () =>
    scroll.runThrough(() => eventEmitterService.emitWithType(AppEvents.ShowNuxAllRewardsTooltip, {})),
  );
  useEventListener(AppEvents.RewardItemCellRefRequest, ({ refCallback }: RefRequest<HostInstance | null>) =>
    refCallback(rows.firstFreeReward),
  );
  useEventListener(
    AppEvents.CurrentDisplayedVipRewardRefsRequest,
    ({ refCallback }: RefRequest<ViewableRows['currentVipRewardRefs']>) => refCallback(rows.currentVipRewardRefs),
  );
}

/** Shows beyond the ends of the list: sand above, water below. */
const Backdrop = observer(function Backdrop() {
  const theme = DependencyContainer.get(ScreenStoreTypes.SeasonPass).currentSeasonThemeConfig;
  const { start: sand } = theme?.rewardsUnlockedGradientColor ?? plainSand;
  const { end: water } = theme?.rewardsLockedGradientColor ?? plainWater;
  // Two stops at 0.5 make a hard edge at half the height instead of a blend: plain sand in the
  // upper half, plain water in the lower.
  return <Gradient colors={[sand, sand, water, water]} locations={[0, 0.5, 0.5, 1]} style={styles.backdrop} />;
});

/** The water goes on below the last level, and draws back from it when bonus levels are reached. */
const Foot = observer(function Foot({ level }: { level: number }) {
  // Completion changes several things together: sand is laid beneath the water, the water gets an
  // edge and loses its sides, and the footer cell is told to show.
  const { isSeasonComplete } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  return (
    <View style={styles.foot}>
      <View style={styles.water}>
        {isSeasonComplete && <Sand level={level} />}
        <Water level={level} height={kFootHeight} hasEdge={isSeasonComplete} hasSides={!isSeasonComplete} isLowest />
      </View>
      <SeasonPassListFooterCell shouldShow={isSeasonComplete} />
      <View style={styles.actions} />
      <BottomSafeAreaSpacerView />
    </View>
  );
});

/**
 * Serves as the foot's least height and as the height given to its water, so the two change
 * together.
 */
const kFootHeight = 40;
/** Below the screen's header. */
const kAboveBanner = 2;

/**
 * With few levels, content and rest grow to fill the screen, so the foot reaches its bottom. The
 * heads lie over the list and use box-none, which lets touches between their children through to
 * the rows.
 */
const styles = StyleSheet.create({
  whole: { flex: 1, overflow: 'hidden' },
  backdrop: StyleSheet.absoluteFill,
  content: { flexGrow: 1 },
  rest: { flexGrow: 1 },
  foot: { flexGrow: 1, minHeight: kFootHeight, paddingHorizontal: kPathSide, overflow: 'hidden' },
  water: StyleSheet.absoluteFill,
  /** What floats over the list's end covers nothing of it. */
  actions: { height: kActionsHeight },
  heads: { position: 'absolute', top: 0, right: 0, left: 0, pointerEvents: 'box-none' },
  upgrade: {
    position: 'absolute',
    alignSelf: 'center',
    width: '100%',
    maxWidth: kPathWidth,
    paddingHorizontal: spacing.listSide,
  },
});

/**
 * Adds this event's payload to the shared map. The type is taken from ViewableRows, so a change
 * there reaches senders and listeners alike.
 */
declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [AppEvents.CurrentDisplayedVipRewardRefsRequest]: [request: RefRequest<ViewableRows['currentVipRewardRefs']>];
  }
}
