import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { SegmentedButton } from '@/ui/controls/SegmentedButton';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { FontNames } from '@/ui/theme/tokens';
import { SidePanelSelection } from './featureParts';
import './texts/tabletTexts';

interface ChatDictionaryButtonHeaderProps {
  selected: SidePanelSelection;
  onSelect: (selected: SidePanelSelection) => void;
  /** Without it the dictionary stands alone. */
  hasChat: boolean;
  /** There is one, but not in this game. */
  disableChat: boolean;
}

const { Chat, Dictionary } = SidePanelSelection;
const titles = { [Chat]: 'tablet_side_panel_chat', [Dictionary]: 'tablet_side_panel_dictionary' };

/** The switch at the top of the panel beside the board. Its colour reaches on below it, behind what follows. */
export const ChatDictionaryButtonHeader = observer(function ChatDictionaryButtonHeader({
  selected,
  onSelect,
  hasChat,
  disableChat,
}: ChatDictionaryButtonHeaderProps) {
  const { headerBackground: backgroundColor } = SkuUtils.getColours().MainColors;
  const screens = hasChat ? [Chat, Dictionary] : [Dictionary];
  return (
    <View style={[styles.header, { backgroundColor }]}>
      <View style={[styles.band, { backgroundColor }]} />
      <SegmentedButton
        titles={screens.map(screen => loc(titles[screen]))}
        selectedIndex={screens.indexOf(selected)}
        onSelectedIndexChange={index => onSelect(screens[index]!)}
        disabledIndexes={disableChat ? [screens.indexOf(Chat)] : undefined}
        buttonStyle={styles.segment}
        buttonTitleStyle={styles.title}
        selectedTextStyle={styles.selected}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  header: { paddingTop: 12, paddingHorizontal: 20, paddingBottom: 11 },
  band: { position: 'absolute', top: '100%', right: 0, left: 0, height: 60 },
  segment: { height: 36 },
  title: { fontSize: 16 },
  selected: { fontFamily: FontNames.museo700 },
});
