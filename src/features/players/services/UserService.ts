/*
 * Turns each question about players, challenges, tokens and bonuses into a request with a path,
 * parameters or a body, and hands it to one GameServerClient. That client adds the server and an
 * exponential retry policy, which a request overrides by naming its own, then logs the outcome and
 * rethrows failures. Some methods return the answer, others name an event through which stores
 * receive it. The retry policy for challenges is the only state that changes after construction,
 * and both challenge requests read it when they are sent.
 */
import { AppInfoService } from '@/core/build/AppInfoService';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { inject, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import { HubixSNID } from '@/core/servers/socialNetworkIds';
import { kHourInSeconds } from '@/core/time/TimeConstants';
import type { InstallCredentials } from '@/net/identity/VessikUserData';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import type { RequestFailure } from '@/net/request/RequestFailure';
import { requestPath } from '@/net/request/requestPath';
import type { IUserRivalryResponse } from '../models/RivalryStatsModel';
import { userFields, type UserRecord } from '../models/UserRecord';
import { GameServerClient } from './GameServerClient';

/**
 * Either token, and the credentials within it, may be absent, so callers have to check each level.
 */
type IssuedTokens = {
  readonly game_token?: { readonly install_credentials?: InstallCredentials };
  readonly network_token?: { readonly install_credentials?: InstallCredentials };
};

type Ids = readonly (number | string)[];

/** Lists that a proxy on the way may have replaced by an error page. */
type Records = readonly UserRecord[] | string;

/**
 * Sent whole as the future types of a personal request. SeasonPassDooberEvent is also asked for
 * there among the recently expired.
 */
const personalChallenges = [
  ChallengeType.PersonalWeeklyChallenge,
  ChallengeType.PersonalExtWeeklyChallenge,
  ChallengeType.PersonalSoloChallenge,
  ChallengeType.PersonalDailyGoal,
  ChallengeType.PersonalPremiumDailyGoal,
  ChallengeType.PersonalWeekendChallenge,
  ChallengeType.PersonalSeasonalChallenge,
  ChallengeType.SeasonPassDooberEvent,
];

/**
 * The types fetched when a caller names neither ids nor types.
 */
const classicChallenges: readonly ChallengeType[] = [
  ChallengeType.Weekly,
  ChallengeType.SoloSeries,
  ChallengeType.DailyChallenge,
  ChallengeType.DailyGoal,
  ChallengeType.DooberEvent,
  ChallengeType.FlashEvent,
  ChallengeType.CasualGameEvent,
  ChallengeType.QuickPlayEvent,
  ChallengeType.SoloSeriesSequence,
  ChallengeType.MultipleEventChallenge,
];

/** Shown before they begin. */
const announcedChallenges: readonly ChallengeType[] = [
  ChallengeType.SoloSeries,
  ChallengeType.DooberEvent,
  ChallengeType.SoloSeriesSequence,
];

/**
 * Asks the game server about players, and for what else stands under its `users` path. Intervals are in seconds. An
 * answer is null when an equal request was sent less than that ago; a failure reaches the caller.
 */
export class UserService {
  /**
   * Read anew for each challenge request, so a change affects later requests and leaves those
   * already sent alone.
   */
  challengeRetryPolicy = RetryPolicy.Exponential;
  private readonly client: GameServerClient;

  /**
   * The defaults are resolved at construction, and only for arguments left undefined, so tests can
   * pass their own. The logging service is kept beside the client because some methods choose for
   * themselves how a failure is logged.
   */
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    pyxoService = inject(ServiceTypes.Pyxo),
  ) {
    this.client = new GameServerClient('UserService', loggingService, pyxoService);
  }

  setChallengeUseCustomRetryPolicy(isCustom: boolean): void {
    this.challengeRetryPolicy = isCustom ? RetryPolicy.CustomExponential : RetryPolicy.Exponential;
  }

  /**
   * An interval of 0 means that an equal request sent a moment ago does not stand in the way of
   * this one.
   */
  token(gameId: string, snids: readonly string[]): Promise<IssuedTokens | null> {
    const params = { coerce_game_id: gameId, snids: snids.join() };
    return this.client.ask('token', 'get', { method: 'users/token', params, freshnessInterval: 0 });
  }

  /** Announces who is about to sign in, so that the server can move an old account over. */
  preAuthMigration(data: { readonly fbid: string } | { readonly email: string }): Promise<unknown> {
    const method = 'users/pre_auth_migration';
    // Public authentication is used because the player has not signed in yet. The same data sent
    // again within the hour gives null.
    const request = { method, data, freshnessInterval: kHourInSeconds, usePublicAuthentication: true };
    return this.client.ask('preAuthMigration', 'post', request);
  }

  /**
   * Retrying is switched off here, as in the other lookups of players. The answer may be text, so
   * check that it is a list before going through it. An empty list of ids is not caught and would
   * still be sent.
   */
  fetchUsersMatchingHubixIds(ids: Ids, freshnessInterval: number): Promise<Records | null> {
    const params = { any_game_type: 0, fields: userFields.join(), hubix_ids: ids.join() };
    const request = { method: 'users/matching_hubixids', params, freshnessInterval, retryPolicy: RetryPolicy.None };
    return this.client.ask('fetchUsersMatchingHubixIds', 'get', request);
  }

  fetchUsersMatchingPlids(ids: Ids, freshnessInterval: number, includeBlockedUsers = false): Promise<Records | null> {
    const method = 'users/matching_vantrel_account_ids';
    const params = {
      any_game_type: 0,
      fields: userFields.join(),
      include_blocked_users: includeBlockedUsers,
      vantrel_account_ids: ids.join(),
    };
    const request = { method, params, freshnessInterval, retryPolicy: RetryPolicy.None };
    // Replaces the client's error entry with a warning. The failure is thrown all the same, so
    // callers still have to handle it.
    return this.client.ask('fetchUsersMatchingPlids', 'get', request, (tag, error) =>
      this.loggingService.warn(`${tag} returned unknown error`, error),
    );
  }

  fetchUsersMatchingFbIds(ids: Ids, freshnessInterval: number): Promise<Records | null> {
    const params = { any_game_type: 0, fb_ids: ids.join(), fields: userFields.join(), include_unlinked: 1 };
    const request = { method: 'users/matching_fbids', params, freshnessInterval, retryPolicy: RetryPolicy.None };
    return this.client.ask('fetchUsersMatchingFbIds', 'get', request);
  }

  /** Null when there is no player of this name. */
  async fetchUserByUsername(name: string): Promise<UserRecord | null> {
    // Used twice, once to choose the log level and once to choose between null and throwing, so
    // that both agree on what counts as unknown.
    const isUnknown = (error: unknown) => (error as RequestFailure).status === HttpStatusCodes.NotFound404;
    const request = {
      method: 'users',
      params: { name },
      freshnessInterval: 0,
      retryPolicy: RetryPolicy.None,
      acceptedErrorCodes: [HttpStatusCodes.NotFound404],
    };
    try {
      // The await is needed: returning the bare promise would let a rejection bypass the catch
      // below. The client calls this handler first and then rethrows, so logging is done by the
      // time the catch runs.
      return await this.client.ask<UserRecord>('fetchUserByUsername', 'get', request, (tag, error) => {
        if (isUnknown(error)) this.loggingService.info('UserService', 'fetchUserByUsername user not found: ', error);
        else this.loggingService.error(tag, error);
      });
    } catch (error) {
      // Null is not proof that the name is free, since the client also answers null when the
      // player has signed out.
      if (isUnknown(error)) return null;
      throw error;
    }
  }

  /** The signed-in player's records against these. Nothing after a failure. */
  async fetchUserRivalriesWithHubixIds(
    ids: Ids,
    freshnessInterval: number,
  ): Promise<readonly IUserRivalryResponse[] | null | undefined> {
    const params = { user_ids: ids.join() };
    const request = { method: 'users/user_rivalries', params, freshnessInterval, retryPolicy: RetryPolicy.None };
    try {
      // As above, without the await a failure would reach the caller instead of becoming
      // undefined.
      return await this.client.ask('fetchUserRivalriesWithHubixIds', 'get', request);
    } catch {
      // The client has already logged the error. Undefined keeps a failure apart from null, which
      // means that the request was skipped or the player has signed out.
      return undefined;
    }
  }

  /**
   * No interval is given here, unlike in the lookups above. Match the records by `user_id` rather
   * than by their position.
   */
  fetchUserStats(ids: Ids): Promise<readonly StatsRecord[] | null> {
    const params = { user_ids: ids.join() };
    return this.client.ask('fetchUserStats', 'get', { method: 'users/stats', params, retryPolicy: RetryPolicy.None });
  }

  /** The presence store reads the answer from its event. */
  fetchUsersPresence(ids: Ids): Promise<unknown> {
    const request = { method: 'users/presence', data: { ids: ids.join(), snid: HubixSNID } };
    // The client takes the event key out of the request and passes it to the request layer
    // separately, so it is not sent as part of the call.
    return this.client.ask('fetchUsersPresence', 'post', { ...request, eventKey: PyxoEvent.PostHubixUsersPresence });
  }

  /** The discover store reads the answer from its event. */
  fetchDiscoverCandidates(data: object, freshnessInterval = kHourInSeconds): Promise<unknown> {
    // Equal data within the hour is not sent again unless the caller passes a shorter interval,
    // and the answer is then null.
    const request = { method: 'users/discover_candidates', data, freshnessInterval };
    const eventKey = PyxoEvent.PostHubixUsersDiscoverCandidates;
    return this.client.ask('fetchDiscoverCandidates', 'post', { ...request, eventKey });
  }

  acceptEula(): Promise<unknown> {
    const data = { product: AppInfoService.hubixBundleName() };
    return this.client.ask('acceptEula', 'post', { method: 'users/accept_eula', data });
  }

  /** Changes settings of the signed-in player. */
  async updateUser(user: object, id: number): Promise<void> {
    // The settings go under a `user` key, and the id is put into the path by the `requestPath` tag
    // rather than by plain joining.
    const request = { method: requestPath`users/${id}`, data: { user }, retryPolicy: RetryPolicy.None };
    // The answer is dropped, so callers learn of success or failure only. The log has this under
    // "updateUserSettings", not under the method's name.
    await this.client.ask('updateUserSettings', 'put', request);
  }

  fetchPersonalChallenges(freshnessInterval: number): Promise<unknown> {
    const params = {
      future_challenge_limit: 5,
      future_challenge_types: personalChallenges.join(),
      only_personal_challenges: true,
      recently_expired_challenge_types: ChallengeType.SeasonPassDooberEvent,
    };
    // This event sets personal challenges apart. `fetchChallenges` names none, so its answer is at
    // hand only through the returned promise.
    const eventKey = PyxoEvent.GetHubixUsersChallengesPersonal;
    return this.fetchChallengesWith('fetchPersonalChallenges', params, { freshnessInterval, eventKey });
  }

  /** Those with these ids, or all of these types. */
  fetchChallenges(
    freshnessInterval: number,
    ids?: Ids | null,
    types: readonly ChallengeType[] = classicChallenges,
  ): Promise<unknown> {
    // Filters the announced types by the wanted ones, so nothing is asked for beforehand that was
    // not wanted at all. For Weekly and SoloSeries the result is SoloSeries; for FlashEvent alone
    // it is empty.
    const future_challenge_types = announcedChallenges.filter(type => types.includes(type)).join();
    // Ids win over types. An empty list of ids counts as given and asks for no types; pass null or
    // undefined to fetch by type.
    const params = ids ? { challenge_ids: ids.join() } : { challenge_types: types.join(), future_challenge_types };
    return this.fetchChallengesWith('fetchChallenges', params, { freshnessInterval });
  }

  /** The collections store reads the answer from its event. */
  async fetchCollectionData({ collection_ids }: { readonly collection_ids: Ids }): Promise<void> {
    const params = { collection_ids: collection_ids.join() };
    const request = {
      method: 'users/collections',
      params,
      freshnessInterval: 0,
      eventKey: PyxoEvent.GetCollectionData,
    };
    // Returns nothing, so a caller cannot tell a skipped request from an answered one.
    await this.client.ask('fetchCollectionData', 'get', request);
  }

  async claimDailyLoginBonus(calendarId: string | number | null | undefined, day?: number | null): Promise<unknown> {
    // Day 0 is valid, hence the comparison with null instead of a test for truthiness. A calendar
    // id of 0 or an empty one is refused along with null and undefined.
    if (!calendarId || day == null) {
      const error = new Error(`invalid parameters calendarId: ${calendarId} day: ${day}`);
      this.loggingService.error('UserService claimDailyLoginBonus', error);
      // In an async method this becomes a rejected promise, so callers meet bad arguments and
      // failed requests in the same way.
      throw error;
    }
    const data = { calendar_id: calendarId, day };
    // Sent once, without the retries that the client would otherwise add.
    const request = { method: 'users/grant_calendar_bonus', data, retryPolicy: RetryPolicy.None };
    return this.client.ask('claimDailyLoginBonus', 'put', request);
  }

  /**
   * The index is passed on unchecked, and as with the bonus there is no retry.
   */
  unlockChallengeGoal(challengeId: number | string, goalIndex: number): Promise<unknown> {
    const data = { challenge_id: challengeId, goal_index: goalIndex };
    return this.client.ask('unlockChallengeGoal', 'post', {
      method: 'users/unlock',
      data,
      retryPolicy: RetryPolicy.None,
    });
  }

  /**
   * The common end of both challenge requests: same path, same retry policy, with differing
   * parameters and options.
   */
  private fetchChallengesWith(
    name: string,
    params: object,
    options: { readonly freshnessInterval: number; readonly eventKey?: string },
  ): Promise<unknown> {
    const { challengeRetryPolicy: retryPolicy } = this;
    // The parameters are copied, so the request does not share the caller's object. The options
    // come last and would override a field of the same name.
    return this.client.ask(name, 'get', { method: 'users/challenges', params: { ...params }, retryPolicy, ...options });
  }
}

/** A player's figures; `user_id` says whose. */
export interface StatsRecord {
  readonly user_id: number;
  /**
   * Figures are untyped on purpose of the signature: each must be checked before it is used, and
   * only `user_id` is declared as a number.
   */
  readonly [figure: string]: unknown;
}

/**
 * Adds the service to the container's types by declaration merging. It has no effect at run time
 * and registers nothing by itself.
 */
declare module '@/core/container/Token' {
  interface Bound {
    UserService: UserService;
  }
}

/**
 * Each event maps to the list of arguments its listeners receive, here a single one. The contents
 * are typed as unknown, so a listener has to check them before use.
 */
declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [PyxoEvent.PostHubixUsersDiscoverCandidates]: [
      answer: { readonly candidates?: unknown; readonly match_of_the_day?: unknown },
    ];
    [PyxoEvent.PostHubixUsersPresence]: [times: unknown];
    [PyxoEvent.PutHubixUpdate]: [answer: unknown];
  }
}
