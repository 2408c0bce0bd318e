import { AccessibilityInfo as WebAccessibilityInfo } from 'react-native-web';
import { simulatedDevice } from '../device/simulatedDevice';

/** Where a browser's own reader hears what the app says by itself. Closed, so that nothing finds these texts on the page. */
const openRegion = (): HTMLElement => {
  const host = document.createElement('div');
  host.style.cssText = 'position: absolute; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
  document.body.append(host);
  const region = document.createElement('div');
  region.setAttribute('role', 'log');
  host.attachShadow({ mode: 'closed' }).append(region);
  return region;
};

let region: HTMLElement | undefined;

/** What the app has said by itself since its start, for tests. */
export const announcements: string[] = [];

const announceForAccessibility = (text: string): void => {
  announcements.push(text);
  if (!globalThis.document) return;
  region ??= openRegion();
  const line = document.createElement('p');
  line.textContent = text;
  region.replaceChildren(...[...region.children].slice(-4), line);
};

/** Browsers do not tell whether a reader is on, the panel does. */
export const AccessibilityInfo = {
  ...WebAccessibilityInfo,
  announceForAccessibility,
  announceForAccessibilityWithOptions: announceForAccessibility,
  /** The only event that the app sends is `focus`. */
  sendAccessibilityEvent: (view: HTMLElement) => view.focus(),
  isScreenReaderEnabled: () => Promise.resolve(simulatedDevice.settings.hasReader),
  addEventListener(event: string, listener: (isOn: boolean) => void) {
    if (event === 'screenReaderChanged') return { remove: simulatedDevice.subscribe('hasReader', listener) };
    return WebAccessibilityInfo.addEventListener(event as never, listener as never);
  },
};
