/*
 * Holds the fixed layout sizes of the minigame screen in two sets, one for tablets and one for
 * phones, and picks between them by the kind of interface that the device uses.
 */
import { DeviceInfoService } from '@/core/device/DeviceInfoService';

/** What is not the board's own on its screen, and how large its parts are. In points. */
interface SizeConstants {
  readonly verticalPadding: number;
  readonly horizontalPadding: number;
  /**
   * Only the tablet set has it, so readers must cope with undefined.
   */
  readonly portraitHeaderMarginTop?: number;
  readonly heartSize: number;
  readonly resourceCounterSize: number;
  readonly resourceCounterFontSize: number;
  readonly resourceMovesFontSize: number;
  readonly foundWordsTileSize: number;
  readonly foundWordsCompletedWordFontSize: number;
  readonly foundWordsTickImageSize: number;
  readonly foundWordsTickImageOffset: number;
  readonly foundWordsTileLetterFontSize: number;
  readonly maxTileSize: number;
}

/**
 * The shared type keeps both sets in step: a new required size does not compile until tablet and
 * phone each have a value.
 */
export const kMinigameTabletSizeConstants: SizeConstants = {
  verticalPadding: 460,
  horizontalPadding: 270,
  portraitHeaderMarginTop: 100,
  heartSize: 40,
  resourceCounterSize: 35,
  resourceCounterFontSize: 28,
  resourceMovesFontSize: 16,
  foundWordsTileSize: 24,
  foundWordsCompletedWordFontSize: 19,
  foundWordsTickImageSize: 20,
  foundWordsTickImageOffset: -4,
  foundWordsTileLetterFontSize: 19,
  maxTileSize: 84,
};

export const kMinigamePhoneSizeConstants: SizeConstants = {
  verticalPadding: 380,
  horizontalPadding: 40,
  heartSize: 35,
  resourceCounterSize: 30,
  resourceCounterFontSize: 24,
  resourceMovesFontSize: 13,
  foundWordsTileSize: 18,
  foundWordsCompletedWordFontSize: 15,
  foundWordsTickImageSize: 14,
  foundWordsTickImageOffset: -3,
  foundWordsTileLetterFontSize: 15,
  maxTileSize: 62,
};

/**
 * A function, so that the device is asked at each call and not while modules load.
 */
export const minigameSizes = (): SizeConstants =>
  DeviceInfoService.usesTabletUI() ? kMinigameTabletSizeConstants : kMinigamePhoneSizeConstants;
