import { action } from 'mobx';
import type { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import { ChallengeGroup, isMinigameType, isPersonalType } from '../models/challengeKinds';
import type { ChallengeModel } from '../models/ChallengeModel';
import type { IChallengesResponse } from '../models/ChallengeRecord';
import { isChallengeRecord } from '../models/challengeRecords';
import type { ChallengesStore } from './ChallengesStore';

/** What a list is about. */
export interface Scope {
  /** Without them all of the group. */
  readonly types?: readonly ChallengeType[] | undefined;
  /** When it was asked for, by the device's clock: now unless given. */
  readonly askedAt?: number;
}

interface Question extends Scope {
  readonly isPersonal?: boolean;
  /** What the answer does not list has gone. */
  readonly shouldPrune?: boolean;
}

interface Fetch extends Pick<Question, 'shouldPrune' | 'types'> {
  readonly force?: boolean;
  readonly ids?: readonly number[];
}

/** In seconds. A player's return asks, and so does the line that opens after it. While a player is away, messages get lost. */
const kFreshness = 2;

const isAnswer = (response: unknown): response is IChallengesResponse =>
  isObject(response) && Array.isArray(response['challenges']);

const groupOf = (type: unknown): ChallengeGroup =>
  isPersonalType(type) ? ChallengeGroup.Personal : ChallengeGroup.Classic;

/** Without its challenge nobody would hand it out. */
function hasWaitingReward({ id, rewards, type }: ChallengeModel): boolean {
  const waiting = DependencyContainer.find(DomainStoreTypes.Economy)?.rewards;
  return (
    waiting !== undefined && waiting.getUnclaimedClaimableItemById(rewards.claimables, `${type}::${id}`).length > 0
  );
}

/** Asks for the server's lists, and brings them into the store. They may arrive in another order than they were asked for. */
export class ChallengeAnswers {
  /** When the latest list was asked for that is here, by what it was about. */
  private readonly listedAt = new Map<ChallengeType | ChallengeGroup, number>();

  constructor(
    private readonly store: ChallengesStore,
    private readonly userService = inject(ServiceTypes.User),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  /** Null where the same was asked a moment ago. */
  async fetch({ force = false, ids, types, shouldPrune }: Fetch): Promise<IChallengesResponse | null> {
    const askedAt = Date.now();
    const response = await this.userService.fetchChallenges(force ? 0 : kFreshness, ids, types);
    const answer = this.take(response, { askedAt, shouldPrune, types });
    if (response && !answer) throw new Error('The answer lists no challenges');
    return answer;
  }

  /** Null for what is no answer. */
  @action take(response: unknown, question: Question): IChallengesResponse | null {
    if (!isAnswer(response)) return null;
    const { askedAt = Date.now(), isPersonal = false, shouldPrune = false, types } = question;
    for (const record of response.challenges) this.takeRecord(record, isPersonal, askedAt);
    if (!shouldPrune) return response;
    this.store.pruneStaleChallenges(response, isPersonal, { types, askedAt });
    if (!isPersonal && !types) {
      this.store.listed.take();
      this.store.catchUp.note(askedAt);
    }
    for (const kind of types ?? [isPersonal ? ChallengeGroup.Personal : ChallengeGroup.Classic]) {
      this.listedAt.set(kind, Math.max(askedAt, this.listedAt.get(kind) ?? 0));
    }
    return response;
  }

  /** One that cannot be read keeps none of the others away. */
  private takeRecord(record: unknown, isPersonal: boolean, askedAt: number): void {
    try {
      if (!isChallengeRecord(record)) throw new TypeError('This is no challenge');
      // A later answer did not list it any more.
      if (this.isOvertaken(record.type, askedAt) && !this.store.getChallengeById(record.id)) return;
      this.store.updateChallenge(record, isPersonal);
    } catch (error) {
      this.loggingService.error('ChallengesStore updateChallenge', error);
    }
  }

  /** Only their own list tells of minigames. */
  private isOvertaken(type: ChallengeType, askedAt: number): boolean {
    const kinds = isMinigameType(type) ? [type] : [type, groupOf(type)];
    return kinds.some(kind => TimeUtils.isOutdated(askedAt, this.listedAt.get(kind) ?? 0));
  }

  /** Whether a list that lacks a challenge means that it has gone. Minigames keep theirs for longer. */
  isStale(challenge: ChallengeModel, listed: ChallengeGroup, { types, askedAt = Date.now() }: Scope = {}): boolean {
    const { group, type } = challenge;
    if (group !== listed || isMinigameType(type) || this.isOvertaken(type, askedAt)) return false;
    return (!types || types.includes(type)) && !hasWaitingReward(challenge);
  }

  forget(): void {
    this.listedAt.clear();
  }
}
