import { DeviceInfoService } from '@/core/device/DeviceInfoService';

/** A drawer's own content adds its height: the drawer then begins just out of sight. */
export const BottomGameboardDrawerConstants = {
  /** How far it reaches below the screen, so that no gap shows when it swings over its place. */
  drawerOverflowHeight: 100,
  mainContentBaseHeight: DeviceInfoService.safeArea().bottom,
} as const;
