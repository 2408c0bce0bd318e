import { observer } from 'mobx-react-lite';
import { type RefObject, useState } from 'react';
import { Animated, type HostInstance, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { loc } from '@/core/text/loc';
import { LocUtils } from '@/core/text/LocUtils';
import { between } from '@/ui/animation/between';
import { TouchableScale } from '@/ui/controls/TouchableScale';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { HexOpacity, isLightColour, shadeColor } from '@/ui/theme/colourHelpers';
import { FontNames, layout, NeutralColors } from '@/ui/theme/tokens';
import { MinigameEventsFabColors } from '../../featureColours';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { EventTypeImageName } from '../../models/minigameNames';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import { FromSourceTaxonomy } from '../../taxonomy/words';
import { EventPicture } from '../EventPicture';
import { StageColors } from '../featureColours';
import '../texts/minigameEventTexts';
import { fabStateOf, MinigameEventsFabState } from './fabState';
import { hudPlace } from './hudPlace';
import { HudPulse } from './HudPulse';

interface MinigameEventsHudButtonProps {
  style?: StyleProp<ViewStyle>;
  /** In place of the way into the event. */
  onPress?: () => unknown;
}

const trackHud = (event: MinigameEvent, kingdom: string) =>
  MinigameEventsTaxonomy.trackEventHUD(
    event.eventType,
    kingdom,
    event.eventStateForTaxonomy,
    event.resourceAmount,
    event.eventIdAndStageForTaxonomy,
  );

/** The way into an event, over the list's lower end. */
export default observer(function MinigameEventsHudButton(props: MinigameEventsHudButtonProps) {
  const store = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const [pulse] = useState(() => new HudPulse(store));
  useMountEffect(pulse.follow);
  const event = store.hudButtonMinigameEvent;
  // The tour shows a button of its own.
  if (!event || store.showingHudFTUE) return null;
  return <HudButton key={event.challengeId} {...props} event={event} pulse={pulse} place={hudPlace} />;
});

interface HudButtonProps extends MinigameEventsHudButtonProps {
  event: MinigameEvent;
  pulse: HudPulse;
  place?: RefObject<HostInstance | null>;
}

export const HudButton = observer(function HudButton({ event, onPress, place, pulse, style }: HudButtonProps) {
  const store = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const { mainColor, mainColorGradient } = event.themeConfig;
  useMountEffect(() => trackHud(event, Taxonomy.view));
  const press = () => {
    pulse.stop();
    if (event.isEndingSoon) store.changeEventData(event.challengeId, { hasPressedFabEndingSoon: true });
    trackHud(event, Taxonomy.click);
    if (onPress) onPress();
    else void store.showMinigameEvents(event, FromSourceTaxonomy.fab);
  };
  const ring = {
    backgroundColor: mainColor + HexOpacity(0.2),
    opacity: between(pulse.fade, 1, 0),
    transform: [{ scale: between(pulse.fade, 0.8, 2) }],
  };
  const back = { boxShadow: `0 5px 0 ${shadeColor(mainColorGradient.end, -40)}, 0 8px 10px rgba(0,0,0,0.3)` };
  return (
    <View ref={place} collapsable={false} style={[styles.place, style]}>
      <Animated.View style={[styles.ring, ring]} />
      <Animated.View style={{ transform: [{ scale: pulse.bounce }] }}>
        <TouchableScale
          accessibilityRole="button"
          accessibilityLabel={event.localizedThemeName || store.eventDescription(event.eventType)}
          scale={0.8}
          onPress={press}
          style={styles.button}
        >
          <Gradient colors={[mainColorGradient.start, mainColorGradient.end]} style={[styles.face, back]}>
            <EventPicture
              source={store.getMinigameEventTypeImageSource(event.eventType, EventTypeImageName.logo)}
              style={styles.logo}
            />
          </Gradient>
          <Band event={event} />
        </TouchableScale>
      </Animated.View>
    </View>
  );
});

const { ActiveTimer, Complete, EndingSoon, EndingSoonTimer } = MinigameEventsFabState;

/** Says how the event stands. */
const Band = observer(function Band({ event }: { event: MinigameEvent }) {
  const { minigameEventData } = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const state = fabStateOf(event, minigameEventData.get(event.challengeId));
  const isEnding = state !== Complete && event.isEndingSoon;
  const colour = isEnding ? MinigameEventsFabColors.endingSoon : event.themeConfig.mainColor;
  const backgroundColor = state === Complete ? MinigameEventsFabColors.complete : colour;
  const light = isLightColour(backgroundColor) ? NeutralColors.quillInk : NeutralColors.white;
  return (
    <View style={[styles.band, { backgroundColor }]}>
      <FittingText
        numberOfLines={1}
        maxFontSizeMultiplier={1}
        style={[styles.label, { color: state === Complete ? StageColors.doneText : light }]}
      >
        {labelOf(state, event)}
      </FittingText>
    </View>
  );
});

function labelOf(state: MinigameEventsFabState, event: MinigameEvent): string {
  if (state === Complete) return loc('minigame_events_fab_complete');
  if (state === EndingSoon) return loc('minigame_events_fab_ending_soon');
  if (state === ActiveTimer || state === EndingSoonTimer) return LocUtils.getStringFromTimeInterval(event.timeLeft);
  return loc('minigame_events_fab_play_now');
}

const { size } = layout.fab;
const kBand = { height: 20, over: 9 };

const styles = StyleSheet.create({
  place: { width: size, height: size },
  ring: { ...StyleSheet.absoluteFill, borderRadius: size / 2, pointerEvents: 'none' },
  button: { width: size, height: size },
  face: { width: size, height: size, alignItems: 'center', borderRadius: size / 2 },
  logo: { width: 46, height: 39, marginTop: 4 },
  band: {
    position: 'absolute',
    right: -kBand.over,
    bottom: -4,
    left: -kBand.over,
    alignItems: 'center',
    justifyContent: 'center',
    height: kBand.height,
    paddingHorizontal: 5,
    borderWidth: 1.5,
    borderRadius: kBand.height / 2,
    borderColor: NeutralColors.white,
  },
  label: { fontFamily: FontNames.museo700, fontSize: 13, lineHeight: 16, textAlign: 'center' },
});
