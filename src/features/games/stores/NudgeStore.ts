import { computed } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { GameDataModel } from '../models/GameDataModel';

interface NudgedGame {
  readonly isNudged: boolean;
  readonly game_data: Pick<GameDataModel, 'nudge_count' | 'nudged'>;
}

/** Knows when an opponent who has been nudged may be nudged again. */
export class NudgeStore extends InjectableBase {
  constructor(private readonly optimizationStore = inject(DomainStoreTypes.Optimization)) {
    super(DomainStoreTypes.Nudge);
    this.awaitDependenciesAndInit();
  }

  @computed get optimization() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.RepeatNudges);
  }

  get repeatNudgeEnabled(): boolean {
    return this.optimization.getVariable('enabled');
  }

  /** In milliseconds. */
  get nudgeInterval(): number {
    return this.optimization.getVariable('nudge_interval_hours') * kHourInMillis;
  }

  /** With more nudges than these there are no others. */
  get repeatNudgeCap(): number {
    return this.optimization.getVariable('repeat_nudge_cap');
  }

  shouldBeNudgeable({ isNudged, game_data: { nudge_count = 0, nudged } }: NudgedGame): boolean {
    if (!this.repeatNudgeEnabled || !isNudged || nudged === undefined || nudge_count > this.repeatNudgeCap)
      return false;
    return TimeUtils.serverNow(kMinuteInMillis) - nudged * kSecondInMillis > this.nudgeInterval;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    NudgeStore: NudgeStore;
  }
}
