import { compareStructural, observable, reaction, runInAction } from 'mobx';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { SeasonPassHudAlertState as Alert } from '../models/SeasonPassHudState';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';

const screens = () => DependencyContainer.get(ScreenStoreTypes.SeasonPass);

/** Which ribbon the card wears. What changes behind another screen waits until the player is back. */
export class ShownAlert {
  /** The last one that has made its entrance. */
  @observable accessor alert: Alert = Alert.Default;
  /** Each is an entrance. */
  @observable accessor run = 0;

  /** Answers how to end it. */
  readonly follow = (): (() => void) => {
    const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
    return reaction(
      () => ({ alert: screens().hudAlertState, isHome: navigationService.isOnGameList }),
      ({ alert, isHome }) => {
        this.tryMarkNewGoalsSeen();
        if (!isHome) return;
        if (alert !== this.alert) this.enter(alert);
        screens().hudAlerts.noteShown();
        SeasonPassTaxonomy.trackHudCellView(true, alert);
      },
      { name: 'SeasonPassHudCellAlerts.componentDidMount', equals: compareStructural, fireImmediately: true },
    );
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
