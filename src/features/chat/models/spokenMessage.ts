import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import '../texts/chatTexts';
import type { ConversationMessageModel } from './ConversationMessageModel';
import { MessageType } from './MessageType';
import { shownText } from './shownText';

/** What a sticker shows. */
const spokenSticker = (address: string): string =>
  DependencyContainer.find(DomainStoreTypes.Stickers)?.getStickerFromImage(address)?.displayName ||
  loc('chat_spoken_sticker');

/** "Greta: Well played!", "You: …": for the eye its side or a face says who has written it. */
export function spokenMessage({ meta, plid, text }: ConversationMessageModel, shown?: string): string {
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  const isOwn = plid === userStore.currentUser.vantrel_account_id;
  const author = isOwn ? loc('chat_spoken_you') : userStore.getUserByPlid(plid)?.displayName;
  const said = shown ?? (meta?.type === MessageType.gameboardSticker ? spokenSticker(text) : shownText(text));
  return author ? `${author}: ${said}` : said;
}
