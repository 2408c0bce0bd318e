import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { TimeUtils } from '@/core/time/TimeUtils';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import type { GuildsDailyPuzzleUIStore } from './GuildsDailyPuzzleUIStore';

const kKey = 'GuildsDailyPuzzleIntro';

/** Tells members of the puzzle who have not found it by themselves, on home. */
export class PuzzleIntro {
  private isQueued = false;

  constructor(private readonly store: GuildsDailyPuzzleUIStore) {}

  forgetPlayer(): void {
    this.isQueued = false;
  }

  /** Observable. */
  readonly isDue = (): boolean => {
    const { canShowIntroDialog, enableIntroDialogAt, hasSeenIntroMainFTUE, hasSeenOneClickJoinDialog } = this.store;
    if (!canShowIntroDialog || hasSeenIntroMainFTUE || hasSeenOneClickJoinDialog) return false;
    const isTime = enableIntroDialogAt === null || TimeUtils.timeUntil(enableIntroDialogAt) === 0;
    const { currentRoute } = DependencyContainer.get(ServiceTypes.Navigation);
    const { canAsk } = DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle);
    return isTime && canAsk && currentRoute === NavigationRouteName.GameList;
  };

  readonly queue = (): void => {
    const popupStore = DependencyContainer.get(ScreenStoreTypes.Popup);
    if (!popupStore.mayInterrupt(PopupGroup.News)) {
      // An introduction that waited in the queue has been dropped, too.
      this.isQueued = false;
      return;
    }
    if (this.isQueued) return;
    this.isQueued = true;
    const isSamePlayer = samePlayer();
    const show = async () => {
      await DependencyContainer.find(DomainStoreTypes.RemoteStorage)?.knowsOtherDevices();
      if (!isSamePlayer()) return;
      this.isQueued = false;
      // By then the player may have gone elsewhere, or have been told on another device.
      if (this.isDue()) await this.store.showOneClickJoinDialog(true);
    };
    popupStore.queueDynamicPopup({ uniqueKey: kKey, group: PopupGroup.News, show, endsWithShow: true });
  };
}
