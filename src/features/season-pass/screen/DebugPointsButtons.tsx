import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DomainStoreTypes } from '@/core/container';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { useDependency } from '@/ui/hooks/useDependency';
import { NeutralColors } from '@/ui/theme/tokens';

/** For developers who have switched them on. */
export const DebugPointsButtons = observer(function DebugPointsButtons() {
  const { supportsDebugMenu } = useDependency(DomainStoreTypes.Debug);
  const { isClaimPointsButtonEnabled } = useDependency(DomainStoreTypes.SeasonPassMock);
  const store = useDependency(DomainStoreTypes.SeasonPass);
  if (!supportsDebugMenu || !isClaimPointsButtonEnabled) return null;
  return (
    <View style={styles.buttons}>
      <CapsuleButton title="Few points" onPress={() => store.debugClaimPoints()} style={styles.button} />
      <CapsuleButton title="Many points" onPress={() => store.debugClaimPoints(true)} style={styles.button} />
    </View>
  );
});

const styles = StyleSheet.create({
  buttons: { position: 'absolute', bottom: 130, left: 12, gap: 8 },
  button: { position: 'relative', backgroundColor: NeutralColors.white },
});
