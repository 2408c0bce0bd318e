import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { defaultDeepLinkParameters } from '@/shell/links/vocabulary/DeepLinkParameters';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { whenListed } from '@/ui/popups/whenTold';
import '../texts/collectionTexts';

/** Opens the collection that a link names, without a name the newest one, and the inventory where there is none. */
export async function followCollectionLink({ info }: Pick<DeepLinkInfo, 'info'>): Promise<void> {
  const store = DependencyContainer.get(DomainStoreTypes.Collections);
  const connectivityStore = DependencyContainer.get(DomainStoreTypes.Connectivity);
  await store.whenInitialized;
  if (!store.enabled) {
    DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
      <StandardDialog
        title={loc('dialog_error')}
        message={loc('collection_deeplink_unavailable')}
        buttonText={loc('dialog_ok')}
        forceFlow
      />
    ));
    return;
  }
  const id = Number(info.qv_collection_id ?? Number.NaN);
  const find = () => (Number.isNaN(id) ? store.collectionsToDisplay[0] : store.getCollectionById(String(id)));
  // A named one may be here already; which one is the newest only the server knows.
  const isThere = () =>
    find() !== undefined && (!Number.isNaN(id) || store.changes.isKnown || !connectivityStore.isOnline);
  if (!(await whenListed(store.changes, isThere))) return;
  const collection = find();
  if (collection?.hasStarted) {
    await DependencyContainer.get(ScreenStoreTypes.Collections).displayCollection(collection);
    return;
  }
  await DependencyContainer.get(ScreenStoreTypes.DeepLink).handleParameters({
    ...defaultDeepLinkParameters(),
    qv_action: DeepLinkAction.Navigate,
    qv_screen: DeepLinkScreen.ProfileInventory,
  });
}
