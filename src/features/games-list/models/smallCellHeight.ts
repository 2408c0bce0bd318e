import { Dimensions, PixelRatio } from 'react-native';
import { GameListConstants } from './GameListConstants';

const { LargestText, SmallCellHeight } = GameListConstants;

/** What a row needs more where texts are twice as large: in large type a result and its points take a line each. */
const kGrowth = 80;

/** In points. Lists lay out from it. */
export function smallCellHeight(): number {
  const scale = Math.min(Math.max(Dimensions.get('window').fontScale, 1), LargestText);
  return PixelRatio.roundToNearestPixel(SmallCellHeight + (scale - 1) * kGrowth);
}
