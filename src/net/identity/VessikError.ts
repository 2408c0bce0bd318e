import { HttpStatusCodes } from '../request/HttpStatusCodes';

const { BadRequest400, Unauthorized401, Forbidden403, TooManyRequests429 } = HttpStatusCodes;
const refusal = (category: string, statusCode: number) => ({ category, statusCode }) as const;

/** The refusals of the identity service that the app tells apart. */
export const VessikError = {
  AttachedToDifferentAccount: refusal('vessik.yuvo.loginAttachedToDifferentUserAccount', BadRequest400),
  CodeInvalid: refusal('vessik.auth.codeInvalid', Forbidden403),
  ExceededRateLimit: refusal('vessik.request.denied', TooManyRequests429),
  FacebookAlreadyAttached: refusal('vessik.userAccount.facebookAlreadyAttached', BadRequest400),
  InvalidAccountCredentials: refusal('vessik.auth.invalidAccountCredentials', Forbidden403),
  InvalidEmailAddress: refusal('vessik.userAccount.invalidEmailAddress', BadRequest400),
  InvalidRecoverOperation: refusal('vessik.recover.invalid', BadRequest400),
  PasswordInvalid: refusal('vessik.auth.passwordInvalid', BadRequest400),
  SecurityChallenge: refusal('vessik.auth.securityChallenge', Unauthorized401),
  UserAccountEmailAlreadyVerified: refusal('vessik.userAccount.emailAlreadyVerified', BadRequest400),
  UserAccountNotFound: refusal('vessik.yuvo.accountNotFound', BadRequest400),
  UserAccountUndeliverableEmailAddress: refusal('vessik.userAccount.undeliverableEmailAddress', BadRequest400),
  UserExistsAlready: refusal('vessik.yuvo.exists', BadRequest400),
} as const;
export type VessikError = (typeof VessikError)[keyof typeof VessikError];

/** What the identity service says of a refusal. */
export type VessikErrorData = {
  readonly category?: string;
  readonly message?: string;
  readonly detail?: {
    /** The player who holds the login already. */
    readonly game_account_id?: string | number;
    readonly security_challenge_options?: unknown;
  };
};

type WithResponse = {
  readonly response?: { readonly status?: number; readonly data?: { readonly error_data?: VessikErrorData } | null };
};

/** Nothing for a failure that is no refusal of the identity service. */
export const vessikErrorDataOf = (failure: unknown): VessikErrorData | undefined =>
  (failure as WithResponse | null | undefined)?.response?.data?.error_data;

/** Whether a failed call ended in one of these refusals. */
export const isVessikError = (failure: unknown, ...errors: readonly VessikError[]): boolean => {
  const category = vessikErrorDataOf(failure)?.category;
  return errors.some(error => error.category === category);
};
