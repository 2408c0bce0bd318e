import { AppInfoService } from '@/core/build/AppInfoService';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { ConversationUtils } from '@/features/chat';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { requestPath } from '@/net/request/requestPath';
import type { FullGuildRecord, GuildRecord, PendingEntry } from '../models/guildAnswers';
import { InviteStatus, type GuildRole } from '../models/guildNames';
import type { GuildSearchFields } from '../models/guildSearch';
import { GuildsUtils } from '../models/GuildsUtils';
import { GuildEventCalls } from './GuildEventCalls';
import { GuildServers } from './GuildServers';

/** Clubs on one page of a search. */
export const kGuildSearchLimit = 20;

/** What the search reads as signs of its own. */
const searchSigns = /[+\-=&|!(){}[\]^~*?:\\/"]/g;

interface Query {
  readonly customFields: Readonly<Record<string, string>>;
  readonly customRanges?: Readonly<Record<string, readonly [number, number]>>;
  readonly limit: number;
  readonly offset: number;
  readonly search: string;
}

const appId = () => AppInfoService.masterAppId();
const conversationOf = (guildId: string): string => ConversationUtils.getGuildConversationId(Number(guildId));

/**
 * Speaks with the two servers that know the clubs. A refusal is answered, with its code and its status; no answer at all is a
 * failure. Nothing is answered where the player has signed out meanwhile.
 */
export class GuildsService {
  private readonly servers = new GuildServers();
  private readonly events = new GuildEventCalls(this.servers);
  readonly performRollover = this.events.performRollover;
  readonly grantGuildSharedGoalRewards = this.events.grantGuildSharedGoalRewards;
  readonly fetchGuildLeaderboardConfig = this.events.fetchGuildLeaderboardConfig;
  readonly fetchGuildLeaderboardRewardConfig = this.events.fetchGuildLeaderboardRewardConfig;
  readonly fetchGuildLeaderboardTrophyConfig = this.events.fetchGuildLeaderboardTrophyConfig;
  readonly createDailyPuzzle = this.events.createDailyPuzzle;
  readonly fetchDailyPuzzle = this.events.fetchDailyPuzzle;
  readonly sendDailyPuzzleMove = this.events.sendDailyPuzzleMove;
  readonly useDailyPuzzlePowerup = this.events.useDailyPuzzlePowerup;

  // Clubs

  getGuildBasic(guild_id: string) {
    const way = { name: 'getGuildBasic', event: PyxoEvent.GetGuildsBasicGuildFromGuildId };
    return this.servers.ask<FullGuildRecord>(
      'GET',
      this.servers.toPlatform('guild/basic', { params: { guild_id } }),
      way,
    );
  }

  /** Fails with 423 for a locked club. */
  getGuildFull(guild_id: string | number) {
    const params = { addition: 'extendedAttributes', guild_id };
    const acceptedErrorCodes = [HttpStatusCodes.Locked423];
    const way = { name: 'getGuildFull', event: PyxoEvent.GetGuildsFullGuildFromGuildId, throwsRefusals: true };
    return this.servers.ask<FullGuildRecord>(
      'GET',
      this.servers.toPlatform('guild/full', { params, acceptedErrorCodes }),
      way,
    );
  }

  /** The status of its answer is 404 for a player without a club. */
  findGuildIdByPlid(playerId: string) {
    const request = this.servers.toClubs(requestPath`v3/app/${appId()}/player/${playerId}/guildid`, {
      acceptedErrorCodes: [HttpStatusCodes.NotFound404],
    });
    const way = { name: 'findGuildIdByPlid', event: PyxoEvent.GetGuildsGuildIdFromPlayerPlid };
    return this.servers.ask<{ readonly guildId?: string | number }>('GET', request, way);
  }

  fetchPlayersGuildIds(playerIds: readonly number[]) {
    type Answer = {
      readonly playerGuildIds?: readonly {
        readonly playerId: string | number;
        readonly guildIds?: readonly (string | number)[];
      }[];
    };
    const request = this.servers.toClubs(requestPath`v3/app/${appId()}/batch/player/guildIds`, { data: playerIds });
    return this.servers.ask<Answer>('POST', request, {
      name: 'fetchPlayersGuildIds',
      event: PyxoEvent.PostGuildsPlayerGuildIds,
    });
  }

  fetchGuildInfoBatch(guildIds: readonly string[]) {
    const request = this.servers.toPlatform('guild/batch_fetch', { params: {}, data: guildIds });
    return this.servers.ask<{ readonly guildList?: readonly FullGuildRecord[] }>('POST', request, {
      name: 'fetchGuildInfoBatch',
      event: PyxoEvent.PostGuildsGuildInfoBatchFull,
      level: 'error',
    });
  }

  findGuildRecommendations(playerId: string, offset: number, limit: number, recommendationModel: string) {
    const path = requestPath`v3/app/${appId()}/player/${playerId}/recommendation`;
    const request = this.servers.toClubs(path, { params: { limit, offset }, data: { recommendationModel } });
    return this.servers.ask<readonly { readonly guildId: string | number }[]>('POST', request, {
      name: 'findGuildRecommendations',
      event: PyxoEvent.PostGuildsGuildRecommendation,
    });
  }

  /** Open clubs of a country, or of all. */
  findRandomDiscoverGuilds(countryCode: string | undefined, offset: number, limit: number) {
    const customFields = {
      'guild.inviteStatus': InviteStatus.Open,
      ...(countryCode && { 'guild.extendedAttributes.countryCode': countryCode }),
    };
    return this.searchGuildsHelper({ search: '*', customFields, limit, offset }, true);
  }

  /** With `relaxed` names that are nearly the same count, too. */
  searchGuilds(text: string | undefined, filter: GuildSearchFields, offset: number, relaxed = false) {
    const { inviteStatus, maxMemberCount, minMemberCount, region } = filter;
    const wanted = text?.trim() ? text.replaceAll(/[<>]/g, '').replaceAll(searchSigns, String.raw`\$&`) : '*';
    return this.searchGuildsHelper({
      customFields: {
        ...(region && { 'guild.extendedAttributes.countryCode': region }),
        ...(inviteStatus && { 'guild.inviteStatus': inviteStatus }),
      },
      customRanges: {
        ...(minMemberCount && maxMemberCount && { 'guild.memberCount': [minMemberCount, maxMemberCount] as const }),
      },
      limit: kGuildSearchLimit,
      offset,
      search: relaxed ? `${wanted}~1` : wanted,
    });
  }

  searchGuildsHelper({ customFields, customRanges = {}, ...query }: Query, throwsRefusals = false) {
    const nested = { customFields: JSON.stringify(customFields), customRanges: JSON.stringify(customRanges) };
    const request = this.servers.toClubs(requestPath`v3/app/${appId()}/guild/search`, {
      params: { resultFormat: 'FULL', ...nested, ...query },
    });
    const way = { name: 'searchGuilds', event: PyxoEvent.GetGuildsGuildSearch, throwsRefusals };
    return this.servers.ask<{ readonly resultSet?: readonly FullGuildRecord[] }>('GET', request, way);
  }

  createGuild(
    creatorPlayerId: string,
    name: string,
    description: string,
    inviteStatus: InviteStatus,
    guildIcon: string,
    countryCode: string,
  ) {
    const request = this.servers.toPlatform('guild', {
      params: { locales: GuildsUtils.getLocaleParametersFromCountryCode(countryCode) },
      data: {
        additionalmaxmembers: 0,
        creatorPlayerId,
        description,
        extendedAttributes: { countryCode },
        inviteStatus,
        meta: { guildProfile: { guildIcon } },
        name,
        version: 0,
      },
    });
    return this.servers.ask<GuildRecord>('POST', request, {
      name: 'createGuild',
      event: PyxoEvent.PostGuildsCreateGuild,
    });
  }

  editGuild(guild_id: string, description: string, inviteStatus: InviteStatus, guildIcon: string, countryCode: string) {
    const request = this.servers.toPlatform('guild/edit', {
      params: { guild_id, locales: GuildsUtils.getLocaleParametersFromCountryCode(countryCode) },
      data: {
        attributes: { description, inviteStatus },
        extendedAttributes: { countryCode },
        meta: { guildProfile: { guildIcon } },
      },
    });
    return this.servers.ask<GuildRecord>('PUT', request, {
      name: 'editGuild',
      event: PyxoEvent.PutGuildsEditAttributes,
    });
  }

  deleteGuild(player_id: string, guild_id: string) {
    const request = this.servers.toPlatform('guild/delete', { params: { guild_id, player_id } });
    return this.servers.ask('DELETE', request, { name: 'deleteGuild', event: PyxoEvent.DeleteGuildsDeleteGuild });
  }

  // Requests to join

  getAllRequestsForGuildId(guildId: string) {
    const request = this.servers.toClubs(requestPath`v3/app/${appId()}/guild/${guildId}/request/full`);
    const way = { name: 'getAllRequestsForGuildId', event: PyxoEvent.GetGuildsAllRequestsForGuildId };
    return this.servers.ask<{ readonly requests?: readonly PendingEntry[] }>('GET', request, way);
  }

  getAllRequestsForPlayerId(playerId: string) {
    const path = requestPath`v3/app/${appId()}/player/${playerId}/request/full`;
    const way = { name: 'getAllRequestsForPlayerId', event: PyxoEvent.GetGuildsAllRequestsForPlayerId };
    return this.servers.askForList<{ readonly requests?: readonly PendingEntry[] }>(this.servers.toClubs(path), way, {
      requests: [],
    });
  }

  requestToJoinGuild(player_id: string, guild_id: string) {
    const data = { conversation_id: conversationOf(guild_id), guild_id, player_id };
    return this.servers.ask('POST', this.servers.toPlatform('guild/join', { data }), {
      name: 'requestToJoinGuild',
      event: PyxoEvent.PostHubixGuildRequestToJoin,
      level: 'error',
    });
  }

  acceptOrDeclineRequestToJoinGuild(player_id: string, guild_id: string, is_accept: boolean) {
    const data = { conversation_id: conversationOf(guild_id), guild_id, is_accept, player_id };
    return this.servers.ask('POST', this.servers.toPlatform('guild/request_action', { data }), {
      name: 'acceptOrDeclineRequestToJoinGuild',
      event: PyxoEvent.PostHubixGuildsAcceptOrDeclineRequestToJoin,
    });
  }

  cancelRequestToJoinGuild(playerId: string, guildId: string) {
    const path = requestPath`v3/app/${appId()}/guild/${guildId}/request/player/${playerId}`;
    return this.servers.ask('DELETE', this.servers.toClubs(path), {
      name: 'cancelRequestToJoinGuild',
      event: PyxoEvent.DeleteGuildsCancelRequestToJoinGuild,
    });
  }

  // Invitations

  getAllInvitesForGuildId(guildId: string) {
    const request = this.servers.toClubs(requestPath`v3/app/${appId()}/guild/${guildId}/invite/full`);
    const way = { name: 'getAllInvitesForGuildId', event: PyxoEvent.GetGuildsAllInvitesForGuildId };
    return this.servers.ask<{ readonly invites?: readonly PendingEntry[] }>('GET', request, way);
  }

  getAllInvitesForPlayerId(playerId: string) {
    const path = requestPath`v3/app/${appId()}/player/${playerId}/invite/full`;
    const way = { name: 'getAllInvitesForPlayerId', event: PyxoEvent.GetGuildsAllInvitesForPlayerId };
    return this.servers.askForList<{ readonly invites?: readonly PendingEntry[] }>(this.servers.toClubs(path), way, {
      invites: [],
    });
  }

  invitePlayerToGuild(player_id: string, guild_id: string) {
    const acceptedErrorCodes = [HttpStatusCodes.ExpectationFailed417];
    const request = this.servers.toPlatform('guild/invite', { data: { guild_id, player_id }, acceptedErrorCodes });
    return this.servers.ask('POST', request, { name: 'invitePlayerToGuild', event: PyxoEvent.PostHubixGuildsInvite });
  }

  acceptOrDeclineInviteToJoinGuild(playerId: string, guildId: string, accept: boolean) {
    const path = requestPath`v3/app/${appId()}/player/${playerId}/invite/guild/${guildId}`;
    return this.servers.ask('POST', this.servers.toClubs(path, { data: { action: accept ? 'accept' : 'decline' } }), {
      name: 'acceptOrDeclineInviteToJoinGuild',
      event: PyxoEvent.PostGuildsAcceptOrDeclineInviteToJoinGuild,
    });
  }

  cancelInvitePlayerToGuild(playerId: string, guildId: string) {
    const path = requestPath`v3/app/${appId()}/player/${playerId}/invite/guild/${guildId}`;
    return this.servers.ask('DELETE', this.servers.toClubs(path), {
      name: 'deleteInvitePlayerToGuild',
      event: PyxoEvent.DeleteGuildsCancelInvitePlayerToGuild,
    });
  }

  // Members

  /** Also how players leave. The server finds a new leader where one goes. */
  removePlayerFromGuild(player_id: string, guild_id: string, is_leader = false) {
    const params = { conversation_id: conversationOf(guild_id), guild_id, is_leader, player_id };
    return this.servers.ask('DELETE', this.servers.toPlatform('guild/remove', { params }), {
      name: 'leaveGuild',
      event: PyxoEvent.PostHubixGuildsLeave,
      level: 'error',
    });
  }

  addRoleToPlayer(player_id: string, guild_id: string, role: GuildRole) {
    const data = { conversation_id: conversationOf(guild_id), guild_id, player_id, role };
    return this.servers.ask('POST', this.servers.toPlatform('guild/add_role', { data }), {
      name: 'addRoleToPlayer',
      event: PyxoEvent.PostHubixGuildsAddRoleToPlayer,
      level: 'error',
    });
  }

  removeRoleFromPlayer(player_id: string, guild_id: string, role: GuildRole) {
    const params = { guild_id, player_id, role };
    return this.servers.ask('DELETE', this.servers.toPlatform('guild/remove_role', { params }), {
      name: 'removeRoleFromPlayer',
      event: PyxoEvent.PostHubixGuildsRemoveRoleFromPlayer,
      level: 'error',
    });
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GuildsService: GuildsService;
  }
}
