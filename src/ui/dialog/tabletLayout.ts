import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';

/** What dialogs need of the tablet store. */
export interface TabletLayout {
  readonly tabletFullScreenWidth: number;
  readonly tabletFullScreenHeight: number;
  readonly isPortrait: boolean;
  readonly gameboardSidePanelWidth: number;
  readonly gamesBesideBoardWidth: number;
  readonly sidePanelLeftMargin: number;
  readonly sidePanelHeight: number;
}

/** The layout with side panels, where the device uses it. Observable. */
export const tabletLayout = (): TabletLayout | undefined =>
  DeviceInfoService.usesTabletUI() ? DependencyContainer.find(ScreenStoreTypes.Tablet) : undefined;
