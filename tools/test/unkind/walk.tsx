import { act, cleanup, render } from '@testing-library/react';
import { ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { pass } from '../playInMemory';
import { play } from '../players';
import type { TestApp } from '../TestPhone';
import type { Failures } from './failures';
import { contentsOf, lackingIn, type Look } from './looks';
import { board, popups, screens, type Stop } from './stops';

/** In milliseconds: a screen has come in, and its requests are answered; or it has given them up. */
const [kUntilShown, kUntilGivenUp] = [3 * kSecondInMillis, 20 * kSecondInMillis];
const kUntilGone = 300;
const kMostPopups = 9;

const isWaiting = (): boolean =>
  [...document.querySelectorAll('[role=progressbar]')].some(spinner => !spinner.closest('[aria-hidden=true]'));

/** What the native board knows of the game: a key that is gone, or nothing, is missing on the board. */
async function toldToBoard(): Promise<string[]> {
  const { dataCache } = await import('@simulator/native/gameboard/dataCache');
  return Object.entries(dataCache.now).flatMap(([key, value]) => (value == null ? [] : `the board is told ${key}`));
}

/** Whether this run looks at a stop. */
export type Choice = (name: string) => boolean;

/** Starts the app, or starts it again, and looks at one stop after the other. */
export async function walk(player: string, failures: Failures, isChosen: Choice): Promise<Record<string, Look>> {
  const looks: Record<string, Look> = {};
  failures.place = 'home';
  try {
    const { app } = await play(player);
    Object.assign(app.native.RNCrashReporter!, { report: failures.report });
    const { App } = await import('@/app/App');
    await act(async () => void render(<App />));
    await act(() => pass(6 * kSecondInMillis));
    await closeDialogs(app);
    looks.home = await look(app, []);
    for (const stop of [...screens, ...(await popups(app)), ...board]) {
      if (!isChosen(stop.name) || stop.isThere?.(app) === false) continue;
      failures.place = stop.name;
      looks[stop.name] = await visit(app, stop);
    }
  } catch (failure) {
    failures.note(failure);
  }
  cleanup();
  return looks;
}

/** One popup may follow another, and keep what lies below from sight. */
async function closeDialogs(app: TestApp): Promise<void> {
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  for (let count = 0; count < kMostPopups && (count === 0 || dialogs.isShowingDialog); count += 1) {
    await act(async () => void dialogs.dismissAll());
    await act(() => pass(kUntilGone));
  }
}

/** What lies below a dialog still shows, and is none of it. */
async function look(app: TestApp, below: readonly string[], isAtBoard = false): Promise<Look> {
  if (isWaiting()) await act(() => pass(kUntilGivenUp));
  return {
    contents: [...lackingIn(contentsOf(document.body), below), ...(isAtBoard ? await toldToBoard() : [])],
    isLoading: isWaiting(),
    route: String(app.get(ServiceTypes.Navigation).currentRoute),
  };
}

async function visit(app: TestApp, stop: Stop): Promise<Look> {
  // A tab takes home's place.
  const below = stop.isTab ? [] : contentsOf(document.body);
  const navigation = app.get(ServiceTypes.Navigation);
  const home = navigation.currentRoute;
  await act(async () => void stop.open(app));
  await act(() => pass(kUntilShown));
  // Introductions would keep a screen from sight.
  if (!stop.isDialog) await closeDialogs(app);
  const seen = await look(app, below, stop.name === 'board');
  await closeDialogs(app);
  // Each stop begins at home: what it has in common with the last one would not count.
  const leave = () => (stop.isTab ? navigation.navigate({ routeName: 'GameList' }) : navigation.navigateBack());
  if (navigation.currentRoute !== home) await act(async () => void leave());
  await act(() => pass(kUntilGone));
  // A dialog lies over whatever was there.
  return stop.isDialog ? { ...seen, route: '' } : seen;
}
