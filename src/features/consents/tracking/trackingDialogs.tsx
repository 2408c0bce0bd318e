/*
 * Holds the two explaining dialogs and an imitation of the system's question, which the store
 * loads when it needs them. Both dialogs count their view on mounting, and their buttons leave a
 * boolean with the dialog controller and count it. The store reads that boolean after the
 * dismissal and goes on only if it is true; nothing here asks the system itself. The imitation is
 * a plain alert that counts the button pressed and returns nothing to the store.
 */
import { observer } from 'mobx-react-lite';
import { Alert, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { HighlightText } from '@/ui/controls/HighlightText';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { radii, semantic, spacing } from '@/ui/theme/tokens';
import { AppTrackingConsentCheckBoxRow } from './AppTrackingConsentCheckBoxRow';
import { AppTrackingConsentTaxonomy as taxonomy } from './AppTrackingConsentTaxonomy';
import { ATTrackingManagerAuthorizationStatus as Status } from './ATTrackingManagerAuthorizationStatus';
import './texts/trackingTexts';

/**
 * Endings of the text keys: 'keep_free' becomes app_tracking_consent_prompt_keep_free. A new
 * reason needs such a key in the texts of each language, and the order here is the order on
 * screen.
 */
const kReasons = ['personalized_ads', 'keep_free', 'rewarded_video'];

/** Says what tracking is good for. The system's question follows, and only there the player decides. */
export const AppTrackingConsentDialog = observer(function AppTrackingConsentDialog() {
  const controller = useDialogController();
  // Counts once per mount, not at each render of the observer.
  useMountEffect(() => taxonomy.trackConsentPrePromptView());
  // True is the only result this dialog sets, so its button leads on to the system's question.
  // Dismissed without it, the dialog leaves no result, which the store takes as no.
  const goOn = () => {
    controller?.setResult(true);
    taxonomy.trackConsentPrePromptUpdate(true);
  };
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName="AppTrackingConsentDialog"
      forceFlow
      headerContent={<Image source={Images.lrm_logo} style={styles.logo} />}
      title={sprintf(loc('app_tracking_consent_prompt_title'), DeviceInfoService.systemVersion())}
      message={loc('app_tracking_consent_prompt_subtext')}
      middleContent={
        <View style={styles.middle}>
          <View style={styles.reasons}>
            {kReasons.map(reason => (
              <AppTrackingConsentCheckBoxRow key={reason} text={loc(`app_tracking_consent_prompt_${reason}`)} />
            ))}
          </View>
          <Image source={Images.app_tracking_triangle} />
        </View>
      }
      buttonText={loc('app_tracking_consent_prompt_continue')}
      onPress={goOn}
    />
  );
});

/** A player who has answered already can change that in the system's settings only. */
export const AppTrackingPostConsentDialog = observer(function AppTrackingPostConsentDialog() {
  const controller = useDialogController();
  useMountEffect(() => taxonomy.trackConsentPostPromptView());
  // Returns the handler for one button: after a refusal, answer(true) sends the store on to open
  // the settings, while answer(false) ends the flow.
  const answer = (isAccepted: boolean) => () => {
    controller?.setResult(isAccepted);
    taxonomy.trackConsentPostPromptUpdate(isAccepted);
  };
  return (
    <StandardDialog
      debugBreadcrumbName="AppTrackingPostConsentDialog"
      forceFlow
      topOverflowContent={<Image source={Images.lrm_logo} />}
      topOverflowContentHeight={34}
      title={loc('app_tracking_consent_postprompt_title')}
      message={<HighlightText>{loc('app_tracking_consent_postprompt_message')}</HighlightText>}
      middleContent={<Image source={Images.app_tracking_postprompt} style={styles.switch} />}
      buttonText={loc('app_tracking_consent_prompt_agree')}
      onPress={answer(true)}
      secondaryButtonText={loc('app_tracking_consent_prompt_deny')}
      onPressSecondary={answer(false)}
    />
  );
});

/** An imitation of the system's question, for developers. Its answer is counted and changes nothing. */
export function showFakeNativeIOSConsentPrompt(): void {
  taxonomy.trackFakeConsentCaptureView();
  // Pairs a text with the status to count: the first button counts 'authorized', the second
  // 'denied'. Neither is kept as the phone's status.
  const button = (key: string, status: Status) => ({
    text: loc(key),
    onPress: () => taxonomy.trackFakeConsentUpdate(status),
  });
  Alert.alert(
    loc('fake_app_tracking_consent_prompt_title'),
    loc('fake_app_tracking_consent_prompt_subtitle'),
    [
      button('fake_app_tracking_consent_prompt_allow', Status.ATTrackingManagerAuthorizationStatusAuthorized),
      button('fake_app_tracking_consent_prompt_block', Status.ATTrackingManagerAuthorizationStatusDenied),
    ],
    { cancelable: false },
  );
}

const styles = StyleSheet.create({
  logo: { alignSelf: 'center', marginBottom: 16 },
  middle: { alignItems: 'center', marginHorizontal: spacing.dialogSide },
  switch: { alignSelf: 'center' },
  reasons: {
    alignSelf: 'stretch',
    gap: 12,
    padding: 16,
    borderRadius: radii.cell,
    backgroundColor: semantic.fieldShade,
  },
});
