import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import { spokenMessage } from '../models/spokenMessage';
import { ConversationTaxonomy } from '../ConversationTaxonomy';
import type { ConversationMessageModel } from '../models/ConversationMessageModel';

interface StickerMessageProps {
  message: ConversationMessageModel;
  isOwn: boolean;
  gameId: number | undefined;
}

const findSticker = (address: string) =>
  DependencyContainer.find(DomainStoreTypes.Stickers)?.getStickerFromImage(address);

function noteSeen({ conversationID, messageID, text }: ConversationMessageModel, gameId?: number): void {
  ConversationTaxonomy.trackStickerMessageViewed(findSticker(text)?.stickerId ?? text, gameId);
  const conversationStore = DependencyContainer.get(DomainStoreTypes.Conversation);
  void conversationStore.markStickerMessageSeen(conversationID, String(messageID));
}

/** A sticker. The first look at one that came from the other player is counted. */
export const StickerMessage = observer(function StickerMessage({ message, isOwn, gameId }: StickerMessageProps) {
  useMountEffect(() => {
    if (!isOwn && message.meta && !message.meta.seenSticker) noteSeen(message, gameId);
  });
  const { text } = message;
  const style = [styles.sticker, isOwn && styles.own];
  return <RemoteImage uri={text} alt={spokenMessage(message)} resizeMode="contain" style={style} />;
});

const styles = StyleSheet.create({
  sticker: { width: 90, height: 90, marginTop: 9, marginHorizontal: 4 },
  own: { alignSelf: 'flex-end' },
});
