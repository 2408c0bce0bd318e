import { expect, it } from 'vitest';
import { safeText } from './safeText';

it('masks secrets by name, at every depth, in bodies and in queries', () => {
  const failure = Object.assign(new Error('Request failed'), {
    code: 'ERR_BAD_REQUEST',
    config: {
      url: 'https://game.example/sessions?auth_token=s3cret&page=2',
      headers: { Authorization: 'Bearer s3cret', 'X-Access-Token': 's3cret', Accept: 'json' },
      data: '{"email":"a@b.c","password":"s3cret","nested":[{"code":"493021"}]}',
    },
    hasPassword: true,
  });
  const text = safeText(failure);
  expect(text).not.toMatch(/s3cret|493021/);
  for (const kept of ['ERR_BAD_REQUEST', 'page=2', 'a@b.c', '"Accept":"json"', '"hasPassword":true'])
    expect(text.replaceAll('\\', '')).toContain(kept);
  expect(safeText('Sent Authorization: Bearer abc.def to /login?code=493021')).toBe(
    'Sent Authorization: Bearer ••• to /login?code=•••',
  );
});

it.each([
  ['lorimo://auth#state=7&access_token=s3cret', 'lorimo://auth#state=7&access_token=•••'],
  ['password=s3cret&page=2', 'password=•••&page=2'],
  ['/list?unblock_id=7&pin=4711', '/list?unblock_id=7&pin=•••'],
  [{ ref: '4711', vantrel_account_id: 7 }, '{"ref":"•••","vantrel_account_id":7}'],
  ['409 {"club":7,"token":"s3\\"cret"} from the server', '409 {"club":7,"token":•••} from the server'],
  ['Mail with {"code":"493021"}, then {"code":"ERR_LATE"}', 'Mail with {"code":•••}, then {"code":"ERR_LATE"}'],
])('masks secrets inside other text: %s', (text, safe) => {
  expect(safeText(text)).toBe(safe);
});

it('writes what JSON cannot', () => {
  const player: Record<string, unknown> = { name: 'Otto', cause: new TypeError('no arms') };
  player.friend = player;
  expect(safeText(player)).toBe('{"name":"Otto","cause":"TypeError: no arms","friend":"[circular]"}');
  expect(safeText(new TypeError('no arms'))).toBe('TypeError: no arms');
  expect(safeText(undefined)).toBe('undefined');
});
