import type { WidgetData } from './widgetData';

/** The widget on the device's home screen. Only one of the platforms has it. */
export interface RNWidgetBridge {
  saveWidgetData(data: WidgetData): void;
  /** The answer comes through the shared value `IsIOSWidgetInstalled`. */
  isWidgetInstalled(): void;
  /** What to show when a move has come while the app is closed. */
  handleYourTurnPNData(data: WidgetData): void;
}
