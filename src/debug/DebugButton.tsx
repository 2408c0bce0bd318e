import { observer } from 'mobx-react-lite';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { NeutralColors, PrimaryColors } from '@/ui/theme/tokens';

/** The way into the developers' menu. Players never see it. */
export const DebugButton = observer(function DebugButton({ style }: { style?: StyleProp<ViewStyle> }) {
  const debugStore = DependencyContainer.find(DomainStoreTypes.Debug);
  if (!debugStore?.supportsDebugMenu) return null;
  return (
    <CapsuleButton
      title="Debug"
      onPress={debugStore.showDebugMenu}
      titleStyle={styles.title}
      style={[styles.button, style]}
    />
  );
});

const styles = StyleSheet.create({
  button: { backgroundColor: PrimaryColors.denim },
  title: { color: NeutralColors.white },
});
