import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { type HostInstance, Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { motionTiming } from '@/ui/animation/easings';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { TouchableScale } from '@/ui/controls/TouchableScale';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, semantic } from '@/ui/theme/tokens';
import { EnergyFeatureTaxonomy } from '../EnergyTaxonomy';
import { EnergyColors } from '../featureColours';
import { EnergyType } from '../models/EnergyType';
import { type Place, TicketFlight, type TicketFlightHandle } from '../refill/TicketFlight';
import '../texts/energyTexts';
import { QuickPlayEventsEnergyTimeRemainingComponent } from './QuickPlayEventsEnergyTimeRemainingComponent';

const kType = EnergyType.QuickPlayEvent;

/** Tickets leave the meter for what they pay. */
export interface EnergySpentEvent {
  readonly cost: number;
  /** In the window: where they land. */
  readonly iconPosition: Place;
  readonly onAnimationStopped?: () => unknown;
}

/** The player's tickets for quick play, the next one growing, and a way to more. */
export default observer(function QuickPlayEnergyMeter() {
  const energyStore = DependencyContainer.get(DomainStoreTypes.Energy);
  const energyUIStore = DependencyContainer.get(ScreenStoreTypes.Energy);
  const tickets = useRef<HostInstance>(null);
  const flight = useRef<TicketFlightHandle>(null);
  useEventListener(
    AppEvents.QuickPlayEnergySpent,
    async ({ cost, iconPosition, onAnimationStopped }: EnergySpentEvent) => {
      // Where the way cannot be measured, the game begins all the same.
      await flight.current?.fly(tickets.current, iconPosition, cost).catch(() => {});
      onAnimationStopped?.();
    },
  );
  const isFull = energyStore.isEnergyFull(kType);
  /** On narrow screens the tickets are smaller. */
  const [room, setRoom] = useState(Infinity);
  const scale = Math.min(1, room / (kTicket.width * energyStore.maxEnergy(kType) || room));
  return (
    <View style={styles.meter}>
      <View
        ref={tickets}
        collapsable={false}
        onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}
        style={styles.room}
      >
        <View style={[styles.tickets, { transform: [{ scale }] }]}>
          {energyStore.isEnergyOverTheCap(kType) ? <ManyTickets /> : <TicketPlaces />}
        </View>
      </View>
      <View style={styles.time}>
        {!isFull && (
          <FittingText numberOfLines={1} style={styles.label}>
            {loc('energy_next_in')}
          </FittingText>
        )}
        <QuickPlayEventsEnergyTimeRemainingComponent styles={styles.countdown} />
      </View>
      <TouchableScale
        accessibilityLabel={loc('lrm3_get_energy_title')}
        hitSlop={6}
        onPress={() =>
          energyUIStore.showGetEnergyDialog({ energyType: kType, taxonomyFrom: EnergyFeatureTaxonomy.ticketScreen })
        }
      >
        <Image source={Images.button_coin_add_off} style={styles.plus} />
      </TouchableScale>
      <TicketFlight ref={flight} image={Images.qpe_icon_ticket_small} />
    </View>
  );
});

const ManyTickets = observer(() => (
  <>
    <Image source={Images.qpe_icon_ticket_small} style={styles.ticket} />
    <Text style={styles.count}>x{DependencyContainer.get(DomainStoreTypes.Energy).energy(kType)}</Text>
  </>
));

/** A place for each ticket of a full set. */
const TicketPlaces = observer(() => {
  const energyStore = DependencyContainer.get(DomainStoreTypes.Energy);
  const balance = energyStore.energy(kType);
  return Array.from({ length: energyStore.maxEnergy(kType) }, (_, place) => {
    if (place === balance) return <GrowingTicket key={`growing ${place}`} />;
    if (place > balance) return <Image key={place} source={Images.qpe_icon_ticket_small} style={styles.missing} />;
    return (
      <ZoomInView key={`held ${place}`} animationConfig={motionTiming('badgePop')}>
        <Image source={Images.qpe_icon_ticket_small} style={styles.ticket} />
      </ZoomInView>
    );
  });
});

/** Fills from the left as its time passes. */
const GrowingTicket = observer(() => {
  const model = DependencyContainer.get(DomainStoreTypes.Energy).energyModel(kType);
  const { nextRegenerationTime = 0, regenerationRate = 1 } = model ?? {};
  const remaining = (nextRegenerationTime - TimeUtils.serverNow(kMinuteInMillis)) / (regenerationRate || 1);
  const share = Math.min(1, Math.max(0, 1 - remaining));
  return (
    <View>
      <Image source={Images.qpe_icon_ticket_small} style={styles.missing} />
      <View style={[styles.grown, { width: kTicket.width * share }]}>
        <Image source={Images.qpe_icon_ticket_small} style={styles.ticket} />
      </View>
    </View>
  );
});

const kTicket = { width: 42, height: 35 };

const styles = StyleSheet.create({
  meter: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingLeft: 8,
    paddingRight: 6,
    gap: 9,
    borderRadius: 20,
    backgroundColor: EnergyColors.meterGround,
  },
  room: { flex: 1 },
  tickets: { flexDirection: 'row', alignItems: 'center', transformOrigin: 'left' },
  ticket: { ...kTicket, marginRight: -1 },
  missing: { ...kTicket, marginRight: -1, tintColor: NeutralColors.white, opacity: 0.2 },
  grown: { position: 'absolute', top: 0, left: 0, height: kTicket.height, overflow: 'hidden', opacity: 0.85 },
  count: { marginLeft: 4, fontFamily: FontNames.museo700, fontSize: 18, color: NeutralColors.white },
  time: { alignItems: 'flex-end', maxWidth: 88 },
  label: { fontFamily: FontNames.museo500, fontSize: 13, color: semantic.quietTextOnVelvet },
  countdown: { fontFamily: FontNames.museo700, fontSize: 17 },
  plus: { width: 34, height: 35 },
});

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [AppEvents.QuickPlayEnergySpent]: [spent: EnergySpentEvent];
  }
}
