import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { LoggingService } from '@/core/logging/LoggingService';
import { HttpService } from './HttpService';
import { startTestNetwork } from './testNetwork';

const network = await startTestNetwork();
afterAll(network.close);
beforeEach(network.reset);

it('fetches a document, again when the server fails, and logs a failure', async () => {
  const loggingService = new LoggingService(undefined, false);
  const error = vi.spyOn(loggingService, 'error').mockImplementation(() => {});
  const httpService = new HttpService(loggingService);
  network.replies.push({ status: 500 }, { body: '{"rates":[1]}' }, { body: 'plain' }, { status: 404 });
  expect(await httpService.get(`${network.url}rates.json`)).toEqual({ rates: [1] });
  expect(await httpService.get(network.url)).toBe('plain');
  expect(error).not.toHaveBeenCalled();
  await expect(httpService.get(`${network.url}none.json`)).rejects.toMatchObject({ response: { status: 404 } });
  expect(error).toHaveBeenCalledExactlyOnceWith(`HttpService get ${network.url}none.json`, expect.any(Error));
  expect(network.received[0]?.headers).not.toHaveProperty('client-id');
});
