import { useImperativeHandle, useState } from 'react';
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import { HexOpacity } from '../theme/colourHelpers';
import { StyleCache } from '../theme/StyleCache';
import { NeutralColors, semantic } from '../theme/tokens';
import type { ProgressBarHandle, ProgressBarProps } from './ProgressBar';
import { ProgressFill } from './ProgressFill';
import { ProgressLabel } from './ProgressLabel';
import { useFillOffset } from './useFillOffset';

/** Its owner holds both looks in one way; this one moves by its properties alone. */
const still: ProgressBarHandle = { startAnimation() {} };

/** The plain look of a `ProgressBar`: its owner's style makes the track. Only a bar that moves measures itself. */
export function OldProgressBar({ enableAnimation = false, ref, ...props }: ProgressBarProps) {
  useImperativeHandle(ref, () => still);
  return enableAnimation ? <MovingBar {...props} /> : <Bar {...props} />;
}

function MovingBar(props: ProgressBarProps) {
  const { progress = 0, goal = 0, duration = 0 } = props;
  const [width, setWidth] = useState(0);
  const { translateX } = useFillOffset({ progress, goal, width, duration, enableAnimation: true });
  return (
    <Bar
      {...props}
      translateX={width > 0 ? translateX : undefined}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    />
  );
}

interface BarProps extends ProgressBarProps {
  translateX?: ReturnType<typeof useFillOffset>['translateX'] | undefined;
  onLayout?: ((event: LayoutChangeEvent) => void) | undefined;
}

const Bar = ({
  progress = 0,
  goal = 0,
  renderBar,
  renderText,
  canOverflow = false,
  roundedLeft = true,
  roundedRight = true,
  translateX,
  onLayout,
  style,
  children,
}: BarProps) => {
  const styles = styleCache.getOrCreateStyle(roundedLeft, roundedRight);
  const fill = (
    <ProgressFill progress={progress} goal={goal} translateX={translateX}>
      {renderBar()}
    </ProgressFill>
  );
  // Lists hold many bare bars: they do without a layer of their own for the fill.
  if (!renderText && !children)
    return (
      <View onLayout={onLayout} style={[styles.track, styles.sunken, style]}>
        {fill}
      </View>
    );
  return (
    <View onLayout={onLayout} style={[styles.track, style]}>
      <View style={[styles.layer, styles.sunken]}>{fill}</View>
      {renderText && (
        <View style={styles.text}>
          <ProgressLabel progress={progress} goal={goal} canOverflow={canOverflow} render={renderText} />
        </View>
      )}
      {children}
    </View>
  );
};

/** More than half the height of any bar. */
const kRound = 50;

const styleCache = new StyleCache((roundedLeft: boolean, roundedRight: boolean) => {
  const [left, right] = [roundedLeft ? kRound : 0, roundedRight ? kRound : 0];
  const ends = {
    borderTopLeftRadius: left,
    borderBottomLeftRadius: left,
    borderTopRightRadius: right,
    borderBottomRightRadius: right,
  };
  return StyleSheet.create({
    track: { height: 16, backgroundColor: semantic.tray, ...ends },
    layer: { ...StyleSheet.absoluteFill, ...ends },
    sunken: { overflow: 'hidden', boxShadow: `inset 0 1.5px 0 ${NeutralColors.black}${HexOpacity(0.1)}` },
    text: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  });
});
