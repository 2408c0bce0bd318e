import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { useDependency } from '../hooks/useDependency';
import { useMountEffect } from '../hooks/useMountEffect';
import '../texts/uiTexts';
import { FontNames, MainColors, NeutralColors } from '../theme/tokens';
import { offlineGameList } from './offlineGameList';
import { OfflineNoFeaturesWarning } from './OfflineNoFeaturesWarning';

const kPollInterval = 5000;
export const kOfflineBarHeight = 37;

export interface OfflineProps {
  /** Shows the games that can be played offline. */
  includeGamelist?: boolean | undefined;
  backgroundColor?: string | undefined;
}

/** Takes a screen's place while there is no network, and looks every few seconds whether it is back. */
export const Offline = observer(function Offline({
  includeGamelist = false,
  backgroundColor = MainColors.screenBackground,
}: OfflineProps) {
  const connectivityStore = useDependency(DomainStoreTypes.Connectivity);
  useMountEffect(() => {
    const update = () => void connectivityStore.updateConnectivity();
    update();
    const polling = setInterval(update, kPollInterval);
    return () => clearInterval(polling);
  });
  const Content = (includeGamelist && offlineGameList.get()) || OfflineNoFeaturesWarning;
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <View style={styles.bar}>
        <Text style={styles.text}>{loc('no_connection_toaster_message')}</Text>
      </View>
      <Content />
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1, width: '100%', height: '100%' },
  bar: {
    width: '100%',
    height: kOfflineBarHeight,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: MainColors.offlineBar,
  },
  text: { fontFamily: FontNames.museo500, fontSize: 16, color: NeutralColors.white, textAlign: 'center' },
});
