import type { RNDeepLinkBridge } from '@/shell/links/RNDeepLinkBridge';
import { noteOnDevice } from '../device/DeviceChannel';
import { Linking } from '../react-native/Linking';
import { raise } from './RNAppBridge';
import { isShortLink, receiveShortLink } from './RNDynamicLinks';

function receive(url: string, isInitial: boolean): void {
  if (isShortLink(url)) void receiveShortLink(url, isInitial);
  else raise('DeepLinkReceived', url);
}

void Linking.getInitialURL().then(url => url && receive(url, true));
Linking.addEventListener('url', ({ url }) => receive(url, false));

const deepLinkBridge: RNDeepLinkBridge = {
  handleParameters: parameters => noteOnDevice('The native part has no screen for this link', parameters),
  didProcessDeepLink: (link, handled) => noteOnDevice(handled ? 'Followed a link' : 'Nobody can follow a link', link),
  dismissGameBoard: async () => {},
  handlePalluxLink: link => noteOnDevice('The native part follows a campaign message', link),
};

export default deepLinkBridge;
