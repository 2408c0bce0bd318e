import type { LoggingService } from '@/core/logging/LoggingService';
import type { VaryingRewards } from '../models/economyAnswers';

const kTag = 'EconomyStore varyingW2ERewardsInfo';

/** The coins for rewarded videos as they came, or null where they make no sense. */
export function checkedRewards(rewards: VaryingRewards | null, log: LoggingService): VaryingRewards | null {
  if (!rewards) return null;
  try {
    const fault = faultOf(rewards);
    if (fault) log.error(`${kTag} - ${fault}`);
    else if (isPastTheEnd(rewards)) {
      const index = rewards.next_reward_index;
      log.error(`${kTag} - Overflown next_reward_index (${index}), falling back to default value.`);
    }
    return fault ? null : rewards;
  } catch (error) {
    log.error(`${kTag} - Invalid configuration: ${String(error)}`);
    return null;
  }
}

/** The caller then pays its usual reward. */
const isPastTheEnd = ({ next_reward_index: index, all_rewards: rewards }: VaryingRewards) => index! >= rewards!.length;

function faultOf({ next_reward_index: index, all_rewards: rewards }: VaryingRewards): string | undefined {
  if (index == null) return 'Missing next_reward_index';
  if (!rewards) return 'Missing all_rewards';
  if (index < 0) return `Invalid next_reward_index (${index})`;
  return rewards[index] === 0 ? 'Invalid reward value (0)' : undefined;
}
