/*
 * Shows either the goals or the path under a header that shrinks, and decides which.
 * `useRequestedTab` turns the route's params into a tab and a target for the lists, while one
 * `HeaderShrink` takes the touches and feeds its value to the lists and the header. Presses and
 * the tour both change tabs through `selectTab`, which tracks the choice, opens the header and
 * drops the target. On the goals' tab `LevelUpReward` gets the path's badge and reports a landing,
 * which `SeasonTabs` needs to show that badge in time.
 */
import { useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { type HostInstance, StatusBar, StyleSheet, useWindowDimensions, View } from 'react-native';
import { DependencyContainer, follow, ScreenStoreTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { BelowTabletBanner } from '@/shell/headers/BelowTabletBanner';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useLatest } from '@/ui/hooks/useLatest';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ScreenBackground } from '@/ui/layout/ScreenBackground';
import { useTopInset } from '@/ui/layout/topInset';
import { PersonalGoalsSeasonPassTab } from '../models/PersonalGoalsSeasonPassTab';
import { SeasonPassList } from '../path/SeasonPassList';
import { isSmallScreen } from '../path/pathLayout';
import { useIsInFront } from '../path/useIsInFront';
import { PersonalGoalsList } from '../slots';
import type { SeasonScreenTarget } from '../stores/SeasonEntry';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';
import { DebugPointsButtons } from './DebugPointsButtons';
import { HeaderShrink } from './HeaderShrink';
import { LevelUpReward } from './LevelUpReward';
import { kTabsHeight, SeasonHeader, shrinkingHeightOn } from './SeasonHeader';

const { Goals, SeasonPass } = PersonalGoalsSeasonPassTab;

/** The player's goals, and the path through the season that their points lead along. */
const TabbedPersonalGoalsSeasonPassScreen = () => (
  <BelowTabletBanner name={NavigationRouteName.TabbedPersonalGoalsSeasonPassScreen}>
    <Tabs />
  </BelowTabletBanner>
);
export default TabbedPersonalGoalsSeasonPassScreen;

function Tabs() {
  const { request, selectedTab, showTab } = useRequestedTab();
  const isSmall = isSmallScreen(useWindowDimensions().height);
  const topRoom = shrinkingHeightOn(isSmall);
  const range = useLatest(topRoom);
  // Made once, so it asks for the range through a ref. When the window changes its height, it gets
  // the new range and keeps its state.
  const [shrink] = useState(() => new HeaderShrink(() => range.current));
  const tabs = useRef<HostInstance>(null);
  const rewardsBadge = useRef<HostInstance>(null);
  const [isRewardLanding, setRewardLanding] = useState(false);
  const inset = useTopInset();

  useEventListener(AppEvents.PglStartClaimKeyEvent, shrink.open);
  // Whoever asks gets the view that is mounted at that moment, or `null` if there is none.
  useEventListener(AppEvents.PglSliderButtonsRefRequest, ({ refCallback }) => refCallback(tabs.current));

  function selectTab(tab: PersonalGoalsSeasonPassTab): void {
    if (tab === Goals) SeasonPassTaxonomy.trackGoalsTabSelected();
    else SeasonPassTaxonomy.trackRewardsTabSelected();
    // The other list is newly mounted and has its own position, so the header must not stay as far
    // shrunk as the last list left it.
    shrink.open();
    showTab(tab);
  }
  useTour(selectTab);
  const leave = () =>
    selectedTab === Goals ? SeasonPassTaxonomy.trackExitGoalsScreen() : SeasonPassTaxonomy.trackExitRewardsScreen();

  // The path has `request.count` as its key, so a new request, say from 0 to 1, mounts it again
  // and its level is heeded even if the path was already open. The goals' list has no key and gets
  // a new target as changed props.
  return (
    <ScreenBackground style={styles.screen}>
      <StatusBar barStyle="light-content" />
      <View
        onTouchStart={shrink.onListTouchStart}
        onTouchMove={shrink.onListTouchMove}
        style={[styles.content, { marginTop: inset + kTabsHeight }]}
      >
        {selectedTab === SeasonPass ? (
          <SeasonPassList
            key={request.count}
            scrollToLevel={request.target?.scrollToSeasonPassLevel}
            shrinkAnimationValue={shrink.value}
            topRoom={topRoom}
          />
        ) : (
          <PersonalGoalsList
            scrollToGoal={request.target?.scrollToGoal}
            scrollToSection={request.target?.scrollToSection}
            shrinkAnimationValue={shrink.value}
            topRoom={topRoom}
          />
        )}
      </View>
      <SeasonHeader
        selectedTab={selectedTab}
        selectTab={selectTab}
        onLeave={leave}
        shrinkAnimationValue={shrink.value}
        isSmall={isSmall}
        tabsRef={tabs}
        rewardsBadgeRef={rewardsBadge}
        isRewardLanding={isRewardLanding}
      />
      {selectedTab === Goals && <LevelUpReward badge={rewardsBadge} onLanding={setRewardLanding} />}
      <DebugPointsButtons />
    </ScreenBackground>
  );
}

/** What the screen was opened for. `request.target` says where the lists begin: once, and no more when the player comes back to a tab. */
function useRequestedTab() {
  const params = useRoute().params as SeasonScreenTarget | undefined;
  // Counts for the first render only. Opened without params, the screen begins with the goals.
  const [selectedTab, setSelectedTab] = useState(params?.initialTab ?? Goals);
  const [request, setRequest] = useState({ count: 0, target: params });
  const [latestParams, setLatestParams] = useState(params);
  // Compared by identity, so params with equal content in a new object are a new request. State is
  // set while rendering, which lets React start over before the old tab is drawn again.
  if (params !== latestParams) {
    // An open screen is asked for something else, or for the same again.
    setLatestParams(params);
    // If the params go away, the player stays on the present tab.
    if (params) setSelectedTab(params.initialTab);
    setRequest({ count: request.count + 1, target: params });
  }
  const showTab = (tab: PersonalGoalsSeasonPassTab) => {
    setSelectedTab(tab);
    // `count` stays the same, so a press on the open path's own tab does not mount the list again.
    setRequest({ ...request, target: undefined });
  };
  return { request, selectedTab, showTab };
}

/** A newcomer is led around once nothing covers the screen: the start of the season comes with it. */
function useTour(selectTab: (tab: PersonalGoalsSeasonPassTab) => void): void {
  const { tour } = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const isInFront = useLatest(useIsInFront());
  const latestSelectTab = useLatest(selectTab);
  const isThere = useRef(true);
  // A function and not a value: the tour may ask long after the render that started it, and the
  // refs then tell whether the screen is still mounted and in front.
  const isWanted = () => isThere.current && isInFront.current;
  useMountEffect(() => {
    // The effect below keeps what the first render gave it. Calling that render's `selectTab`
    // would write back its old `request`, with a `count` that has since moved on, so the latest
    // one is taken from the ref.
    const select = (tab: PersonalGoalsSeasonPassTab) => latestSelectTab.current(tab);
    // The condition also turns false, for instance when a dialog opens. `isDue` is checked so that
    // only the turn to true starts the tour.
    const stop = follow(
      'SeasonPass.tour',
      () => tour.shouldShowSeasonPassIntroFtue && !dialogUIStore.isShowingDialog,
      isDue => isDue && void tour.play(select, isWanted),
      { delay: kBeforeTour },
    );
    // `isThere` falls first, so if the tour asks while it is being ended, it already hears that it
    // is no longer wanted.
    return () => {
      isThere.current = false;
      stop();
      tour.endVisit();
    };
  });
  useEventListener(AppEvents.SeasonPassSelectTabWithFTUEDialog, () => {
    selectTab(SeasonPass);
    void tour.showVipRewards(isWanted);
  });
}

/** In milliseconds. */
const kBeforeTour = 600;

const styles = StyleSheet.create({
  screen: { overflow: 'hidden' },
  content: { flex: 1 },
});
