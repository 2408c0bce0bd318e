import { nativeModule } from '@/core/native/nativeModule';
import type { FacebookUser, FacebookUserRecord } from './FacebookUser';

/** The client of the social network, in the native part. */
export interface RNFacebookLogin {
  /** Shows the network's own window. Nothing when the player closes it. */
  logIn(): Promise<FacebookUser | null>;
  logOut(): Promise<void>;
  getCurrentUser(): Promise<FacebookUser | null>;
  /** The record of who is signed in there. */
  fetchCurrentUser(): Promise<FacebookUserRecord | null>;
  /** Their friends who have the game. */
  fetchFriends(userId: string): Promise<{ readonly data: readonly FacebookUserRecord[] } | null>;
}

const client = () => nativeModule<RNFacebookLogin>('RNFacebookLogin');

/** Signs the player in to the social network and out of it. */
export class FacebookService {
  /** Nothing when the player changes their mind. */
  async attemptLogin(): Promise<FacebookUser | undefined> {
    return (await client()?.logIn?.()) ?? undefined;
  }

  async attemptLogout(): Promise<void> {
    await client()?.logOut?.();
  }

  /** Who is signed in there, if anybody. */
  async currentToken(): Promise<FacebookUser | undefined> {
    return (await client()?.getCurrentUser?.()) ?? undefined;
  }

  /** The signed-in player's own record. */
  async fetchCurrentUser(): Promise<FacebookUserRecord | undefined> {
    return (await client()?.fetchCurrentUser?.()) ?? undefined;
  }

  /** That player's friends who have the game. */
  async fetchFriends({ id }: { readonly id: string }): Promise<{ readonly data: readonly FacebookUserRecord[] }> {
    return (await client()?.fetchFriends?.(id)) ?? { data: [] };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    FacebookService: FacebookService;
  }
}
