/*
 * Measures what the app's request layer adds to a plain axios call. Both ask the same server,
 * which runs in this process and has one fixed answer, so the network hardly counts.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import axios from 'axios';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { compare, type Bench } from './Bench';
import { bindAll } from './bindAll';

/** What the layer may add to a request, in milliseconds. */
const kAllowance = 0.3;
const answer = JSON.stringify({ games: Array.from({ length: 20 }, (_, id) => ({ id, moves: [] })) });

async function startServer() {
  const server = createServer((_request, response) => {
    response.setHeader('Content-Type', 'application/json').end(answer);
  });
  // Port 0 lets the system choose a free one, which is known only once the server listens.
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  return { url: `http://127.0.0.1:${(server.address() as AddressInfo).port}/`, server };
}

async function run() {
  const { url, server } = await startServer();
  bindAll();
  const pyxoService = DependencyContainer.get(ServiceTypes.Pyxo);
  pyxoService.setBaseURL(url);
  const client = axios.create({ baseURL: url });
  const params = { poll_type: 'timer', moves_since: 7 };
  const { ours, bare } = await compare(2000, {
    ours: () => pyxoService.get({ service: 'hubix', method: 'games', params }),
    bare: () => client.get('hubix/games', { params }),
  });
  // Connections kept alive would hold the server open, as `close` waits for them.
  server.closeAllConnections();
  server.close();
  // If the bare client takes 0.5 ms, the layer may take 0.8 in all.
  return { ours, baseline: bare + kAllowance };
}

export default {
  name: 'One request through the layer',
  baseline: `the bare client and ${kAllowance} ms`,
  aim: 1,
  run,
} satisfies Bench;
