import { Platform } from 'react-native';
import { buildSetting } from '../build/buildSettings';
import { nativeModule } from '../native/nativeModule';
import type { RNDeviceInfo, SafeArea } from './RNDeviceInfo';
import { safeArea } from './safeArea';
import { ScreenSize } from './ScreenSize';

/** The shorter side of a screen, in layout points, from which a device is a tablet and from which a board and a side panel fit. */
const kTabletSide = 600;
const kTabletLayoutSide = 700;
/** Screens lower than this one are small. */
const kSmallScreenHeight = 700;
const kSmallScreenWidth = 350;
const kLowEndMemoryMB = 3000;
/** Status bars without a cut-out stay below this height. */
const kNotchInset = 25;

/** Where an engine has it, the time zone is known at once: `Intl` loads its tables first. */
const { Temporal } = globalThis as { Temporal?: { Now: { timeZoneId(): string } } };

const device = () => nativeModule<RNDeviceInfo>('RNDeviceInfo');
const shorterSide = () => Math.min(ScreenSize.screenWidth(), ScreenSize.screenHeight());
const longerSide = () => Math.max(ScreenSize.screenWidth(), ScreenSize.screenHeight());

let appContainerHeight: number | undefined;
let isTabletLayout: boolean | undefined;

/** What the app knows about the device it runs on. A fact that the native part does not give is empty or 0. */
export class DeviceInfoService {
  /** Whether the app lays itself out with side panels: not on every tablet. It stays so when a device is folded. */
  static usesTabletUI = (): boolean =>
    (isTabletLayout ??= DeviceInfoService.isHardwareTablet() && shorterSide() >= kTabletLayoutSide);
  static isHardwareTablet = (): boolean => device()?.isTablet ?? shorterSide() >= kTabletSide;
  static isSmallScreenDevice = (): boolean => longerSide() < kSmallScreenHeight || shorterSide() < kSmallScreenWidth;
  static isLowEndDevice = (): boolean => {
    const memory = DeviceInfoService.getDeviceTotalMemoryMB();
    return memory > 0 && memory < kLowEndMemoryMB;
  };

  static hasNotch = (): boolean => DeviceInfoService.safeArea().top >= kNotchInset;
  static safeArea = (): SafeArea => safeArea();
  /** The height of the root view, which tells it; nothing before its first layout. */
  static getAppContainerHeight = (): number | undefined => appContainerHeight;
  static setAppContainerHeight = (height: number): void => {
    appContainerHeight = height;
  };

  static model = (): string => device()?.model ?? '';
  static manufacturer = (): string => device()?.manufacturer ?? '';
  static systemVersion = (): string => device()?.systemVersion ?? String(Platform.Version ?? '');
  static majorSystemVersion = (): number => Number.parseInt(DeviceInfoService.systemVersion(), 10) || 0;
  /** The number of the native build; the script's is `AppInfoService.buildNumber()`. */
  static buildNumber = (): string => buildSetting('nativeBuildNumber');

  static uniqueID = (): string => device()?.uniqueId ?? '';
  static identifierForVendor = (): string => device()?.vendorId ?? '';
  static advertisingIdentifier = (): string => device()?.getAdvertisingIdentifier?.() ?? '';

  static getCarrier = (): string => device()?.getCarrier?.() ?? '';
  static getTimezone = (): string =>
    Temporal?.Now.timeZoneId() ?? Intl.DateTimeFormat().resolvedOptions().timeZone ?? '';
  static getMaxMemoryMB = (): number => device()?.maxMemoryMB ?? 0;
  static getDeviceTotalMemoryMB = (): number => device()?.totalMemoryMB ?? 0;
  static getChromeVersion = (): string => device()?.webViewVersion ?? '';
}
