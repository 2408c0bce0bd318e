import { AppInfoService } from '@/core/build/AppInfoService';
import { getUrlParam } from '@/core/utils/addresses';

export const kStoreOpenPath = '/store-open/';
export const kStoreReturnPath = '/store-return/';

/** The links that lead from the shop to the app have a host of their own below the shop's. */
export const shopLinkHost = (): string => `link.${AppInfoService.webShopHost()}`;

/** A secure address without user or port: what stands in its query or its path can pass for no host. */
const pathOn = (link: string, host: string): string | undefined => {
  const origin = `https://${host}`;
  const rest = link.slice(origin.length);
  const isThere = link.slice(0, origin.length).toLowerCase() === origin && /^(?:[/?#]|$)/.test(rest);
  return isThere ? (/^[^?#]*/.exec(rest)?.[0] ?? '') : undefined;
};

/** The path of a link from the shop; nothing for any other link. */
export const shopLinkPath = (link: string): string | undefined => pathOn(link, shopLinkHost());

/** A page of the game's own blog. */
export const isBlogPage = (link: string): boolean => {
  const domain = AppInfoService.webDomain();
  return [domain, `www.${domain}`].some(host => pathOn(link, host)?.startsWith('/blog/'));
};

interface ShopVisit {
  readonly duuid: string;
  readonly vq: string;
}

/** What the shop needs to recognise its visitor. Nothing in other links. */
export function visitOf(link: string): ShopVisit | undefined {
  const [duuid, vq] = [getUrlParam('duuid', link), getUrlParam('vq', link)];
  return duuid && vq ? { duuid, vq } : undefined;
}

/** The shop reads its parameters twice. */
const encoded = (value: string) => encodeURIComponent(encodeURIComponent(value));

/** Where the shop takes a player in. Its host is the build's, whatever link has asked. */
export const shopAddress = ({ duuid, vq }: ShopVisit, playerId: number, token: string): string =>
  `https://${AppInfoService.webShopHost()}/connect/gateway` +
  `?duuid=${encoded(duuid)}&game_player_id=${playerId}&token=${encoded(token)}&vq=${encoded(vq)}`;
