import { StyleSheet } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import type { TourTabsProps } from '@/features/season-pass';
import { PressArea } from '@/ui/controls/PressArea';
import { AnimatedFTUEHand } from '@/ui/tour/AnimatedFTUEHand';
import { SpotlightStep } from '@/ui/tour/SpotlightStep';
import { useGoOn } from '@/ui/tour/TourStep';
import './texts/introductionTexts';

/** The steps of the season's tour that show its two tabs: first what goals are for, then the way to the path. */
export default function PersonalGoalsIntroTooltipFTUEDialog({ isPathNext, tabs }: TourTabsProps) {
  const events = DependencyContainer.get(ServiceTypes.EventEmitter);
  const goOn = useGoOn();
  return (
    <SpotlightStep
      request={refCallback => events.emitWithType(AppEvents.PglSliderButtonsRefRequest, { refCallback })}
      text={loc(isPathNext ? 'season_pass_nux_path_tab' : 'season_pass_nux_goals_tab')}
      buttonText={loc(isPathNext ? 'season_pass_nux_show_me' : 'season_pass_nux_next')}
      pointAt={isPathNext ? 0.75 : 0.25}
      isUnexpected={!isPathNext}
    >
      {({ width }) => (
        <PressArea onPress={goOn}>
          <>{tabs}</>
          {isPathNext && <AnimatedFTUEHand autoPlay size={kHand} style={[styles.hand, { left: 0.7 * width }]} />}
        </PressArea>
      )}
    </SpotlightStep>
  );
}

const kHand = 44;

const styles = StyleSheet.create({ hand: { position: 'absolute', top: 18 } });
