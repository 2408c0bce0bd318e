import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { isTurnOfDevice } from '@/core/remote-storage/DeviceTurns';
import { SoloChallengeFeatureTaxonomy } from '@/features/solo-challenge';
import { loadedAtHome } from '@/ui/popups/loadedAtHome';
import { PopupSurfacingEvent } from '@/ui/popups/PopupSurfacingEvent';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { ScheduledPopupLocalConfig, scheduledPopups } from '@/ui/popups/ScheduledPopupLocalConfig';
import type { SeasonTurns } from './SeasonTurns';

const onHome = { screens: ['GameList'] } as const;
const surfacingRequirements = {
  [PopupSurfacingEvent.ColdLaunch]: onHome,
  [PopupSurfacingEvent.WarmLaunch]: onHome,
  [PopupSurfacingEvent.NavigateToGameList]: onHome,
  [PopupSurfacingEvent.SeasonPassRollover]: onHome,
};

const turns = () => DependencyContainer.find(ScreenStoreTypes.SeasonPass)?.turns;

interface TurnPopup {
  readonly key: ScheduledPopup;
  readonly isDue: (turns: SeasonTurns) => boolean;
  /** As far as this device knows. */
  readonly mayBeDue?: (turns: SeasonTurns) => boolean;
  readonly show: (turns: SeasonTurns) => Promise<unknown>;
}

/** Shows as often as it is due, which the season knows itself. It may come to nothing, and is over when `show` is. */
function popup({ isDue, key, mayBeDue = isDue, show }: TurnPopup) {
  const asked = (question: TurnPopup['isDue']) => {
    const store = turns();
    return store !== undefined && question(store);
  };
  const open = async () => {
    if (!asked(isDue) || !(await isTurnOfDevice(key))) return;
    // Then this device knows what another one has told by now.
    if (asked(isDue) && (await loadedAtHome(import('./turnDialogs')))) await show(turns()!);
  };
  const config = ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
    key,
    config: { CanShowNextPopUp: true },
    surfacingRequirements,
    shouldShow: async () => {
      if (!asked(mayBeDue)) return false;
      // Another device may have told of it.
      const isShared = await DependencyContainer.get(DomainStoreTypes.RemoteStorage).knowsOtherDevices();
      return isShared && asked(isDue);
    },
    show: open,
  });
  return { ...config, show: open };
}

const showStart = (store: SeasonTurns) =>
  store.showSeasonStartDialog(true, SoloChallengeFeatureTaxonomy.gamesListAutoPop);

/** Home tells of a season's end, of the next one's start, and of its last days. */
export function registerTurnPopups(): void {
  scheduledPopups.register(
    popup({
      key: ScheduledPopup.SeasonPassSeasonEnd,
      isDue: ({ shouldShowSeasonEnd }) => shouldShowSeasonEnd,
      show: store => store.showSeasonEndDialog(),
    }),
    popup({
      key: ScheduledPopup.SeasonPassSeasonStart,
      mayBeDue: ({ isStartUnseen }) => isStartUnseen,
      isDue: ({ shouldShowSeasonStart }) => shouldShowSeasonStart,
      show: showStart,
    }),
    popup({
      key: ScheduledPopup.SeasonPassRepopPurchase,
      isDue: ({ shouldRepopPurchaseDialog }) => shouldRepopPurchaseDialog,
      show: showStart,
    }),
    popup({
      key: ScheduledPopup.SeasonPassSeasonEndingSoon,
      isDue: ({ shouldShowSeasonEndingSoon }) => shouldShowSeasonEndingSoon,
      show: store => store.showSeasonEndingSoonDialog(),
    }),
  );
}
