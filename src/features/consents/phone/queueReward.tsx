import { when } from 'mobx';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { findBoard } from '@/ui/popups/boardMoments';
import { PopupGroup } from '@/ui/popups/PopupGroup';

function isAtHome(): boolean {
  const isOnList = DependencyContainer.get(ServiceTypes.Navigation).currentRoute === NavigationRouteName.GameList;
  // On tablets the list stays beside the board.
  const isPlaying = findBoard()?.attachedGameId !== undefined;
  return isOnList && !isPlaying;
}

/** The coins have come, later than the player had hoped. They are told on home, when nothing else is before them. */
export async function queueReward(coinsGranted: number): Promise<void> {
  const isSamePlayer = samePlayer();
  await when(() => isAtHome() || !isSamePlayer());
  if (!isSamePlayer()) return;
  DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
    group: PopupGroup.Owed,
    uniqueKey: 'PhoneCollectionReward',
    endsWithShow: true,
    show: async () => {
      const { PhoneCollectionRewardOverlay } = await loadedWithTexts(import('./PhoneCollectionRewardOverlay'));
      if (!isSamePlayer()) return;
      const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
      await dialogUIStore.show(() => <PhoneCollectionRewardOverlay coinsGranted={coinsGranted} />).whenDismissed;
    },
  });
}
