/** What players are told when the game server begins to doubt their manners, and when it stops. */
import { observer } from 'mobx-react-lite';
import { Image } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { ButtonType } from '@/ui/dialog/standard/DialogButtonSection';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { grownLines } from '@/ui/platform/boxedText';
import { openSafetyHelp } from '../openSafetyHelp';
import { PlayerSafetyTaxonomy } from '../PlayerSafetyTaxonomy';
import '../texts/safetyTexts';

const store = () => DependencyContainer.get(ScreenStoreTypes.PlayerSafety);
const show = (render: () => React.ReactElement) => DependencyContainer.get(ScreenStoreTypes.Dialog).show(render);

const PlayerSafetyChatRestrictedDialog = observer(function PlayerSafetyChatRestrictedDialog() {
  useMountEffect(() => store().markPlayerHasSeenChatRestrictedDialog());
  return (
    <StandardDialogWithHeader
      topOverflowContent={<Image source={Images.image_chat_rests} />}
      title={loc('player_safety_dialog_chat_restricted_title')}
      message={loc('player_safety_dialog_chat_restricted_text')}
      // In the usual three lines the explanation would be too small to read.
      headerSectionOverrides={{ messageProps: { numberOfLines: grownLines(5) } }}
      buttonText={loc('player_safety_dialog_chat_restricted_cta_primary')}
      secondaryButtonText={loc('player_safety_learn_more')}
      secondaryButtonType={ButtonType.Text}
      secondaryButtonProps={{ keepOpenOnPress: true }}
      onPressSecondary={openSafetyHelp}
    />
  );
});

const PlayerSafetyChatRestoredDialog = observer(function PlayerSafetyChatRestoredDialog() {
  useMountEffect(() => store().markPlayerHasSeenChatRestoredDialog());
  return (
    <StandardDialogWithHeader
      topOverflowContent={<Image source={Images.image_invite_friends} />}
      title={loc('player_safety_dialog_chat_restored_title')}
      message={loc('player_safety_dialog_chat_restored_text')}
      buttonText={loc('player_safety_dialog_chat_restored_cta_primary')}
      onPress={PlayerSafetyTaxonomy.trackChatRestoredDialogClick}
      forceFlow
    />
  );
});

export const showChatRestrictedDialog = () => show(() => <PlayerSafetyChatRestrictedDialog />);
export const showChatRestoredDialog = () => show(() => <PlayerSafetyChatRestoredDialog />);
