import { answer, memory, refuse, service } from '../service';

/** Long links by code. Everybody can follow them, not only the player who made them. */
const links = memory(() => new Map<string, string>());

export default service({
  title: 'Short links',
  routes: {
    'POST links': ({ body }) => {
      if (!String(body?.link).startsWith('https://'))
        return refuse(400, { message: 'Only secure links can be shortened' });
      const code = `table${links.now.size + 1}`;
      links.now.set(code, String(body.link));
      return answer({ code }, { status: 201 });
    },
    'GET links/:code': ({ params }) => {
      const link = links.now.get(params.code ?? '');
      return link ? { link } : refuse(404, { message: 'Nobody has made this link' });
    },
  },
});
