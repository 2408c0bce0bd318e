import { kDynamicLinkReceived, type RNDynamicLinks } from '@/shell/links/dynamic/RNDynamicLinks';
import { noteOnDevice } from '../device/DeviceChannel';
import buildConfig from './RNBuildConfig';
import { sendEvent } from './sendEvent';

/** Short links lie below the editions' own hosts. */
export const isShortLink = (url: string): boolean => /^https:\/\/lorimo\d\.links\.example\/\w+$/.test(url);

const service = () => `${buildConfig.serverAddress}links`;

async function resolveLink(link: string): Promise<string | null> {
  const response = await fetch(`${service()}/${link.split('/').at(-1)}`);
  if (response.status === 404) return null;
  if (!response.ok) throw new Error(`Status ${response.status}`);
  return ((await response.json()) as { link: string }).link;
}

let initialLink: Promise<string | null> = Promise.resolve(null);

/** A short link has opened the app, or reaches it while it runs. */
export async function receiveShortLink(link: string, isInitial: boolean): Promise<void> {
  const longLink = resolveLink(link);
  if (isInitial) initialLink = longLink;
  else sendEvent(kDynamicLinkReceived, await longLink);
}

const dynamicLinks: RNDynamicLinks = {
  getInitialLink: () => initialLink,
  async createShortLink({ domainUriPrefix, link }) {
    const headers = { 'Content-Type': 'application/json' };
    const response = await fetch(service(), { method: 'POST', headers, body: JSON.stringify({ link }) });
    if (!response.ok) return '';
    const shortLink = `${domainUriPrefix}/${((await response.json()) as { code: string }).code}`;
    noteOnDevice(`Made the link ${shortLink}`, link);
    return shortLink;
  },
  resolveLink,
};

export default dynamicLinks;
