/*
 * Draws a gradient button whose width, label and logo follow a motion that its owner creates and
 * drives. The pill starts no movement itself: it turns the motion's extent into a width between
 * two ends and applies the label's opacity. The owner passes what shows in the round state as
 * children and fades that itself.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View, type ImageSourcePropType, type StyleProp, type ViewStyle } from 'react-native';
import { between } from '@/ui/animation/between';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, ShadowStyles } from '@/ui/theme/tokens';
import type { FabMotion } from './fabAnimations';

interface FabPillProps {
  /**
   * The pill reads extent and labelOpacity. FabButton and FabCTAButton put iconOpacity on the
   * children they pass.
   */
  motion: FabMotion;
  /** Both ends of its width. */
  collapsedWidth: number;
  /**
   * May equal collapsedWidth, as FabButton does for a button that is not open; it then stays round
   * whatever the extent.
   */
  expandedWidth: number;
  onPress?: (() => unknown) | undefined;
  text?: string | undefined;
  fontSize: number;
  colours: readonly string[];
  logo?: ImageSourcePropType | undefined;
  /**
   * Has no effect without a logo.
   */
  logoSize: number;
  faded?: boolean | undefined;
  style?: StyleProp<ViewStyle>;
  /** What shows of it while it is round. */
  children?: ReactNode;
}

const kLogoDistance = 5;

/** A round button that can stretch to a pill with a label. */
export function FabPill({
  motion,
  collapsedWidth,
  expandedWidth,
  onPress,
  text,
  fontSize,
  colours,
  logo,
  logoSize,
  faded = false,
  style,
  children,
}: FabPillProps) {
  // The height is the collapsed width and the radius half of it, which gives a circle at that
  // width and rounded ends beyond it. The gradient and the veil take the same shape because the
  // box does not clip them.
  const round = { height: collapsedWidth, borderRadius: collapsedWidth / 2 };
  const labelStyle = { opacity: motion.labelOpacity };
  // With a logo its size also serves as the side padding. At a width of 350, a logo of 40 leaves
  // 350 - 80 - 45 = 225 for the text; without one, 350 - 40 = 310 remain. The floor of 0 below
  // matters for a narrow pill with a logo.
  const padding = logo ? logoSize : 20;
  // The same all the while: letters that shrink with the pill would not grow with it again.
  const textWidth = Math.max(0, expandedWidth - 2 * padding - (logo ? logoSize + kLogoDistance : 0));
  // Later siblings lie on top: the children cover the pressable, so a child that should let
  // presses through must say so, as the veil does. The caller's style comes last and can override
  // the box's own.
  return (
    <Animated.View style={[styles.box, round, { width: between(motion.extent, collapsedWidth, expandedWidth) }, style]}>
      <Gradient
        colors={[...colours]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={[StyleSheet.absoluteFill, round]}
      />
      <BetterTouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={text}
        activeOpacity={0.75}
        onPress={onPress}
        style={StyleSheet.absoluteFill}
      >
        <View style={[styles.label, { paddingHorizontal: padding }]}>
          {logo && (
            <Animated.Image
              source={logo}
              style={[{ width: logoSize, height: logoSize, marginRight: kLogoDistance }, labelStyle]}
            />
          )}
          <Animated.View style={[{ width: textWidth }, labelStyle]}>
            <FittingText numberOfLines={1} style={[styles.letters, { fontSize }]}>
              {text}
            </FittingText>
          </Animated.View>
        </View>
      </BetterTouchableOpacity>
      {children}
      {faded && <View style={[StyleSheet.absoluteFill, round, styles.veil]} />}
    </Animated.View>
  );
}

/**
 * The text keeps its full width while the pill is narrow, so the label has to clip what sticks
 * out.
 */
const styles = StyleSheet.create({
  box: { ...ShadowStyles.fab },
  label: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  letters: { fontFamily: FontNames.museo500, color: NeutralColors.white, textAlign: 'center' },
  veil: { backgroundColor: NeutralColors.white, opacity: 0.35, pointerEvents: 'none' },
});
