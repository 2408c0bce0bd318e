/*
 * Answers the web pages where players look after their account: who they are, a copy of their
 * data, deletion and the sale of data. Three of the routes go through `withPin`, which finds the
 * player by the PIN in the body. The request for data needs just an e-mail address.
 */
import { identityOf } from '../identities';
import { playerWithPin } from '../pins';
import type { Player } from '../players';
import { chooseSale } from '../saleChoices';
import { action, note, refuse, service, type Handler, type Request } from '../service';
import { renewTerms } from '../terms';
import { deleteAccount, refuseDeleted } from '../outcasts';

/** The pages have nothing but the PIN to say whose they are. */
const withPin =
  (handler: (player: Player, request: Request) => unknown): Handler =>
  request => {
    // Looked up anew for each request, as no session is kept between the pages' calls.
    const player = playerWithPin(request.body?.pin);
    return player ? handler(player, request) : refuse(403, { message: 'The PIN belongs to no player' });
  };

export default service({
  title: 'Terms and data',
  routes: {
    'POST account/owner': withPin(player => ({
      name: player.firstName,
      email: identityOf(player)?.email?.id ?? player.email,
      isLeaving: refuseDeleted(player) !== undefined,
    })),
    'POST account/data': ({ body }) => {
      // A missing address becomes the text "undefined", which has no @ and is refused too.
      if (!/^\S+@\S+$/.test(String(body?.email))) return refuse(400, { message: 'Nobody can be reached there' });
      // The mail's owner has to confirm before the data is shown.
      note('e-mail', `To ${body.email}: confirm that you want a copy of your data`);
      return {};
    },
    'POST account/deletion': withPin(player => {
      deleteAccount(player);
      return {};
    }),
    'POST account/sale': withPin((player, { body }) => {
      // Anything but a real `true` counts as a no, the text "true" included.
      chooseSale(player, body.isAllowed === true);
      return {};
    }),
  },
  switches: {
    'New terms': action(renewTerms),
  },
});
