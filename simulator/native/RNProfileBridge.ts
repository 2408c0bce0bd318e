import type { RNProfileBridge } from '@/features/sign-in/stores/VantrelIdentityUIStore';
import { noteOnDevice } from '../device/DeviceChannel';

const profileBridge: RNProfileBridge = {
  openHelpshift: isConversation =>
    noteOnDevice(isConversation ? 'Opens the conversation with the help desk' : 'Opens the help desk'),
};

export default profileBridge;
