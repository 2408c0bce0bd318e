import { note, refuse, service } from '../service';

/** Writers need not be signed in: the support site has its own form. */
export default service({
  title: 'Reports',
  routes: {
    'POST csreport/create': ({ body }) => {
      const about = body?.username || body?.guildName;
      if (!about) return refuse(400, { message: 'Name the player or the club' });
      note('report', `About ${about}`, body);
      return {};
    },
  },
});
