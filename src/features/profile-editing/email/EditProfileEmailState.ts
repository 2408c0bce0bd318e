/** What the form says about the player's address. */
export const EditProfileEmailState = {
  EmailInvalid: 'invalid',
  NoEmailProvided: 'none',
  EmailUnverified: 'unverified',
  /** It belongs to another account. */
  EmailTaken: 'taken',
  /** Confirmed with a code during this visit. */
  EmailVerified: 'verified',
  /** A link that verifies it is on its way. */
  EmailAttachedDuringSession: 'attached',
  /** The identity service sends no more messages for now, or this visit has had enough of them. */
  AttemptsExhausted: 'exhausted',
  /** Mail does not reach it. */
  VessikInvalidEmail: 'unreachable',
  /** There is nothing to say. */
  EmailVerifiedInPast: 'known',
} as const;
export type EditProfileEmailState = (typeof EditProfileEmailState)[keyof typeof EditProfileEmailState];
