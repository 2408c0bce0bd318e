/*
 * Builds the strings that a signed-in device has in storage, from the player's identity and the
 * payload made of it; `session` and the keychain carry the same token.
 */
import { identityOf, payloadOf } from './identities';
import type { Player } from './players';

/** What the storage of a device holds on which this player has signed in, by its keys. */
export function storedSessionOf(player: Player): Readonly<Record<string, string>> {
  const identity = identityOf(player)!;
  const vessikUserData = payloadOf(identity, player);
  const authToken = vessikUserData.vessik_token.token;
  const session = { userId: player.id, authToken, facebookUserId: identity.facebook, playerId: player.plid };
  const secrets = { LoginStore: { authToken }, VantrelIdentityStore: { vessikUserData } };
  // Each store becomes JSON by itself and the keychain again as a whole, so a reader has to parse
  // twice.
  const keychain = Object.entries(secrets).map(([store, kept]) => [store, JSON.stringify(kept)]);
  return {
    session: JSON.stringify({ session }),
    keychain: JSON.stringify(Object.fromEntries(keychain)),
    'single-sign-on': JSON.stringify(vessikUserData),
    ...(identity.facebook && { 'social-network': identity.facebook }),
  };
}
