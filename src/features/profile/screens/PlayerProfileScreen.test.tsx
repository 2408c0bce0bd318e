// @vitest-environment jsdom
import { act, screen } from '@testing-library/react';
import { afterAll, it } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
import { controls } from '@simulator/server/control';
import { phone } from '../../../../tools/test/player';
import { showApp } from '../../../../tools/test/showApp';

afterAll(phone.server.close);

it('shows players their own profile behind a link that names them, while their figures are on the way', async () => {
  controls['PUT faults']!({ body: { route: 'GET hubix/users/stats', delay: 60_000 } });
  const { app, arrivesAt, navigationService, signIn } = await showApp(phone);
  await arrivesAt('PreAuthLogin');
  await act(signIn);
  await arrivesAt('GameList');
  await app.get(DomainStoreTypes.AppLifeCycle).endColdLaunch();
  const userId = app.get(DomainStoreTypes.User).currentUserId;
  await act(() => navigationService.navigate({ routeName: 'PlayerProfile', params: { userId } }));
  await screen.findByText('My languages');
});
