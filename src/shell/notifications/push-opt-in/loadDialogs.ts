import { loadedWithTexts } from '@/core/text/translations';

/** Few launches show any of them. */
export async function loadDialogs() {
  const [{ IncentivizedNotificationDialog }, { showCongratulations }] = await loadedWithTexts(
    Promise.all([import('./dialogs/IncentivizedNotificationDialog'), import('./dialogs/showCongratulations')]),
  );
  return { IncentivizedNotificationDialog, showCongratulations };
}
