import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { GamePollSubType } from '@/features/games';
import type { UserModel } from '@/features/players';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { isRefusal } from '@/net/request/isRefusal';
import { showErrorDialog } from '@/ui/dialog/error/showErrorDialog';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { hasGoneOn } from '@/ui/loading/hasLeft';

/** Blocks the player and takes their games away, or says what has come of it. The dialog waits for the server. */
export async function blockPlayer(
  user: UserModel,
  dialog: ContentSurfacingController | undefined,
  shouldLeadHome: boolean,
): Promise<void> {
  const isSamePlayer = samePlayer();
  const isBlocked = await block(user);
  if (!isSamePlayer()) return;
  const hasLeft = hasGoneOn(dialog);
  if (!isBlocked) {
    // Whatever has closed the dialogs meanwhile must not close this one.
    await dialog?.dismiss();
    return isBlocked === false ? tellFailure(user) : void showErrorDialog({ loggingTag: 'blockPlayer' });
  }
  const { BlockUserDialog: pollSubType } = GamePollSubType;
  void DependencyContainer.get(DomainStoreTypes.Game).fetchGames({ pollSubType, forceRefresh: true });
  await dialog?.dismiss();
  if (!shouldLeadHome || hasLeft) return;
  await DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.GameList });
}

/** Answers whether the server has done it, or nothing where nobody knows. */
async function block(user: UserModel): Promise<boolean | undefined> {
  const playerSafetyStore = DependencyContainer.get(DomainStoreTypes.PlayerSafety);
  try {
    await playerSafetyStore.blockUser(user.id);
    return true;
  } catch (error) {
    DependencyContainer.get(ServiceTypes.Logging).warn('blockPlayer', error);
    if (isRefusal(error)) return false;
    // The answer alone may have got lost.
    return playerSafetyStore.findLostBlock(user);
  }
}

function tellFailure({ displayName }: UserModel): void {
  const title = sprintf(loc('player_safety_block_failed'), displayName);
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog title={title} message={loc('dialog_generic_message')} buttonText={loc('dialog_ok')} />
  ));
}
