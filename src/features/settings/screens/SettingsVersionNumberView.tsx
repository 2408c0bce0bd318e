import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, semantic } from '@/ui/theme/tokens';
import '../texts/settingsTexts';

export const SettingsVersionNumberView = observer(function SettingsVersionNumberView({
  appVersion,
}: {
  readonly appVersion: string;
}) {
  return <FittingText style={styles.text}>{sprintf(loc('lrm3_settings_app_version'), appVersion)}</FittingText>;
});

const styles = StyleSheet.create({
  text: {
    marginTop: 14,
    textAlign: 'center',
    fontFamily: FontNames.museo300,
    fontSize: 14,
    lineHeight: 18,
    color: semantic.quietText,
  },
});
