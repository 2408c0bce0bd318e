import { textsIn } from './texts';

/** What the app has written behind the page's address. */
const values = new URLSearchParams(location.hash.slice(1));
const numberOf = (name: string) => Number(values.get(name)) || 0;

export const address = {
  /** The app knows its challenges by numbers. */
  challengeId: numberOf('challengeId'),
  locale: values.get('locale') ?? 'en',
  hasSound: values.get('sound') === 'true',
  knowsTutorial: values.get('seen_ftue') === 'true',
  statusBar: numberOf('status_bar_height'),
  bottomBar: numberOf('bottom_bar_height'),
};

/** A web view has its device's clock, which the panel can move. */
const deviceNow = (): number => (parent as unknown as typeof globalThis).Date.now();
export const serverNow = (): number => deviceNow() + numberOf('server_offset');
export const text = textsIn(address.locale);
