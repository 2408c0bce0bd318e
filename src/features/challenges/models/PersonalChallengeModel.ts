import { lazyObservable, list, object, serialisable } from '@/core/model';
import { ChallengeGoalModel } from './ChallengeGoalModel';
import { ChallengeModel } from './ChallengeModel';
import type { Settings } from './ServerSettings';

export { kActiveRefreshRateInMillis } from './ChallengeModel';

/** A goal that one player has. */
export class PersonalGoalModel extends ChallengeGoalModel {
  /** The configuration for all languages. */
  get configData(): Settings | undefined {
    return this.goal_config_data?.['configData'] as Settings | undefined;
  }

  /** Leads to where the goal is reached. */
  get deeplink(): string | undefined {
    return this.configData?.['deeplink'] as string | undefined;
  }

  get valid_for_progress(): boolean | undefined {
    return this.configData?.['valid_for_progress'] as boolean | undefined;
  }
}

/** A challenge that one player has. */
export class PersonalChallengeModel extends ChallengeModel {
  @serialisable(list(object(PersonalGoalModel)))
  @lazyObservable
  override accessor progress: readonly PersonalGoalModel[] = [];

  protected override createGoal(): PersonalGoalModel {
    return new PersonalGoalModel();
  }
}
