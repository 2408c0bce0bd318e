/*
 * Starts the run along the path and says its text when told to. On mounting, the step emits
 * StartNuxAllRewardsFlow and stays empty; once ShowNuxAllRewardsTooltip arrives, a card with the
 * text and its button fades in.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { FadeInView } from '@/ui/animation/fadeViews';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { layout, NeutralColors, radii, ShadowStyles } from '@/ui/theme/tokens';
import { TourStep, TourText } from '@/ui/tour/TourStep';
import './texts/tourTexts';

/** The path runs by below, from the first level to the last one. */
export function AllRewardsStep() {
  // The listener below is declared ahead of the effect that emits. Effects of a component run in
  // that order, so keep it: an answer sent during the emit itself would otherwise find nobody
  // listening.
  const events = DependencyContainer.get(ServiceTypes.EventEmitter);
  // Nothing sets it back, so a second event changes nothing.
  const [isThere, setThere] = useState(false);
  useEventListener(AppEvents.ShowNuxAllRewardsTooltip, () => setThere(true));
  useMountEffect(() => events.emit(AppEvents.StartNuxAllRewardsFlow));
  return (
    <TourStep>
      <View style={[styles.place, DeviceInfoService.usesTabletUI() && styles.column]}>
        {isThere && (
          <FadeInView style={styles.card}>
            <TourText text={loc('season_pass_nux_all_rewards')} buttonText={loc('season_pass_nux_go_on')} />
          </FadeInView>
        )}
      </View>
    </TourStep>
  );
}

/**
 * With box-none the place itself takes no presses, while the card in it still does.
 */
const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 20, pointerEvents: 'box-none' },
  /** Of the path. */
  column: { alignSelf: 'flex-end', width: layout.kTabletSecondaryScreenWidth, maxWidth: '100%' },
  card: {
    ...ShadowStyles.tooltip,
    width: '100%',
    maxWidth: 300,
    padding: 16,
    borderRadius: radii.card,
    backgroundColor: NeutralColors.white,
  },
});
