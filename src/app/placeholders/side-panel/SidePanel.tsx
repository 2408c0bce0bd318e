import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { loc } from '@/core/text/loc';
import { ChatDictionaryButtonHeader } from '@/shell/tablet/ChatDictionaryButtonHeader';
import { ChatSidePanelPage, SidePanelSelection, type SidePanelProps } from '@/shell/tablet/featureParts';
import { ScreenSize } from '@/core/device/ScreenSize';
import { TileWord } from '@/ui/controls/TileWord';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { boxShadows, Fonts, MainColors, NeutralColors } from '@/ui/theme/tokens';
import '../home/texts/homeTexts';

const { Chat, Dictionary } = SidePanelSelection;

/** The chat beside the board, until the dictionary comes and brings the panel for both. */
export default observer(function SidePanel({ disableChat = false }: SidePanelProps) {
  const [chosen, choose] = useState(Chat);
  const selected = disableChat ? Dictionary : chosen;
  useEventListener(HybridAppEvents.OpenGameScreen, ({ screen }: { screen?: string }) =>
    choose(screen === 'dictionary' ? Dictionary : Chat),
  );
  const { headerBackground: backgroundColor } = SkuUtils.getColours().MainColors;
  return (
    <View style={styles.panel}>
      <View style={{ height: ScreenSize.topBarHeight(), backgroundColor }} />
      <ChatDictionaryButtonHeader selectedIndex={selected} onSelectedIndexChange={choose} />
      <View style={styles.page}>
        {selected === Chat ? <ChatSidePanelPage isTabletSidePanel /> : <ComingDictionary />}
      </View>
    </View>
  );
});

const ComingDictionary = observer(function ComingDictionary() {
  return (
    <View style={styles.coming}>
      <TileWord word={loc('placeholder_soon')} tileSize={34} />
      <Text style={styles.note}>{loc('placeholder_dictionary')}</Text>
    </View>
  );
});

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: MainColors.screenBackground, boxShadow: boxShadows.card },
  /** Over the colour that the header draws below itself. */
  page: { flex: 1, zIndex: 1, backgroundColor: MainColors.screenBackground },
  coming: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 18, padding: 32 },
  note: { ...Fonts.label2, textAlign: 'center', color: NeutralColors.slate },
});
