import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { HeaderLeftButton } from '../controls/HeaderLeftButton';
import { HeroBand } from '../headers/HeroBand';
import { layout, MainColors, NeutralColors } from '../theme/tokens';
import { OfflineBar } from './OfflineBar';
import { offlineGameList } from './offlineGameList';
import { OfflineNoFeaturesWarning } from './OfflineNoFeaturesWarning';

interface OfflineProps {
  /** Shows the games that can be played offline. */
  includeGamelist?: boolean | undefined;
  /** Begins with a way back, below the system's bar. */
  hasHeader?: boolean | undefined;
  backgroundColor?: string | undefined;
}

/** Takes a screen's place while there is no network. */
export const Offline = observer(function Offline({
  includeGamelist = false,
  hasHeader = false,
  backgroundColor = MainColors.screenBackground,
}: OfflineProps) {
  const Content = (includeGamelist && offlineGameList.get()) || OfflineNoFeaturesWarning;
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      {hasHeader && <Header />}
      <OfflineBar />
      <Content />
    </View>
  );
});

const Header = () => (
  <HeroBand style={styles.header}>
    <HeaderLeftButton color={NeutralColors.white} />
  </HeroBand>
);

const styles = StyleSheet.create({
  screen: { flex: 1, width: '100%', height: '100%' },
  header: { height: layout.kNavigationHeaderHeight, justifyContent: 'center' },
});
