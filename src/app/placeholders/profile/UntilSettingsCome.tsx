import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { DebugButton } from '@/debug/DebugButton';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import '../texts/placeholderTexts';

const signOut = () => void DependencyContainer.get(ScreenStoreTypes.Login).signOut();

/** What players and developers will find in the settings stands at the end of the profile until then. */
export default observer(function UntilSettingsCome() {
  return (
    <View style={styles.buttons}>
      <CapsuleButton title={loc('placeholder_sign_out')} onPress={signOut} style={styles.button} />
      <DebugButton style={styles.button} />
    </View>
  );
});

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 12, marginTop: 24 },
  button: { position: 'relative' },
});
