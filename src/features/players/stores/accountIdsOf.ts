import type { UserModel } from '../models/UserModel';

/** Without those that are unknown. */
export const accountIdsOf = (users: readonly UserModel[]): readonly number[] =>
  users.flatMap(user => user.vantrel_account_id || []);
