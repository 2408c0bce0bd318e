import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { loc } from '@/core/text/loc';
import type { RNDeepLinkBridge } from '@/shell/links/RNDeepLinkBridge';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import type { GameModel } from '../../models/GameModel';
import '../texts/createGameTexts';

/** Leads the player away from a game that is gone, as after its opponent was blocked on another device, and says so. */
export async function leaveGoneGame({ opponent }: GameModel): Promise<void> {
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  void dialogUIStore.dismissAll();
  // The board's screen goes with the native board. On a tablet that may show another game, beside the chat of this one.
  if (!DependencyContainer.get(ScreenStoreTypes.Gameboard).attachedGameType) {
    await nativeModule<RNDeepLinkBridge>('RNDeepLinkBridge')?.dismissGameBoard?.();
  }
  if (!navigationService.isOnGameboard) navigationService.navigateToRoot();
  if (isExplained(opponent?.id)) return;
  dialogUIStore.show(() => (
    <StandardDialog
      title={loc('game_is_gone_title')}
      message={loc('game_is_gone_message')}
      buttonText={loc('dialog_ok')}
    />
  ));
}

/** Home tells of players whose accounts were closed, and whoever blocks somebody here knows what that means. */
const isExplained = (opponentId = 0): boolean =>
  DependencyContainer.get(DomainStoreTypes.Game).bannedOpponents?.includes(opponentId) ||
  DependencyContainer.find(DomainStoreTypes.PlayerSafety)?.hasBlockedHere(opponentId) ||
  false;
