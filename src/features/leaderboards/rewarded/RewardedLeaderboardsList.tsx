/*
 * Picks the view for the week from the screen store's status: a locked view that invites to play,
 * one for the time of counting, or the board itself. The board hands its rows to a ranked list,
 * which calls back to draw rows in place or the player's own as a pinned card. Both forms of the
 * own row can carry the same tooltip about rewards, and the list's context tells which of them is
 * to have it. The stores are read inside observers, so a change of status or ranks redraws what
 * depends on it.
 */
import { observer } from 'mobx-react-lite';
import { useContext, useMemo } from 'react';
import { AppEvents } from '@/core/events/AppEvents';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { withTooltip, type WithTooltipProps } from '@/ui/tooltip/withTooltip';
import { LeaderboardsLockedView } from '../LeaderboardsLockedView';
import { LeaderboardRewardZoneIndicator } from '../list/LeaderboardRewardZoneIndicator';
import { kAboveTabs } from '../list/PinnedCard';
import { OwnRowContext } from '../list/OwnRowPlace';
import { withWaitingRows } from '../list/rankedItems';
import { RankedList } from '../list/RankedList';
import type { LeaderboardUserModel } from '../models/LeaderboardUserModel';
import { PinnedPlayer } from './PinnedPlayer';
import { RewardedLeaderboardsCell } from './RewardedLeaderboardsCell';
import { RewardedLeaderboardsStatus } from './RewardedLeaderboardsStatus';

const play = () => void DependencyContainer.get(ScreenStoreTypes.CreateGame).navigateToCreateGameScreen();

/** The week's board, or why there is none. */
export const RewardedLeaderboardsList = observer(function RewardedLeaderboardsList() {
  const { shouldShowRewards } = DependencyContainer.get(DomainStoreTypes.RewardedLeaderboards);
  const status = DependencyContainer.get(ScreenStoreTypes.RewardedLeaderboards).getStatus();
  if (status === RewardedLeaderboardsStatus.NewWeek) {
    return (
      <LeaderboardsLockedView
        hasRewards={shouldShowRewards}
        title={loc('rewarded_leaderboards_new_week_title')}
        subTitle={loc('rewarded_leaderboards_new_week_subtitle')}
        ctaLabel={loc('rewarded_leaderboards_new_week_play')}
        ctaOnPress={play}
      />
    );
  }
  if (status === RewardedLeaderboardsStatus.EndOfWeek) {
    return (
      <LeaderboardsLockedView
        hasRewards={shouldShowRewards}
        title={loc('leaderboards_counting_word')}
        subTitle={loc('rewarded_leaderboards_eow_screen_subtitle')}
      />
    );
  }
  // Unlocked and OptedOut both end up here; this component has no view of its own for players who
  // have opted out.
  return <Board />;
});

/**
 * The key is the player and not the rank, so a row keeps its identity when places change.
 */
const keyOf = ({ plid }: LeaderboardUserModel) => String(plid);
const renderRow = (row: LeaderboardUserModel) => <Row leaderboardUser={row} />;

/**
 * Wrapped once for the module: wrapping during a render would make a new component type each time,
 * and React would mount the rows afresh.
 */
const CellWithTooltip = withTooltip(RewardedLeaderboardsCell);
const PinnedPlayerWithTooltip = withTooltip(PinnedPlayer);

/** Explains once what there is to win, at the player's own row. */
const rewardsTooltip = () =>
  ({
    event: AppEvents.ShowRewardedLeaderboardsRewardsFtueTooltip,
    tooltipText: loc('rewarded_leaderboards_rewards_tooltip'),
    tooltipPosition: 'above',
    // A pill comes out of the window's edge, where tablets have a game.
    ...(DeviceInfoService.usesTabletUI()
      ? { arrowAlignment: 'center', verticalDistanceBetweenTooltipAndComponent: -5 }
      : { tooltipPillRounding: 'left', arrowAlignment: 'none', verticalDistanceBetweenTooltipAndComponent: 2 }),
    autoDismiss: 5 * kSecondInMillis,
    // Sets the mark that canShowRewardsFtueTooltip reads, so later visits no longer emit the
    // event.
    onTooltipShown: () =>
      void DependencyContainer.get(ScreenStoreTypes.RewardedLeaderboards).setRewardsFtueTooltipSeen(),
  }) satisfies WithTooltipProps;

const renderPinned = (row: LeaderboardUserModel, side: 'above' | 'below') => (
  <PinnedPlayerWithTooltip leaderboardUser={row} side={side} {...rewardsTooltip()} />
);

/** The player's own is explained where it is in sight: else the pinned one is. */
const Row = observer(function Row(props: { leaderboardUser: LeaderboardUserModel }) {
  const ownRow = useContext(OwnRowContext);
  const { currentUser } = DependencyContainer.get(DomainStoreTypes.RewardedLeaderboards);
  // Compares the model objects themselves, so the row has to be the very one the store holds as
  // currentUser. A side that is undefined means the row is not pinned; with side 'above' the plain
  // cell is drawn and the pinned card has the tooltip.
  const isOwnInSight = props.leaderboardUser === currentUser && ownRow?.side === undefined;
  return isOwnInSight ? <CellWithTooltip {...props} {...rewardsTooltip()} /> : <RewardedLeaderboardsCell {...props} />;
});

const Board = observer(function Board() {
  const { currentLeaderboard, currentUser, minimumCellsToDisplay, rankRewards } = DependencyContainer.get(
    DomainStoreTypes.RewardedLeaderboards,
  );
  const users = currentLeaderboard?.users;
  // The memo depends on users and not on the fallback array, which is a new one at each render and
  // would defeat it.
  const rows = useMemo(() => withWaitingRows(users ?? [], minimumCellsToDisplay), [users, minimumCellsToDisplay]);
  return (
    <RankedList
      rows={rows}
      keyOf={keyOf}
      ownRow={currentUser}
      renderRow={renderRow}
      renderPinned={renderPinned}
      zone={rankRewards.length}
      ZoneEnd={ZoneEnd}
      bottomSpace={kAboveTabs}
    />
  );
});

const ZoneEnd = observer(function ZoneEnd() {
  // Takes the count from the store because Board passes the component itself and no props. Three
  // packages give a text with 3 in it.
  const { length } = DependencyContainer.get(DomainStoreTypes.RewardedLeaderboards).rankRewards;
  return (
    <LeaderboardRewardZoneIndicator text={sprintf(loc('rewarded_leaderboards_reward_zone'), numberText(length))} />
  );
});
