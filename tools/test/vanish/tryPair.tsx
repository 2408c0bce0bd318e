import { act, cleanup, render } from '@testing-library/react';
import { ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { controls } from '@simulator/server/control';
import { killApp, pass, turn } from '../playInMemory';
import { phone } from '../player';
import { play } from '../players';
import type { TestApp } from '../TestPhone';
import type { Failures } from '../unkind/failures';
import { isEmpty, leadsOn, nameOf, whatShows, type Seen } from '../whatShows';
import type { Pair } from './pairs';
import { closeDialogs, press, step } from './places';

interface Look {
  readonly seen: Seen;
  readonly dialogs: number;
  readonly route: string;
}

export interface Trial {
  readonly faults: readonly string[];
  /** What showed at first, half a minute after it was gone, after a return, and below each dialog. */
  readonly looks: readonly string[];
}

interface How {
  readonly failures: Failures;
  readonly isTablet?: boolean;
  /** Buttons to press in the end, one after the other. */
  readonly presses?: readonly RegExp[];
}

/** In milliseconds. */
const kUntilAtHome = 10 * kSecondInMillis;
const kUntilRead = 12 * kSecondInMillis;
const kUntilKnown = 30 * kSecondInMillis;
const kMostDialogs = 5;

/** The native board is not drawn here. */
async function withBoard(seen: Seen): Promise<Seen> {
  const { gameboard } = await import('@simulator/native/gameboard/theBoard');
  if (!gameboard.now) return { ...seen, texts: [...seen.texts, 'no board'] };
  return { ...seen, hasTabs: true, texts: [...seen.texts, `board of ${gameboard.now.game.id}`, 'rack', 'squares'] };
}

async function look(app: TestApp): Promise<Look> {
  const route = String(app.get(ServiceTypes.Navigation).currentRoute);
  const shown = whatShows();
  // The sign-in leads home.
  const seen = route.startsWith('PreAuth') ? { ...shown, hasTabs: true } : shown;
  const dialogs = app.get(ScreenStoreTypes.Dialog).dialogsOnScreen.length;
  return { seen: route.endsWith('Gameboard') ? await withBoard(seen) : seen, dialogs, route };
}

function tell({ dialogs, route, seen }: Look): string {
  const { buttons, hasTabs, isLoading, texts } = seen;
  const signs = [dialogs && `${dialogs} dialogs`, isLoading && 'loads', hasTabs && 'tabs'].filter(Boolean);
  const content = `${texts.join(' · ').slice(0, 170)} [${buttons.map(nameOf).join(', ').slice(0, 150)}]`;
  return `${[route, ...signs].join(', ')}: ${content}`;
}

const faultsIn = (before: Seen, now: Seen): readonly string[] =>
  [
    now.isLoading && !before.isLoading && 'loads for ever',
    isEmpty(now) && !isEmpty(before) && 'is empty',
    !leadsOn(now) && leadsOn(before) && 'has no way on',
  ].filter(fault => typeof fault === 'string');

async function start({ failures, isTablet }: How, before?: () => unknown) {
  document.body.replaceChildren();
  await phone.reset();
  controls['POST reset']!({ body: {} });
  await turn('Goals', 'Maya’s progress', 'season');
  await before?.();
  const stores = await play('Maya', ({ RNDeviceInfo }) => isTablet && Object.assign(RNDeviceInfo!, { isTablet }));
  Object.assign(stores.app.native.RNCrashReporter!, { report: failures.report });
  const { App } = await import('@/app/App');
  await act(async () => void render(<App />));
  await step(() => pass(kUntilAtHome));
  await closeDialogs(stores.app);
  return stores;
}

/** Starts the app, opens the place, takes away what it shows and looks whether players get on from there. */
export async function tryPair(pair: Pair, how: How): Promise<Trial> {
  const looks: string[] = [];
  try {
    return { faults: await findFaults(pair, how, shown => looks.push(tell(shown))), looks };
  } catch (error) {
    return { faults: [`breaks off: ${String(error).slice(0, 200)}`], looks };
  } finally {
    cleanup();
    killApp();
  }
}

async function findFaults({ go, place }: Pair, how: How, note: (shown: Look) => void): Promise<readonly string[]> {
  const { failures, presses = [] } = how;
  const stores = await start(how, place.before);
  const { app, setForeground } = stores;
  const see = async () => {
    const shown = await look(app);
    note(shown);
    return shown.seen;
  };
  await place.open(app);
  // Notices of what is new would count as a part of the screen.
  await step(() => pass(kUntilRead));
  if (!place.isDialog) await closeDialogs(app);
  const before = await see();
  failures.takeAll();

  await step(() => go({ app, setOnline: isOnline => stores.setOnline(isOnline) }));
  await step(() => pass(kUntilKnown));
  await see();
  await step(() => setForeground(false));
  await step(() => pass(kMinuteInMillis));
  await step(() => setForeground(true));
  await step(() => pass(kUntilKnown));
  const faults = [...faultsIn(before, await see())];

  for (const button of presses) {
    await press(button);
    await step(() => pass(20 * kSecondInMillis));
    await see();
  }
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  for (let count = 0; presses.length === 0 && count < kMostDialogs && dialogs.isShowingDialog; count += 1) {
    await step(() => void dialogs.dialogsOnScreen.at(-1)!.dismiss());
    await step(() => pass(10 * kSecondInMillis));
    const below = await see();
    if (!dialogs.isShowingDialog) faults.push(...faultsIn(before, below).map(fault => `${fault} below`));
  }
  return [...faults, ...failures.takeAll()];
}
