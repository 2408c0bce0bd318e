import type { RNWidgetBridge, WidgetData } from '@/features/widget';
import { deviceChannel } from '../device/DeviceChannel';
import { deviceStorage, kWaitingPush, kWidgetData } from '../device/deviceStorage';
import { simulatedDevice } from '../device/simulatedDevice';
import { changeObservable, raise } from './RNAppBridge';

const draw = (data: WidgetData): void => deviceStorage.set(kWidgetData, JSON.stringify(data));
const tellWhetherInstalled = (): void => changeObservable('IsIOSWidgetInstalled', simulatedDevice.settings.hasWidget);

const widgetBridge: RNWidgetBridge = {
  saveWidgetData: draw,
  handleYourTurnPNData: draw,
  isWidgetInstalled: tellWhetherInstalled,
};

/** The system wakes the app for a push, and starts it in the background if it was closed. */
function takePush(): void {
  const move = deviceStorage.get(kWaitingPush);
  deviceStorage.remove(kWaitingPush);
  if (move !== null) raise('GetWidgetDataForYourMovePN', JSON.parse(move));
}

const hasWidgets = simulatedDevice.settings.platform === 'ios';
if (hasWidgets) {
  simulatedDevice.subscribe('hasWidget', tellWhetherInstalled);
  deviceChannel.listen(message => message.to === 'app' && message.do === 'takePush' && takePush());
  takePush();
}

/** The other platform has no such module. */
export default hasWidgets ? widgetBridge : {};
