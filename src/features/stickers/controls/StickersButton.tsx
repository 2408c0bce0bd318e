/*
 * Draws the sticker button of a chat and carries the choice through from tap to message. A tap is
 * counted, the drawer is shown in a side panel, and the code waits until it is dismissed before it
 * reads the result left on the controller. The chosen id is then turned into a sticker, whose
 * picture goes to the caller.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { ConversationTaxonomy, MessageType } from '@/features/chat';
import { ImageButton } from '@/ui/controls/ImageButton';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import StickersDrawer, { type StickersDrawerResult } from '../drawers/StickersDrawer';

interface StickersButtonProps {
  readonly onSelect: (image: string, type: MessageType) => void;
  readonly gameId: number;
  readonly score: number;
  readonly style?: StyleProp<ViewStyle>;
}

/** Opens the player's stickers in a chat and sends the one that is chosen. */
export default function StickersButton({ onSelect, gameId, score, style }: StickersButtonProps) {
  const choose = async () => {
    ConversationTaxonomy.trackStickerButtonTapped(gameId);
    const controller = DependencyContainer.get(ScreenStoreTypes.Dialog).show<StickersDrawerResult>(
      () => <StickersDrawer flow="valid" />,
      { blockerType: BlockerType.SidePanel },
    );
    await controller.whenDismissed;
    // A missing result is treated like one without an id; the default keeps the lookup's argument
    // a string.
    const { selectedStickerId = '' } = controller.result ?? {};
    const sticker = DependencyContainer.get(DomainStoreTypes.Stickers).getStickerFromId(selectedStickerId);
    // Nothing is sent or counted as sent here, though the tap has been counted already.
    if (!sticker) return;
    onSelect(sticker.imageUrl, MessageType.gameboardSticker);
    // Counted after the handover, so a throw from onSelect leaves no sent event behind.
    ConversationTaxonomy.trackStickerSent(selectedStickerId, score, gameId);
  };
  return (
    <ImageButton
      accessibilityLabel={loc('inventory_stickers_header_title')}
      normal={Images.btn_stickers}
      pressed={Images.btn_stickers}
      activeOpacity={0.5}
      hitSlop={8}
      onPress={() => void choose()}
      style={[styles.button, style]}
    />
  );
}

const styles = StyleSheet.create({ button: { marginBottom: 4 } });
