import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';

/** Its result is the friend who was chosen, or nobody. */
export const UserSelectDialog = () => <StandardDialog title="Select User" middleContent={<Friends />} />;

const Friends = observer(function Friends() {
  const dialogController = useDialogController();
  const { friends } = DependencyContainer.get(DomainStoreTypes.User);
  return (
    <ScrollView style={styles.list} contentContainerStyle={styles.friends}>
      {friends
        .filter(({ displayName }) => displayName.trim() !== '')
        .map(user => (
          <CapsuleButton
            key={user.id}
            title={`${user.displayName} (plid: ${user.id})`}
            onPress={() => dialogController?.dismiss(user)}
            style={styles.friend}
          />
        ))}
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  list: { maxHeight: 250, marginBottom: 20 },
  /** Capsules are placed by their caller. */
  friend: { position: 'relative' },
  friends: { alignItems: 'center', gap: 10, padding: 4 },
});
