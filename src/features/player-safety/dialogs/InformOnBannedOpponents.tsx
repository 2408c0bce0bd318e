import { observer } from 'mobx-react-lite';
import { Image } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { ButtonType } from '@/ui/dialog/standard/DialogButtonSection';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { grownLines } from '@/ui/platform/boxedText';
import { openSafetyHelp } from '../openSafetyHelp';
import { PlayerSafetyTaxonomy } from '../PlayerSafetyTaxonomy';
import '../texts/safetyTexts';

/** Explains why games are missing. */
const InformOnBannedOpponents = observer(function InformOnBannedOpponents() {
  const learnMore = () => {
    PlayerSafetyTaxonomy.trackPlayerSafetyMissingGameDialogLearnMore();
    openSafetyHelp();
  };
  return (
    <StandardDialogWithHeader
      topOverflowContent={<Image source={Images.icon_player_safety_chat_dialog} />}
      title={loc('player_safety_dialog_banned_oppenents_title')}
      message={loc('player_safety_dialog_banned_oppenents_text')}
      // In the usual three lines the explanation would be too small to read.
      headerSectionOverrides={{ messageProps: { numberOfLines: grownLines(5) } }}
      buttonText={loc('player_safety_dialog_banned_oppenents_cta_primary')}
      onPress={PlayerSafetyTaxonomy.trackPlayerSafetyMissingGameDialogContinue}
      secondaryButtonText={loc('player_safety_dialog_banned_oppenents_cta_secondary')}
      secondaryButtonType={ButtonType.Text}
      secondaryButtonProps={{ keepOpenOnPress: true }}
      onPressSecondary={learnMore}
      onClosePress={PlayerSafetyTaxonomy.trackPlayerSafetyMissingGameDialogDismiss}
    />
  );
});

/** A player who closes the app instead of the dialog is told again. */
export async function showBannedOpponents(): Promise<void> {
  const isSamePlayer = samePlayer();
  await DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <InformOnBannedOpponents />).whenDismissed;
  if (isSamePlayer()) DependencyContainer.get(DomainStoreTypes.PlayerSafety).informOnBannedOpponentsDialogShown();
}
