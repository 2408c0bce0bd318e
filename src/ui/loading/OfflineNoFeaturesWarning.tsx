import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { FittingText } from '../platform/FittingText';
import '../texts/uiTexts';
import { FontNames, MainColors } from '../theme/tokens';

/** Says that a part of the app needs the network. */
export const OfflineNoFeaturesWarning = observer(function OfflineNoFeaturesWarning() {
  return (
    <View style={styles.notice}>
      <Image source={Images.icon_no_network_connection} style={styles.picture} />
      <FittingText adjustsFontSizeToFit={false} style={styles.text}>
        {loc('lrm2_offline_screen_view_controller_message')}
      </FittingText>
    </View>
  );
});

const styles = StyleSheet.create({
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  picture: { width: 128, height: 95 },
  text: {
    maxWidth: 320,
    marginTop: 16,
    fontFamily: FontNames.museo300,
    fontSize: 16,
    lineHeight: 22,
    color: MainColors.offlineWarningText,
    textAlign: 'center',
  },
});
