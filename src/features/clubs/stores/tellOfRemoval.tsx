import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';

const kKey = 'RemovedFromGuild';

/** Tells players once that their club goes on without them. They may have left on another device. */
export function tellOfRemoval(name: string | null): void {
  if (!name) return;
  const show = () => {
    DependencyContainer.get(DomainStoreTypes.Guilds).setRemovedFromGuild(null);
    DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
      <StandardDialog
        title={sprintf(loc('guilds_removed_title'), name)}
        message={loc('guilds_removed_message')}
        buttonText={loc('guilds_removed_button')}
        onPress={() =>
          void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.Guilds })
        }
      />
    ));
  };
  DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({ uniqueKey: kKey, show });
}
