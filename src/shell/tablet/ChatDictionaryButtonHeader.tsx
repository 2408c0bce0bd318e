import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { SegmentedButton, type SegmentedButtonProps } from '@/ui/controls/SegmentedButton';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { FontNames } from '@/ui/theme/tokens';
import './texts/tabletTexts';

type ChatDictionaryButtonHeaderProps = Pick<SegmentedButtonProps, 'selectedIndex' | 'onSelectedIndexChange'>;

/** The switch at the top of the panel beside the board. Its colour reaches on below it, behind what follows. */
export const ChatDictionaryButtonHeader = observer(function ChatDictionaryButtonHeader(
  props: ChatDictionaryButtonHeaderProps,
) {
  const { headerBackground: backgroundColor } = SkuUtils.getColours().MainColors;
  return (
    <View style={[styles.header, { backgroundColor }]}>
      <View style={[styles.band, { backgroundColor }]} />
      <SegmentedButton
        {...props}
        titles={[loc('tablet_side_panel_chat'), loc('tablet_side_panel_dictionary')]}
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
