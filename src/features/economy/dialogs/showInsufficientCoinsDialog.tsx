import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import type { InsufficientCoinsDialogProps } from './InsufficientCoinsDialog';

/** For whatever costs more coins than the player has. */
export async function showInsufficientCoinsDialog(props: InsufficientCoinsDialogProps = {}) {
  const { InsufficientCoinsDialog } = await loadedWithTexts(import('./InsufficientCoinsDialog'));
  return DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <InsufficientCoinsDialog {...props} />);
}
