/** What other features bring to chats. */
import { slot } from '@/core/slots/slot';
import type { UserModel } from '@/features/players';
import { featurePart } from '@/ui/featurePart';
import type { MessageType } from './models/MessageType';

/** Opens the stickers, left of the text field. */
export const StickersButton = featurePart<{
  /** Sends a sticker: the address of its picture. */
  readonly onSelect: (image: string, type: MessageType) => void;
  readonly gameId: number;
  /** The points of the game's last move. */
  readonly score: number;
}>('StickersButton');

/** Shows the cards of players over the screen. */
export const showPlayerCards = slot<((users: readonly UserModel[]) => unknown) | undefined>(
  'showPlayerCards',
  undefined,
);
