import { sha1Hex } from '@/net/request/sha1Hex';

const kMostLetters = 60;

/**
 * The name under which a remote file is kept: a digest of its address, then the end of its path in harmless letters, as
 * players of videos go by it. Keys that grant access are no part of the name, so that a new one finds the old file.
 */
export function cacheFileName(url: string): string {
  const withoutKeys = url.replaceAll(/([?&])access_token=[^&#]*&?/g, '$1');
  const [path = ''] = url.split(/[?#]/);
  const end = path.slice(path.lastIndexOf('/') + 1).replaceAll(/[^\w.-]+/g, '_');
  return `${sha1Hex(withoutKeys)}-${end.slice(-kMostLetters)}`;
}
