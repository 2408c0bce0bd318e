/** What leaderboards are drawn with: for screens, which load when they are first shown. */
export { LeaderboardRankView } from './controls/LeaderboardRankView';
export { LeaderboardUserInfoView } from './controls/LeaderboardUserInfoView';
export { LeaderboardRowColors } from './featureColours';
export { LeaderboardUtils } from './LeaderboardUtils';
