/*
 * Tells the app whether to ask a player for consent to mails, and keeps the player's opt-outs for
 * each edition. The panel chooses who may be asked, and the stored answers can overrule it:
 * whoever has opted in to an edition is not asked.
 */
import { validateEmail } from '@/core/utils/texts';
import { signedIn } from '../accounts';
import type { Player } from '../players';
import { choice, memory, refuse, service } from '../service';

const whom = ['nobody', 'Maya', 'Greta', 'everybody'] as const;
const asked = memory<(typeof whom)[number]>(() => 'nobody');

/** Whether players have opted out, by account and edition. Players who have not answered yet count as out. */
const optOuts = memory(() => new Map<string, number>());
const kEditions = [2101, 2102, 2103];
/**
 * The edition becomes text, so 2101 and '2101' lead to the same entry.
 */
const key = (player: Player, app: unknown) => `${player.plid} ${String(app)}`;
const optOutOf = (player: Player, app: number) => optOuts.now.get(key(player, app)) ?? 1;

/**
 * The panel's choice has to include the player, and every edition has to stand at 1. A single
 * stored 0 ends the asking.
 */
const isAsked = (player: Player) =>
  (asked.now === 'everybody' || asked.now === player.called) && kEditions.every(app => optOutOf(player, app) === 1);

const kSettings = 'messaging/accounts/:account/email_opt_outs';
/**
 * The account in the path has to be the asker's own plid, compared as text. A missing body reaches
 * the handler as an empty object.
 */
const ofOwnAccount = (handler: (player: Player, body: { app_id?: unknown; opt_out?: unknown }) => unknown) =>
  signedIn((player, { body, params }) =>
    params.account === String(player.plid)
      ? handler(player, body ?? {})
      : refuse(403, { message: 'This is somebody else’s account' }),
  );

export default service({
  title: 'Mails',
  routes: {
    'POST messaging/consent': signedIn((player, { body }) => {
      if (!validateEmail(String(body?.email))) return refuse(400, { message: 'This is no address' });
      return { data: { ask_consent: isAsked(player) } };
    }),
    [`GET ${kSettings}`]: ofOwnAccount(player => ({
      data: { apps: kEditions.map(app => ({ app_id: app, opt_out: optOutOf(player, app) })) },
    })),
    [`PUT ${kSettings}`]: ofOwnAccount((player, { app_id, opt_out }) => {
      // The edition may come as text, but opt_out has to be the number 0 or 1; true or '1' is
      // turned down by status_code 1 and nothing is stored.
      if (!kEditions.includes(Number(app_id)) || (opt_out !== 0 && opt_out !== 1)) return { status_code: 1 };
      optOuts.now.set(key(player, app_id), opt_out);
      return { status_code: 0 };
    }),
  },
  switches: {
    'Who is asked about mails': choice(
      whom,
      () => asked.now,
      name => (asked.now = name),
    ),
  },
});
