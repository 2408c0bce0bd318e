import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { scheduledPopups, ScheduledPopupLocalConfig } from '@/ui/popups/ScheduledPopupLocalConfig';

const screen = () => DependencyContainer.find(ScreenStoreTypes.Achievement);

/** `show` settles when the player has left: with them the level may be gone before any dialog comes. */
function popup(key: ScheduledPopup, shouldShow: () => boolean | Promise<boolean>, show: () => Promise<void>) {
  // No cap: the stores know what the player has seen.
  const config = ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
    key,
    config: { CanShowNextPopUp: true },
    shouldShow,
    show,
  });
  return { ...config, show };
}

/** The player may have seen it on another device. */
async function isStillDue(isDue: () => boolean | undefined): Promise<boolean> {
  if (!isDue()) return false;
  await DependencyContainer.get(DomainStoreTypes.RemoteStorage).knowsOtherDevices();
  return isDue() === true;
}

/** What players hear of their levels when they come home. */
export const registerLevelPopups = (): void =>
  scheduledPopups.register(
    popup(
      ScheduledPopup.AchievementLevelUp,
      () => isStillDue(() => screen()?.shouldShowLevelupDialog),
      async () => screen()?.celebrateNewLevel(),
    ),
    popup(
      ScheduledPopup.AchievementsLaunchFTUE,
      () => isStillDue(() => screen()?.isIntroductionDue),
      async () => screen()?.showAchievementLaunchFTUE(true),
    ),
  );
