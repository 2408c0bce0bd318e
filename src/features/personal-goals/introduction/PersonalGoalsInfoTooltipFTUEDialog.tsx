import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { radii } from '@/ui/theme/tokens';
import { SpotlightStep } from '@/ui/tour/SpotlightStep';
import { useGoOn } from '@/ui/tour/TourStep';
import { PersonalGoalsGoalCell } from '../cells/PersonalGoalsGoalCell';
import { PersonalGoalsSection } from '../models/PersonalGoalsSection';
import './texts/introductionTexts';

/** The step of the season's tour that shows a goal. One that is reached is claimed here, and that leads on. */
const PersonalGoalsInfoTooltipFTUEDialog = observer(function PersonalGoalsInfoTooltipFTUEDialog() {
  const store = DependencyContainer.get(ScreenStoreTypes.PersonalGoals);
  const events = DependencyContainer.get(ServiceTypes.EventEmitter);
  const goOn = useGoOn();
  const [target] = useState(() => store.nextGoalFTUE);
  const [isReached] = useState(target?.personalGoalModel.completed === true);
  useMountEffect(() => {
    if (target) events.emit(AppEvents.PglScrollToSectionRequest, PersonalGoalsSection.DailyGoals);
    else goOn();
  });
  useEventListener(AppEvents.HideNuxGoalsItemDialog, () => {
    // The tour waits until its keys have landed.
    DependencyContainer.find(ScreenStoreTypes.SeasonPass)?.markNuxGoalsItemDialogShown(true);
    goOn();
  });
  if (!target) return null;
  return (
    <SpotlightStep
      request={refCallback => events.emitWithType(AppEvents.PglItemCellRefRequest, { refCallback })}
      text={loc(isReached ? 'season_pass_nux_goals_item_claim' : 'season_pass_nux_goals_item_no_claim')}
      buttonText={isReached ? undefined : loc('season_pass_nux_next')}
    >
      {() => (
        <View pointerEvents={isReached ? 'auto' : 'none'} style={styles.goal}>
          <PersonalGoalsGoalCell challenge={target.personalChallengeModel} goal={target.personalGoalModel} />
        </View>
      )}
    </SpotlightStep>
  );
});
export default PersonalGoalsInfoTooltipFTUEDialog;

const styles = StyleSheet.create({ goal: { borderRadius: radii.card, overflow: 'hidden' } });
