// @vitest-environment jsdom
import { act, render } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { DialogContext } from '@/ui/dialog/stack/DialogContext';
import { useOfferedSeason } from './useOfferedSeason';

/**
 * Renders the id as text, so the test can read which season the hook still returns.
 */
const Offer = observer(() => useOfferedSeason()?.id);

// Each row changes one condition of an offer that is open to begin with, so a failure points to
// that condition.
it.each([
  ['the VIP side has come from elsewhere', { hasVIPForCurrentSeason: true }],
  ['its season is over', { hasActiveChallenge: false }],
  ['the next season has begun', { currentSeasonPassChallenge: { id: 2 } }],
  ['the network has gone', { isOnline: false }],
])('closes when %s, and keeps its season until it has gone', (_, news) => {
  // One object plays both stores, hence isOnline beside the season's fields. With deep set to
  // false a new season replaces the old one as a whole.
  const season = observable(
    { currentSeasonPassChallenge: { id: 1 }, hasActiveChallenge: true, hasVIPForCurrentSeason: false, isOnline: true },
    {},
    { deep: false },
  );
  DependencyContainer.override(DomainStoreTypes.SeasonPass, season as never);
  DependencyContainer.override(DomainStoreTypes.Connectivity, season as never);
  const dismiss = vi.fn();
  const { container } = render(
    <DialogContext value={{ dialogController: { dismiss } as never }}>
      <Offer />
    </DialogContext>,
  );
  expect(dismiss).not.toHaveBeenCalled();
  // Lets React finish the render and its effects before the check.
  act(() => {
    runInAction(() => Object.assign(season, news));
  });
  // The id stays 1 even in the row where season 2 has begun.
  expect([dismiss.mock.calls.length, container.textContent]).toEqual([1, '1']);
});
