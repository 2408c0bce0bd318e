/*
 * Passes links from outside on to the script as events, and notes what the script reports back
 * about them.
 */
import type { RNDeepLinkBridge } from '@/shell/links/RNDeepLinkBridge';
import { noteOnDevice } from '../device/DeviceChannel';
import { Linking } from '../react-native/Linking';
import { gameboard } from './gameboard/theBoard';
import { raise } from './RNAppBridge';
import { isShortLink } from './RNDynamicLinks';

/**
 * Leaves out null, which stands for a start without a link, and short links.
 */
const receive = (url: string | null) => url && !isShortLink(url) && raise('DeepLinkReceived', url);

// Covers the link that started the app; the listener below covers those arriving while it runs.
void Linking.getInitialURL().then(receive);
Linking.addEventListener('url', ({ url }) => void receive(url));

const deepLinkBridge: RNDeepLinkBridge = {
  handleParameters: parameters => noteOnDevice('The native part has no screen for this link', parameters),
  didProcessDeepLink: (link, handled) => noteOnDevice(handled ? 'Followed a link' : 'Nobody can follow a link', link),
  dismissGameBoard: async () => gameboard.close(),
  handlePalluxLink: link => noteOnDevice('The native part follows a campaign message', link),
};

export default deepLinkBridge;
