/** What leaderboards are drawn with: for screens, which load when they are first shown. */
export { LeaderboardRankView, spokenRank } from './controls/LeaderboardRankView';
export { LeaderboardUserInfoView } from './controls/LeaderboardUserInfoView';
export { LeaderboardRowColors } from './featureColours';
export { LeaderboardsLockedView } from './LeaderboardsLockedView';
export { LeaderboardUtils } from './LeaderboardUtils';
export { LeaderboardRewardZoneIndicator } from './list/LeaderboardRewardZoneIndicator';
export { LeaderboardRow } from './list/LeaderboardRow';
export { ListHeadings } from './list/ListHeadings';
export { kPinnedHeight, withWaitingRows } from './list/rankedItems';
export { kListWidth, RankedList } from './list/RankedList';
export { RankReward } from './list/RankReward';
export { placeText } from './results/LeaderboardsResultsBanner';
export { kAroundContent, roomForContent } from './results/overlayRoom';
