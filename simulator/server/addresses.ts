import { configDefaults } from '@/features/profile-editing/configDefaults';
import { identityAt, identityOf } from './identities';
import type { Player } from './players';
import { memory, note, now } from './service';

const kHour = 3_600_000;
const kLinksAnHour = 5;

const links = memory((): { readonly address: string; readonly sentAt: number }[] => []);

/** "Sends" a link that verifies the address: the panel follows it. False when the address has had too many. */
export function sendLink(address: string): boolean {
  const recent = links.now.filter(link => link.address === address && now() - link.sentAt < kHour);
  if (recent.length >= kLinksAnHour) return false;
  links.now.push({ address, sentAt: now() });
  note('e-mail', `To ${address}: confirm your address with this link`, { address });
  return true;
}

/** Follows the link in the last message. */
export function followLink(): void {
  const email = identityAt(links.now.at(-1)?.address ?? '')?.email;
  if (email) email.verified = true;
}

/** What the panel makes of a player's addresses: the account's, and the one in the profile. */
export const addressKinds = ['verified', 'not verified', 'none', 'another one in the profile'] as const;
type AddressKind = (typeof addressKinds)[number];

export function addressKindOf(player: Player): AddressKind {
  const email = identityOf(player)?.email;
  if (!email) return 'none';
  if (email.id !== player.email) return 'another one in the profile';
  return email.verified ? 'verified' : 'not verified';
}

export function setAddressKind(player: Player, kind: AddressKind): void {
  const identity = identityOf(player)!;
  const own = `${player.called.toLowerCase()}@lorimo.test`;
  identity.email = kind === 'none' ? undefined : { id: own, verified: kind !== 'not verified' };
  player.email =
    { none: `${player.plid}@${configDefaults.PlaceholderEmailDomain}`, 'another one in the profile': `old.${own}` }[
      kind as 'none'
    ] ?? own;
}
