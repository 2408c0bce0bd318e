import { StyleSheet, View } from 'react-native';
import { HexOpacity } from '../theme/colourHelpers';
import { NeutralColors } from '../theme/tokens';

/** React Native cannot blur what lies beneath a view: on devices it turns pale instead. */
export const Blur = () => <View style={styles.blur} />;

const styles = StyleSheet.create({
  blur: { ...StyleSheet.absoluteFill, backgroundColor: NeutralColors.white + HexOpacity(0.8) },
});
