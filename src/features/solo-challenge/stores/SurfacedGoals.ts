import { computed } from 'mobx';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { hasToWait, type SoloGoal } from '../models/goals';
import type { SoloChallenge } from '../models/SoloChallenge';
import type { SoloChallengeStore } from './SoloChallengeStore';

/** Which bot players are invited to for stars, once all are beaten. The experiment names it so. */
export const SoloChallengeMasterySurfacingCriteria = {
  LowestBot: 'lowest_bot',
  FewestStars: 'fewest_stars',
} as const;
export type SoloChallengeMasterySurfacingCriteria =
  (typeof SoloChallengeMasterySurfacingCriteria)[keyof typeof SoloChallengeMasterySurfacingCriteria];

/** Both are missing where there is nobody to play against. */
type GoalWithChallenge =
  | { readonly challenge: SoloChallenge; readonly goal: SoloGoal }
  | { readonly challenge: null; readonly goal: null };

const kNone: GoalWithChallenge = { challenge: null, goal: null };

const pairOf = (challenge: SoloChallenge | null | undefined, goal: SoloGoal | null | undefined): GoalWithChallenge =>
  challenge && goal ? { challenge, goal } : kNone;

/** The goals that home and notices invite players to. Observable. */
export class SurfacedGoals {
  constructor(private readonly soloChallengeStore: SoloChallengeStore) {}

  private get settings() {
    return this.soloChallengeStore.settings;
  }
  /** The cards of home invite in place of the row below the player's games. */
  get shouldUseBatch3YourTurnUpsellCell(): boolean {
    return this.settings.getVariable('home_cards');
  }
  get isMasterySurfacingEnabled(): boolean {
    return this.settings.getVariable('mastery_autostart');
  }
  get getMasterySurfacingCriteria(): string {
    return this.settings.getVariable('mastery_autostart_sort');
  }

  get isNotificationOptimizationEnabled(): boolean {
    return this.settings.getVariable('notifications');
  }

  /** Every bot is beaten, some have stars left, and no game runs. */
  @computed get isEligibleForMasteryAutostart(): boolean {
    const { currentChallengeSequence: sequence, hasActiveCurrentChallengeGame } = this.soloChallengeStore;
    if (!this.isMasterySurfacingEnabled || !sequence || hasActiveCurrentChallengeGame) return false;
    return sequence.isChallengeCompleted && sequence.hasIncompleteMasteryGoals;
  }

  /** The next bot; once all are beaten, one that has stars left. */
  get nextGoalWithChallengeToSurface(): GoalWithChallenge {
    if (this.isEligibleForMasteryAutostart) return this.getNextAvailableMasteryAutostartGoalWithChallenge();
    const { currentChallenge } = this.soloChallengeStore;
    return pairOf(currentChallenge, currentChallenge?.latestPlayableGoal);
  }

  /** Only while that bot rests. */
  get nextGoalWithChallengeToSurfaceWithTimeRemaining(): GoalWithChallenge {
    const next = this.nextGoalWithChallengeToSurface;
    return next.goal && hasToWait(next.goal) ? next : kNone;
  }

  getNextAvailableMasteryAutostartGoalWithChallenge(): GoalWithChallenge {
    const { FewestStars, LowestBot } = SoloChallengeMasterySurfacingCriteria;
    const criteria = this.getMasterySurfacingCriteria;
    if (criteria === LowestBot) return this.getLowestBotMasteryAutostartGoalWithChallenge();
    if (criteria !== FewestStars) {
      const loggingService = DependencyContainer.get(ServiceTypes.Logging);
      loggingService.warn('SoloChallengeUIStore invalid surfacing criteria', criteria);
    }
    return this.getFewestStarMasteryAutostartGoalWithChallenge();
  }

  getFewestStarMasteryAutostartGoalWithChallenge(): GoalWithChallenge {
    const { currentChallengeSequence: sequence } = this.soloChallengeStore;
    const goal = sequence?.incompleteMasteryGoalsSortedByFewestStars[0];
    const ladder = sequence?.soloChallenges.find(
      ({ incompleteMasteryGoalsSortedByFewestStars: [weakest] }) => weakest && weakest === goal,
    );
    return pairOf(ladder, goal);
  }

  getLowestBotMasteryAutostartGoalWithChallenge(): GoalWithChallenge {
    const { currentChallengeSequence: sequence } = this.soloChallengeStore;
    const ladder = sequence?.soloChallenges.find(({ hasIncompleteMasteryGoals }) => hasIncompleteMasteryGoals);
    return pairOf(ladder, sequence?.incompleteMasteryGoalsSortedByLowestBot[0]);
  }

  // Home

  /** A player who has climbed before can go on without a wait. */
  get shouldSurfaceProgressionUpsell(): boolean {
    const {
      currentChallenge,
      currentChallengeSequence: sequence,
      hasActiveCurrentChallengeGame,
    } = this.soloChallengeStore;
    if (!currentChallenge || !sequence?.hasAttempted || hasActiveCurrentChallengeGame) return false;
    return currentChallenge.isFreePlayAvailable && !sequence.isChallengeCompleted;
  }

  get masteryGoalWithChallengeToSurfaceUpsell(): GoalWithChallenge {
    return this.isEligibleForMasteryAutostart ? this.getNextAvailableMasteryAutostartGoalWithChallenge() : kNone;
  }
  get shouldSurfaceMasteryUpsell(): boolean {
    return this.masteryGoalWithChallengeToSurfaceUpsell.goal !== null;
  }

  /** The running game's bot, else the next one. */
  goalWithChallengeToShowEnergyLocalNotification(): GoalWithChallenge {
    const { activeCurrentChallengeGame: game, currentChallengeSequence: sequence } = this.soloChallengeStore;
    const ladder = game && sequence?.getChallengeForGame(game);
    const running = pairOf(ladder, ladder?.getGoalForIndex(game?.game_data.goal_index ?? -1));
    return running.goal ? running : this.nextGoalWithChallengeToSurface;
  }
}
