import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { controls } from '@simulator/server/control';
import { act, cleanup, render } from '@testing-library/react';
import axios, { type AxiosAdapter } from 'axios';
import { expect, vi } from 'vitest';
import { phone } from '../player';
import { killApp, pass, playInMemory, turn } from '../playInMemory';
import { whatShows } from '../whatShows';
import { type Kind, nameOf } from './kinds';
import { listen, textsOnScreen } from './screen';

export const tabs = ['GameList', 'Guilds', 'InGameEvents', 'Leaderboard', 'Social', 'Store'] as const;
const tabsAndHome = [...tabs.slice(1), 'GameList'] as const;

export interface Visit {
  readonly requests: ReadonlySet<string>;
  readonly said: ReadonlyMap<string, number>;
  /** Home in the middle of the outage. */
  readonly early: readonly string[];
  readonly screens: Readonly<Record<string, readonly string[]>>;
  /** How much is in each list of each store. */
  readonly sizes: Readonly<Record<string, number>>;
  readonly isSignedIn: boolean;
}

export interface Player {
  readonly scenario: string;
  /** The phone after an earlier visit. */
  readonly takeKeptPhone?: () => Promise<void>;
}

function sizeOf(value: unknown): number | undefined {
  if (Array.isArray(value)) return value.length;
  if (value instanceof Map || value instanceof Set) return value.size;
  const { size } = Object(value) as { size?: unknown };
  return typeof size === 'number' ? size : undefined;
}

async function sizesNow(): Promise<Record<string, number>> {
  const { DependencyContainer } = await import('@/core/container');
  const sizes: Record<string, number> = {};
  for (const token of Object.values(DomainStoreTypes)) {
    const store = DependencyContainer.find(token as never) as object | undefined;
    const members = Object.entries(Object.getOwnPropertyDescriptors(Object.getPrototypeOf(store ?? {}) as object));
    for (const [name, member] of members) {
      try {
        const size = member.get && sizeOf(member.get.call(store));
        if (size !== undefined) sizes[`${String(token)}.${name}`] = size;
      } catch {}
    }
  }
  return sizes;
}

const kBegin = Date.now();
const step = (milliseconds: number) => act(() => pass(milliseconds));
/** Draws every second. */
async function steps(seconds: number): Promise<void> {
  for (let count = 0; count < seconds; count += 1) await step(kSecondInMillis);
}

/** Each visit begins at the same moment, in the same world. */
async function prepare({ scenario, takeKeptPhone }: Player): Promise<void> {
  document.body.replaceChildren();
  await phone.reset();
  controls['POST reset']!({ body: { scenario } });
  vi.useFakeTimers();
  vi.setSystemTime(kBegin);
  await turn('Goals', 'Maya’s progress', 'season');
  if (!takeKeptPhone) return;
  await takeKeptPhone();
  vi.setSystemTime(kBegin + 60 * kMinuteInMillis);
}

/** Answers the names of all requests that the app will make. */
function disturb(kind: Kind, isDisturbed: (name: string) => boolean): ReadonlySet<string> {
  const requests = new Set<string>();
  const end = Date.now() + kind.lasts;
  phone.beforeStart = () => {
    const adapter = axios.defaults.adapter as AxiosAdapter;
    axios.defaults.adapter = config => {
      const name = nameOf(config);
      requests.add(name);
      const send = () => adapter(config);
      return isDisturbed(name) && Date.now() < end ? kind.answer(send, config) : send();
    };
  };
  return requests;
}

async function launch() {
  const { app, loginStore, signIn } = await playInMemory();
  const ear = listen();
  const { App } = await import('@/app/App');
  await act(async () => void render(<App />));
  await step(kSecondInMillis);
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  return {
    ...ear,
    loginStore,
    signInUnlessThere: () =>
      act(async () => {
        if (!loginStore.isLoggedInToHubix) signIn('Maya').catch(() => {});
      }),
    closeDialogs: async () => {
      for (let count = 0; count < 9 && dialogs.isShowingDialog; count += 1) {
        await act(async () => void dialogs.dismissAll());
        await step(400);
      }
    },
    open: (routeName: string) =>
      act(async () => void app.get(ServiceTypes.Navigation).navigate({ routeName } as never)),
  };
}
type App = Awaited<ReturnType<typeof launch>>;

async function lookAtTabs({ open, closeDialogs }: App): Promise<Visit['screens']> {
  const screens: Record<string, readonly string[]> = {};
  for (const routeName of tabs) {
    await open(routeName);
    await step(2 * kSecondInMillis);
    await closeDialogs();
    if (whatShows().isLoading) await step(15 * kSecondInMillis);
    screens[routeName] = [...textsOnScreen(), ...(whatShows().isLoading ? ['(loads for ever)'] : [])];
  }
  return screens;
}

/** Starts the app with some requests disturbed, and looks at all tabs ten minutes later. */
export async function visit(
  player: Player,
  kind: Kind,
  isDisturbed: (name: string) => boolean = () => false,
): Promise<Visit> {
  await prepare(player);
  const requests = disturb(kind, isDisturbed);
  const app = await launch();
  const { closeDialogs, loginStore, open, said, signInUnlessThere, stop } = app;
  expect(loginStore.isLoggedInToHubix).toBe(Boolean(player.takeKeptPhone));
  await signInUnlessThere();
  await steps(8);
  await closeDialogs();
  const early = textsOnScreen();
  for (const routeName of kind.isWalked ? tabsAndHome : []) {
    await open(routeName);
    await step(kSecondInMillis);
    await closeDialogs();
  }
  await steps(25);
  // Whoever could not sign in tries again.
  await signInUnlessThere();
  await steps(30);
  const asked = new Set(requests);
  await closeDialogs();
  await step(10 * kMinuteInMillis);
  await closeDialogs();
  const sizes = await sizesNow();
  const screens = await lookAtTabs(app);
  const isSignedIn = loginStore.isLoggedInToHubix;
  stop();
  cleanup();
  killApp();
  return { requests: asked, said, early, screens, sizes, isSignedIn };
}
