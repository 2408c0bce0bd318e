import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';

/** The server no longer knows the collection that is on screen. Leads back. */
export function showCollectionIsGone(): void {
  DependencyContainer.get(ServiceTypes.Navigation).navigateBack();
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title={loc('collection_is_gone_title')}
      message={loc('collection_is_gone_message')}
      buttonText={loc('dialog_ok')}
    />
  ));
}
