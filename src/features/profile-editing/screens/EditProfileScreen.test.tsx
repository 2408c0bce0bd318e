// @vitest-environment jsdom
import { StackActions } from '@react-navigation/routers';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { afterAll, expect, it } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { phone } from '../../../../tools/test/player';
import { showApp } from '../../../../tools/test/showApp';

afterAll(phone.server.close);

/**
 * As much of the navigation state as the search needs. A route has a state of its own only where
 * another navigator is nested in it.
 */
type State = {
  readonly key?: string;
  readonly routes: readonly { readonly name: string; readonly key?: string; readonly state?: State }[];
};

/**
 * Goes down through nested navigators and answers the state whose own routes hold the screen, not
 * the route itself, because the pop below needs that navigator's key.
 */
const stackOf = (screenName: string, state: State | undefined): State | undefined =>
  state?.routes.some(({ name }) => name === screenName)
    ? state
    : state?.routes.map(route => stackOf(screenName, route.state)).find(Boolean);

it('asks on every way back what becomes of her changes, but not when she is led elsewhere', async () => {
  const { app, arrivesAt, navigationService, signIn } = await showApp(phone);
  await arrivesAt('PreAuthLogin');
  await act(signIn);
  await arrivesAt('GameList');
  await app.get(DomainStoreTypes.AppLifeCycle).endColdLaunch();
  const dialogUIStore = app.get(ScreenStoreTypes.Dialog);
  const open = async () => {
    await act(() => navigationService.navigate({ routeName: 'EditProfile' }));
    return screen.findByLabelText<HTMLInputElement>('First name');
  };
  // The dialog must be the only one, and the screen must still be there behind it.
  const asksOnce = async () => {
    await waitFor(() => expect(dialogUIStore.dialogsOnScreen).toHaveLength(1));
    expect(navigationService.currentRoute).toBe('EditProfile');
  };

  fireEvent.change(await open(), { target: { value: 'Maja' } });
  act(() => navigationService.navigateBack());
  // The second way back comes before the first question is answered and must not open another
  // dialog.
  act(() => navigationService.navigateBack());
  await asksOnce();
  await act(() => dialogUIStore.dismissAll());

  const stack = stackOf('EditProfile', navigationService.navigator!.getRootState());
  // Imitates the pop that a finished swipe sends: source is the top route, target its navigator.
  const swipe = { ...StackActions.pop(), source: stack!.routes.at(-1)!.key, target: stack!.key };
  act(() => navigationService.navigator!.dispatch(swipe));
  await asksOnce();

  // Leading her elsewhere is no way back, so nothing holds it. The typed Maja is dropped, and the
  // next form starts with Maya.
  await act(() => navigationService.navigate({ routeName: 'GameList' }));
  await arrivesAt('GameList');
  expect((await open()).value).toBe('Maya');
  act(() => navigationService.navigateBack());
  await arrivesAt('GameList');
});
