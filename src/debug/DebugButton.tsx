import { observer } from 'mobx-react-lite';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { useDependency } from '@/ui/hooks/useDependency';
import { NeutralColors, PrimaryColors } from '@/ui/theme/tokens';

/** The way into the developers' menu. Players never see it. */
export const DebugButton = observer(function DebugButton({ style }: { style?: StyleProp<ViewStyle> }) {
  const { supportsDebugMenu, showDebugMenu } = useDependency(DomainStoreTypes.Debug);
  if (!supportsDebugMenu) return null;
  return (
    <CapsuleButton title="Debug" onPress={showDebugMenu} titleStyle={styles.title} style={[styles.button, style]} />
  );
});

const styles = StyleSheet.create({
  button: { backgroundColor: PrimaryColors.denim },
  title: { color: NeutralColors.white },
});
