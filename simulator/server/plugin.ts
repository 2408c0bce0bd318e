import type { Plugin } from 'vite';

const isOurs = (url = '') => /^\/(api\/|simulator\/[^.]*$)/.test(url.split('?')[0] ?? '');

/** Puts the simulated game server on the dev server's own origin. Its code is loaded anew after each edit. */
export const gameServer = (): Plugin => ({
  name: 'game-server',
  apply: 'serve',
  configureServer(server) {
    const load = <Module>(file: string) => server.ssrLoadModule(`/simulator/server/${file}`) as Promise<Module>;

    server.middlewares.use((request, response, next) => {
      if (!isOurs(request.url)) return next();
      load<typeof import('./http')>('http.ts')
        .then(({ answerHttp }) => answerHttp(request, response) || next())
        .catch(next);
    });

    server.httpServer?.on('upgrade', (request, socket, head) => {
      if (!isOurs(request.url)) return;
      load<typeof import('./sockets')>('sockets.ts')
        .then(({ answerUpgrade }) => answerUpgrade(request, socket, head))
        .catch(() => socket.destroy());
    });
  },
});
