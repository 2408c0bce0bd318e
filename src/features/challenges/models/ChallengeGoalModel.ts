import { action } from 'mobx';
import type { GameType } from '@/core/bridge/GameType';
import type { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { alias, lazyObservable, Model, object, raw, serialisable, takeFields } from '@/core/model';
import { LocUtils } from '@/core/text/LocUtils';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { GoalRecord } from './ChallengeRecord';
import { ChallengeRewardsModel } from './ChallengeRewardsModel';
import { gameTypeOfGoal } from './gameTypeOfGoal';
import { ServerSettings, serverSettings, type Settings } from './ServerSettings';

/** What the player has seen of a goal on this device. */
export class ChallengeGoalModelLocalState extends Model {
  @serialisable(alias('is_new')) @lazyObservable accessor isNew = true;
  @serialisable(alias('is_completion_acknowledged')) @lazyObservable accessor isCompletionAcknowledged = false;
}

/** The latest game for a goal against a bot. */
interface AttemptMeta {
  readonly game_id: number;
  readonly stars: number;
  /** By player. */
  readonly scores?: Readonly<Record<string, number>>;
}

/** What a record may set as it is. */
const plainFields = [
  'index',
  'type',
  'subtype',
  'progress',
  'goal_value',
  'completed',
  'repeatable',
  'last_attempt_failed',
  'star_thresholds',
  'game_data',
  'next_attempt_at',
  'attempt_meta',
  'bypass_attempt_wait_coin_cost',
  'bypass_attempt_wait_token_cost',
  'word_to_spell_progress',
] as const;

/** One goal of a challenge. */
export class ChallengeGoalModel extends Model {
  /** Its place in the challenge, from 0. */
  @serialisable() @lazyObservable accessor index = 0;
  @serialisable() @lazyObservable accessor type: ChallengeGoalType | undefined;
  /** What the type leaves open: letters, a word, products as JSON, or the id of another challenge. */
  @serialisable() @lazyObservable accessor subtype: string | number | undefined;
  @serialisable() @lazyObservable accessor progress = 0;
  @serialisable() @lazyObservable accessor goal_value = 0;
  @serialisable() @lazyObservable accessor completed = false;
  @serialisable() @lazyObservable accessor repeatable: boolean | undefined;
  @serialisable() @lazyObservable accessor last_attempt_failed: boolean | undefined;
  /** Points for each star, rising. */
  @serialisable(raw()) @lazyObservable accessor star_thresholds: readonly number[] | undefined;
  @serialisable(raw()) @lazyObservable accessor game_data: Settings | undefined;
  @serialisable() @lazyObservable accessor next_attempt_at: string | undefined;
  @serialisable(raw()) @lazyObservable accessor attempt_meta: AttemptMeta | undefined;
  @serialisable() @lazyObservable accessor bypass_attempt_wait_coin_cost: number | undefined;
  @serialisable() @lazyObservable accessor bypass_attempt_wait_token_cost: number | undefined;
  @serialisable() @lazyObservable accessor word_to_spell_progress: string | undefined;

  @serialisable(alias('goal_config_data', serverSettings())) @lazyObservable private accessor settings:
    | ServerSettings
    | undefined;
  @serialisable(object(ChallengeRewardsModel)) readonly rewards = new ChallengeRewardsModel();
  @serialisable(alias('local_state', object(ChallengeGoalModelLocalState))) readonly localState =
    new ChallengeGoalModelLocalState();
  /** A live message has told of the goal's completion, and no reward waits yet: there is something to claim. */
  @lazyObservable accessor isPendingInSession = false;

  @action update(record: GoalRecord): void {
    this.settings = ServerSettings.after(this.settings, record.goal_config_data);
    takeFields(this, record, plainFields);
  }

  @action markSeen(): void {
    this.localState.isNew = false;
  }

  @action markCompletionAcknowledged(): void {
    this.localState.isCompletionAcknowledged = true;
  }

  @action markGoalClaimed(): void {
    this.isPendingInSession = false;
  }

  get isNew(): boolean {
    return this.localState.isNew;
  }

  get isCompletionAcknowledged(): boolean {
    return this.localState.isCompletionAcknowledged;
  }

  get goal_config_data(): Settings | undefined {
    return this.settings?.value;
  }

  /** In the language of the app, else in English. */
  get localizedConfigData(): Settings | undefined {
    return LocUtils.chooseFromLocaleMap(this.goal_config_data as Readonly<Record<string, Settings>> | undefined);
  }

  /** A share: above 1 where the player has gone on beyond the goal. */
  get percentComplete(): number {
    return this.goal_value ? Math.max(this.progress / this.goal_value, 0) : 0;
  }

  /** Follows the clock: each minute, in the last one each second. */
  get nextAttemptRemainingTimeInMillis(): number {
    const time = Date.parse(this.next_attempt_at ?? '');
    if (!time) return 0;
    const remaining = Math.max(time - TimeUtils.serverNow(kMinuteInMillis), 0);
    return remaining > kMinuteInMillis ? remaining : Math.max(time - TimeUtils.serverNow(kSecondInMillis), 0);
  }

  /** The kind of game that counts for the goal. */
  get gameType(): GameType | undefined {
    return gameTypeOfGoal(this.type);
  }
}
