import { expect, it } from 'vitest';
import { requestPath } from './requestPath';

it('keeps every id within its segment', () => {
  expect(requestPath`account/${'a/b?c#d %'}/plid/${7}`).toBe('account/a%2Fb%3Fc%23d%20%25/plid/7');
  for (const id of ['', '.', '..']) expect(() => requestPath`guild/${id}/full`).toThrow(`"${id}" is no id`);
});
