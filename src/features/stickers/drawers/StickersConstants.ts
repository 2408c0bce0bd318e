/*
 * Holds the measures of the sticker drawers and the test for stickers they may offer. The slide
 * height includes 55 + 155 = 210 for header and list, so changing either changes it too.
 */
import { BottomGameboardDrawerConstants } from '@/ui/dialog/gameboard/BottomGameboardDrawerConstants';
import type { StickerModel } from '../models/StickerModel';

const { drawerOverflowHeight, mainContentBaseHeight } = BottomGameboardDrawerConstants;
const drawerHeaderHeight = 55;
const drawerListHeight = 155;

export const StickersConstants = {
  drawerHeaderHeight,
  drawerListHeight,
  drawerSlideFromBottomHeight: mainContentBaseHeight + drawerOverflowHeight + drawerHeaderHeight + drawerListHeight,
  /** A sticker without a picture cannot be sent. */
  stickersUIFilter: ({ imageUrl }: Pick<StickerModel, 'imageUrl'>): boolean => imageUrl !== '',
} as const;
