import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { TabletGameboardSidePanel } from '@/shell/tablet/TabletGameboardSidePanel';
import { useDependency } from '@/ui/hooks/useDependency';
import GameboardScreen from './GameboardScreen';

/** Held sideways, a tablet has room for chat and dictionary beside the board. */
export default observer(function TabletGameboardScreen() {
  const navigation = useNavigation();
  const { attachedGame } = useDependency(ScreenStoreTypes.Gameboard);
  const { gameboardSidePanelWidth: width, isPortrait } = useDependency(ScreenStoreTypes.Tablet);
  return (
    <View style={styles.screen}>
      <GameboardScreen />
      {attachedGame && !isPortrait && width > 0 && (
        <View style={{ width }}>
          <TabletGameboardSidePanel
            gameType={attachedGame.gameType}
            isPracticeMode={attachedGame.isPracticeMode}
            isAgainstOpenPracticePartner={attachedGame.isAgainstOpenPracticePartner}
            navigation={navigation}
          />
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({ screen: { flex: 1, flexDirection: 'row' } });
