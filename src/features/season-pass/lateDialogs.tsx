import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import type { SeasonPassUnsupportedVersionUpdateDialogContext as UpdateContext } from './models/UpdateDialogContext';

const dialogUIStore = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

/** The season that runs needs a newer app. */
export async function showUnsupportedVersionDialog(context: UpdateContext): Promise<void> {
  const { default: Dialog } = await loadedWithTexts(import('./home/SeasonPassUnsupportedVersionUpdateDialog'));
  dialogUIStore().show(() => <Dialog context={context} />);
}

/** For developers alone: callers ask `supportsDebugMenu` first. */
export async function showDebugDialog(): Promise<void> {
  const { SeasonPassDebugDialog } = await import('./debug/SeasonPassDebugDialog');
  dialogUIStore().show(() => <SeasonPassDebugDialog />);
}
