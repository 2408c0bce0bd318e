import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { ScreenSize } from '@/core/device/ScreenSize';
import type { MinigameEventsGameModel } from '../board/MinigameEventsGameModel';
import { foundWordsHeight } from '../header/foundWordRows';
import { minigameSizes } from '../stores/sizeConstants';

/** The screen's head, the counters, and the room around them, of a small phone. */
const kHead = 44;
const kCounters = 64;
const kRoom = 52;
/** A tablet on its side has less above and below the board. */
const kLessSideways = 100;

/** The side of a tile with its gap, so that the whole board shows. */
export function tileWidthHeight(game: MinigameEventsGameModel): number {
  const { horizontalPadding, maxTileSize, verticalPadding } = minigameSizes();
  const [width, height] = [ScreenSize.windowWidth(), ScreenSize.windowHeight()];
  const isSideways = DeviceInfoService.usesTabletUI() && !DependencyContainer.get(ScreenStoreTypes.Tablet).isPortrait;
  const words = game.isWordHunt ? foundWordsHeight(game, width) : 0;
  // Where the usual room would leave hardly anything for the board, it gets all there is.
  const needed = ScreenSize.topBarHeight() + ScreenSize.bottomBarHeight() + kHead + kCounters + words + kRoom;
  const usual = verticalPadding - (isSideways ? kLessSideways : 0);
  const around = DeviceInfoService.usesTabletUI() ? usual : Math.min(usual, needed);
  return Math.min((width - horizontalPadding) / game.boardWidth, (height - around) / game.boardHeight, maxTileSize);
}
