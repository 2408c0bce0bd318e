/*
 * Draws a small button over the top right corner of its container, which opens the debug menu when
 * pressed. The debug store decides whether it shows: with no store, or one without support for the
 * menu, nothing is drawn.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, StyleSheet, Text, View, type ViewProps } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { AccentColors, NeutralColors } from '../theme/colourTokens';
import { FontNames } from '../theme/fontTokens';

/** Tells developers that an error was caught here, and leads to their menu. Players never see it. */
export const ErrorMark = observer(function ErrorMark({ style, ...viewProps }: ViewProps) {
  const debugStore = DependencyContainer.find(DomainStoreTypes.Debug);
  if (!debugStore?.supportsDebugMenu) return null;
  return (
    <View {...viewProps} style={[styles.box, style]}>
      <Pressable accessibilityRole="button" onPress={debugStore.showDebugMenu} style={styles.button}>
        <Text numberOfLines={2} style={styles.text}>
          Error Occurred
        </Text>
      </Pressable>
    </View>
  );
});

/**
 * Absolute placement keeps the mark from moving anything else on the page. The high zIndex and, on
 * Android, elevation lift it over its siblings. A caller's style comes later in the list and wins.
 */
const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 60,
    height: 35,
    elevation: 1000,
    zIndex: 1000,
    backgroundColor: AccentColors.scarlet,
    borderColor: NeutralColors.white,
    borderWidth: 2,
    borderBottomLeftRadius: 10,
  },
  button: { flex: 1 },
  text: {
    color: NeutralColors.white,
    fontFamily: FontNames.museo900,
    fontSize: 12,
    textAlign: 'right',
    paddingRight: 3,
  },
});
