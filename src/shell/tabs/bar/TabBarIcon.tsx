import { Animated, StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { between } from '@/ui/animation/between';
import { useAnimatedToggle } from '@/ui/animation/useAnimatedToggle';
import type { TabIcon } from './tabIcons';

interface TabBarIconProps extends TabIcon {
  focused: boolean;
  imageStyle?: StyleProp<ImageStyle>;
  style?: StyleProp<ViewStyle>;
}

/** A tab's two pictures, one fading into the other. */
export function TabBarIcon({ focused, focusedSource, unfocusedSource, imageStyle, style }: TabBarIconProps) {
  const shown = useAnimatedToggle(focused);
  const hidden = between(shown, 1, 0);
  const pictures = [
    [unfocusedSource, hidden],
    [focusedSource, shown],
  ] as const;
  return (
    <View style={[styles.box, style]}>
      {pictures.map(
        ([source, opacity], layer) =>
          source && <Animated.Image key={layer} source={source} style={[styles.picture, imageStyle, { opacity }]} />,
      )}
    </View>
  );
}

const size = { width: 38, height: 28 };

const styles = StyleSheet.create({
  box: { ...size, overflow: 'visible' },
  picture: { ...size, position: 'absolute', resizeMode: 'contain' },
});
