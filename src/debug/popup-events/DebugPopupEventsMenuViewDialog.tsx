import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import type { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import type { PopupTriggerKey } from '@/ui/popups/first-use/PopupTriggerKey';
import { DebugPopupEventsContext } from './DebugPopupEventsContext';
import { DebugPopupEventsPopupsSectionView } from './DebugPopupEventsPopupsView';
import { DebugPopupEventsTriggersSectionView } from './DebugPopupEventsTriggersView';
import { useGameboardShouldShowPopups } from './useGameboardShouldShowPopups';
import { useLocalConfigShouldShowPopups } from './useLocalConfigShouldShowPopups';

/** Why each first-use popup would show now, or would not. */
export const DebugPopupEventsMenuViewDialog = () => {
  const { isOnGameboard } = DependencyContainer.get(ServiceTypes.Navigation);
  return (
    <StandardDialog
      title="Popup Events Debug Dialog"
      middleContent={<DebugPopupEventsMenuView isOnGameboard={isOnGameboard} />}
    />
  );
};

export const DebugPopupEventsMenuView = observer(({ isOnGameboard }: { isOnGameboard: boolean }) => {
  const { allPopupKeys, debugPopupTriggers } = DependencyContainer.get(DomainStoreTypes.PopupEvents);
  const triggers = [...debugPopupTriggers.keys()];
  const popups = allPopupKeys as readonly PopupContentKey[];
  const [selectedTrigger, onTriggerSelected] = useState<PopupTriggerKey | undefined>(triggers[0]);
  const [selectedPopup, onPopupSelected] = useState<PopupContentKey>();
  const context = {
    currentTime: TimeUtils.serverNow(kSecondInMillis),
    triggers,
    popups,
    rnShouldShowPopups: useLocalConfigShouldShowPopups(popups),
    gameboardShouldShowPopupsStatus: useGameboardShouldShowPopups(popups, isOnGameboard),
    onTriggerSelected,
    onPopupSelected,
  };
  return (
    <DebugPopupEventsContext value={context}>
      <DebugPopupEventsTriggersSectionView selectedTrigger={selectedTrigger} />
      <DebugPopupEventsPopupsSectionView selectedPopup={selectedPopup} />
    </DebugPopupEventsContext>
  );
});
