import { isSecureAddress } from '@/core/build/isSecureAddress';

/** The page answers that it cannot be reached. */
const kNowhere = '';

const secure = (address: string): string => (isSecureAddress(address) ? address : kNowhere);

interface BlockListQuestion {
  /** As the servers' configuration has it, maybe with a query. */
  readonly address: string;
  /** Alone tells whose list it is. */
  readonly pin: string;
  readonly playerId?: number | undefined;
  /** The player whom the page is to offer for unblocking. */
  readonly unblockId?: number | undefined;
}

export function blockListAddress({ address, pin, playerId, unblockId }: BlockListQuestion): string {
  const [path = '', ...query] = address.split('?');
  const parts = query.length > 0 ? [query.join('?')] : [];
  if (unblockId !== undefined) parts.push(`unblock_id=${encodeURIComponent(unblockId)}`);
  parts.push(`pin=${encodeURIComponent(pin)}`);
  return secure(`${path}${unblockId === undefined ? '' : `/${playerId}`}?${parts.join('&')}`);
}

/** `address` ends where the language belongs, and `name` is that of a player or a club. */
export const reportAddress = (
  address: string,
  language: string,
  name: string,
  kind: 'guild_name' | 'username' = 'username',
): string => secure(`${address}${language}&${kind}=${encodeURIComponent(name)}`);
