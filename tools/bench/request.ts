import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import axios from 'axios';
import { registerServices } from '@/app/registerServices';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { ServiceTypes } from '@/core/container/ServiceTypes';

const kRounds = 3000;
const answer = JSON.stringify({ games: Array.from({ length: 20 }, (_, id) => ({ id, moves: [] })) });

const median = (times: number[]) => times.sort((a, b) => a - b)[times.length >> 1]!;

/** The milliseconds of one GET through the request layer and through the bare client, in turns against one server. */
export async function measureRequest(): Promise<{ layer: number; bare: number }> {
  const server = createServer((_request, response) =>
    response.setHeader('Content-Type', 'application/json').end(answer),
  );
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;

  if (!DependencyContainer.isBound(ServiceTypes.Pyxo)) registerServices();
  const pyxoService = DependencyContainer.get(ServiceTypes.Pyxo);
  pyxoService.setBaseURL(url);
  const client = axios.create({ baseURL: url });
  const times = { layer: [] as number[], bare: [] as number[] };
  const params = { poll_type: 'timer', moves_since: 7 };
  const ways = {
    layer: () => pyxoService.get({ service: 'hubix', method: 'games', params }),
    bare: () => client.get('hubix/games', { params }),
  };
  for (let round = 0; round < kRounds; round++) {
    for (const way of ['layer', 'bare'] as const) {
      const begun = performance.now();
      await ways[way]();
      // The first half warms up.
      if (round > kRounds / 2) times[way].push(performance.now() - begun);
    }
  }
  server.closeAllConnections();
  server.close();
  return { layer: median(times.layer), bare: median(times.bare) };
}
