import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';

interface FittingViewProps {
  /** The box. */
  style?: StyleProp<ViewStyle>;
  /** The content, at the size it is designed for. */
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

type Size = { readonly width: number; readonly height: number };

/** Shrinks its content as a whole until it fits into the box. */
export function FittingView({ style, contentStyle, children }: FittingViewProps) {
  const [box, setBox] = useState<Size>();
  const [content, setContent] = useState<Size>();
  const scale = box && content && Math.min(1, box.width / content.width, box.height / content.height);
  const keep =
    (set: (size: Size) => void) =>
    ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      set({ width: layout.width, height: layout.height });
  return (
    <View onLayout={keep(setBox)} style={style}>
      <View style={styles.stage}>
        {/* Apart from what is scaled: browsers would measure the scale, too. */}
        <View onLayout={keep(setContent)} style={styles.content}>
          <View style={[contentStyle, scale ? { transform: [{ scale }] } : styles.unmeasured]}>{children}</View>
        </View>
      </View>
    </View>
  );
}

/** Room enough for the content to take its natural width. */
const kStage = 2000;

const styles = StyleSheet.create({
  stage: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: '50%',
    width: kStage,
    marginLeft: -kStage / 2,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  content: { flexShrink: 0 },
  unmeasured: { opacity: 0 },
});
