import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { GamesBesideBoard } from '@/shell/tablet/featureParts';
import { TabletGameboardSidePanel } from '@/shell/tablet/TabletGameboardSidePanel';
import { useDependency } from '@/ui/hooks/useDependency';
import GameboardScreen from './GameboardScreen';

/** Held sideways, a tablet has room beside the board: for the other games, for chat and dictionary, or for both. */
export default observer(function TabletGameboardScreen() {
  const navigation = useNavigation();
  const { attachedGame } = useDependency(ScreenStoreTypes.Gameboard);
  const { gameboardSidePanelWidth: width, gamesBesideBoardWidth, isPortrait } = useDependency(ScreenStoreTypes.Tablet);
  return (
    <View style={styles.screen}>
      {gamesBesideBoardWidth > 0 && (
        <View style={{ width: gamesBesideBoardWidth }}>
          <GamesBesideBoard />
        </View>
      )}
      <View style={styles.board}>
        <GameboardScreen />
      </View>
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

const styles = StyleSheet.create({ screen: { flex: 1, flexDirection: 'row' }, board: { flex: 1 } });
