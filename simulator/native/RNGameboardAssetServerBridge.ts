import { deviceChannel, noteOnDevice } from '../device/DeviceChannel';
import { raise } from './RNAppBridge';

/** Asks the script for a file of a board under development. */
deviceChannel.listen(message => {
  if (message.to === 'app' && message.do === 'loadBoardFile') raise('LoadFileSync', { filename: message.name });
});

export default {
  completeLoadFile: (text: string) =>
    noteOnDevice(
      text ? `The board has its file: ${text.length} characters` : 'No asset server has the board’s file',
      text,
    ),
};
