import { useWindowDimensions } from 'react-native';

/** Of the window, in points of usual text. */
const kRoomForTwo = 340;

/** Whether things that stand side by side elsewhere stand below each other here. */
export function useIsNarrow(): boolean {
  const { width, fontScale } = useWindowDimensions();
  return width / fontScale < kRoomForTwo;
}
