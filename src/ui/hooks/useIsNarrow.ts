import { useWindowDimensions } from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { layout } from '@/ui/theme/tokens';

/** In points. */
const kSmallScreenWidth = 330;

/** Whether rows leave out what can be missed: on small phones, and where texts are large. Full rows name a limit of their own. */
export function useIsNarrow(limit = kSmallScreenWidth): boolean {
  const { fontScale, width } = useWindowDimensions();
  const column = DeviceInfoService.usesTabletUI() ? layout.kTabletSecondaryScreenWidth : width;
  return column / fontScale <= limit;
}
