/*
 * Shows a picker of the context's triggers and, once one is selected, what that trigger would
 * bring: its popups in priority order, its cooldown criteria and a button that resets its last
 * trigger time. The selection is not held here. It arrives as a prop, and a new choice leaves
 * through onTriggerSelected, as a pressed popup leaves through onPopupSelected. The colours come
 * from the combined statuses of useDebugPopupShowStatusValues, and the countdown is measured from
 * the context's currentTime rather than from the clock.
 */
import { observer } from 'mobx-react-lite';
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { useDebugForceUpdate } from '@/ui/hooks/useDebugForceUpdate';
import { kDefaultPopupTriggerConfig } from '@/ui/popups/first-use/builtInConfigs';
import type { PopupTriggerKey } from '@/ui/popups/first-use/PopupTriggerKey';
import { getConditionColor, getConfigSourceText, invalidConditionText, validConditionText } from './conditions';
import { DebugPopupEventsDebugMenuActionsCell, DebugPopupEventsMenuHorizontalMapCell } from './DebugPopupEventsCells';
import { DebugPopupEventsContext } from './DebugPopupEventsContext';
import { DebugPopupEventsViewSection } from './DebugPopupEventsViewSection';
import { getPopupEventsActionHandler } from './getPopupEventsActionHandler';
import { useDebugPopupShowStatusValues } from './useDebugPopupShowStatusValues';

/** Choose a moment and see what it would bring. */
export const DebugPopupEventsTriggersSectionView = ({ selectedTrigger }: { selectedTrigger?: PopupTriggerKey }) => {
  const { triggers, onTriggerSelected } = useContext(DebugPopupEventsContext);
  return (
    <DebugPopupEventsViewSection
      title={`TRIGGERS (${triggers.length})`}
      pickerProps={{ options: triggers, selectedOption: selectedTrigger, onOptionSelected: onTriggerSelected }}
    >
      {selectedTrigger && <DebugPopupEventsTriggersView trigger={selectedTrigger} />}
    </DebugPopupEventsViewSection>
  );
};

export const DebugPopupEventsTriggersView = observer(({ trigger }: { trigger: PopupTriggerKey }) => {
  const { currentTime, onPopupSelected } = useContext(DebugPopupEventsContext);
  const popupEventsStore = DependencyContainer.get(DomainStoreTypes.PopupEvents);
  const popupEventsUIStore = DependencyContainer.get(ScreenStoreTypes.PopupEvents);
  const update = useDebugForceUpdate();
  // The identity of this object matters: below it is compared by reference with
  // kDefaultPopupTriggerConfig, so a copy with equal values would not be labelled as the default.
  const config = popupEventsStore.getConfigForTrigger(trigger);
  const statuses = useDebugPopupShowStatusValues(config.popupPriority, trigger);
  const lastTime = popupEventsUIStore.debugGetLastTriggerTime(trigger);
  // With a cooldown of 600000 ms and a last trigger 240000 ms before currentTime, 360000 ms are
  // left. The text is computed in every case but shown only when canTrigger refuses.
  const remaining = TimeUtils.getCountdownTimeText(config.cooldownMillis - (currentTime - lastTime));

  const criteria = {
    'config source': getConfigSourceText(
      config === kDefaultPopupTriggerConfig,
      popupEventsStore.debugPopupTriggersSource,
    ),
    cooldown: `${config.cooldownMins} mins`,
    'last trigger time': lastTime === 0 ? 'never triggered' : new Date(lastTime).toLocaleString(),
    'can trigger?': config.canTrigger(lastTime) ? validConditionText : `${invalidConditionText}(${remaining})`,
  };
  // The order of popupPriority is kept, so the buttons read in the order of priority. The statuses
  // were asked for this same list, so each popup has an entry in the map.
  const priority = config.popupPriority.map(popup => {
    const color = getConditionColor(statuses.get(popup)?.overallStatus);
    const look = { underlayColor: color, titleStyle: { color }, style: { borderColor: color } };
    return { title: popup, onPress: () => onPopupSelected(popup), actionProps: look };
  });
  // The handler calls update after its outcome dialog has been put up, so that this view renders
  // again and reads the new last trigger time.
  const reset = getPopupEventsActionHandler(
    () => popupEventsUIStore.debugResetLastTriggerTime(trigger),
    `last trigger time has been reset for ${trigger}`,
    update,
  );
  return (
    <View>
      <DebugPopupEventsDebugMenuActionsCell title="Popup Priority" actions={priority} />
      <DebugPopupEventsMenuHorizontalMapCell title="Trigger Criteria" data={new Map(Object.entries(criteria))} />
      <CapsuleButton title="Reset last trigger time" onPress={reset} style={styles.reset} />
    </View>
  );
});

const styles = StyleSheet.create({ reset: { position: 'relative', alignSelf: 'center', marginTop: 10 } });
