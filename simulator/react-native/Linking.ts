import { DeviceEventEmitter } from 'react-native-web';
import { deviceChannel, noteOnDevice } from '../device/DeviceChannel';
import { otherApps } from '../device/otherApps';
import { deviceId, deviceStorage } from '../device/deviceStorage';
import { simulatedDevice } from '../device/simulatedDevice';

/** The link that started the app, left there by the panel. */
const launchLink = deviceStorage.get('launchLink');
deviceStorage.remove('launchLink');

deviceChannel.listen(message => {
  if (message.to === 'app' && message.do === 'openLink') DeviceEventEmitter.emit('url', { url: message.url });
});

/** The web shop is a page of the simulator. It speaks with the device that has opened it. */
function playedHere(url: string): string {
  const { host, search } = new URL(url);
  return host === 'store.lorimo.example' ? `/simulator/pages/shop.html?device=${deviceId}&${search.slice(1)}` : url;
}

/** Links come from the panel; what the app opens outside itself goes to a new tab and is noted there. */
export const Linking = {
  getInitialURL: (): Promise<string | null> => Promise.resolve(launchLink),
  addEventListener: (event: 'url', listener: (event: { url: string }) => void) =>
    DeviceEventEmitter.addListener(event, listener as (event: unknown) => void),
  canOpenURL: (url: string): Promise<boolean> => Promise.resolve(otherApps.canOpen(url) ?? URL.canParse(url)),
  openURL(url: string): Promise<void> {
    if (otherApps.canOpen(url) === false) return Promise.reject(new Error(`No app opens ${url}`));
    noteOnDevice(`Opens ${url}`);
    if (otherApps.open(url)) return Promise.resolve();
    if (/^https?:/.test(url)) window.open(playedHere(url), '_blank', 'noopener');
    return Promise.resolve();
  },
  openSettings(): Promise<void> {
    noteOnDevice("Opens the system's settings");
    simulatedDevice.change({ foreground: false, isInSettings: true });
    return Promise.resolve();
  },
};
