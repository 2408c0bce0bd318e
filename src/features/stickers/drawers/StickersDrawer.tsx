/*
 * Shows the sticker drawer with an optional tooltip and an optional highlighted word. The choice
 * does not come back through a callback: the drawer puts an empty result on the dialog's
 * controller, a cell sets one with the chosen id, and the opener reads it after the dismissal. The
 * flow picks the tooltip and is also handed down to the cells, where it decides whether a press
 * chooses or refuses.
 */
import { StyleSheet, Text, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { BottomGameboardDrawer } from '@/ui/dialog/gameboard/BottomGameboardDrawer';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import '../texts/stickerTexts';
import { StickersConstants } from './StickersConstants';
import { StickersDrawerList } from './StickersDrawerList';
import { StickersDrawerTooltipUtils, type StickersFlow } from './StickersDrawerTooltipUtils';
import { StickerWordHighlight, type StickerWordHighlightProps } from './StickerWordHighlight';

/** What comes of a drawer. */
export interface StickersDrawerResult {
  /**
   * Absent when the drawer closes without a choice.
   */
  readonly selectedStickerId?: string;
  /** The player has touched the reminder: it does not close by itself. */
  readonly disabledCountdown?: boolean;
}

export interface StickersDrawerProps {
  flow?: StickersFlow;
  /** The one that lies beside the word already. */
  selectedStickerId?: string;
  /**
   * Left out when no word is to be shown, as when the chat button opens the drawer.
   */
  wordHighlightProps?: StickerWordHighlightProps;
}

const StickersDrawerHeader = () => (
  <View style={styles.header}>
    <Text style={styles.title}>{loc('inventory_stickers_header_title')}</Text>
  </View>
);

/** The player's stickers, one to choose: for the word on the board, or for the chat. */
export default function StickersDrawer({ flow = 'valid', selectedStickerId, wordHighlightProps }: StickersDrawerProps) {
  const controller = useDialogController();
  // Set before any press, so closing without a choice still leaves an object to read.
  useMountEffect(() => controller?.setResult({}));
  // A flow without an entry in the tooltip table, such as "valid", gives undefined for text and
  // colour, and then no tooltipProps are passed.
  const text = StickersDrawerTooltipUtils.tooltipText(flow);
  const color = StickersDrawerTooltipUtils.tooltipColor(flow);
  return (
    <>
      {wordHighlightProps && <StickerWordHighlight {...wordHighlightProps} stickerIdentifier={selectedStickerId} />}
      <BottomGameboardDrawer
        slideFromBottomHeight={StickersConstants.drawerSlideFromBottomHeight}
        {...(text && color && { tooltipProps: { text, color } })}
      >
        <StickersDrawerHeader />
        <StickersDrawerList flow={flow} selectedStickerId={selectedStickerId} />
      </BottomGameboardDrawer>
    </>
  );
}

const styles = StyleSheet.create({
  header: {
    justifyContent: 'center',
    width: '100%',
    height: StickersConstants.drawerHeaderHeight,
    paddingLeft: 16,
    backgroundColor: NeutralColors.white,
  },
  title: { fontFamily: FontNames.museo700, fontSize: 17, color: NeutralColors.quillInk },
});
