import { computed } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';

/** What the servers say about the visit of a famous bot. Times are milliseconds, and everything is observable. */
export class CelebribotVisit {
  constructor(
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly configStore = inject(DomainStoreTypes.Config),
  ) {}

  private get optimization() {
    return this.optimizationStore.getOptimization(WarmLaunchOptimizations.Celebribots);
  }

  get isEnabled(): boolean {
    return this.optimization.getVariable('enabled') && this.botId !== undefined;
  }

  /** Only a bot that the configuration knows as famous is one. */
  @computed get botId(): number | undefined {
    const id = Number(this.optimization.getVariable('bot_id'));
    return this.configStore.getValue('CelebribotIds').map(Number).includes(id) ? id : undefined;
  }

  get startedAt(): number {
    return this.optimization.getVariable('start_time') * kSecondInMillis;
  }

  private get endsAt(): number {
    return this.optimization.getVariable('end_time') * kSecondInMillis;
  }

  @computed get isNow(): boolean {
    return TimeUtils.timeUntil(this.startedAt) === 0 && TimeUtils.timeUntil(this.endsAt) > 0;
  }

  get timeLeft(): number {
    return TimeUtils.timeUntil(this.endsAt, kMinuteInMillis);
  }

  get requiredWins(): number {
    return this.optimization.getVariable('required_wins');
  }

  get rewardId(): string {
    return this.optimization.getVariable('reward_product');
  }

  /** After the player has declined a game. */
  get pauseAfterDecline(): number {
    return this.optimization.getVariable('first_move_cooldown') * kSecondInMillis;
  }
}
