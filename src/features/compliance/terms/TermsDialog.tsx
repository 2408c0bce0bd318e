import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import type { ConfigKey } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { openExternalLink } from '@/shell/links/openExternalLink';
import { HighlightText } from '@/ui/controls/HighlightText';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import '../texts/complianceTexts';
import { kTerms } from './TermsStore';
import { TosFeatureTaxonomy, TosTaxonomy } from './TosTaxonomy';

const opens = (key: ConfigKey<string>, link: string) => () => {
  TosTaxonomy.trackEulaURLClicked(link);
  void openExternalLink(DependencyContainer.get(DomainStoreTypes.Config).getLocalizedValue(key));
};
const links = [
  opens('TermsOfServiceURL', TosFeatureTaxonomy.tos),
  opens('PrivacyPolicyURL', TosFeatureTaxonomy.privacy),
];

/** New terms, which players read if they like, and accept. */
export const TermsDialog = observer(function TermsDialog() {
  const controller = useDialogController();
  const [isWaiting, setWaiting] = useState(false);
  useMountEffect(() => TosTaxonomy.trackTosView());
  const accept = async () => {
    TosTaxonomy.trackAcceptButtonClicked();
    setWaiting(true);
    await DependencyContainer.get(kTerms).accept();
    void controller?.dismiss();
  };
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName="TermsDialog"
      forceFlow
      topOverflowContent={<Image source={Images.image_terms} />}
      title={loc('terms_dialog_title')}
      message={<HighlightText onPressArray={links}>{loc('terms_dialog_message')}</HighlightText>}
      buttonText={loc('terms_dialog_accept')}
      buttonProps={{
        keepOpenOnPress: true,
        disabled: isWaiting,
        ...(isWaiting && { drawFace: () => <LoadingSpinner style={styles.spinner} /> }),
      }}
      onPress={accept}
    />
  );
});

const styles = StyleSheet.create({ spinner: { width: 28, height: 28 } });
