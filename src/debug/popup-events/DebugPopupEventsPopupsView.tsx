import { observer } from 'mobx-react-lite';
import { useContext } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { useDebugForceUpdate } from '@/ui/hooks/useDebugForceUpdate';
import type { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import type { PopupTriggerKey } from '@/ui/popups/first-use/PopupTriggerKey';
import { neverShown } from '@/ui/popups/first-use/ShownPopup';
import { debugMenuStyles } from '../menu/debugMenuStyles';
import { getConditionColor } from './conditions';
import { DebugPopupEventsDebugMenuActionsCell, DebugPopupEventsMenuHorizontalMapCell } from './DebugPopupEventsCells';
import { DebugPopupEventsContext } from './DebugPopupEventsContext';
import { DebugPopupEventsViewSection } from './DebugPopupEventsViewSection';
import { getPopupEventsActionHandler } from './getPopupEventsActionHandler';
import { areAllMet, criteriaOf } from './popupCriteria';
import { useDebugPopupShowStatusValues } from './useDebugPopupShowStatusValues';

/** Choose a popup and see what decides whether it shows. */
export const DebugPopupEventsPopupsSectionView = ({ selectedPopup }: { selectedPopup?: PopupContentKey }) => {
  const { popups, triggers, onPopupSelected } = useContext(DebugPopupEventsContext);
  const { debugPopupTriggers } = DependencyContainer.get(DomainStoreTypes.PopupEvents);
  const triggersForSelectedPopup = triggers.filter(
    trigger => selectedPopup && debugPopupTriggers.get(trigger)?.popupPriority.includes(selectedPopup),
  );
  return (
    <DebugPopupEventsViewSection
      title={`POPUPS (${popups.length})`}
      pickerProps={{ options: popups, selectedOption: selectedPopup, onOptionSelected: onPopupSelected }}
    >
      {selectedPopup && (
        <DebugPopupEventsPopupsView popup={selectedPopup} triggersForSelectedPopup={triggersForSelectedPopup} />
      )}
    </DebugPopupEventsViewSection>
  );
};

interface PopupsViewProps {
  popup: PopupContentKey;
  triggersForSelectedPopup: readonly PopupTriggerKey[];
}

export const DebugPopupEventsPopupsView = observer(({ popup, triggersForSelectedPopup }: PopupsViewProps) => {
  const { currentTime, onTriggerSelected } = useContext(DebugPopupEventsContext);
  const popupEventsStore = DependencyContainer.get(DomainStoreTypes.PopupEvents);
  const popupEventsUIStore = DependencyContainer.get(ScreenStoreTypes.PopupEvents);
  const update = useDebugForceUpdate();
  const criteria = criteriaOf({
    popup,
    config: popupEventsStore.getConfigForContent(popup),
    shown: popupEventsUIStore.debugGetShownPopupForKey(popup),
    now: currentTime,
    triggers: triggersForSelectedPopup,
    status: useDebugPopupShowStatusValues([popup]).get(popup),
  });
  const isMet = areAllMet(criteria);
  const reset = getPopupEventsActionHandler(
    () => popupEventsUIStore.debugSetShownPopupForKey(popup, neverShown),
    `showings have been reset for ${popup}`,
    update,
  );
  return (
    <View>
      <Text style={[debugMenuStyles.cellHeadingText, { color: getConditionColor(isMet ? 'valid' : 'invalid') }]}>
        {isMet ? 'All criteria pass' : 'Some criteria do not pass'}
      </Text>
      {criteria.map(([title, data]) => (
        <DebugPopupEventsMenuHorizontalMapCell key={title} title={title} data={new Map(Object.entries(data))} />
      ))}
      {triggersForSelectedPopup.length > 0 && (
        <DebugPopupEventsDebugMenuActionsCell
          title="Triggers"
          actions={triggersForSelectedPopup.map(title => ({ title, onPress: () => onTriggerSelected(title) }))}
        />
      )}
      <CapsuleButton title="Reset showings" onPress={reset} style={styles.reset} />
    </View>
  );
});

const styles = StyleSheet.create({ reset: { position: 'relative', alignSelf: 'center', marginTop: 10 } });
