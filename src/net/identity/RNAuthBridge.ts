/** The session that the native part kept from the last launch, or of the player who signed in there. */
export type SavedSession = {
  readonly userId?: number | null;
  readonly authToken?: string | null;
  readonly facebookUserId?: string | null;
  /** The player's account id; 0 where there is none. */
  readonly playerId?: number;
  readonly anonymousId?: string;
  /** The address of this device for push notifications, and whose kind of address it is. */
  readonly deviceToken?: string;
  readonly deviceTokenType?: string;
  /** The player has to sign in anew. */
  readonly isLogoutForced?: boolean;
  readonly ruvid?: string | null;
};

/** The sign-in of the native part. */
export interface RNAuthBridge {
  /** A constant of the launch. */
  readonly savedSession: SavedSession;
  /** Whether players sign in through the identity service. */
  isVessikEnabled(): Promise<boolean>;
  isAuthDebugEnabled(): Promise<boolean>;
  /** Whether it was the player who signed out last, so that nothing may sign in by itself. */
  didUserLogout(): Promise<boolean>;
  /** Signs the native part in. False when it refuses. */
  handleUserLoginFromRN(
    userId: number,
    playerId: string | undefined,
    email: string | undefined,
    token: string | undefined,
    tokenExpiresAt: number,
    facebookUserId: string | undefined,
    facebookName: string | undefined,
    facebookToken: string | undefined,
  ): Promise<boolean>;
}
