import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { useDependency } from '@/ui/hooks/useDependency';

/** Home, until there are games to list. */
export default observer(function GamesListPlaceholder() {
  const loginStore = useDependency(DomainStoreTypes.Login);
  const { loggedInUser } = useDependency(DomainStoreTypes.User);
  return (
    <View style={styles.screen}>
      <Text>{loggedInUser?.displayName}</Text>
      <CapsuleButton title="Sign out" onPress={() => loginStore.attemptLogout()} />
    </View>
  );
});

const styles = StyleSheet.create({ screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20 } });
