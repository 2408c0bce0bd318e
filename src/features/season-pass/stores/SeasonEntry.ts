import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { PersonalGoalsSeasonPassTab } from '../models/PersonalGoalsSeasonPassTab';

/** What the list of goals brings into view: goals know what that is. */
interface GoalTarget {
  readonly scrollToGoal?: object | undefined;
  readonly scrollToSection?: string | undefined;
}

/** What the path brings into view. A product stands for the level that gives it. */
interface PathTarget {
  readonly scrollToLevel?: number | undefined;
  readonly scrollToCoinProduct?: string | undefined;
}

/** What the screen is asked for. Each request names all of it: the navigator keeps what it leaves out. */
export interface SeasonScreenTarget {
  readonly initialTab: PersonalGoalsSeasonPassTab;
  readonly scrollToGoal: object | undefined;
  readonly scrollToSection: string | undefined;
  /** From 0. */
  readonly scrollToSeasonPassLevel: number | undefined;
}

/** The ways to the screen that goals and the season share. None is open without a season that this app can show. */
export class SeasonEntry {
  constructor(
    private readonly seasonPassStore = inject(DomainStoreTypes.SeasonPass),
    private readonly navigationService = inject(ServiceTypes.Navigation),
  ) {}

  /** `source` says where the player comes from, as analytics name it. */
  readonly showScreenWithPersonalGoalsTab = (options?: GoalTarget, source?: string): Promise<void> =>
    this.open(source, {
      initialTab: PersonalGoalsSeasonPassTab.Goals,
      scrollToGoal: options?.scrollToGoal,
      scrollToSection: options?.scrollToSection,
      scrollToSeasonPassLevel: undefined,
    });

  readonly showScreenWithSeasonPassTab = (options?: PathTarget, source?: string): Promise<void> =>
    this.open(source, {
      initialTab: PersonalGoalsSeasonPassTab.SeasonPass,
      scrollToGoal: undefined,
      scrollToSection: undefined,
      scrollToSeasonPassLevel: options && this.levelOf(options),
    });

  private levelOf({ scrollToCoinProduct, scrollToLevel = 0 }: PathTarget): number | undefined {
    if (!scrollToCoinProduct) return scrollToLevel;
    return this.seasonPassStore.findLevelRewardWithCoinProduct(scrollToCoinProduct)?.level;
  }

  private async open(source: string | undefined, params: SeasonScreenTarget): Promise<void> {
    if (!this.seasonPassStore.runningSeason || !this.seasonPassStore.isMinimumVersionSupported()) return;
    await this.navigationService.navigate({
      routeName: NavigationRouteName.TabbedPersonalGoalsSeasonPassScreen,
      params,
    });
    const turns = DependencyContainer.find(ScreenStoreTypes.SeasonPass)?.turns;
    if (turns?.shouldShowSeasonStart) await turns.showSeasonStartDialog(false, source);
  }
}
