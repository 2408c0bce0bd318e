/*
 * Opens the share sheet with the leaderboard's text, then reports `messages` if it was sent and
 * null if not.
 */
import type { RNLeaderboardBridge } from '@/features/leaderboards/RNLeaderboardBridge';
import { shareSheet } from '../device/shareSheet';
import { raise } from './RNAppBridge';

const leaderboardBridge: RNLeaderboardBridge = {
  shareLeaderboard: text =>
    void shareSheet.open(text).then(isSent => raise('LeaderboardShareTaxonomy', isSent ? 'messages' : null)),
};

export default leaderboardBridge;
