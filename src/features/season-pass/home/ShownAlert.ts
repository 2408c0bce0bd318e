import { compareStructural, observable, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, follow, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { SeasonPassHudAlertState as Alert } from '../models/SeasonPassHudState';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';

const screens = () => DependencyContainer.get(ScreenStoreTypes.SeasonPass);

/** Rewards come before goals: how long the first ribbon waits to know whether there are any. */
const kPatience = 5 * kSecondInMillis;

/** The server has said in this launch what the player has, or cannot be asked. */
const areRewardsKnown = (): boolean =>
  DependencyContainer.get(DomainStoreTypes.Economy).hasFetchedInventorySinceColdLaunch ||
  !DependencyContainer.get(DomainStoreTypes.Connectivity).isOnline;

/** Which ribbon the card wears. What changes behind another screen waits until the player is back. */
export class ShownAlert {
  /** The last one that has made its entrance. */
  @observable accessor alert: Alert = Alert.Default;
  /** Each is an entrance. */
  @observable accessor run = 0;
  @observable private accessor hasWaited = false;

  /** Answers how to end it. */
  readonly follow = (): (() => void) => {
    const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
    const timer = setTimeout(() => runInAction(() => (this.hasWaited = true)), kPatience);
    const dispose = follow(
      'SeasonPassHudCellAlerts.componentDidMount',
      () => ({
        alert: screens().hudAlertState,
        isHome: navigationService.isOnGameList && (this.hasWaited || areRewardsKnown()),
      }),
      ({ alert, isHome }) => {
        if (!isHome) return this.tryMarkNewGoalsSeen();
        if (alert !== this.alert) this.enter(alert);
        screens().hudAlerts.noteShown();
        SeasonPassTaxonomy.trackHudCellView(true, alert);
      },
      { equals: compareStructural },
    );
    return () => {
      clearTimeout(timer);
      dispose();
    };
  };

  /** The app is back. */
  readonly replay = (): void => {
    this.enter(screens().hudAlertState);
    screens().hudAlerts.noteShown();
  };

  private enter(alert: Alert): void {
    runInAction(() => {
      this.alert = alert;
      this.run += 1;
    });
  }

  /** The player has had them before their eyes, and now looks at something else. */
  readonly tryMarkNewGoalsSeen = (): void => {
    if (this.alert === Alert.NewGoals || this.alert === Alert.DailyGoalStreakMaintain) {
      screens().markSeenNewGoalsHudState();
    }
  };
}
