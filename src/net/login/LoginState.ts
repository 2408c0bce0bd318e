export const LoginState = {
  LoggedOut: 'LoggedOut',
  AttemptingLogIn: 'AttemptingLogIn',
  AttemptingLogOut: 'AttemptingLogOut',
  LoggedIn: 'LoggedIn',
  /** Signed in, with the social network connected. */
  LoggedInAndFBConnected: 'LoggedInAndFBConnected',
} as const;
export type LoginState = (typeof LoginState)[keyof typeof LoginState];

/** One change of state; also one to the same state. */
export type LoginStateTransition = { readonly newState: LoginState; readonly oldState: LoginState };
