// @vitest-environment jsdom
import { runInAction } from 'mobx';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { ScreenStoreTypes, ServiceTypes } from '@/core/container';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { TooltipEventProps } from '@/ui/tooltip/TooltipRequest';
import type { SoloChallengeCtaStatus } from '../models/SoloChallengeCtaStatus';
import { phone } from '../../../../tools/test/player';
import { pass } from '../../../../tools/test/playInMemory';
import { countOf, play } from '../../../../tools/test/players';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

/**
 * Counts the requests that create a game, which is how the tests tell whether one began.
 */
const games = () => countOf('POST hubix/games');

/** A link that begins a game, as any web page can write it. */
function linkToGame(): DeepLinkInfo {
  // Shared by both functions of the link: once didExecute has run, canExecute answers false, so a
  // link serves once.
  let isOpen = true;
  return { id: '1', info: { autostart: true }, canExecute: () => isOpen, didExecute: () => void (isOpen = false) };
}

/**
 * Sets up the app as if the ladder were on screen, without rendering it. A given status replaces
 * the answer for any goal; without one the store decides for itself.
 */
async function visit(status?: SoloChallengeCtaStatus) {
  const { app } = await play();
  const { concludeEntry } = await import('./concludeEntry');
  const { LadderRun } = await import('./LadderRun');
  runInAction(() => (app.get(ServiceTypes.Navigation).currentRoute = NavigationRouteName.SoloChallengeLadder));
  const series = app.get(ScreenStoreTypes.SoloChallenge);
  if (status) vi.spyOn(series, 'ctaStatusOf').mockReturnValue(status);
  const run = new LadderRun();
  return {
    app,
    run,
    dialogs: () => app.get(ScreenStoreTypes.Dialog).dialogsOnScreen,
    conclude: async (link: DeepLinkInfo) => {
      // Not awaited, because it may stand at a dialog that the test answers later. A rejection is
      // swallowed, so the tests judge by games and dialogs alone.
      void concludeEntry(series, link, run).catch(() => {});
      await pass(5000);
    },
  };
}

it('a link begins a free game once, and none after the player has left', async () => {
  const { conclude, run } = await visit('Free');
  const link = linkToGame();
  await conclude(link);
  expect(games()).toBe(1);
  await conclude(link);
  expect(games()).toBe(1);
  // The next link is a fresh one, so it is the ended run, not a used link, that keeps the count at
  // 1.
  run.end();
  await conclude(linkToGame());
  expect(games()).toBe(1);
});

it('a link that would cost a ticket asks first', async () => {
  const { conclude, dialogs } = await visit();
  await conclude(linkToGame());
  // The question is on screen and nothing has been created yet.
  expect([games(), dialogs().length]).toEqual([0, 1]);
  // The answer is set before the dialog closes, since closing is what lets the waiting code go on.
  dialogs()[0]!.setResult(true);
  void dialogs()[0]!.dismiss();
  await pass(5000);
  expect(games()).toBe(1);
});

it('the button that takes a token is explained once', async () => {
  const { app, conclude } = await visit('Tokens');
  // Calls onShow as a real tooltip would. Without that call nothing would report the explanation
  // as seen.
  const show = vi.fn(({ onShow }: TooltipEventProps) => onShow?.());
  const kComma = 2;
  app.get(ServiceTypes.EventEmitter).addListener<string>(`ShowSoloChallengeTokenTooltip:${kComma}`, show);
  // Without autostart the link begins no game, which leaves the tooltip as the one thing tested.
  const link = { ...linkToGame(), info: {} };
  await conclude(link);
  expect(show).toHaveBeenCalledTimes(1);
  await conclude(link);
  expect(show).toHaveBeenCalledTimes(1);
});
