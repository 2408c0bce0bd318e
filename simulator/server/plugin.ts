import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Plugin } from 'vite';
import type { answerHttp } from './http';
import type { answerUpgrade } from './sockets';

/** Control calls have no dot in their path, this folder's own files have. */
const isOurs = (url = '') => /^\/(api\/|simulator\/[^.]*$)/.test(url.split('?')[0] ?? '');

/** Other sites' pages can send requests here, too, and open sockets. Tools name no origin. */
const isFromHere = ({ headers }: IncomingMessage) =>
  headers.origin === undefined || headers.origin.replace(/^https?:\/\//, '') === headers.host;

const fail = (response: ServerResponse, error: unknown) => {
  console.error(error);
  response.writeHead(500).end(String(error));
};

/** Puts the simulated game server on the dev server's own origin. Its code is loaded anew after each edit. */
export const gameServer = (): Plugin => ({
  name: 'game-server',
  apply: 'serve',
  configureServer(server) {
    const load = <Module>(file: string) => server.ssrLoadModule(`/simulator/server/${file}`) as Promise<Module>;
    const loadHttp = () => load<{ answerHttp: typeof answerHttp }>('http.ts');
    const loadSockets = () => load<{ answerUpgrade: typeof answerUpgrade }>('sockets.ts');

    server.middlewares.use((request, response, next) => {
      // Some pages are told whom they are for behind their name.
      request.url = request.url?.replace(/^(\/simulator\/pages\/\w+\.html)\/\w+/, '$1');
      if (!isOurs(request.url)) return next();
      if (!isFromHere(request)) return void response.writeHead(403).end();
      loadHttp().then(
        http => http.answerHttp(request, response),
        (error: unknown) => fail(response, error),
      );
    });

    server.httpServer?.on('upgrade', (request, socket, head) => {
      if (!isOurs(request.url)) return;
      if (!isFromHere(request)) return void socket.destroy();
      loadSockets().then(
        sockets => sockets.answerUpgrade(request, socket, head),
        () => socket.destroy(),
      );
    });
  },
});
