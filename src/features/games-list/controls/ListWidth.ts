import { useRoute } from '@react-navigation/native';
import { createContext, useContext } from 'react';
import { useWindowDimensions } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

/** The width of a column of home, where it has two. In points. */
export const ListWidthContext = createContext<number | undefined>(undefined);

/** In points. On a tablet home has two columns, or stands beside the board. */
export function useListWidth(): number {
  const { gamesBesideBoardWidth, homeWidth } = DependencyContainer.get(ScreenStoreTypes.Tablet);
  const isBesideBoard = useRoute().name === NavigationRouteName.TabletGameboard;
  const { width } = useWindowDimensions();
  const columnWidth = useContext(ListWidthContext);
  if (columnWidth !== undefined) return columnWidth;
  if (!DeviceInfoService.usesTabletUI()) return width;
  return isBesideBoard ? gamesBesideBoardWidth : homeWidth;
}
