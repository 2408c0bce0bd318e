import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { useMountEffect } from '../hooks/useMountEffect';
import '../texts/uiTexts';
import { FontNames, MainColors, NeutralColors } from '../theme/tokens';

const kPollInterval = 5000;
export const kOfflineBarHeight = 37;

/** Says that there is no network, and looks every few seconds whether it is back. Draw it only offline. */
export const OfflineBar = observer(function OfflineBar() {
  const connectivityStore = DependencyContainer.get(DomainStoreTypes.Connectivity);
  useMountEffect(() => {
    const update = () => void connectivityStore.updateConnectivity();
    update();
    const polling = setInterval(update, kPollInterval);
    return () => clearInterval(polling);
  });
  return (
    <View role="status" style={styles.bar}>
      <Text style={styles.text}>{loc('no_connection_toaster_message')}</Text>
    </View>
  );
});

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    height: kOfflineBarHeight,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: MainColors.offlineBar,
  },
  text: { fontFamily: FontNames.museo500, fontSize: 16, color: NeutralColors.white, textAlign: 'center' },
});
