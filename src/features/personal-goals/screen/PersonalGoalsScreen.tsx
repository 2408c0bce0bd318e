/*
 * Puts the folding header above the list of goals and joins them by one animated scroll value,
 * created here and passed to both. The header and the list's wrapper use the same interpolation,
 * so they rise together and no gap opens between them. The header stands outside the loading
 * spinner and is there while the list is still awaited. Once all is done, a stamp is laid over the
 * list after a pause.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Animated, StatusBar, StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { BelowTabletBanner } from '@/shell/headers/BelowTabletBanner';
import { Gradient } from '@/ui/layout/Gradient';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { ScreenBackground } from '@/ui/layout/ScreenBackground';
import { PglColors } from '../featureColours';
import type { GoalTarget } from '../neighbours';
import { PersonalGoalsList } from '../list/PersonalGoalsList';
import { foldedBy, kExpandingHeaderOutputRange } from './headerFold';
import { PersonalGoalsCompleteStamp } from './PersonalGoalsCompleteStamp';
import { kHeaderOverhang, PersonalGoalsHeader } from './PersonalGoalsHeader';
import './texts/goalScreenTexts';

/** The player's goals while no season runs. */
export default observer(function PersonalGoalsScreen() {
  const { told } = DependencyContainer.get(DomainStoreTypes.PersonalGoals);
  // Has to stay the same value for the screen's whole life, since the header and the list build
  // their interpolations from it only once.
  const [scrollPosition] = useState(() => new Animated.Value(0));
  return (
    <BelowTabletBanner name={NavigationRouteName.PersonalGoalsScreen}>
      <StatusBar barStyle="light-content" />
      <ScreenBackground style={styles.screen}>
        <PersonalGoalsHeader scrollPosition={scrollPosition} />
        <ScreenWithLoadingSpinner name={NavigationRouteName.PersonalGoalsScreen} isLoading={told.isListAwaited}>
          <Gradient colors={ground} style={StyleSheet.absoluteFill} />
          <Goals scrollPosition={scrollPosition} />
        </ScreenWithLoadingSpinner>
      </ScreenBackground>
    </BelowTabletBanner>
  );
});

const Goals = observer(function Goals({ scrollPosition }: { scrollPosition: Animated.Value }) {
  const isComplete = useIsComplete();
  // Without route params both scroll targets are undefined.
  const target = useRoute().params as GoalTarget | undefined;
  // Scrolled by 88 or more, the wrapper has risen by 44, just as the header has.
  const [lift] = useState(() => ({ transform: [{ translateY: foldedBy(scrollPosition) }] }));
  return (
    <>
      <Animated.View style={[styles.list, lift]}>
        <PersonalGoalsList
          scrollToGoal={target?.scrollToGoal}
          scrollToSection={target?.scrollToSection}
          scrollPosition={scrollPosition}
          topInset={kHeaderOverhang}
          isComplete={isComplete}
        />
      </Animated.View>
      {isComplete && <PersonalGoalsCompleteStamp />}
    </>
  );
});

/** Milliseconds: after the last claim its keys fly, and its row folds. */
const kUntilStamp = 1600;

/** Whether nothing is left to do, also not to watch. */
function useIsComplete(): boolean {
  const { areAllActiveChallengesComplete: isDone } = DependencyContainer.get(ScreenStoreTypes.PersonalGoals);
  // Starts as isDone, so a screen opened with everything done shows the stamp at once; the pause
  // is only for goals finished while it is open.
  const [isComplete, setComplete] = useState(isDone);
  useEffect(() => {
    // If the last goal is done at 0 and a new one arrives at 1000, the cleanup stops the timer and
    // no stamp appears. The branch without a delay resets the state, so that the next completion
    // waits its 1600 again.
    const timer = setTimeout(() => setComplete(isDone), isDone ? kUntilStamp : 0);
    return () => clearTimeout(timer);
  }, [isDone]);
  // isDone is checked here too, so the stamp goes in the very render in which a goal turns up,
  // before the timer has reset the state.
  return isDone && isComplete;
}

const ground = [PglColors.mainScreenGradientStart, PglColors.mainScreenGradientEnd];

const styles = StyleSheet.create({
  screen: { overflow: 'hidden', backgroundColor: PglColors.mainScreenGradientStart },
  /** It reaches below the screen by as much as it can rise. */
  list: { position: 'absolute', top: 0, right: 0, bottom: -kExpandingHeaderOutputRange, left: 0 },
});
