import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { openExternalLink } from '@/shell/links/openExternalLink';
import { HighlightText } from '@/ui/controls/HighlightText';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { PlayerSafetyTaxonomy } from '../PlayerSafetyTaxonomy';
import '../texts/safetyTexts';

/** The server turns the account away for good. */
export default observer(function PlayerSafetyBannedLoginDialog() {
  const configStore = DependencyContainer.get(DomainStoreTypes.Config);
  const openTerms = () => {
    PlayerSafetyTaxonomy.trackPlayerSafetyBannedPlayerDialogTOSClicked();
    void openExternalLink(configStore.getLocalizedValue('TermsOfServiceURL'));
  };
  return (
    <StandardDialog
      forceFlow
      title={loc('player_safety_dialog_account_banned_title')}
      message={<HighlightText onPress={openTerms}>{loc('player_safety_dialog_account_banned_message')}</HighlightText>}
      buttonText={loc('player_safety_dialog_account_banned_cta_primary')}
      onPress={PlayerSafetyTaxonomy.trackPlayerSafetyBannedPlayerDialogContinue}
    />
  );
});
