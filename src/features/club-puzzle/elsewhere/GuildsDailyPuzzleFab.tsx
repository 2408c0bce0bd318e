/*
 * Draws the round-ended button that opens the puzzle and makes it pulse by way of an event. The
 * wrapper is given the event's key, and pulse sends that event to start or stop the animation. The
 * focus effect starts it once interactions are over and stops it when the screen loses focus, so
 * the animation follows the screen and the state of the puzzle.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect } from 'react';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { PulseAnimationWrapper } from '@/ui/controls/PulseAnimationWrapper';
import { InteractionManager } from '@/ui/platform/InteractionManager';
import { FabColors } from '../featureColours';
import { isRolloverDue } from '../neighbours';
import { GuildsDailyPuzzleTaxonomy as taxonomy } from '../taxonomy/GuildsDailyPuzzleTaxonomy';
import '../texts/puzzleTexts';

/**
 * Half of it is the corner radius of both the button and the pulse, 23 here, which gives them
 * fully round ends.
 */
const kHeight = 46;
const { PulsingAnimationGuildDailyPuzzleFabOnFocus: kPulse } = AppEvents;

/**
 * The event sent here and the wrapper's eventKey must be the same, or the button would not react.
 */
const pulse = (shouldStartAnimation: boolean) =>
  DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(kPulse, { shouldStartAnimation });

/** Opens the puzzle from the club's chat. It pulses while there is something to guess. */
export default observer(function GuildsDailyPuzzleFab() {
  const { hasPuzzleExpired, isEnabled, isPuzzleComplete } = DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle);
  const uiStore = DependencyContainer.get(ScreenStoreTypes.GuildsDailyPuzzle);
  // A finished puzzle whose time is up counts as waiting again. Enabled, complete and not expired
  // gives false; once it expires the same puzzle gives true.
  const isWaiting = isEnabled && (!isPuzzleComplete || hasPuzzleExpired);
  useFocusEffect(
    useCallback(() => {
      // useCallback keeps the effect from running again on every render. When isWaiting changes
      // while the screen has focus, the effect is cleaned up and run anew, so finishing the puzzle
      // ends the pulse.
      const cancel = InteractionManager.runAfterInteractions(() => {
        pulse(isWaiting);
        // The results of the week come first.
        if (!isRolloverDue()) uiStore.markActivityBadgeSeen(true);
      });
      return () => {
        // Cancelling comes first: if the screen loses focus before interactions end, a start still
        // pending would otherwise fire after the stop below.
        cancel();
        pulse(false);
      };
    }, [isWaiting, uiStore]),
  );
  useEffect(() => () => pulse(false), []);
  // The return stands after the hooks, since React needs the same hooks to run on every render.
  if (!isEnabled) return null;
  const press = () => {
    taxonomy.trackHubFabClick();
    return uiStore.navigateToPuzzle();
  };
  return (
    <PulseAnimationWrapper eventKey={kPulse} pulseColor={FabColors.pulse} borderRadius={kHeight / 2}>
      <BetterTouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={loc('guilds_daily_puzzle_header_title')}
        activeOpacity={1}
        onPress={press}
      >
        <Piece face={FabColors.face} back={FabColors.back} depth={4} radius={kHeight / 2} style={styles.button}>
          <Image source={Images.logo_clubsdailypuzzle_horizontal_small} resizeMode="contain" style={styles.logo} />
        </Piece>
      </BetterTouchableOpacity>
    </PulseAnimationWrapper>
  );
});

const styles = StyleSheet.create({
  button: { height: kHeight, paddingHorizontal: 0 },
  logo: { width: 59, height: 36, marginHorizontal: 10 },
});
