import { isSecureAddress } from '@/core/build/isSecureAddress';
import { originOf } from '@/core/utils/addresses';

const pathOf = (address: string): string => address.replace(/^[a-z]+:\/\/[^/?#]*/i, '').replace(/[?#].*$/s, '');

/** Whether a picture lies in the folder of the stickers: anybody can write any address into a message. */
export function isStickerPicture(address: string, folder: string): boolean {
  if (!isSecureAddress(address) || originOf(address) === undefined || originOf(address) !== originOf(folder))
    return false;
  const [path, base] = [pathOf(address), pathOf(folder).replace(/\/*$/, '/')];
  const leadsOut = /\\|%2e|%2f|%5c|(^|\/)\.\.?(\/|$)/i.test(path);
  return !leadsOut && path.startsWith(base) && path.length > base.length;
}
