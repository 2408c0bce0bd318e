import { action } from 'mobx';
import type { ChallengeType } from '@/core/catalogue/ChallengeType';
import { alias, identifier, lazyObservable, list, Model, object, raw, serialisable, takeFields } from '@/core/model';
import type { Json } from '@/core/model/mapping';
import type { RecordCopies } from '@/core/model/serialisable';
import { LocUtils } from '@/core/text/LocUtils';
import { kDayInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject, recordsOf } from '@/core/utils/isObject';
import { ChallengeGoalModel } from './ChallengeGoalModel';
import { ChallengeGroup, ChallengeStatus } from './challengeKinds';
import type { GoalRecord, IChallengeResponse } from './ChallengeRecord';
import { ChallengeRewardsModel } from './ChallengeRewardsModel';
import type { ChallengeConfig, ChallengeTexts } from './ChallengeSettings';
import { ServerSettings, serverSettings, type Settings } from './ServerSettings';

/** How often times of challenges are read anew, in milliseconds, beside the moments at which one begins or ends. */
export const kActiveRefreshRateInMillis = kMinuteInMillis;

/** What the player has seen of a challenge on this device. Each flag changes once. */
export class ChallengeModelLocalState extends Model {
  @serialisable(alias('is_new')) @lazyObservable accessor isNew = true;
  @serialisable(alias('is_completion_acknowledged')) @lazyObservable accessor isCompletionAcknowledged = false;
  @serialisable(alias('is_seen_in_events_tab')) @lazyObservable accessor isSeenInEventsTab = false;
}

interface WinCondition {
  readonly score?: { readonly score_to_win: number; readonly current_score: number };
}

/** Amounts by what they are of. */
export type Amounts = Readonly<Record<string, number>>;

/** What a minigame's server says of a board that was played, on any of the player's devices. */
export interface UgdData {
  readonly modifiers?: { readonly minigame_data?: unknown };
}

/** A minigame's own, in its record and in messages about its boards. */
const minigameFields = [
  'minigame_stages',
  'minigame_active_stage',
  'minigame_active_key',
  'minigame_completed',
  'minigame_inventory_resources',
  'minigame_inventory_doobers',
] as const;

/** What a record may set as it is. */
const plainFields = [
  'id',
  'name',
  'type',
  'status',
  'started_at',
  'ended_at',
  'updated_at',
  'win_conditions',
  'badge',
  'interval_rewards',
  'iap_package_identifier',
  'minigame_type',
  ...minigameFields,
] as const;

type ByLanguage = Readonly<Record<string, ChallengeTexts>>;

/** A date that cannot be read is long past. */
const timeOf = (date: string): number => Date.parse(date) || 0;

export const copiedChallenges: RecordCopies = {
  id: 'id',
  marks: ({ local_state, progress }) => ({
    local_state,
    progress: recordsOf(progress as readonly Json[]).map(goal => ({ local_state: goal.local_state })),
  }),
};

/** Goals that the server sets for a while, and what it gives for them. */
export class ChallengeModel extends Model {
  @serialisable(identifier()) @lazyObservable accessor id = 0;
  /** For analytics and developers. */
  @serialisable() @lazyObservable accessor name = '';
  @serialisable() @lazyObservable accessor type = '' as ChallengeType;
  @serialisable() @lazyObservable accessor status: ChallengeStatus = ChallengeStatus.Published;
  @serialisable() @lazyObservable accessor group: ChallengeGroup = ChallengeGroup.Classic;
  /** Dates in ISO form. */
  @serialisable() @lazyObservable accessor started_at = '';
  @serialisable() @lazyObservable accessor ended_at = '';
  @serialisable() @lazyObservable accessor updated_at = '';
  /** In the server's order, each at its `index`. */
  @serialisable(list(object(ChallengeGoalModel))) @lazyObservable accessor progress: readonly ChallengeGoalModel[] = [];
  @serialisable(raw()) @lazyObservable accessor win_conditions: readonly WinCondition[] = [];
  @serialisable(raw()) @lazyObservable accessor badge: Settings | undefined;
  /** By a text whose part after the first "." is a percentage. */
  @serialisable(raw()) @lazyObservable accessor interval_rewards: Settings | undefined;
  @serialisable() @lazyObservable accessor iap_package_identifier: string | undefined;

  /** A minigame's own. Stages are counted from 0, each with the id of its board. */
  @serialisable() @lazyObservable accessor minigame_type: string | undefined;
  @serialisable(raw()) @lazyObservable accessor minigame_stages: readonly unknown[] | undefined;
  @serialisable() @lazyObservable accessor minigame_active_stage: number | undefined;
  /** The board that the player has paid for; nothing or an empty text without one. */
  @serialisable() @lazyObservable accessor minigame_active_key: string | undefined;
  @serialisable() @lazyObservable accessor minigame_completed: boolean | undefined;
  /** What the player has to play with, and what fills the meter. The minigames replace them, too. */
  @serialisable(raw()) @lazyObservable accessor minigame_inventory_resources: Amounts = {};
  @serialisable(raw()) @lazyObservable accessor minigame_inventory_doobers: Amounts = {};

  @serialisable(alias('challenge_config_data', serverSettings())) @lazyObservable private accessor settings:
    | ServerSettings
    | undefined;
  @serialisable(object(ChallengeRewardsModel)) readonly rewards = new ChallengeRewardsModel();
  @serialisable(alias('local_state', object(ChallengeModelLocalState))) readonly localState =
    new ChallengeModelLocalState();

  /** Takes over what a record says of the challenge and its goals, their rewards apart. */
  @action update(record: Partial<IChallengeResponse>): void {
    this.settings = ServerSettings.after(this.settings, record.challenge_config_data);
    if (record.progress) this.updateGoals(record.progress);
    takeFields(this, record, plainFields);
  }

  /** Takes over where a minigame stands. A message that a newer record has overtaken changes nothing. */
  @action handleUgdData({ modifiers }: UgdData): void {
    const minigame = modifiers?.minigame_data;
    if (!isObject(minigame) || Date.parse(String(minigame['updated_at'])) < timeOf(this.updated_at)) return;
    takeFields(this, minigame, [...minigameFields, 'updated_at']);
  }

  private updateGoals(records: readonly GoalRecord[]): void {
    if (records.length !== this.progress.length) {
      this.progress = records.map((_, index) => this.progress[index] ?? this.createGoal());
    }
    for (const [index, record] of records.entries()) this.progress[index]!.update(record);
  }

  protected createGoal(): ChallengeGoalModel {
    return new ChallengeGoalModel();
  }

  @action markSeen(): void {
    this.localState.isNew = false;
  }

  @action markCompletionAcknowledged(): void {
    this.localState.isCompletionAcknowledged = true;
  }

  @action markChallengeSeenInEventsTab(): void {
    this.localState.isSeenInEventsTab = true;
  }

  get isNew(): boolean {
    return this.localState.isNew;
  }

  // What the server has configured

  get challenge_config_data(): Settings | null {
    return this.settings?.value ?? null;
  }

  get configData(): ChallengeConfig | undefined {
    return this.challenge_config_data?.['config'] as ChallengeConfig | undefined;
  }

  /** In the language of the app, else in English. */
  get localizedConfigData(): ChallengeTexts | null {
    return LocUtils.chooseFromLocaleMap(this.challenge_config_data as ByLanguage | null) ?? null;
  }

  /** Its goals are done one after another, and each counts from the start of the challenge. */
  get isChained(): boolean {
    return this.configData?.is_chained === true;
  }

  // Times are in milliseconds and follow the clock

  get startTime(): number {
    return timeOf(this.started_at);
  }

  get endTime(): number {
    return timeOf(this.ended_at);
  }

  get timeLeft(): number {
    return TimeUtils.timeUntil(this.endTime, kActiveRefreshRateInMillis);
  }

  get timeUntilStart(): number {
    return TimeUtils.timeUntil(this.startTime, kActiveRefreshRateInMillis);
  }

  get timeSinceStart(): number {
    return TimeUtils.serverNow(kActiveRefreshRateInMillis) - this.startTime;
  }

  get isActive(): boolean {
    return !this.isUpcoming && !this.isExpired;
  }

  get isExpired(): boolean {
    return this.timeLeft === 0;
  }

  get isUpcoming(): boolean {
    return this.timeUntilStart > 0;
  }

  // Goals

  get numGoals(): number {
    return this.progress.length;
  }

  get numGoalsCompleted(): number {
    return this.progress.filter(({ completed }) => completed).length;
  }

  /** Never without goals. */
  get isCompleted(): boolean {
    return this.numGoals > 0 && this.numGoalsCompleted === this.numGoals;
  }

  /** It can be gone on with, or ends within a day. */
  get isWaitingForPlayer(): boolean {
    return this.isActive && !this.isCompleted && (this.totalProgress > 0 || this.timeLeft <= kDayInMillis);
  }

  get totalProgress(): number {
    return this.progress.reduce((sum, { progress }) => sum + progress, 0);
  }

  get hasNewGoals(): boolean {
    return this.progress.some(({ isNew }) => isNew);
  }
}
