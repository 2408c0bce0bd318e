/*
 * On iOS, stores the widget's data, reports whether a widget is installed and hands pushes to the
 * script. Pushes come over the device channel while the app runs, or from storage when it was
 * closed. On other platforms nothing is subscribed and the export is an empty object.
 */
import type { RNWidgetBridge, WidgetData } from '@/features/widget';
import { deviceChannel } from '../device/DeviceChannel';
import { deviceStorage, kWaitingPush, kWidgetData } from '../device/deviceStorage';
import { simulatedDevice } from '../device/simulatedDevice';
import { changeObservable, raise } from './RNAppBridge';

const draw = (data: WidgetData): void => deviceStorage.set(kWidgetData, JSON.stringify(data));
/**
 * The answer goes out as an observable and not as a return value, so the same function serves the
 * script's question and a change of the setting.
 */
const tellWhetherInstalled = (): void => changeObservable('IsIOSWidgetInstalled', simulatedDevice.settings.hasWidget);

const widgetBridge: RNWidgetBridge = {
  saveWidgetData: draw,
  handleYourTurnPNData: draw,
  isWidgetInstalled: tellWhetherInstalled,
};

const takePush = (move: unknown): void => raise('GetWidgetDataForYourMovePN', move);

/** The system starts an app that was closed in the background, for the push that waits. */
function takeWaitingPush(): void {
  const move = deviceStorage.get(kWaitingPush);
  // Removed before it is handed over, so the next start does not take the same push again.
  deviceStorage.remove(kWaitingPush);
  if (move !== null) takePush(JSON.parse(move));
}

/**
 * Read once when the module loads; a later change of platform has no effect until the module is
 * loaded anew.
 */
const hasWidgets = simulatedDevice.settings.platform === 'ios';
if (hasWidgets) {
  simulatedDevice.subscribe('hasWidget', tellWhetherInstalled);
  deviceChannel.listen(message => message.to === 'app' && message.do === 'takePush' && takePush(message.data));
  takeWaitingPush();
}

/** The other platform has no such module. */
export default hasWidgets ? widgetBridge : {};
