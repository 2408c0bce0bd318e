import { observer } from 'mobx-react-lite';
import { type Ref, type RefObject, useRef, useState } from 'react';
import { type HostInstance, StyleSheet } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { HighlightText } from '@/ui/controls/HighlightText';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { DialogHeaderBackdrop } from '@/ui/dialog/standard/DialogHeaderBackdrop';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { EnergyColors } from '../featureColours';
import LargeTicket, { kLargeTicket } from '../controls/LargeTicket';
import { smallTicketImage } from '../controls/ticketImages';
import { useEnergyCountdown } from '../controls/useEnergyCountdown';
import { EnergyType } from '../models/EnergyType';
import { EnergyRefill, type EnergyRefillRequest, EnergyRefillState, EnergyRefillType } from '../refill/EnergyRefill';
import { RefillOffers } from '../refill/RefillOffers';
import { TicketFlight, type TicketFlightHandle } from '../refill/TicketFlight';
import '../texts/energyTexts';

const { Filled, Refill, Refilling } = EnergyRefillState;

export interface GetEnergyDialogProps extends Partial<EnergyRefillRequest> {
  /** The player wanted to play and could not. */
  lowOnTickets?: boolean;
}

/** Brings more tickets. Its result is true when there are enough and the player wants to play, else false. */
export const GetEnergyDialog = observer(({ lowOnTickets = false, ...request }: GetEnergyDialogProps) => {
  const dialogController = useDialogController();
  const { refill, flight, largeTicket, ticketRefs } = useRefill(request);
  const { isSoloSeries, refillState } = refill;
  const isFilled = refillState === Filled;
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName="GetEnergyDialog"
      // After a refill for the solo series the only way on is to play.
      forceFlow={(refillState === Refilling && !refill.isSlow) || (isFilled && isSoloSeries)}
      onClosePress={() => refill.trackClose()}
      inventoryBarType={InventoryBarType.CoinsOnly}
      topOverflowContent={<TicketCount refill={refill} ticketRef={largeTicket} />}
      topOverflowContentHeight={kLargeTicket.height}
      title={titleOf(refill, lowOnTickets)}
      message={<Message refill={refill} />}
      headerSectionOverrides={{
        ...(isSoloSeries && soloSeriesHeader),
        messageProps,
        style: isFilled ? styles.headerAboveButton : styles.header,
      }}
      middleContent={!isFilled && <RefillOffers refill={refill} ticketRefs={ticketRefs} />}
      middleContentStyle={styles.offers}
      buttonText={isFilled && loc('lrm3_quick_play_event_get_energy_lets_play')}
      onPress={isFilled ? () => dialogController?.setResult(true) : null}
      extraAbsoluteContent={<TicketFlight ref={flight} image={smallTicketImage(refill.request.energyType)} />}
    />
  );
});
export default GetEnergyDialog;

/** The board may name any kind, or none. */
const kindOf = (type: unknown): EnergyType =>
  Object.values(EnergyType).find(known => known === type) ?? EnergyType.SoloSeriesEnergy;

function useRefill({ energyType, ...request }: Partial<EnergyRefillRequest>) {
  const dialogController = useDialogController();
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const flight = useRef<TicketFlightHandle>(null);
  const largeTicket = useRef<HostInstance>(null);
  const ticketRefs: Readonly<Record<EnergyRefillType, RefObject<HostInstance | null>>> = {
    [EnergyRefillType.Coins]: useRef<HostInstance>(null),
    [EnergyRefillType.WatchToEarnSoloChallenge]: useRef<HostInstance>(null),
  };
  const [refill] = useState(() => new EnergyRefill({ ...request, energyType: kindOf(energyType) }));
  useMountEffect(() => {
    // Holds however the dialog is closed.
    dialogController?.setResult(false);
    const isUp = () => dialogController?.isActive ?? true;
    return refill.begin({
      isUp,
      fly: async (type, count) => {
        const onLanded = () => refill.countLanded();
        // Where the way cannot be measured, the tickets are there all the same.
        await flight.current?.fly(ticketRefs[type].current, largeTicket.current, count, onLanded).catch(() => {});
      },
      fail: async () => {
        if (!isUp()) return;
        await dialogController?.dismiss();
        dialogUIStore.show(() => <ErrorDialog loggingTag="GetEnergyDialog" />);
      },
    });
  });
  return { refill, flight, largeTicket, ticketRefs };
}

function titleOf({ lastRefillType, refillState }: EnergyRefill, isLow: boolean): string {
  const isBought = lastRefillType === EnergyRefillType.Coins;
  if (refillState === Refill) return loc(isLow ? 'lrm3_get_energy_low_title' : 'lrm3_get_energy_title');
  if (refillState === Filled) return loc(isBought ? 'lrm3_get_energy_refilled_title' : 'lrm3_get_energy_added_title');
  return loc(isBought ? 'lrm3_get_energy_refilling_title' : 'lrm3_get_energy_adding_title');
}

/** Apart from the dialog, so that a second that passes draws this line alone. */
const Message = observer(({ refill: { refillState, request, shownBalance } }: { refill: EnergyRefill }) => {
  const countdown = useEnergyCountdown(request.energyType);
  // Keeps the line's height.
  if (refillState === Refilling) return '\u00A0';
  if (refillState === Refill && countdown) {
    return <HighlightText>{sprintf(loc('lrm3_get_energy_next_free'), countdown)}</HighlightText>;
  }
  if (refillState === Filled) return loc('lrm3_quick_play_event_get_energy_have_fun');
  return sprintf(loc('lrm3_quick_play_events_get_energy_you_have', { count: shownBalance }), shownBalance);
});

/** How many there are. */
const TicketCount = observer(({ refill, ticketRef }: { refill: EnergyRefill; ticketRef: Ref<HostInstance> }) => (
  <LargeTicket ticketRef={ticketRef} energyType={refill.request.energyType} count={refill.shownBalance} />
));

const messageProps = { style: { fontSize: 17 } };
const soloSeriesHeader = { backdrop: <DialogHeaderBackdrop colors={EnergyColors.soloSeriesHeader} /> };
const header = { marginTop: -kLargeTicket.height / 2, paddingTop: kLargeTicket.height / 2 + 12, paddingBottom: 24 };

const styles = StyleSheet.create({
  header,
  headerAboveButton: { ...header, marginBottom: 25 },
  /** Down to the lower edge of the card, where the buttons would stand. */
  offers: { marginBottom: -25 },
});
