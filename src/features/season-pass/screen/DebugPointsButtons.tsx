/*
 * Draws two floating buttons that add points to the season through the store's debug method, the
 * second one passing true for the larger amount.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { NeutralColors } from '@/ui/theme/tokens';

/** For developers who have switched them on. */
export const DebugPointsButtons = observer(function DebugPointsButtons() {
  const { supportsDebugMenu } = DependencyContainer.get(DomainStoreTypes.Debug);
  const { isClaimPointsButtonEnabled } = DependencyContainer.get(DomainStoreTypes.SeasonPassMock);
  const store = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  // Both switches have to be on: the debug menu must be supported and the button enabled among the
  // mock settings. Otherwise nothing is drawn.
  if (!supportsDebugMenu || !isClaimPointsButtonEnabled) return null;
  return (
    <View style={styles.buttons}>
      <CapsuleButton title="Few points" onPress={() => store.debugClaimPoints()} style={styles.button} />
      <CapsuleButton title="Many points" onPress={() => store.debugClaimPoints(true)} style={styles.button} />
    </View>
  );
});

/**
 * Absolute, so the buttons float at the lower left and take no room in the layout.
 */
const styles = StyleSheet.create({
  buttons: { position: 'absolute', bottom: 130, left: 12, gap: 8 },
  button: { position: 'relative', backgroundColor: NeutralColors.white },
});
