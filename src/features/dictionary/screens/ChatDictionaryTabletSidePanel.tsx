import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { ScreenSize } from '@/core/device/ScreenSize';
import { ChatDictionaryButtonHeader } from '@/shell/tablet/ChatDictionaryButtonHeader';
import { ChatSidePanelPage, SidePanelSelection, type SidePanelProps } from '@/shell/tablet/featureParts';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { boxShadows, MainColors } from '@/ui/theme/tokens';
import { DictionarySidePanelEvents } from '../DictionarySidePanelEvents';
import GameboardDictionaryScreen from './GameboardDictionaryScreen';

const { Chat, Dictionary } = SidePanelSelection;

/** Chat and dictionary beside the board. */
export default observer(function ChatDictionaryTabletSidePanel({
  disableChat = false,
  initalSelectedScreen = Chat,
}: SidePanelProps) {
  const tabletUIStore = DependencyContainer.get(ScreenStoreTypes.Tablet);
  const { chatEnabled } = DependencyContainer.get(DomainStoreTypes.PlayerSafety);
  const hasChat = chatEnabled && ChatSidePanelPage.isRegistered();
  const [chosen, choose] = useState(initalSelectedScreen);
  const canChat = hasChat && !disableChat;
  const selected = canChat ? chosen : Dictionary;

  useEventListener(DictionarySidePanelEvents.Dictionary, () => choose(Dictionary));
  // The board's button for what is open already makes room for the games again, where there is no room for both.
  useEventListener(HybridAppEvents.OpenGameScreen, ({ screen }: { readonly screen?: string }) => {
    const wanted = screen === 'dictionary' ? Dictionary : Chat;
    if (wanted === selected || (wanted === Chat && !canChat)) tabletUIStore.setGameboardSidePanelOpen(false);
    else choose(wanted);
  });

  const { headerBackground: backgroundColor } = SkuUtils.getColours().MainColors;
  return (
    <View style={[styles.panel, { marginBottom: tabletUIStore.cornerBannerAdHeight }]}>
      <View style={{ height: ScreenSize.topBarHeight(), backgroundColor }} />
      <ChatDictionaryButtonHeader hasChat={hasChat} disableChat={disableChat} selected={selected} onSelect={choose} />
      <View style={styles.page}>
        {selected === Chat ? <ChatSidePanelPage isTabletSidePanel /> : <GameboardDictionaryScreen isTabletSidePanel />}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: MainColors.screenBackground, boxShadow: boxShadows.card },
  /** Over the colour that the header draws below itself. */
  page: { flex: 1, zIndex: 1, backgroundColor: MainColors.screenBackground },
});
