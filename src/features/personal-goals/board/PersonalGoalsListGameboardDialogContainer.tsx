/*
 * Places a panel next to the board's goals button and lets it fade and slide in, with an arrow
 * that points at the button. The outer component measures the available area first; the panel is
 * drawn once that is known, and is placed anew when the area or the button's position changes.
 * Positions of the button come as fractions of the area and are turned into points here. A passing
 * panel leaves out the layer that closes it on a tap.
 */
import { observer } from 'mobx-react-lite';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { easings } from '@/ui/animation/easings';
import { DialogFadingAnimation, DialogSlideFromTopAnimation } from '@/ui/dialog/animations/dialogAnimations';
import { DialogGameboardContainer } from '@/ui/dialog/blockers/DialogGameboardContainer';
import { GameboardTooltipArrow } from '@/ui/dialog/gameboard/GameboardTooltipArrow';
import { kArrowWidth } from '@/ui/dialog/gameboard/GameboardTooltipUtils';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { DialogTapToClose } from '@/ui/dialog/standard/DialogTapToClose';
import { Gradient } from '@/ui/layout/Gradient';
import { boxShadows, radii, spacing } from '@/ui/theme/tokens';
import { boardPanelColours } from './boardPanelColours';

interface PersonalGoalsListGameboardDialogContainerProps {
  /** At most. */
  width: number;
  /** It goes by itself: whatever is touched beside it is the board's. */
  isPassing?: boolean;
  children: ReactNode;
}

type Area = { readonly width: number; readonly height: number };

const kSideMargin = 8;
/** Between the button and the tip of the panel's arrow. */
const kGap = 4;
/** Between the arrow and the panel's corner. */
const kLeastInset = radii.panel;
const timing = { entryDuration: 250, entryEasing: easings.outCubic };

/** Where the button is as long as the board has not told. */
const kUpperLeft = { top: 0.1, left: 0.02, width: 0.1, height: 0.05 };

/** A panel that hangs from the board's goals button, or stands on it. A tap beside it closes it, unless it is passing. */
export function PersonalGoalsListGameboardDialogContainer(props: PersonalGoalsListGameboardDialogContainerProps) {
  // Undefined until the first layout, so that the panel never appears in a wrong place before it
  // moves.
  const [area, setArea] = useState<Area>();
  return (
    <DialogGameboardContainer>
      <DialogBackButtonHandler />
      <View pointerEvents="box-none" style={styles.fill} onLayout={({ nativeEvent }) => setArea(nativeEvent.layout)}>
        {!props.isPassing && <DialogTapToClose style={StyleSheet.absoluteFill} />}
        {area && <Panel {...props} area={area} />}
      </View>
    </DialogGameboardContainer>
  );
}

const Panel = observer((props: PersonalGoalsListGameboardDialogContainerProps & { area: Area }) => {
  const { area, children } = props;
  const colours = boardPanelColours();
  // The fallback serves both a missing layout and a layout without this button.
  const { goalsButton = kUpperLeft } = DependencyContainer.get(ScreenStoreTypes.Gameboard).gameboardLayoutInfo ?? {};
  // In an area of 400 by 800 the fallback gives a middle of (0.02 + 0.05) * 400 = 28, a top of 80
  // and a bottom of 120.
  const button = {
    middle: (goalsButton.left + goalsButton.width / 2) * area.width,
    top: goalsButton.top * area.height,
    bottom: (goalsButton.top + goalsButton.height) * area.height,
  };
  // A button in the upper half has more room beneath it, so the panel hangs; otherwise it stands
  // on the button.
  const isBelow = button.top < area.height / 2;
  const width = Math.min(props.width, area.width - 2 * kSideMargin);
  // Centred on the button, then pushed inside the side margins. With a width of 300 in an area of
  // 400, a middle of 200 gives 50, while a middle of 28 would give -122 and ends at 8.
  const left = Math.max(kSideMargin, Math.min(button.middle - width / 2, area.width - kSideMargin - width));
  // Measured from the panel's left edge, so a shifted panel still points at the button. The tip
  // keeps clear of the rounded corners, even if it then misses the button's middle a little. Half
  // the arrow's width comes off because the margin applies to its left side.
  const arrowLeft = Math.max(kLeastInset, Math.min(button.middle - left, width - kLeastInset)) - kArrowWidth / 2;
  const { bottom: safeBottom, top: safeTop } = DeviceInfoService.safeArea();
  // One edge is fixed beside the button and the height is limited to what remains up to the safe
  // area. With a button bottom of 120 the panel starts at 124. When it stands on the button,
  // "bottom" counts from the lower edge of the area, hence the subtraction.
  const place = isBelow
    ? { top: button.bottom + kGap, maxHeight: area.height - button.bottom - kGap - safeBottom - spacing.listSide }
    : { bottom: area.height - button.top + kGap, maxHeight: button.top - kGap - safeTop - spacing.listSide };
  // Takes the colour of that end of the gradient which it touches, so that arrow and panel look
  // like one piece.
  const arrow = (
    <GameboardTooltipArrow
      arrowPosition={isBelow ? 'top' : 'bottom'}
      tintColor={isBelow ? colours.ground[0] : colours.ground.at(-1)}
      style={{ marginLeft: arrowLeft }}
    />
  );
  return (
    <DialogFadingAnimation {...timing} pointerEvents="box-none" style={[styles.place, place, { left, width }]}>
      <DialogSlideFromTopAnimation {...timing} height={isBelow ? 40 : -40} style={styles.column}>
        {isBelow && arrow}
        <Gradient colors={colours.ground} style={styles.panel}>
          {children}
        </Gradient>
        {!isBelow && arrow}
      </DialogSlideFromTopAnimation>
    </DialogFadingAnimation>
  );
});

/**
 * Column and panel may both shrink, which passes the height limit down to a list inside, so it
 * scrolls instead of running over. The margin of -1 makes the panel overlap the arrow and hides a
 * seam between them.
 */
const styles = StyleSheet.create({
  fill: { width: '100%', height: '100%' },
  place: { position: 'absolute' },
  column: { flexShrink: 1 },
  panel: {
    flexShrink: 1,
    overflow: 'hidden',
    marginVertical: -1,
    borderRadius: radii.panel,
    boxShadow: boxShadows.floating,
  },
});
