import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import type { UserModel } from '@/features/players';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { playerProfileOptions, type PlayerProfileOption } from '../slots';
import { ProfileTaxonomy } from '../ProfileTaxonomy';
import '../texts/profileTexts';

export function chooseOption({ key, onPress }: PlayerProfileOption, user: UserModel): void {
  ProfileTaxonomy.trackOtherOptionsPress(key);
  onPress(user);
}

/** What can be done about a player. */
export const PlayerOptionsDialog = observer(function PlayerOptionsDialog({ user }: { user: UserModel }) {
  const controller = useDialogController();
  const choose = async (option: PlayerProfileOption) => {
    await controller?.dismiss();
    chooseOption(option, user);
  };
  const options = playerProfileOptions.all().filter(({ isOffered }) => isOffered(user));
  return (
    <StandardDialog
      title={user.displayName}
      middleContent={
        <View style={styles.options}>
          {options.map(option => (
            <StandardSecondaryButton key={option.key} buttonSize="medium" onPress={() => void choose(option)}>
              {option.title(user)}
            </StandardSecondaryButton>
          ))}
        </View>
      }
      buttonText={loc('profile_close')}
    />
  );
});

const styles = StyleSheet.create({ options: { gap: 14, marginVertical: 8 } });
