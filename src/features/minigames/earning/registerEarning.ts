import { DependencyContainer, ScreenStoreTypes, UtilTypes } from '@/core/container';
import { boardData } from '@/features/board';
import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import { popupContents } from '@/ui/popups/first-use/popupContents';
import { PopupEventsLocalConfig } from '@/ui/popups/first-use/PopupEventsLocalConfig';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { GameboardMinigameEventsModel } from './GameboardMinigameEventsModel';

const screens = () => DependencyContainer.get(ScreenStoreTypes.MinigameEvents);

/** Points on the tiles of ordinary games. */
export function registerEarning(): void {
  DependencyContainer.bind(UtilTypes.GameboardMinigameEventsModel, GameboardMinigameEventsModel);
  boardData.register({
    minigameEventsModel: {
      value: () => DependencyContainer.get(UtilTypes.GameboardMinigameEventsModel).serializedModel,
      isWanted: () => DependencyContainer.get(ScreenStoreTypes.Gameboard).isAttachedToGameboard,
    },
  });
  const key = PopupContentKey.MinigameEventsGameboardFtue;
  popupContents.register({
    [key]: {
      group: PopupGroup.Owed,
      shouldShow: () => screens().whenBoardTipIsDue(),
      show: PopupEventsLocalConfig.showGameboardPopup(key, () => screens().handlePopupEventGameboardFTUETooltip()),
    },
  });
}
