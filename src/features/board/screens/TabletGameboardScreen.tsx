import { useNavigation, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { GamesBesideBoard, SidePanelSelection } from '@/shell/tablet/featureParts';
import { TabletGameboardSidePanel } from '@/shell/tablet/TabletGameboardSidePanel';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import GameboardScreen from './GameboardScreen';

/** Held sideways, a tablet has room beside the board: for the other games, for chat and dictionary, or for both. */
export default observer(function TabletGameboardScreen() {
  const navigation = useNavigation();
  const { attachedGame } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  const tabletUIStore = DependencyContainer.get(ScreenStoreTypes.Tablet);
  const { gameboardSidePanelWidth, gamesBesideBoardWidth } = tabletUIStore;
  const selected = useOpenedSidePanel();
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
      {attachedGame && gameboardSidePanelWidth > 0 && (
        <View style={{ width: gameboardSidePanelWidth }}>
          <TabletGameboardSidePanel
            gameType={attachedGame.gameType}
            isPracticeMode={attachedGame.isPracticeMode}
            isAgainstOpenPracticePartner={attachedGame.isAgainstOpenPracticePartner}
            navigation={navigation}
            {...(selected !== undefined && { initalSelectedScreen: selected })}
          />
        </View>
      )}
    </View>
  );
});

/** Links and the board's buttons open the panel, which from then on follows them itself. Answers what was asked for. */
function useOpenedSidePanel(): SidePanelSelection | undefined {
  const tabletUIStore = DependencyContainer.get(ScreenStoreTypes.Tablet);
  const params = useRoute().params as { readonly showLandscapeTabletChat?: boolean } | undefined;
  const [selected, select] = useState<SidePanelSelection>();
  useEventListener(HybridAppEvents.OpenGameScreen, ({ screen }: { readonly screen?: string }) => {
    if (tabletUIStore.gameboardSidePanelWidth > 0) return;
    select(screen === 'dictionary' ? SidePanelSelection.Dictionary : SidePanelSelection.Chat);
    tabletUIStore.setGameboardSidePanelOpen(true);
  });
  useMountEffect(() => {
    tabletUIStore.setGameboardSidePanelOpen(params?.showLandscapeTabletChat === true);
    return () => tabletUIStore.setGameboardSidePanelOpen(false);
  });
  return selected;
}

const styles = StyleSheet.create({ screen: { flex: 1, flexDirection: 'row' }, board: { flex: 1 } });
