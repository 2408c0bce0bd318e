/*
 * Gives signed-in players the pin of their own account, provided that the path names this account
 * and the same app as the `app-id` header.
 */
import { signedIn } from '../accounts';
import { pinOf } from '../pins';
import { refuse, service } from '../service';

export default service({
  title: 'Compliance',
  routes: {
    'POST compliance/apps/:app/accounts/:account/pin': signedIn((player, { headers, params, query }) => {
      if (params.account !== String(player.plid)) return refuse(403, { message: 'This is somebody else’s account' });
      if (headers['app-id'] !== params.app) return refuse(400, { message: 'Name the app' });
      return { data: { pin: pinOf(player, query.send_current_if_exists === 'true') } };
    }),
  },
});
