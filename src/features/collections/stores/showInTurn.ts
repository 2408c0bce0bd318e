import { when } from 'mobx';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

const { Collections, PersonalGoalsScreen, TabbedPersonalGoalsSeasonPassScreen } = NavigationRouteName;
const calmRoutes: readonly unknown[] = [Collections, PersonalGoalsScreen, TabbedPersonalGoalsSeasonPassScreen];

/**
 * Shows what follows something that the player has done a moment ago, when its turn comes among the popups. Whoever plays
 * by then sees it when they are home. Settles when it is over, and never for a player who has gone.
 */
export async function showInTurn(uniqueKey: string, show: () => Promise<unknown>, force = false): Promise<void> {
  const navigation = DependencyContainer.get(ServiceTypes.Navigation);
  const isSamePlayer = DependencyContainer.get(ServiceTypes.LocalStorage).samePlayer();
  const isCalm = () =>
    navigation.isOnGameList || navigation.isOnHomeScreen() || calmRoutes.includes(navigation.currentRoute);
  await when(isCalm);
  if (!isSamePlayer()) return;
  await new Promise<void>(resolve =>
    DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
      uniqueKey,
      force,
      endsWithShow: true,
      show: async () => {
        try {
          if (isSamePlayer()) await show();
        } finally {
          resolve();
        }
      },
    }),
  );
}
