import { nativeModule } from '@/core/native/nativeModule';
import type { FacebookUser } from './FacebookUser';

/** What a player posts or sends there. */
interface FacebookContent {
  readonly contentType: 'link';
  readonly contentUrl: string;
  readonly contentTitle: string;
  readonly contentDescription: string;
  readonly imageUrl: string;
}

/** The client of the social network, in the native part. */
export interface RNFacebookLogin {
  /** Shows the network's own window. Nothing when the player closes it. */
  logIn(): Promise<FacebookUser | null>;
  logOut(): Promise<void>;
  getCurrentUser(): Promise<FacebookUser | null>;
  /** The network's answer to a request by its path, in the name of the account that is signed in there. */
  request(path: string): Promise<unknown>;
  isMessengerAvailable(): Promise<boolean>;
  /** Both show a sheet of the network's, and answer whether the player has sent it. */
  showMessengerDialog(content: FacebookContent): Promise<boolean>;
  showShareDialog(content: FacebookContent): Promise<boolean>;
}

const client = () => nativeModule<RNFacebookLogin>('RNFacebookLogin');

/** Signs the player in to the social network and out of it, and speaks with it. */
export class FacebookService {
  /** Nothing when the player changes their mind. */
  async attemptLogin(): Promise<FacebookUser | undefined> {
    return (await client()?.logIn?.()) ?? undefined;
  }

  async attemptLogout(): Promise<void> {
    await client()?.logOut?.();
  }

  /** The account that is signed in there. Nothing where there is none. */
  async currentToken(): Promise<FacebookUser | undefined> {
    return (await client()?.getCurrentUser?.()) ?? undefined;
  }

  /** Asks the network for what lies at a path. */
  async request<Answer>(path: string): Promise<Answer | undefined> {
    return ((await client()?.request?.(path)) as Answer | null) ?? undefined;
  }

  async isMessengerAvailable(): Promise<boolean> {
    return (await client()?.isMessengerAvailable?.()) ?? false;
  }

  /** Whether the player has sent it. */
  async showMessengerDialog(content: FacebookContent): Promise<boolean> {
    return (await client()?.showMessengerDialog?.(content)) ?? false;
  }

  /** Whether the player has posted it. */
  async showShareDialog(content: FacebookContent): Promise<boolean> {
    return (await client()?.showShareDialog?.(content)) ?? false;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    FacebookService: FacebookService;
  }
}
