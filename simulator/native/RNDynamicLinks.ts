/*
 * Makes short links and finds out what they stand for, both by asking the `links` path of the
 * configured server. A short link reaches the script in two ways: getInitialLink returns the one
 * the app was started with, and those that arrive while it runs are sent as events.
 */
import { kDynamicLinkReceived, type RNDynamicLinks } from '@/shell/links/dynamic/RNDynamicLinks';
import { noteOnDevice } from '../device/DeviceChannel';
import { Linking } from '../react-native/Linking';
import buildConfig from './RNBuildConfig';
import { sendEvent } from './sendEvent';

/** Short links lie below the editions' own hosts. */
export const isShortLink = (url: string): boolean => /^https:\/\/lorimo\d\.links\.example\/\w+$/.test(url);

const service = () => `${buildConfig.serverAddress}links`;

/**
 * Only the last piece of the link goes to the server: one that ends in `/ab12` asks for
 * `links/ab12`. An unknown link (404) gives null, any other failing status throws.
 */
async function resolveLink(link: string): Promise<string | null> {
  const response = await fetch(`${service()}/${link.split('/').at(-1)}`);
  if (response.status === 404) return null;
  if (!response.ok) throw new Error(`Status ${response.status}`);
  return ((await response.json()) as { link: string }).link;
}

/**
 * The listener below drops the promise, so failures must end here in a note.
 */
async function receive(url: string): Promise<void> {
  try {
    // Both false (no short link) and null (unknown to the server) send nothing.
    const link = isShortLink(url) && (await resolveLink(url));
    if (link) sendEvent(kDynamicLinkReceived, link);
  } catch (error) {
    noteOnDevice(`Nobody could look up ${url}`, String(error));
  }
}

Linking.addEventListener('url', ({ url }) => void receive(url));

const dynamicLinks: RNDynamicLinks = {
  async getInitialLink() {
    const url = await Linking.getInitialURL();
    return url && isShortLink(url) ? resolveLink(url) : null;
  },
  async createShortLink({ domainUriPrefix, link }) {
    const headers = { 'Content-Type': 'application/json' };
    const response = await fetch(service(), { method: 'POST', headers, body: JSON.stringify({ link }) });
    // A refusal gives an empty text, while a failed connection rejects.
    if (!response.ok) return '';
    const shortLink = `${domainUriPrefix}/${((await response.json()) as { code: string }).code}`;
    noteOnDevice(`Made the link ${shortLink}`, link);
    return shortLink;
  },
  resolveLink,
};

export default dynamicLinks;
