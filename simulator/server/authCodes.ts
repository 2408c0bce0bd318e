import { memory, note, now } from './service';

const kValidFor = 10 * 60_000;
const kCodesAtOnce = 5;

type Codes = { readonly code: string; readonly sentAt: number }[];
const sent = memory(() => new Map<string, Codes>());

const codesOf = (address: string) => {
  const key = address.toLowerCase();
  const valid = (sent.now.get(key) ?? []).filter(({ sentAt }) => now() - sentAt < kValidFor);
  sent.now.set(key, valid);
  return valid;
};

/** "Sends" a code of six digits: it stands in the console. False when the address has had too many. */
export function sendAuthCode(address: string): boolean {
  const codes = codesOf(address);
  if (codes.length >= kCodesAtOnce) return false;
  const code = String(Math.floor(Math.random() * 1_000_000)).padStart(6, '0');
  codes.push({ code, sentAt: now() });
  note('e-mail', `To ${address}: your code is ${code}`, { address, code });
  return true;
}

/** Only the code sent last counts, for ten minutes. */
export const isAuthCodeRight = (address: string, code: string | undefined): boolean =>
  codesOf(address).at(-1)?.code === code;

export const spendAuthCodes = (address: string): void => void sent.now.delete(address.toLowerCase());
