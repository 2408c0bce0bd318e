import { expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { VessikAccountStatus } from '../identity/VessikAccountStatus';
import { AuthTaxonomy } from './AuthTaxonomy';

const { GameAccountExists, NotFound, UserAccountExists } = VessikAccountStatus;
const counter = 'vessik_kickbox';

it('counts nothing before there is anything to count with', () => {
  expect(() => AuthTaxonomy.trackLoginView()).not.toThrow();
});

it.each([
  [
    'a new player who knows a password',
    () => AuthTaxonomy.trackKickboxCantReachScreenView(NotFound, true),
    { counter, kingdom: 'view', phylum: 'cant_reach_screen', family: 'account_creation' },
  ],
  [
    'a known player with a password',
    () => AuthTaxonomy.trackKickboxCantReachScreenView(GameAccountExists, true),
    { counter, kingdom: 'view', phylum: 'cant_reach_screen', family: 'account_recovery_pw' },
  ],
  [
    'a player of other games',
    () => AuthTaxonomy.trackKickboxSigninClick(UserAccountExists),
    { counter, kingdom: 'click', phylum: 'signin_screen', class: 'account_recovery' },
  ],
  [
    'an address checked from its button',
    () => AuthTaxonomy.trackKickboxProfileCheckUpdate(false, true),
    {
      counter,
      kingdom: 'check',
      phylum: 'profile_screen',
      class: 'update_email',
      family: 'invalid',
      genus: 'verify_button',
    },
  ],
])('files %s under the words that fit', (_who, track, record) => {
  const count = vi.fn();
  DependencyContainer.override(DomainStoreTypes.Analytics, { count });
  track();
  expect(count).toHaveBeenCalledExactlyOnceWith(record);
});
