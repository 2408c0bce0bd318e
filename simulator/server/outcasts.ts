import { pinOf } from './pins';
import type { Player } from './players';
import { memory, refuse, type Answer } from './service';

/** What the server makes of an account that signs in. */
export const standings = {
  'in good standing': () => undefined,
  deleted: (player: Player): Answer => refuse(410, { ref: pinOf(player, true), vantrel_account_id: player.plid }),
  suspended: () => refuse(423, { message: 'The account is suspended' }),
  banned: () => refuse(403, { error_category: 'ACCOUNT_DISABLED.', message: 'The account is closed' }),
};
export type Standing = keyof typeof standings;

/** Accounts that nobody gets into. */
export const outcasts = memory(
  () =>
    new Map<number, Standing>([
      [108, 'banned'],
      [109, 'suspended'],
      [110, 'deleted'],
    ]),
);
export const isOutcast = ({ id }: Player): boolean => outcasts.now.has(id);

/** The player has asked for it on the page of the account service. Their devices hear of it with the next request. */
export const deleteAccount = ({ id }: Player): unknown => outcasts.now.set(id, 'deleted');

export const refuseDeleted = (player: Player): Answer | undefined =>
  outcasts.now.get(player.id) === 'deleted' ? standings.deleted(player) : undefined;
