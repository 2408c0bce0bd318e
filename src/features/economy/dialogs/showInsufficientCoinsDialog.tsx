import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';

/** For whatever costs more coins than the player has. The message says what the coins were for. */
export async function showInsufficientCoinsDialog(message?: string) {
  const { InsufficientCoinsDialog } = await loadedWithTexts(import('./InsufficientCoinsDialog'));
  return DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <InsufficientCoinsDialog message={message} />);
}
