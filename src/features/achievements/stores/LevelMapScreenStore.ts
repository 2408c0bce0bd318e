import { computed } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ExplainedNumberValueFactory } from '@/core/explained/ExplainedNumberValueFactory';
import { ExplainedValue } from '@/core/explained/ExplainedValue';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { AchievementTaxonomy } from '../AchievementTaxonomy';

const kNotStarted = new ExplainedValue(0, 'LevelMapScreenStore not initialized');

/** The ways to achievements and levels, and what is new there. */
export class LevelMapScreenStore extends InjectableBase {
  /** How the map of levels is drawn. Without it there is none. */
  readonly flavor: { readonly enableMap: boolean } | null = null;

  constructor(
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly achievementScreenStore = inject(ScreenStoreTypes.Achievement),
  ) {
    super(ScreenStoreTypes.LevelMap);
    this.awaitDependenciesAndInit();
  }

  readonly handlePressOpenList = (): void => {
    const level = this.userStore.loggedInUser?.level;
    this.achievementScreenStore.resetFilter();
    void this.navigationService.navigate({ routeName: NavigationRouteName.AchievementList });
    AchievementTaxonomy.trackProfileListClicked(level);
    AchievementTaxonomy.trackAchievementListViewedWithFilter(level, this.achievementScreenStore.selectedCategory);
  };

  @computed get viewListBadgeCount(): ExplainedValue<number> {
    if (!this.initialized) return kNotStarted;
    const sum = new ExplainedNumberValueFactory();
    sum.addValue({ value: this.economyStore.unclaimedAchievements.length, explanation: 'Unclaimed achievements' });
    sum.addValue({
      value: Number(this.achievementScreenStore.shouldBadgeForRecentUpdateOrAuth),
      explanation: 'Achievement List unseen since last Achievements update or auth',
    });
    return sum.create();
  }

  /** Nothing leads to rewards of levels while there is no map. */
  readonly viewMapBadgeCount = new ExplainedValue(0, 'There is no level map');
}

declare module '@/core/container/Token' {
  interface Bound {
    LevelMapScreenStore: LevelMapScreenStore;
  }
}
