import { expect, it } from 'vitest';
import { RequestFailure } from '@/net/request/RequestFailure';
import { PaymentError } from '../payments/PaymentError';
import '../texts/storeTexts';
import { explainFailure } from './explainFailure';

const answered = (status: number, mayBeDone = false) =>
  Object.assign(new RequestFailure('', '/coin_transactions', { status, data: {}, headers: {} }), { mayBeDone });

it.each([
  ['a declined payment', new PaymentError('failed'), 'Nothing was bought'],
  ['a payment that a parent has to approve', new PaymentError('pending'), 'as soon as it is approved'],
  ['no answer', new RequestFailure('', '/coin_transactions'), 'If you have paid'],
  ['the answer of a gateway', answered(504), 'If you have paid'],
  ['a refusal of what costs coins', answered(400), undefined],
  ['a refusal behind a lost answer', answered(429, true), 'If you have paid'],
  ['a refusal of what is paid', answered(429), 'If you have paid', true],
])('tells players about their money after %s', (_case, error, told, money = false) => {
  const text = explainFailure(error, money);
  if (told) expect(text).toContain(told);
  else expect(text).toBeUndefined();
});
