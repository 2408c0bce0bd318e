/*
 * Lays the moment after a word over the board and closes it again. A `RewardMoment`, made once,
 * holds state and timing; this component supplies the measured area, places meter and shells in
 * it, and passes taps on. Nothing is drawn or begun before the first layout. The moment calls back
 * to dismiss the dialog, and its timers end when the dialog unmounts.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { PressArea } from '@/ui/controls/PressArea';
import { DialogGameboardContainer } from '@/ui/dialog/blockers/DialogGameboardContainer';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { planFlights, type Size } from './flights';
import { PointDoober } from './PointDoober';
import { RewardMoment, type RewardMomentProps } from './RewardMoment';
import { kMeterSize, kMeterTarget, SlidingMeter } from './SlidingMeter';

/** Where the board does not say where its tools stand: the lower edge of the meter, as a share of the area. */
const kMeterBottom = 0.75;
/**
 * An area up to 360 wide gets shells of 30, a wider one shells of 40.
 */
const [kShell, kSmallShell, kSmallWidth] = [40, 30, 360];
/** Milliseconds. Without a place to fly over by then, the board goes on. */
const kPatience = kSecondInMillis;

/** The moment after a word with points, over the native board: they fly into the event's meter. A tap hurries it. */
export const GameboardMinigameEventsRewardDialog = observer(function GameboardMinigameEventsRewardDialog(
  props: RewardMomentProps,
) {
  const dialogController = useDialogController();
  const { gameboardLayoutInfo: layout } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  const [area, setArea] = useState<Size>();
  // The initializer runs once, so later props do not reach the moment. Its `flights` are matched
  // to the plans below by index: `planFlights` has to keep the order of `moment.tiles` for any
  // area.
  const [moment] = useState(() => new RewardMoment(props, () => void dialogController?.dismiss()));
  useMountEffect(() => {
    // Without tiles no flight would ever land, and landing is what leads to the close.
    if (moment.tiles.length === 0 || !moment.event) void dialogController?.dismiss();
    return moment.end;
  });
  useEffect(() => {
    // Each layout sets a new `area` object and runs this again; `begin` ignores repeats. The first
    // area also clears the waiting timer.
    if (area) return moment.begin();
    const timer = setTimeout(() => void dialogController?.dismiss(), kPatience);
    return () => clearTimeout(timer);
  }, [area, dialogController, moment]);

  const tools = layout?.powerupBar;
  // The tools' values are shares of the area. With a top of 0.6, a height of 0.2 and an area 800
  // high, the meter's lower edge lies at 640; without tools it lies at 600.
  const top = area && (tools ? tools.top + tools.height : kMeterBottom) * area.height - kMeterSize.height;
  return (
    <DialogGameboardContainer
      style={styles.area}
      onLayout={({ nativeEvent: { layout: size } }) => setArea({ width: size.width, height: size.height })}
    >
      <DialogBackButtonHandler />
      <PressArea onPress={moment.skip} style={StyleSheet.absoluteFill} />
      {area && top !== undefined && (
        <View pointerEvents="box-none" style={[StyleSheet.absoluteFill, styles.area]}>
          <SlidingMeter moment={moment} top={top} {...props} />
          <View pointerEvents="none" style={StyleSheet.absoluteFill}>
            {planFlights(moment.tiles, area).map((plan, order) => (
              <PointDoober
                key={plan.tile.id}
                flight={moment.flights[order]!}
                plan={plan}
                order={order}
                challengeId={props.challengeId}
                size={area.width <= kSmallWidth ? kSmallShell : kShell}
                target={{ x: area.width - kMeterSize.width + kMeterTarget.x, y: top + kMeterTarget.y }}
              />
            ))}
          </View>
        </View>
      )}
    </DialogGameboardContainer>
  );
});

/**
 * Clips what lies beyond the area, where the meter waits while its `slide` is 0.
 */
const styles = StyleSheet.create({ area: { overflow: 'hidden' } });
