import { when } from 'mobx';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { DynamicPopupRequest } from '@/ui/popups/IPopupStore';

const { Collections, PersonalGoalsScreen, TabbedPersonalGoalsSeasonPassScreen } = NavigationRouteName;
const calmRoutes: readonly unknown[] = [Collections, PersonalGoalsScreen, TabbedPersonalGoalsSeasonPassScreen];

/** What follows from the dialog that has just closed is over by then. */
const kUntilSettled = 2 * kSecondInMillis;

interface Follow extends Pick<DynamicPopupRequest, 'group' | 'force' | 'uniqueKey'> {
  readonly show: () => Promise<unknown>;
}

/**
 * Shows what follows something that the player has done a moment ago, when its turn comes among the popups. A player who
 * is on a board by then sees it at home. Settles when it is over, and never for a player who has gone.
 */
export async function showInTurn({ group, force = false, uniqueKey, show }: Follow): Promise<void> {
  const navigation = DependencyContainer.get(ServiceTypes.Navigation);
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const isSamePlayer = samePlayer();
  const popupStore = DependencyContainer.get(ScreenStoreTypes.Popup);
  const isCalm = () =>
    !dialogUIStore.isShowingDialog &&
    (navigation.isOnGameList || navigation.isOnHomeScreen() || calmRoutes.includes(navigation.currentRoute));
  // The first goal of a day is celebrated, and then pays once more.
  while (!isCalm() && isSamePlayer()) {
    await when(isCalm);
    await TimeUtils.sleep(kUntilSettled);
  }
  // News that is too much for today comes with the next coins.
  if (!isSamePlayer() || !popupStore.mayInterrupt(group)) return;
  await new Promise<void>(resolve =>
    popupStore.queueDynamicPopup({
      group,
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
