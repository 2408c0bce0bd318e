import type { RNProfileBridge } from '@/features/players';
import { noteOnDevice } from '../device/DeviceChannel';

const profileBridge: Partial<RNProfileBridge> = {
  openHelpshift: isConversation =>
    noteOnDevice(isConversation ? 'Opens the conversation with the help desk' : 'Opens the help desk'),
};

export default profileBridge;
