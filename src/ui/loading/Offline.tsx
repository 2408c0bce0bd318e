import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { MainColors } from '../theme/tokens';
import { OfflineBar } from './OfflineBar';
import { offlineGameList } from './offlineGameList';
import { OfflineNoFeaturesWarning } from './OfflineNoFeaturesWarning';

interface OfflineProps {
  /** Shows the games that can be played offline. */
  includeGamelist?: boolean | undefined;
  backgroundColor?: string | undefined;
}

/** Takes a screen's place while there is no network. */
export const Offline = observer(function Offline({
  includeGamelist = false,
  backgroundColor = MainColors.screenBackground,
}: OfflineProps) {
  const Content = (includeGamelist && offlineGameList.get()) || OfflineNoFeaturesWarning;
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <OfflineBar />
      <Content />
    </View>
  );
});

const styles = StyleSheet.create({ screen: { flex: 1, width: '100%', height: '100%' } });
