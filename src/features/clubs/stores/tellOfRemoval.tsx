import { when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { PopupGroup } from '@/ui/popups/PopupGroup';

const kKey = 'RemovedFromGuild';

/** The club that the player has to be told of. A move on the board is not disturbed. Observable. */
export function findRemoval(): string | null {
  const isOnBoard = DependencyContainer.get(ServiceTypes.Navigation).currentRoute === NavigationRouteName.Gameboard;
  return isOnBoard ? null : DependencyContainer.get(DomainStoreTypes.Guilds).removedFromGuildName;
}

/** Tells players once that their club goes on without them. They may have left on another device, and may join another there. */
export function tellOfRemoval(name: string | null): void {
  if (!name) return;
  const show = async () => {
    const guildsStore = DependencyContainer.get(DomainStoreTypes.Guilds);
    // Before its turn it may have been queued once more.
    if (guildsStore.removedFromGuildName !== name) return;
    guildsStore.setRemovedFromGuild(null);
    const dialog = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
      <StandardDialog
        title={sprintf(loc('guilds_removed_title'), name)}
        message={loc('guilds_removed_message')}
        buttonText={loc('guilds_removed_button')}
        onPress={() => void DependencyContainer.get(ScreenStoreTypes.Guilds).showDiscover()}
      />
    ));
    const stop = when(
      () => guildsStore.hasCurrentGuild,
      () => void dialog.dismiss(),
    );
    await dialog.whenDismissed;
    stop();
  };
  DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
    group: PopupGroup.Owed,
    uniqueKey: kKey,
    show,
    endsWithShow: true,
  });
}
