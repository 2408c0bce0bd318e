/*
 * Lets the player switch between leaderboards by a row of tabs. A press goes to the screen store,
 * which holds the selected metric; the observer redraws the tabs from there, so no selection is
 * kept here. The average tab carries a tooltip, called up by an event when that tab is chosen and
 * marked as seen once it has been shown. The titles share one font size, computed from the room
 * that a tab leaves them.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { getPackageImage } from '@/features/economy';
import { commonFontSize } from '@/ui/platform/commonFontSize';
import { spacing } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { LeaderboardRowColors } from '../featureColours';
import { kListWidth } from '../list/RankedList';
import { LeaderboardMetric } from '../models/LeaderboardMetric';
import { LeaderboardTaxonomy } from '../taxonomy/LeaderboardTaxonomy';
import { LeaderboardMultiToggleOptionButton } from './LeaderboardMultiToggleOptionButton';

const { AverageWordPoints, Global, TotalPoints } = LeaderboardMetric;

/**
 * Wrapped once, outside the component: a wrapper made while rendering would be a new component
 * type each time, and React would mount the tab afresh.
 */
const AverageButton = withTooltip(LeaderboardMultiToggleOptionButton);

function select(metric: LeaderboardMetric): void {
  const store = DependencyContainer.get(ScreenStoreTypes.HubixLeaderboard);
  // A press on the open tab ends here, without a report or a tooltip.
  if (metric === store.selectedMetric) return;
  store.selectMetric(metric);
  LeaderboardTaxonomy.trackMetricButtonClick();
  if (metric === AverageWordPoints && store.canShowAMSToolTip) {
    DependencyContainer.get(ServiceTypes.EventEmitter).emit(AppEvents.ShowAverageMoveScoreTooltip);
  }
}

/** Which board is open. */
export const LeaderboardMetricSelect = observer(function LeaderboardMetricSelect() {
  const store = DependencyContainer.get(ScreenStoreTypes.HubixLeaderboard);
  const { metrics, selectedMetric } = store;
  const width = Math.min(useWindowDimensions().width, kListWidth) - 2 * spacing.listSide;
  const { isEnabled, rankRewards } = DependencyContainer.get(DomainStoreTypes.RewardedLeaderboards);
  // Goes to the global tab as its picture. Without a model or a thumbnail, both the picture and
  // the room kept for it fall away.
  const firstReward = DependencyContainer.get(DomainStoreTypes.Economy).getPackageModel(
    rankRewards[0],
  )?.thumbnail_image;
  const titles = {
    [Global]: loc('lrm3_leaderboard_view_controller_global'),
    [TotalPoints]: loc(`lrm3_leaderboard_view_controller_${isEnabled ? 'friends' : 'total_points'}`),
    [AverageWordPoints]: loc('lrm3_leaderboard_view_controller_average_points'),
  };
  // One board leaves nothing to choose. The return stands after the window hook, because hooks
  // have to run in the same order on every render.
  if (metrics.length < 2) return null;
  // Every title is measured for the same room, even on tabs without a picture. With three tabs on
  // a width of 360, each has 120: with a picture 120 - 65 = 55 remain for the title, without one
  // 120 - 26 = 94.
  const fontSize = commonFontSize(
    metrics.map(metric => titles[metric]),
    kFontSize,
    width / metrics.length - (firstReward ? kBesideTitle : 2 * kSide),
  );
  return (
    <View style={styles.room}>
      <View role="tablist" style={styles.tray}>
        {metrics.map(metric => {
          const props = {
            title: titles[metric],
            fontSize,
            isSelected: metric === selectedMetric,
            selectedImage: metric === Global && firstReward ? getPackageImage(firstReward) : undefined,
            onPress: () => select(metric),
          };
          return metric === AverageWordPoints ? (
            <AverageButton
              key={metric}
              {...props}
              event={AppEvents.ShowAverageMoveScoreTooltip}
              tooltipText={loc('leaderboards_average_tooltip')}
              arrowAlignment="center"
              onTooltipShown={() => store.setAMSTooltipSeen(true)}
            />
          ) : (
            <LeaderboardMultiToggleOptionButton key={metric} {...props} />
          );
        })}
      </View>
    </View>
  );
});

const kFontSize = 17;
/** In points: the edges of a tab, and the picture on one of them. */
const kSide = 13;
const kBesideTitle = 2 * kSide + 39;

const styles = StyleSheet.create({
  room: { alignItems: 'center', paddingHorizontal: spacing.listSide, paddingBottom: 8 },
  tray: {
    flexDirection: 'row',
    width: '100%',
    maxWidth: kListWidth - 2 * spacing.listSide,
    height: 44,
    padding: 3,
    borderRadius: 22,
    backgroundColor: LeaderboardRowColors.tray,
    boxShadow: 'inset 0 2px 0 rgba(10,5,40,0.28)',
  },
});
