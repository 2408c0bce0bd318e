import { observer } from 'mobx-react-lite';
import type { StyleProp, TextStyle } from 'react-native';
import type { ConfigKey } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { openExternalLink } from '@/shell/links/openExternalLink';
import { HighlightText } from '@/ui/controls/HighlightText';
import '../texts/signInTexts';
import { linkStyles } from './linkStyles';

/** What a player agrees to by playing, with links to the two documents. */
export const AgreementText = observer(function AgreementText({ style }: { style?: StyleProp<TextStyle> }) {
  const configStore = DependencyContainer.get(DomainStoreTypes.Config);
  const open = (key: ConfigKey<string>) => () => openExternalLink(configStore.getLocalizedValue(key));
  return (
    <HighlightText
      adjustsFontSizeToFit
      textBreakStrategy="balanced"
      baseTextStyle={[linkStyles.text, style]}
      touchTextStyle={linkStyles.link}
      onPressArray={[open('TermsOfServiceURL'), open('PrivacyPolicyURL')]}
    >
      {loc('lrm2_auth_login_start_view_controller_privacy_and_tos_agreement')}
    </HighlightText>
  );
});
