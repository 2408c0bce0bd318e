import { expect, it } from 'vitest';
import type { SourceType, UserModel } from '@/features/players';
import { orderCandidates } from './orderCandidates';

type Kinds = Readonly<Record<string, SourceType>>;

const players: Kinds = { r1: 'Rival', r2: 'Rival', p1: 'PlayingNow', r3: 'Rival', p2: 'PlayingNow' };
const plain = {
  leading: ['Rival', 'PlayingNow', 'GreatMatch'],
  hasFacebookConnect: false,
  hasPickMyMatch: false,
  connectOffer: undefined,
} satisfies Parameters<typeof orderCandidates>[1];

const order = (changes: Partial<Parameters<typeof orderCandidates>[1]> = {}, kinds = players) => {
  const candidates = Object.entries(kinds).map(([name, source_set]) => ({ name, source_set }) as UserModel);
  const row = orderCandidates(candidates, { ...plain, ...changes });
  return row.map(each => (typeof each === 'string' ? each : each.name)).join(' ');
};

it.each([
  ['later kinds push earlier ones back among the rest', {}, 'r1 p1 r3 r2 p2'],
  ['without leading kinds the server’s order holds', { leading: [] }, 'r1 r2 p1 r3 p2'],
  [
    'other cells follow the leading ones',
    { hasFacebookConnect: true, hasPickMyMatch: true },
    'r1 p1 r3 FacebookConnect PickMyMatch r2 p2',
  ],
  [
    'or stand where the servers want them',
    { leading: ['PickMyMatch', 'Rival'], hasPickMyMatch: true },
    'PickMyMatch r1 r2 p1 r3 p2',
  ],
  [
    'a rewarded connection takes the place of the plain one',
    { hasFacebookConnect: true, connectOffer: 'first' },
    'IncentivizedFbConnect r1 p1 r3 r2 p2',
  ],
  [
    'and comes last later on',
    { hasFacebookConnect: true, connectOffer: 'last' },
    'r1 p1 r3 r2 p2 IncentivizedFbConnect',
  ],
  ['nothing is offered twice to who is connected', { connectOffer: 'first' }, 'r1 p1 r3 r2 p2'],
] as const)('%s', (_, changes, expected) => expect(order(changes)).toBe(expected));

it('offers to pick somebody only where there is somebody', () =>
  expect(order({ hasPickMyMatch: true, hasFacebookConnect: true }, {})).toBe('FacebookConnect'));
