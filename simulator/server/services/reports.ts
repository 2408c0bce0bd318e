import { note, refuse, service } from '../service';

/** Who writes here need not be signed in: the support site has its own form. */
export default service({
  title: 'Reports',
  routes: {
    'POST csreport/create': ({ body }) => {
      if (!body?.username) return refuse(400, { message: 'Name the player' });
      note('report', `About ${body.username}`, body);
      return {};
    },
  },
});
