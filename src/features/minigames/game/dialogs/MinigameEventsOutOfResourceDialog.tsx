/*
 * Offers to fill the resource meter for coins and plays the purchase out: the meter fills, icons
 * fly to the balance, and only then does the new amount appear. A small state machine in
 * useFilling drives the texts, the buttons and what is locked meanwhile. It reaches the meter and
 * the balance through refs, and each animation is awaited before the next step. The dialog's
 * result is set once the purchase succeeds, while the last button either opens the event or closes
 * the dialogs. Where asked to, it also offers other games that earn the resource.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { type HostInstance, StyleSheet, Text, View } from 'react-native';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Doobers, type DoobersHandle } from '@/ui/rewards/Doobers';
import type { Point } from '@/ui/rewards/flightPath';
import { AccentColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { EventGood } from '../../earning/meter/EventGood';
import {
  MinigameEventsProgressBar,
  type MinigameEventsProgressBarHandle,
} from '../../earning/meter/MinigameEventsProgressBar';
import { openClassicGame } from '../../event/stores/waysToEarn';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import type { MinigameOutOfResourcesNavigationSource } from '../../taxonomy/words';
import { resourceNameOf } from './resourceNameOf';

interface MinigameEventsOutOfResourceDialogProps {
  minigameEvent: MinigameEvent;
  navigationSource: MinigameOutOfResourcesNavigationSource;
  /** The player is at the event already. Otherwise the last button leads there. */
  preventNavigation?: boolean;
  /** Offers games in which tiles carry points. */
  showEarnMethods?: boolean;
}

/**
 * Fill leads to Filling once the player can pay. Filling leads to Filled after the animations, or
 * back to Fill if the purchase returns false. Nothing leads out of Filled but closing the dialog.
 */
export const OutOfResourceDialogState = { Fill: 'fill', Filling: 'filling', Filled: 'filled' } as const;
export type OutOfResourceDialogState = (typeof OutOfResourceDialogState)[keyof typeof OutOfResourceDialogState];
const { Fill, Filled, Filling } = OutOfResourceDialogState;

const kIcon = 35;
/**
 * The icons set out 1.3 times as large as kIcon.
 */
const kStartScale = 1.3;
/** From the meter's end. */
const kFlightStart = { x: 189, y: 16 };

/** No flips are left: the meter can be filled for coins. Its result is true once that has been done. */
export const MinigameEventsOutOfResourceDialog = observer(function MinigameEventsOutOfResourceDialog(
  props: MinigameEventsOutOfResourceDialogProps,
) {
  const { minigameEvent: event, navigationSource, preventNavigation, showEarnMethods } = props;
  const events = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
  const screens = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const price = events.getDooberBuythroughCost(event);
  const name = resourceNameOf(event);

  // Runs once on mount, so the price and amount reported are those the player saw first, not those
  // after a purchase.
  useMountEffect(() => {
    const { eventIdAndStageForTaxonomy: stage, eventType } = event;
    MinigameEventsTaxonomy.trackBuythroughDialog(
      Taxonomy.view,
      price,
      event.resourceAmount,
      stage,
      navigationSource,
      eventType,
    );
    if (preventNavigation) MinigameEventsTaxonomy.trackOutOfResourceDialogView(eventType);
  });

  const { dialogState, fill, flight, meter, resourceAmount } = useFilling(event, price, navigationSource);
  // Serves the button in the Filled state only; before that, the same button calls fill.
  const goOn = () => {
    if (!preventNavigation) return void screens.showMinigameEvents(event, navigationSource);
    // The suggestions over the board may have led here: they go, too.
    void DependencyContainer.get(ScreenStoreTypes.Dialog).dismissAll();
  };
  const buttons = {
    [Fill]: <PriceLabel text={loc('minigame_events_oor_cta_fill')} price={price} />,
    [Filling]: loc('minigame_events_oor_cta_filling'),
    [Filled]: loc('minigame_events_oor_cta_ready'),
  };
  // Until the meter is filled, a press must leave the dialog open, since the store may open
  // instead or the animations have yet to play. Once filled, the meter and the other ways to earn
  // are taken away.
  const isFilled = dialogState === Filled;
  return (
    <StandardDialog
      debugBreadcrumbName="MinigameEventsOutOfResourceDialog"
      inventoryBarType={InventoryBarType.CoinsOnly}
      forceFlow={dialogState === Filling}
      title={isFilled ? loc('minigame_events_oor_title_filled') : sprintf(loc('minigame_events_oor_title'), name)}
      message={
        isFilled
          ? sprintf(loc('minigame_events_oor_description_filled'), name)
          : sprintf(loc('minigame_events_oor_description'), events.getResourceEarnedConfig(), name)
      }
      middleContent={
        <View style={styles.middle}>
          <Balance event={event} amount={resourceAmount} flight={flight} />
          {!isFilled && (
            <View style={[styles.meter, !showEarnMethods && styles.lastMeter]}>
              <MinigameEventsProgressBar ref={meter} challengeId={event.challengeId} useSound />
            </View>
          )}
          {showEarnMethods && !isFilled && <EarnMethods event={event} isDisabled={dialogState === Filling} />}
        </View>
      }
      buttonText={buttons[dialogState]}
      buttonProps={{ keepOpenOnPress: !isFilled, disabled: dialogState === Filling }}
      onPress={isFilled ? goOn : fill}
    />
  );
});

/** The player pays, the meter fills, and what it holds flies to the flips. */
function useFilling(event: MinigameEvent, price: number, source: MinigameOutOfResourcesNavigationSource) {
  const controller = useDialogController();
  const [dialogState, setDialogState] = useState<OutOfResourceDialogState>(Fill);
  // A copy of the amount, not the live value. The purchase may change event.resourceAmount at
  // once, but the number shown must wait until the icons have landed, when fill copies it again.
  const [resourceAmount, setResourceAmount] = useState(event.resourceAmount);
  const flight = useRef<FlightHandle>(null);
  const meter = useRef<MinigameEventsProgressBarHandle>(null);
  const fill = async () => {
    // A second press while the purchase runs, or after it, must not pay again.
    if (dialogState !== Fill) return;
    // A balance equal to the price is enough: with a price of 100, 100 coins go on and 99 open the
    // store. The state remains Fill, so the player can press again after buying coins.
    if (DependencyContainer.get(DomainStoreTypes.Economy).coinBalance < price) {
      const store = DependencyContainer.find(ScreenStoreTypes.Store);
      store?.showCoinsFor({ coin_cost: price });
      return;
    }
    // Set before the first await, so the button is disabled and the dialog locked for as long as
    // the purchase takes.
    setDialogState(Filling);
    const { buythroughResource } = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
    // Nothing was bought: the button becomes usable again, and no result is set.
    if (!(await buythroughResource(event.challengeId, source))) return setDialogState(Fill);
    // Set before the animations, because the purchase is already done by then and whoever reads
    // the result must learn of it even if the dialog goes away early.
    controller?.setResult(true);
    // Turns the meter's callback into a promise. Without a mounted meter it resolves at once, so a
    // purchase that is paid for still reaches Filled. The meter must stay on screen until then,
    // which is why Filled is set last.
    await new Promise<void>(resolve => (meter.current ? meter.current.startFillAnimation(resolve) : resolve()));
    await flight.current?.fly();
    setResourceAmount(event.resourceAmount);
    setDialogState(Filled);
  };
  return { dialogState, fill, flight, meter, resourceAmount };
}

/**
 * What the balance lends to useFilling: the promise settles when the icons have arrived.
 */
interface FlightHandle {
  fly: () => Promise<void>;
}

interface BalanceProps {
  event: MinigameEvent;
  amount: number;
  flight: React.RefObject<FlightHandle | null>;
}

/** The flips, into which those fly that were bought. */
const Balance = observer(function Balance({ amount, event, flight }: BalanceProps) {
  const events = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
  const { getResourceImageSource } = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const icon = useRef<HostInstance>(null);
  const row = useRef<HostInstance>(null);
  const doobers = useRef<DoobersHandle>(null);
  // Undefined until the first flight, and spreading undefined passes no props to Doobers.
  const [way, setWay] = useState<{ from: Point; to: Point }>();
  useMountEffect(() => {
    // Both views are measured in the window, but Doobers lies inside the row, so the target is the
    // difference. A row at (40, 300) and an icon at (190, 302) give a target of (150, 2). The
    // start lies below the row: with a height of 35, y is 35 + 16 = 51.
    const fly = async () => {
      const [from, to] = await Promise.all([measureInWindowAsync(row.current), measureInWindowAsync(icon.current)]);
      setWay({
        from: { x: kFlightStart.x, y: from.height + kFlightStart.y },
        to: { x: to.x - from.x, y: to.y - from.y },
      });
      // Waits a frame so that Doobers can render with the new way before its animation starts.
      await new Promise(resolve => requestAnimationFrame(resolve));
      await new Promise<void>(resolve =>
        doobers.current ? doobers.current.startAnimation(() => resolve()) : resolve(),
      );
    };
    // A flight that fails, for instance because a view can't be measured, counts as finished. The
    // error would otherwise stop fill before it shows the new amount and reaches Filled.
    flight.current = { fly: () => fly().catch(() => {}) };
    return () => (flight.current = null);
  });
  // In memory match the cost of entering the stage follows the amount: 2 flips with a cost of 10
  // read "2/10". Elsewhere the amount stands alone.
  const of = event.isMemoryMatch ? `/${event.memoryMatchStageEntryCost}` : '';
  // Both measured views carry collapsable={false}, since Android may otherwise drop a plain layout
  // view and leave nothing to measure.
  return (
    <View ref={row} collapsable={false} style={styles.balance}>
      <Text style={styles.prefix}>{loc('minigame_events_oor_balance_prefix')}</Text>
      <View style={[styles.box, event.resourceAmount === 0 && styles.none]}>
        <Text style={styles.amount}>{`${amount}${of}`}</Text>
      </View>
      <View ref={icon} collapsable={false}>
        <EventGood challengeId={event.challengeId} kind="resource" size={kIcon} />
      </View>
      <Doobers
        ref={doobers}
        count={events.getResourceEarnedConfig()}
        source={getResourceImageSource(event.challengeId)}
        width={kIcon}
        height={kIcon}
        scaleFrom={{ x: kStartScale, y: kStartScale }}
        {...way}
      />
    </View>
  );
});

/** Leaves the board for games that fill the meter. */
const EarnMethods = observer(function EarnMethods({
  event,
  isDisabled,
}: {
  event: MinigameEvent;
  isDisabled: boolean;
}) {
  const screens = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const controller = useDialogController();
  // Returns the press handler for one destination. The event's values are read and reported before
  // the dialog closes, and the new screen opens only after dismiss has finished, so the two do not
  // overlap.
  const leave = (go: () => unknown) => async () => {
    const { eventIdAndStageForTaxonomy: stage, eventType, resourceAmount } = event;
    MinigameEventsTaxonomy.trackOutOfResourceDialogPlay(eventType, '', 0, resourceAmount, stage);
    await controller?.dismiss();
    go();
  };
  return (
    <View style={styles.methods}>
      <CapsuleButton
        title={loc('minigame_events_oor_cta_classic')}
        disabled={isDisabled}
        onPress={leave(openClassicGame)}
        borderRadius={kMethodHeight / 2}
        style={styles.method}
      />
      {screens.soloChallengeTypeToShow !== undefined && (
        <CapsuleButton
          title={loc('minigame_events_oor_cta_sc')}
          disabled={isDisabled}
          onPress={leave(screens.showSoloChallengeLadder)}
          borderRadius={kMethodHeight / 2}
          style={styles.method}
        />
      )}
    </View>
  );
});

/**
 * Half of this is the buttons' corner radius, which makes their ends round. The styles below read
 * it while the module loads, so it must stay above them.
 */
const kMethodHeight = 36;

/**
 * The balance has a zIndex because the icons start beneath its row, over the meter, which comes
 * later in the tree and would otherwise cover them.
 */
const styles = StyleSheet.create({
  middle: { alignSelf: 'stretch', gap: 22, paddingHorizontal: 20 },
  balance: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 8, zIndex: 1 },
  prefix: { fontFamily: FontNames.museo500, fontSize: 17, color: NeutralColors.quillInk },
  box: {
    minWidth: 44,
    height: 34,
    paddingHorizontal: 10,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AccentColors.azure,
  },
  none: { backgroundColor: AccentColors.scarlet },
  amount: { fontFamily: FontNames.museo700, fontSize: 20, color: NeutralColors.white },
  meter: { marginTop: 4 },
  /** The pictures at the meter's ends reach below it, and the dialog cuts off what does. */
  lastMeter: { marginBottom: 12 },
  methods: { flexDirection: 'row', gap: 8 },
  method: { position: 'relative', flex: 1, height: kMethodHeight },
});
