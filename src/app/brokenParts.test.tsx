// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { ScreenStoreTypes } from '@/core/container';
import type { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import { showApp } from '../../tools/test/showApp';
import { TestPhone } from '../../tools/test/TestPhone';

function Broken(): never {
  throw new Error('on purpose');
}

/** The boundaries on screen, and the names of those in which something fails. */
const boundaries = new Set<ErrorBoundary>();
/**
 * A name put in here makes its boundaries fail at their next draw, and stays until the test clears
 * the set.
 */
const broken = new Set<string>();

async function watchBoundaries(): Promise<void> {
  const { ErrorBoundary: Watched } = await import('@/ui/errors/ErrorBoundary');
  // Taken before the spy replaces it: read later, this would be the spy itself, and `render.call`
  // would never end.
  const { render } = Watched.prototype;
  // A plain function, since an arrow function would not get the boundary as `this`.
  vi.spyOn(Watched.prototype, 'render').mockImplementation(function draw(this: ErrorBoundary) {
    boundaries.add(this);
    // The failure comes from a child, because a boundary does not catch what its own `render`
    // throws. Once `hasError` is set the real `render` runs again, so that what it draws in place
    // of the failed part can be seen.
    return broken.has(this.props.name) && !this.state.hasError ? <Broken /> : render.call(this);
  });
}

const breakIn = (name: string) =>
  act(async () => {
    broken.add(name);
    const failing = [...boundaries].filter(({ props }) => props.name === name);
    // A wrong name, or a part that has not been drawn, ends the test here instead of passing as a
    // failure well survived.
    expect(failing, name).not.toEqual([]);
    // React does not watch the set `broken`, so each boundary has to be told to draw again.
    for (const each of failing) each.forceUpdate();
  });

// Home is in view from top to bottom: lists draw nothing else.
Object.defineProperty(HTMLElement.prototype, 'offsetHeight', { get: () => 6000 });
Object.defineProperty(HTMLElement.prototype, 'offsetWidth', { get: () => 390 });
const contentRect = { width: 0, height: 0 };
class InView {
  constructor(private readonly tell: (entries: readonly object[]) => void) {}
  /**
   * The answer waits until `observe` has returned, as with a real observer, which does not call
   * back from within that call.
   */
  observe = (target: Element) => queueMicrotask(() => this.tell([{ target, contentRect }]));
  unobserve() {}
  disconnect() {}
}
vi.stubGlobal('ResizeObserver', InView);

const phone = await TestPhone.create();
const patience = { timeout: 60_000 };
/** Once no dialog lies over it any more. */
async function press(name: string): Promise<void> {
  const button = await screen.findByRole('button', { name }, patience);
  await act(async () => void fireEvent.click(button));
}
const sees = (text: string) => screen.findByText(text, undefined, patience);

/** By what players see in them. Which cards stand on home depends on the day. */
const partsOfHome = {
  'HeadsUpCard-3': 'Rewards and challenges',
  'GameList-FeatureCarousel': 'Word wheel',
  'GameList-YourTurn': 'Passed. It’s your move',
  'GameList-SoloChallengeCreateYourTurn': 'Solo ladder',
  'GameList-Memories': 'Remember Emil K?',
  'GameList-TheirTurn': 'GIU for 21',
  'GameList-Discover': 'Play someone new',
  'GameList-CompletedGames': 'Gave up. You won',
  'GameList-ClubsDailyPuzzle': 'Secret word',
};
const shown = () => Object.entries(partsOfHome).filter(([, text]) => screen.queryByText(text) !== null);

it('goes on without whatever fails, and offers to draw a page anew', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { app, arrivesAt, navigationService, signIn } = await showApp(phone, { app: watchBoundaries });
  await arrivesAt('PreAuthLogin');
  await signIn();
  await waitFor(() => expect(shown().length).toBeGreaterThan(7), patience);

  // The list is taken once, while `shown()` inside the loop looks anew. With nine parts at first,
  // the third round finds seven left and expects the six others to remain.
  for (const [part, text] of shown()) {
    const others = shown().filter(([name]) => name !== part);
    await breakIn(part);
    expect(screen.queryByText(text)).toBeNull();
    // Further parts may come into view in the meantime, so this asks for the others without ruling
    // out more.
    expect(shown()).toEqual(expect.arrayContaining(others));
  }
  for (const part of ['HudButton', 'HomeFloatingButton', 'Badge-Store', 'GameListScreen-Top']) await breakIn(part);

  const dialogStore = app.get(ScreenStoreTypes.Dialog);
  const dialog = await act(async () => dialogStore.show(() => <Broken />));
  // Waits until the dialog with the failing content is gone; if it stayed open, the test would run
  // out of time here.
  await act(() => dialog.whenDismissed);

  // Not by `breakIn`, which needs a boundary that has been drawn: this page has to fail at its
  // first draw.
  broken.add('Store');
  // It also closes what has come up by itself.
  await act(() => navigationService.navigate({ routeName: 'Store' }));
  await sees('Something slipped off the board');
  // Has to come before the press, or the page would fail again when drawn anew.
  broken.clear();
  await press('Try again');
  await sees('Coin packs');
});
