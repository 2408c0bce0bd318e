import { AppInfoService } from '@/core/build/AppInfoService';
import type { HttpVerb, PyxoRequest } from './PyxoRequest';

/**
 * The keys under which the answers of the servers are published; the payload is the answer's body.
 * A key with a path is that of every request to it. The others are handed to the request layer by the caller,
 * because their paths hold ids or serve several purposes.
 */
export const PyxoEvent = {
  GetHubixGames: 'GET hubix/games',
  GetHubixGamesShowMultiple: 'GET hubix/games/show_multiple',
  PostHubixGames: 'POST hubix/games',
  GetHubixInventoryItems: 'GET hubix/inventory_items',
  PostHubixInventoryItemsClaim: 'POST hubix/inventory_items/claim',
  PostHubixInventoryItemsExtendedClaim: 'POST hubix/inventory_items/extended_claim',
  PostHubixInventoryItemsUse: 'POST hubix/inventory_items/use',
  PostHubixCoinTransactions: 'POST hubix/coin_transactions',
  PostHubixPackagesGrant: 'POST hubix/packages/grant',
  PostHubixLeaderboardReward: 'POST hubix/leaderboard/reward',
  GetHubixCustomTiles: 'GET hubix/custom_tiles',
  GetHubixCustomTilesUser: 'GET hubix/custom_tiles/user',
  GetHubixJumpsConfig: 'GET hubix/jumps/config',
  GetHubixUserData: 'GET hubix/user_data',
  PutHubixUpdate: 'PUT hubix/update',
  PostHubixUsersPresence: 'POST hubix/users/presence',
  PostHubixUsersDiscoverCandidates: 'POST hubix/users/discover_candidates',
  PutHubixChallengesOptInStatus: 'PUT hubix/challenges/opt_in',
  PutHubixChallengesOptOutStatus: 'PUT hubix/challenges/opt_out',
  GetDailyChallengesGame: 'GET hubix/daily_challenges/game',
  GetHubixMemory: 'GET hubix/memory',
  PostHubixMemory: 'POST hubix/memory',
  GetCollectionIds: 'GET hubix/collections/ids',
  GetNetworkAccountBlockedList: 'GET networkaccount/blocked_list',
  PostConversationGetSubscribedConversations: 'POST conversation/get_subscribed_conversations',
  PostConversationGet: 'POST conversation/get',
  PostConversationMarkRead: 'POST conversation/mark_read',
  PostConversationAcknowledgeUsers: 'POST conversation/acknowledge_users',
  PostConversationIgnoreUsers: 'POST conversation/ignore_users',
  PostConversationJoin: 'POST conversation/join',

  PostHubixMoves: 'PostHubixMoves',
  PostHubixCoinProductPurchase: 'PostHubixCoinProductPurchase',
  GetHubixUsersChallengesPersonal: 'GetHubixUsersChallengesPersonal',
  GetCollectionData: 'GetCollectionData',
  PostCasualGameRecordProgress: 'PostCasualGameRecordProgress',
  PostDailyChallengesMove: 'PostDailyChallengesMove',
  PostGuildsDailyPuzzleMove: 'PostGuildsDailyPuzzleMove',
  GetGuildsBasicGuildFromGuildId: 'GetGuildsBasicGuildFromGuildId',
  GetGuildsFullGuildFromGuildId: 'GetGuildsFullGuildFromGuildId',
  GetGuildsGuildIdFromPlayerPlid: 'GetGuildsGuildIdFromPlayerPlid',
  PostGuildsPlayerGuildIds: 'PostGuildsPlayerGuildIds',
  PostGuildsGuildRecommendation: 'PostGuildsGuildRecommendation',
  GetGuildsGuildSearch: 'GetGuildsGuildSearch',
  GetGuildsAllInvitesForGuildId: 'GetGuildsAllInvitesForGuildId',
  GetGuildsAllInvitesForPlayerId: 'GetGuildsAllInvitesForPlayerId',
  GetGuildsAllRequestsForGuildId: 'GetGuildsAllRequestsForGuildId',
  GetGuildsAllRequestsForPlayerId: 'GetGuildsAllRequestsForPlayerId',
  PostGuildsAcceptOrDeclineInviteToJoinGuild: 'PostGuildsAcceptOrDeclineInviteToJoinGuild',
  DeleteGuildsCancelInvitePlayerToGuild: 'DeleteGuildsCancelInvitePlayerToGuild',
  DeleteGuildsCancelRequestToJoinGuild: 'DeleteGuildsCancelRequestToJoinGuild',
  PostGuildsCreateGuild: 'PostGuildsCreateGuild',
  PutGuildsEditAttributes: 'PutGuildsEditAttributes',
  DeleteGuildsDeleteGuild: 'DeleteGuildsDeleteGuild',
  PostHubixGuildRequestToJoin: 'PostHubixGuildRequestToJoin',
  PostHubixGuildsAcceptOrDeclineRequestToJoin: 'PostHubixGuildsAcceptOrDeclineRequestToJoin',
  PostHubixGuildsInvite: 'PostHubixGuildsInvite',
  PostHubixGuildsLeave: 'PostHubixGuildsLeave',
  PostHubixGuildsRemoveRoleFromPlayer: 'PostHubixGuildsRemoveRoleFromPlayer',
  PostHubixGuildsAddRoleToPlayer: 'PostHubixGuildsAddRoleToPlayer',
  PostHubixGuildsRollover: 'PostHubixGuildsRollover',
  PostGuildsGuildInfoBatchFull: 'PostGuildsGuildInfoBatchFull',
  PostGuildsGrantRewards: 'PostGuildsGrantRewards',
} as const;

export type PyxoEvent = (typeof PyxoEvent)[keyof typeof PyxoEvent];

/** The key of a request whose caller names none. Its query and body make no difference. */
export const determineEventKey = (verb: HttpVerb, request: Pick<PyxoRequest, 'service' | 'method'>): string =>
  `${verb} ${pathForServiceAndMethod(nameOfServer(request.service), request.method)}`;

export const pathForServiceAndMethod = (service: string | undefined, method: string): string =>
  service ? `${service}/${method}` : method;

/** Test servers have other names; what they answer is published under the same keys. */
const nameOfServer = (service: string | undefined): string | undefined => {
  if (service === AppInfoService.hubixServer()) return 'hubix';
  return service === AppInfoService.networkAccountServer() ? 'networkaccount' : service;
};
