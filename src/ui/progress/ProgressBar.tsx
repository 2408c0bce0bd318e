import { observer } from 'mobx-react-lite';
import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';
import { TouchableScale } from '../controls/TouchableScale';
import { Gradient } from '../layout/Gradient';
import { StyleCache } from '../theme/StyleCache';
import { StandardHUDColors } from '../theme/tokens';
import { OldProgressBar } from './OldProgressBar';
import { ProgressFill } from './ProgressFill';
import { ProgressLabel } from './ProgressLabel';
import { useFillOffset } from './useFillOffset';

export interface ProgressBarHandle {
  /** Fills the bar up to a value that its properties do not know yet. */
  startAnimation(value: number): void;
}

export interface ProgressBarProps {
  progress?: number | undefined;
  /** Where the bar is full. A goal of 0 leaves it empty. */
  goal?: number | undefined;
  /** Draws the filled part. */
  renderBar: () => ReactNode;
  renderText?: ((value: number, goal: number) => ReactNode) | undefined;
  /** Has `renderText` told the progress also beyond the goal. */
  canOverflow?: boolean | undefined;
  /** A change of the progress is animated. */
  enableAnimation?: boolean | undefined;
  /** Milliseconds. */
  duration?: number | undefined;
  roundedLeft?: boolean | undefined;
  roundedRight?: boolean | undefined;
  /** Makes the bar tappable, in the heads-up look alone. */
  onPressed?: (() => unknown) | undefined;
  /** The heads-up look: a velvet track that can be pressed. */
  uxcEnabled?: boolean | undefined;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<ProgressBarHandle> | undefined;
}

/** How far something has come towards its goal. */
export const ProgressBar = observer(function ProgressBar({ duration = 1000, uxcEnabled, ...props }: ProgressBarProps) {
  return uxcEnabled ? (
    <HudProgressBar {...props} duration={duration} />
  ) : (
    <OldProgressBar {...props} duration={duration} />
  );
});

function HudProgressBar({
  progress,
  goal,
  renderBar,
  renderText,
  canOverflow = false,
  enableAnimation = false,
  duration = 0,
  roundedLeft = true,
  roundedRight = true,
  onPressed,
  style,
  children,
  ref,
}: ProgressBarProps) {
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.width !== width || layout.height !== height) setSize({ width: layout.width, height: layout.height });
  };
  const fill = { progress: progress ?? 0, goal: goal ?? 0 };
  const { translateX, startAnimation } = useFillOffset({ ...fill, width, duration, enableAnimation });
  useImperativeHandle(ref, () => ({ startAnimation }));
  const styles = styleCache.getOrCreateStyle(height, roundedLeft, roundedRight);
  return (
    <TouchableScale
      timeout={50}
      disabled={!onPressed}
      onPress={onPressed && (() => onPressed())}
      onLayout={measure}
      style={[styles.root, style]}
    >
      <View style={styles.standardShadow} />
      <Gradient
        colors={[StandardHUDColors.gradientTopColor, StandardHUDColors.gradientBottomColor]}
        style={styles.standardGradient}
      />
      <View style={styles.clipping}>
        <ProgressFill {...fill} translateX={width > 0 ? translateX : undefined}>
          {renderBar()}
        </ProgressFill>
      </View>
      {renderText && progress !== undefined && goal !== undefined && (
        <ProgressLabel progress={progress} goal={goal} canOverflow={canOverflow} render={renderText} />
      )}
      {children}
    </TouchableScale>
  );
}

const kHeight = 25;

const styleCache = new StyleCache((height: number, roundedLeft: boolean, roundedRight: boolean) => {
  const radius = (height || kHeight) / 2;
  const ends = {
    ...(roundedLeft && { borderTopLeftRadius: radius, borderBottomLeftRadius: radius }),
    ...(roundedRight && { borderTopRightRadius: radius, borderBottomRightRadius: radius }),
  };
  const layer = { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%', ...ends } as const;
  return StyleSheet.create({
    root: { height: kHeight, alignItems: 'center', justifyContent: 'center', ...ends },
    standardShadow: { ...layer, top: 2.5, backgroundColor: StandardHUDColors.shadowColor },
    standardGradient: layer,
    clipping: { ...layer, overflow: 'hidden', alignItems: 'center', justifyContent: 'flex-start' },
  });
});
