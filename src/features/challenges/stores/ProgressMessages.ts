import { action } from 'mobx';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { LoggingService } from '@/core/logging/LoggingService';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { ChallengeGoalModel } from '../models/ChallengeGoalModel';
import { isPersonalType } from '../models/challengeKinds';
import type { ChallengeModel } from '../models/ChallengeModel';
import type { ChallengeMessage } from '../models/ChallengeRecord';
import { isChallengeRecord, isForThisApp } from '../models/challengeRecords';
import type { ChallengesStore } from './ChallengesStore';

const kCompletion = 'challenge_completion';
const events: readonly unknown[] = ['challenge_progression', kCompletion];

/** What the player's moves, on any device, mean for challenges that are known here. */
export class ProgressMessages {
  constructor(
    private readonly challengesStore: ChallengesStore,
    private readonly loggingService: LoggingService,
  ) {}

  readonly handle = action((message: ChallengeMessage): void => {
    this.loggingService.info('ChallengesStore', 'whirra challenge progress', message);
    const { challenge: record, event } = message;
    if (!events.includes(event) || !isChallengeRecord(record) || !isForThisApp(record)) return;
    const challenge = this.challengesStore.getChallengeById(record.id);
    // The daily puzzle hears of its progress in another way.
    if (!challenge || record.type === ChallengeType.DailyChallenge) return;

    const openGoals = challenge.progress.filter(({ completed }) => !completed);
    this.challengesStore.updateChallenge(record, isPersonalType(record.type));
    const reachedGoals = openGoals.filter(({ completed }) => completed);
    for (const goal of reachedGoals) goal.isPendingInSession = !hasReward(challenge, goal);
    const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
    // The message's own balance may be an old one.
    const hasGiven = reachedGoals.length > 0 || message.coin_balance !== economyStore.coinBalance;
    if (event === kCompletion || hasGiven) economyStore.refreshInventory();
    if (event === kCompletion) award(message);
  });
}

/** A reward for the goal waits already. */
const hasReward = ({ id }: ChallengeModel, { index, rewards }: ChallengeGoalModel): boolean =>
  DependencyContainer.get(DomainStoreTypes.Economy).rewards.claimableItems.some(
    ({ data }) =>
      Number(data.granted_from_challenge_id) === id &&
      (data.granted_from_goal_index === undefined
        ? rewards.claimables.includes(data.package_identifier ?? '')
        : data.granted_from_goal_index === index),
  );

/** Puts the badge that was earned onto the player's profile. */
function award({ award: given }: ChallengeMessage): void {
  const profile = DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.profile;
  const badge = given?.badges?.[0];
  if (!profile || !badge) return;
  const earned = { ...badge, inventory_item: { awarded_at: TimeUtils.serverDateString } };
  DependencyContainer.find(DomainStoreTypes.Badge)?.mergeBadgeUserData(profile, [earned]);
}
