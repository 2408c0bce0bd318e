import { act, render, waitFor } from '@testing-library/react';
import axios from 'axios';
import { DomainStoreTypes, ServiceTypes } from '@/core/container';
import { AuthenticationMethod } from '@/net/login/AuthenticationMethod';
import type { INavigationService } from '@/shell/navigation/NavigationService';
import type { TestApp, TestPhone } from './TestPhone';

type Preparations = {
  /** Changes the native part before the app meets it. */
  readonly native?: (native: TestApp['native']) => unknown;
  /** Runs when the stores are there and nothing is drawn yet. */
  readonly app?: (app: TestApp) => unknown;
};

/** Starts the app and draws it, in a test with a DOM. */
export async function showApp(phone: TestPhone, prepare: Preparations = {}) {
  // The DOM's own requests do not leave its page.
  axios.defaults.adapter = 'http';
  const app = await phone.launch(prepare.native);
  await prepare.app?.(app);
  const { App } = await import('@/app/App');
  await act(async () => void render(<App />));
  const navigationService = app.get(ServiceTypes.Navigation);
  return {
    app,
    navigationService,
    arrivesAt: (route: INavigationService['currentRoute']) => arriveAt(navigationService, route),
    signIn: () => {
      phone.picks = 'Maya';
      return app.get(DomainStoreTypes.Login).attemptAuthenticationMethod(AuthenticationMethod.Facebook);
    },
  };
}

const arriveAt = (navigationService: INavigationService, route: INavigationService['currentRoute']) =>
  waitFor(() => {
    if (navigationService.currentRoute !== route)
      throw new Error(`At ${navigationService.currentRoute}, not at ${route}`);
  });
