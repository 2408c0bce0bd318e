import { currentWorld } from '../worlds';

export const stickers = ['crown', 'gg', 'love', 'wow'] as const;

/** Where the picture of a sticker lies. */
export const stickerAddress = (name: string): string =>
  `http://${currentWorld().host}/api/stickers/sticker_${name}.webp`;
