import type { RNClipboard } from '@/core/device/copyText';
import { noteOnDevice } from '../device/DeviceChannel';

const clipboard: RNClipboard = {
  setString(text) {
    noteOnDevice('copied a text', text);
    // A browser refuses it to pages that the player has not touched yet.
    navigator.clipboard?.writeText(text).catch(() => {});
  },
};

export default clipboard;
