/** For the screen that takes the code from an e-mail. */
export type AuthCodeParams = {
  readonly emailInput: string;
  /** Rejects with the refusal of the identity service. */
  readonly requestAuthCode: (resend: boolean) => Promise<unknown>;
  /** Takes six digits and ends what the opener has begun. Rejects in the same way. */
  readonly onConfirmAuthCode: (code: string) => Promise<unknown>;
  /** Is told the category of the refusal if no code can reach the address. */
  readonly onError?: (category: string) => unknown;
};

export type EmailPasswordParams = {
  readonly emailInput: string;
  readonly onForgotPassword?: () => unknown;
};

export type CaptchaParams = {
  readonly userIdentifier: string;
  /** Takes what the identity service accepts as the proof. */
  readonly onSuccess: (answer: string) => unknown;
  /** Takes the failure, or the text "cancelCaptcha" from a player who has gone back. */
  readonly onError: (failure: unknown) => unknown;
};
