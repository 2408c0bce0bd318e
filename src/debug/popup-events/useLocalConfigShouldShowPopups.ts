/*
 * Keeps in state the popups that getPopupsToShow resolves for the list given at mount. The result
 * is empty until then, so waiting looks the same as nothing wanted, and a later change of the list
 * is not asked about.
 */
import { useState } from 'react';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import type { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import { PopupEventsLocalConfig } from '@/ui/popups/first-use/PopupEventsLocalConfig';

/** Asks the features once which of their popups they want now. */
export function useLocalConfigShouldShowPopups(popups: readonly PopupContentKey[]): readonly PopupContentKey[] {
  const [wanted, setWanted] = useState<readonly PopupContentKey[]>([]);
  useMountEffect(() => {
    void PopupEventsLocalConfig.getPopupsToShow(popups, false).then(setWanted);
  });
  return wanted;
}
