import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { DialogAboveKeyboard } from '@/ui/dialog/DialogAboveKeyboard';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { LoadingPageDialog } from '@/ui/loading/LoadingPageDialog';
import { FontNames, NeutralColors, PrimaryColors, radii } from '@/ui/theme/tokens';
import '@/shell/links/texts/linkTexts';
import '@/ui/texts/uiTexts';
import '../texts/createGameTexts';
import { UserGameTaxonomy } from '../UserGameTaxonomy';

/** What stands in the place of the field, until the player goes back to it. */
const errors = {
  isBlankError: { title: 'create_create_game', message: 'create_enter_username' },
  isSelfError: { title: 'create_sorry_title', message: 'create_username_yourself' },
  isUserNonExistentError: { title: 'create_username_not_found_title', message: 'create_username_not_found_message' },
  isOfflineError: { title: 'no_connection_toaster_message', message: 'lrm2_offline_screen_view_controller_message' },
  isUnknownError: { title: 'dialog_error', message: 'dialog_generic_message' },
};
type UsernameError = keyof typeof errors;

interface NotFoundProps {
  error: UsernameError;
  name: string;
  onPress: () => void;
}

const NotFound = ({ error, name, onPress }: NotFoundProps) => (
  <StandardDialog
    title={loc(errors[error].title)}
    message={sprintf(loc(errors[error].message), name)}
    buttonText={loc('dialog_ok')}
    onPress={onPress}
    buttonProps={{ keepOpenOnPress: true }}
  />
);

/** Asks for the name of an opponent. Its result is the player, looked up. */
export const UsernameDialog = observer(function UsernameDialog() {
  const dialogController = useDialogController();
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  const connectivityStore = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  const [state, setState] = useState<'isLoading' | UsernameError>();
  // Typing draws nothing anew.
  const text = useRef('');
  useMountEffect(() => UserGameTaxonomy.trackUsernameSearchDialogViewed());

  const find = async (name: string): Promise<void> => {
    setState('isLoading');
    try {
      const user = await userStore.findUserByUsername(name);
      if (user) await dialogController?.dismiss(user);
      else setState('isUserNonExistentError');
    } catch (failure) {
      loggingService.warn('UsernameDialog fetchUserByUsername', failure);
      setState(connectivityStore.isOnline ? 'isUnknownError' : 'isOfflineError');
    }
  };
  const start = () => {
    const name = text.current.trim();
    UserGameTaxonomy.trackUsernameSearchDialogButtonPress(true, name);
    if (!name) return setState('isBlankError');
    if (name.toLowerCase() === userStore.loggedInUser?.name.toLowerCase()) return setState('isSelfError');
    return void find(name);
  };
  const goBack = () => {
    // A name that could not be looked up may be right, and stays in the field.
    if (state !== 'isOfflineError' && state !== 'isUnknownError') text.current = '';
    setState(undefined);
  };

  if (state === 'isLoading') return <LoadingPageDialog />;
  if (state) return <NotFound error={state} name={text.current} onPress={goBack} />;
  return (
    <DialogAboveKeyboard>
      <StandardDialog
        title={loc('create_username_enter')}
        middleContent={
          <TextInput
            autoFocus
            autoCapitalize="none"
            autoCorrect={false}
            defaultValue={text.current}
            placeholder={loc('creategame_search_username')}
            placeholderTextColor={NeutralColors.slateFeather}
            returnKeyType="go"
            onChangeText={typed => (text.current = typed)}
            onSubmitEditing={start}
            style={styles.field}
          />
        }
        buttonText={loc('creategame_start_game')}
        onPress={start}
        buttonProps={{ keepOpenOnPress: true }}
        onClosePress={() => UserGameTaxonomy.trackUsernameSearchDialogButtonPress(false)}
      />
    </DialogAboveKeyboard>
  );
});

const styles = StyleSheet.create({
  field: {
    height: 48,
    marginHorizontal: 25,
    paddingHorizontal: 16,
    borderWidth: 2,
    borderColor: PrimaryColors.denim,
    borderRadius: radii.cell,
    outlineStyle: 'solid',
    outlineWidth: 0,
    fontFamily: FontNames.museo500,
    fontSize: 19,
    color: NeutralColors.quillInk,
  },
});
