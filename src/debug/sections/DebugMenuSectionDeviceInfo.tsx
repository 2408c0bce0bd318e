/*
 * Reads the device service and the window size once, while the section is created, into a map from
 * label to value. One cell then draws that map, so drawing it again does not measure again.
 */
import { Dimensions } from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { DebugMenuHorizontalMapCell } from '../menu/DebugMenuHorizontalMapCell';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';

const kTitle = 'Device Info';

/** What the app knows about the device and its screen, as it was when the menu was opened. */
export class DebugMenuSectionDeviceInfo {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel(kTitle);
    const data = this.describeDevice();
    // The cell is a component that carries a title of its own as a property. It closes over the
    // finished map, so a rotation while the menu is open does not change the sizes shown.
    section.addCell(Object.assign(() => <DebugMenuHorizontalMapCell title={kTitle} data={data} />, { title: kTitle }));
    return section;
  }

  /**
   * Goes by truthiness: 0, an empty text, null and undefined all give 'false'. Text is used
   * because React draws nothing for a bare boolean.
   */
  static valueToBooleanString(value: unknown): string {
    return value ? 'true' : 'false';
  }

  private static describeDevice(): ReadonlyMap<string, unknown> {
    // Sizes are in density-independent pixels. A width of 390 at a scale of 3 means 1170 physical
    // pixels.
    const window = Dimensions.get('window');
    const device = DeviceInfoService;
    // A map keeps the order of insertion, so the rows can follow this list. Labels have to differ,
    // or the later value would replace the earlier one.
    return new Map<string, unknown>([
      ['Device ID', device.uniqueID()],
      ['Is Hardware Tablet', this.valueToBooleanString(device.isHardwareTablet())],
      ['Is Low End Device', this.valueToBooleanString(device.isLowEndDevice())],
      ['Is Small Screen Device', this.valueToBooleanString(device.isSmallScreenDevice())],
      ['Uses Tablet UI', this.valueToBooleanString(device.usesTabletUI())],
      ['App Container Height', device.getAppContainerHeight()],
      ['Device Total Memory MB', device.getDeviceTotalMemoryMB()],
      ['Max Memory MB', device.getMaxMemoryMB()],
      ['Timezone', device.getTimezone()],
      ['Carrier', device.getCarrier()],
      ['Chrome Version', device.getChromeVersion()],
      ['System Version', device.systemVersion()],
      ['Major System Version', device.majorSystemVersion()],
      ['Advertising Identifier', device.advertisingIdentifier()],
      ['Manufacturer', device.manufacturer()],
      ['Model', device.model()],
      ['Unique ID', device.uniqueID()],
      ['Screen Width', window.width],
      ['Screen Height', window.height],
      ['Screen Scale', window.scale],
      ['Screen Font Scale', window.fontScale],
      ['Has Notch', this.valueToBooleanString(device.hasNotch())],
      ['Safe Area', device.safeArea()],
    ]);
  }
}
