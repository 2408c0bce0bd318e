/*
 * Gives the rest of the app its way into challenges: the exports are what other features may use,
 * and one function hooks the feature into the shared registries and the container. Importing the
 * module already runs the texts module for its side effects, but settings, model kinds, service
 * and store are in place only once registerChallenges has been called. Code that gets the store
 * from the container, such as the debug sections, depends on that call.
 */
import { configRegistry } from '@/core/config/ConfigDefaults';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { challengeKinds } from '@/core/model';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { debugSections } from '@/debug/debugSections';
import { configDefaults } from './configDefaults';
import { experimentDefaults } from './experimentDefaults';
import { ChallengeGroup } from './models/challengeKinds';
import { type Amounts, ChallengeModel, type UgdData } from './models/ChallengeModel';
import { PersonalChallengeModel } from './models/PersonalChallengeModel';
import { PersonalDailyGoalChallengeModel } from './models/PersonalDailyGoalChallengeModel';
import { ChallengesService } from './services/ChallengesService';
import { ChallengesStore } from './stores/ChallengesStore';
import { registerWeeklyChallenge } from './weekly/registerWeeklyChallenge';
import './texts/challengeTexts';

export { ChallengeCountdown } from './controls/ChallengeCountdown';
export { EventInfoDialogProgressBar } from './controls/EventInfoDialogProgressBar';
export { ChallengeGoalModel } from './models/ChallengeGoalModel';
export { ChallengeGroup, ChallengeStatus } from './models/challengeKinds';
export type {
  ChallengeMessage,
  GoalRecord,
  IChallengeResponse,
  IChallengesResponse,
  RewardsRecord,
} from './models/ChallengeRecord';
export type { ChallengeRewardsModel, CollectionCoinChallegeRewardModel } from './models/ChallengeRewardsModel';
export type { ChallengeConfig, ChallengeTexts } from './models/ChallengeSettings';
export { eventStylesFrom, type EventStyles } from './models/eventStyles';
export { ChallengeUtils, getChallengeGoalKey } from './models/ChallengeUtils';
export { kActiveRefreshRateInMillis, PersonalGoalModel } from './models/PersonalChallengeModel';
export { SeasonRewardType } from './models/seasonLevels';
export type { SeasonLevelRecord, SeasonLevelReward, SeasonReward, SeasonRewardRecord } from './models/seasonLevels';
export { showWeeklyChallenge } from './weekly/showWeeklyChallenge';
export { ChallengeModel, PersonalChallengeModel, PersonalDailyGoalChallengeModel };
/**
 * ChallengesStore goes out as a type only, so other features can name it but have to get the
 * instance from the container.
 */
export type { Amounts, ChallengesStore, UgdData };

/** Goals that the server sets for a while, and what players get for them. */
export function registerChallenges(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  // Hands over the classes and enums themselves, so that core code can reach them through the
  // registry without importing this feature.
  challengeKinds.register({
    ChallengeGroup,
    ChallengeType,
    ChallengeModel,
    PersonalChallengeModel,
    PersonalDailyGoalChallengeModel,
  });
  DependencyContainer.bind(ServiceTypes.Challenges, ChallengesService).bind(
    DomainStoreTypes.Challenges,
    ChallengesStore,
  );
  // The import sits inside a function, so the debug sections are loaded when that function is
  // called and not together with this module.
  debugSections.register(() => import('./debug'));
  registerWeeklyChallenge();
}
