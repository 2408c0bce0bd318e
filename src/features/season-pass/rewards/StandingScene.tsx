import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

export const kSceneHeight = 332;
const kSceneWidth = 390;

/** Draws its content, which is as large as on a usual phone, as high as its place and with its foot in the water. */
export function StandingScene({ children }: { children: ReactNode }) {
  const [height, setHeight] = useState(0);
  return (
    <View style={styles.place} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      {height > 0 && (
        <View
          style={[
            styles.scene,
            { transform: [{ scale: Math.min((height - kAbove) / (kSceneHeight - kDepth), kLargest) }] },
          ]}
        >
          {children}
        </View>
      )}
    </View>
  );
}

/** How far the scene reaches below the water's edge, and what stays free above it. */
const [kDepth, kAbove] = [28, 24];
/** On tablets. */
const kLargest = 1.4;

const styles = StyleSheet.create({
  place: { flex: 1, pointerEvents: 'none' },
  scene: {
    position: 'absolute',
    bottom: -kDepth,
    left: '50%',
    width: kSceneWidth,
    height: kSceneHeight,
    marginLeft: -kSceneWidth / 2,
    transformOrigin: 'bottom',
  },
});
