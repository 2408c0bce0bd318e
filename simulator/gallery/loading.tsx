/*
 * Shows the states a screen passes through while its content is on the way, missing or broken. The
 * sample at the top is live: its buttons change either a local loading flag or the network state
 * of the simulated device, and the wrapped letter shows how the screen component answers. The
 * sections below it are drawn with fixed props, and their retry handlers are empty, so pressing
 * retry there changes nothing on this page.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import BrokenPage from '@/ui/errors/BrokenPage';
import { PageError } from '@/ui/errors/PageError';
import { LoadingPage } from '@/ui/loading/LoadingPage';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { Offline } from '@/ui/loading/Offline';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { Fonts, MainColors, NeutralColors } from '@/ui/theme/tokens';
import { simulatedDevice } from '../device/simulatedDevice';
import { Openers } from './frame/Openers';
import { State, States } from './frame/States';

const Letter = () => (
  <Text style={styles.letter}>
    Dear Maya, you have been away for so long that Otto has learnt to juggle. Come back and see, there is a game waiting
    for you.
  </Text>
);

/**
 * The values are both the button labels and what `take` compares against, so they must stay
 * distinct.
 */
const steps = {
  load: 'load',
  offline: 'lose the network',
  online: 'find it again',
};

/** A screen as features build them: it loads, stands in while there is no network and comes back. */
function Sample() {
  const [isLoading, setLoading] = useState(false);
  useEffect(() => {
    if (!isLoading) return undefined;
    // The third argument is handed to `setLoading`, so this calls `setLoading(false)` after 1.5
    // seconds. Pressing load again meanwhile leaves the flag true, so the effect does not run
    // again and the wait is not prolonged.
    const arrival = setTimeout(setLoading, 1500, false);
    // Without this the timer would outlive an unmounted sample.
    return () => clearTimeout(arrival);
  }, [isLoading]);
  const take = (step: string) => {
    // Any step other than load sets the network: "find it again" compares equal and gives `online:
    // true`, "lose the network" gives false.
    if (step === steps.load) setLoading(true);
    else simulatedDevice.change({ online: step === steps.online });
  };
  return (
    <>
      <Openers names={Object.values(steps)} onOpen={take} />
      <View style={[styles.screen, styles.high]}>
        <ScreenWithLoadingSpinner isLoading={isLoading}>
          <Letter />
        </ScreenWithLoadingSpinner>
      </View>
    </>
  );
}

export default function Loading() {
  return (
    <>
      <States title="A screen">
        <Sample />
      </States>
      <States title="In place of a page">
        <State name="it did not come">
          <View style={[styles.screen, styles.high]}>
            <PageError onRetry={() => {}} />
          </View>
        </State>
        <State name="it has failed">
          <View style={[styles.screen, styles.high]}>
            <BrokenPage onRetry={() => {}} />
          </View>
        </State>
      </States>
      <States title="Spinner">
        <State name="turning">
          <LoadingSpinner />
        </State>
        <State name="still">
          <LoadingSpinner animate={false} />
        </State>
      </States>
      <States title="Spinner" background={MainColors.headerBackground}>
        <LoadingSpinner />
      </States>
      <States title="Loading page">
        <View style={styles.screen}>
          <LoadingPage />
        </View>
      </States>
      <States title="Over a blurred screen">
        <View style={styles.screen}>
          <ScreenWithLoadingSpinner isLoading renderContentWhileLoading blurBackground>
            <Letter />
          </ScreenWithLoadingSpinner>
        </View>
      </States>
      <States title="Offline">
        <View style={[styles.screen, styles.high]}>
          <Offline />
        </View>
      </States>
    </>
  );
}

/**
 * `high` follows `screen` in the style arrays, so its 360 replaces the 190.
 */
const styles = StyleSheet.create({
  screen: { width: '100%', height: 190, borderRadius: 14, overflow: 'hidden' },
  high: { height: 360 },
  letter: { ...Fonts.body, padding: 16, color: NeutralColors.quillInk },
});
