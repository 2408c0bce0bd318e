import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import type { PersonalChallengeModel } from '@/features/challenges';
import { SeasonPassUnsupportedVersionUpdateDialogContext } from '@/features/season-pass';
import { SoloChallengeFeatureTaxonomy } from '@/features/solo-challenge';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { getHighlightGoalEventForCellIndex } from '../links/cellEvents';
import { isPersonalGoalsSection, type PersonalGoalsSection } from '../models/PersonalGoalsSection';
import type { PersonalGoalDefinition } from '../models/PersonalGoalsSectionData';
import { findSeason, type GoalTarget } from '../neighbours';
import { isClubGoalLocked } from './goalLocks';
import type { GoalSections } from './GoalSections';
import type { GoalStates } from './GoalStates';

/** Goals and season share a screen. Answers whether that needs a newer app. */
async function askForUpdate(isOnBoard: boolean): Promise<boolean> {
  if (findSeason()?.isMinimumVersionSupported() !== false) return false;
  const { Gameboard, GameList } = SeasonPassUnsupportedVersionUpdateDialogContext;
  const context = isOnBoard ? Gameboard : GameList;
  await DependencyContainer.find(ScreenStoreTypes.SeasonPass)?.showUnsupportedVersionDialog(context);
  return true;
}

/** The ways into the list of goals, and from a claimed goal to the next. */
export class GoalsEntry {
  constructor(
    private readonly goalSections: GoalSections,
    private readonly goalStates: GoalStates,
    private readonly personalGoalsStore = inject(DomainStoreTypes.PersonalGoals),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {}

  /** `source` says where the player comes from, as analytics name it. Does nothing for players without goals. */
  readonly showPersonalGoals = async (
    source: string,
    scrollToGoal?: PersonalGoalDefinition | null,
    scrollToSection?: PersonalGoalsSection | null,
  ): Promise<void> => {
    const target = { scrollToGoal: scrollToGoal ?? undefined, scrollToSection: scrollToSection ?? undefined };
    if (await this.waitForGoals()) await this.open(source, target);
  };

  readonly executeDeepLink = async ({ info }: Pick<DeepLinkInfo, 'info'>): Promise<void> => {
    const { qv_goal, qv_section } = info;
    if (!(await this.waitForGoals(qv_goal !== undefined))) return;
    await this.open(SoloChallengeFeatureTaxonomy.pglDeepLink, {
      scrollToGoal: this.getGoalDefinitionFromGoalType(qv_goal),
      scrollToSection: isPersonalGoalsSection(qv_section) ? qv_section : undefined,
    });
  };

  private async open(source: string, target: GoalTarget): Promise<void> {
    if (!this.personalGoalsStore.isEnabled) return;
    const isOnBoard =
      source === Taxonomy.gameboard || this.navigationService.currentRoute === NavigationRouteName.Gameboard;
    if (await askForUpdate(isOnBoard)) return;
    if (isOnBoard) await this.navigationService.dismissAllSecondaryScreensAndDialogs();
    const seasonScreens = DependencyContainer.find(ScreenStoreTypes.SeasonPass);
    if (findSeason()?.runningSeason && seasonScreens) {
      await seasonScreens.showScreenWithPersonalGoalsTab(target, source);
    } else {
      await this.navigationService.navigate({ routeName: NavigationRouteName.PersonalGoalsScreen, params: target });
    }
  }

  /** The app may have just started, also on a new device. Answers whether the player has waited, with or without success. */
  private async waitForGoals(isOfToday = false): Promise<boolean> {
    const isUnknown = () => this.areGoalsUnknown(isOfToday);
    if (!isUnknown()) return true;
    const { spinWhile, whenTold } = await import('@/ui/popups/whenTold');
    const { isEnabled, told } = this.personalGoalsStore;
    // What the device has kept of them is worth a look, but not that there were none.
    if (!isEnabled && !(await whenTold(told.switches))) return false;
    return !isUnknown() || spinWhile(isUnknown, told.findNow);
  }

  /** With them comes the season, whose screen they share. What the device has kept will do, but for a goal of today. */
  private areGoalsUnknown(isOfToday: boolean): boolean {
    const { isEnabled, told } = this.personalGoalsStore;
    if (!isEnabled) return !told.switches.isKnown;
    return !told.list.isKnown && (isOfToday || findSeason()?.runningSeason === undefined);
  }

  /** The first one of its type that counts now. Links may ask for anything. */
  readonly getGoalDefinitionFromGoalType = (type: string | undefined): PersonalGoalDefinition | undefined =>
    type ? this.goalStates.goalsInProgress.find(({ personalGoalModel }) => personalGoalModel.type === type) : undefined;

  // After a claim

  /** Points to the next goal to work on, once nothing is left to claim. */
  readonly setNextHighlightedGoal = (claimed: PersonalChallengeModel | null | undefined): void => {
    const { areAllActiveChallengesComplete, areAllCompletedGoalsClaimed } = this.goalStates;
    if (!claimed || areAllActiveChallengesComplete || !areAllCompletedGoalsClaimed) return;
    const isChainOpen = claimed.isChained && !claimed.isCompleted;
    const next = isChainOpen ? claimed : this.challengeAfter(claimed);
    const goal = this.goalStates.getActiveGoalForChallenge(next);
    if (next && goal) this.eventEmitterService.emit(getHighlightGoalEventForCellIndex(next.id, goal.index));
  };

  /** From the section of the claimed goal on, and then from the top. */
  private challengeAfter({ type }: PersonalChallengeModel): PersonalChallengeModel | null {
    const names = this.goalSections.sectionNamesInOrder.filter(name => !this.goalStates.isSectionOutOfReach(name));
    const own = this.goalSections.challengeToSectionType.get(type);
    const start = Math.max(own ? names.indexOf(own) : 0, 0);
    for (const section of [...names.slice(start), ...names.slice(0, start)]) {
      const challenge = this.getChallengeWithClosestGoalToCompletionForSection(section);
      if (challenge) return challenge;
    }
    return null;
  }

  readonly getChallengeWithClosestGoalToCompletionForSection = (
    section: PersonalGoalsSection,
  ): PersonalChallengeModel | null => {
    const open = this.goalSections
      .getActiveChallengesForSection(section)
      .flatMap(challenge =>
        challenge.progress
          .filter(goal => !goal.completed && !isClubGoalLocked(goal))
          .map(goal => ({ challenge, goal })),
      );
    const closest = open.reduce<(typeof open)[number] | undefined>(
      (best, each) => (best && best.goal.percentComplete >= each.goal.percentComplete ? best : each),
      undefined,
    );
    return closest?.challenge ?? null;
  };
}
