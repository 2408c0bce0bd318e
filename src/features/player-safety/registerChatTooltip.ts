/*
 * Ties a first-use popup to the chat's return and registers the board dialog that goes with it.
 * The popup asks the screen store whether it is due and which of two ways to show it, while the
 * dialog's readiness depends on the feature switch in the domain store. Registering only hands
 * over callbacks; the stores are read when those are called.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { boardDialogs, RNDialogName } from '@/features/board';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import { PopupEventsLocalConfig } from '@/ui/popups/first-use/PopupEventsLocalConfig';
import { popupContents, type ShowPopup } from '@/ui/popups/first-use/popupContents';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import type { ChatReenabledGameboardTooltipProps } from './dialogs/ChatReenabledGameboardTooltip';
import { PlayerSafetyTaxonomy } from './PlayerSafetyTaxonomy';

const { PlayerSafetyChatReenabledTooltip: kKey } = PopupContentKey;
const kDialog = RNDialogName.RNChatReenabledGameboardTooltip;

/**
 * Looked up at each call, so registering does not need the store yet.
 */
const screens = () => DependencyContainer.get(ScreenStoreTypes.PlayerSafety);

/** The board asks for it, and goes on at once where there is nothing to say. */
async function isTooltipReady(): Promise<boolean> {
  const { suspiciousPlayerChatBlockEnabled: isSwitchedOn } = DependencyContainer.get(DomainStoreTypes.PlayerSafety);
  const problem = 'Tried to display the tooltip when the suspicious player chat block feature is not enabled.';
  // The warning changes nothing in the answer, which is the switch's value either way.
  if (!isSwitchedOn) DependencyContainer.get(ServiceTypes.Logging).warn(kDialog, problem);
  return isSwitchedOn;
}

/** Tells players at the chat of their next board that they may write again. */
export function registerChatTooltip(): void {
  const atChatButton = PopupEventsLocalConfig.showGameboardPopup(kKey);
  const besideBoard = PopupEventsLocalConfig.showGameboardPopup(kKey, () =>
    screens().showChatReenabledTooltipForLandscapeTablet(),
  );
  // Tracks the view before choosing the place, so both ways are counted alike. The place is
  // decided at the moment of showing, not at registration.
  const show: ShowPopup = () => {
    PlayerSafetyTaxonomy.trackChatReenabledTooltipView();
    return screens().shouldShowChatReenabledTooltipThroughGameboard() ? atChatButton() : besideBoard();
  };
  popupContents.register({
    [kKey]: {
      group: PopupGroup.Owed,
      shouldShow: async () => screens().shouldShowChatReenabledTooltip,
      show: Object.assign(show, { debugIsGameboardPopup: true }),
    },
  });
  boardDialogs.register<ChatReenabledGameboardTooltipProps>({
    name: kDialog,
    // The component is fetched only when `load` is called; its props are imported above as a type,
    // which pulls in no code.
    load: () => import('./dialogs/ChatReenabledGameboardTooltip'),
    takes: ['positionableProps'],
    isReady: isTooltipReady,
    blockerType: BlockerType.None,
  });
}
