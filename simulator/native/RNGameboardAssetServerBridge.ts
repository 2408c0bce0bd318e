import { noteOnDevice } from '../device/DeviceChannel';

/** Files of a board that is being developed come from a server beside it. */
export default {
  completeLoadFile: (text: string) =>
    noteOnDevice(text ? `The board has its file: ${text.length} characters` : 'Nobody has the board’s file', text),
};
