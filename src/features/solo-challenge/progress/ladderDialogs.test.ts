// @vitest-environment jsdom
import type { ReactElement } from 'react';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { phone } from '../../../../tools/test/player';
import { killApp, pass, turn } from '../../../../tools/test/playInMemory';
import { play as playGame } from '../../../../tools/test/players';
import type { LadderVisit } from './ladderDialogs';

afterAll(phone.server.close);
phone.addFeatures('rewards');
beforeEach(() => phone.reset());

/** The dialogs and what shows them. */
const load = () =>
  Promise.all([
    import('./ladderDialogs'),
    import('@/features/rewards'),
    import('../celebrations/prestigeDialogs'),
    import('../celebrations/SoloChallengeCompleteDialog'),
    import('../mastery/SoloChallengeInfoDialog'),
    import('../mastery/SoloChallengeMasteryIntroDialog'),
    import('../mastery/SoloChallengeMasteryRewardsIntroDialog'),
  ]);

/** A player looks at the ladders, and closes every dialog. */
async function play(name = 'Maya') {
  // They load in real time.
  vi.useRealTimers();
  // Asked for here while timers are real; the call after playGame supplies the modules that are
  // used below.
  await load();
  const { app } = await playGame(name);
  const [{ showPostLadderAnimationDialogs, showPreLadderAnimationDialogs }, ...dialogs] = await load();
  // Maps each exported component to its export name. A rendered dialog is an element whose type is
  // that component, so `look` can name it by identity; a dialog that `load` does not import is
  // reported as 'unknown'.
  const names = new Map(dialogs.flatMap(module => Object.entries(module)).map(([name, part]) => [part, name]));
  const [series, dialogUIStore] = [app.get(ScreenStoreTypes.SoloChallenge), app.get(ScreenStoreTypes.Dialog)];
  return {
    app,
    async look(place: number, leavesAfter = Infinity) {
      const seen: string[] = [];
      const ladder = series.soloChallengeStore.currentChallengeSequence!.soloChallenges[place]!;
      // `isOver` counts the dialogs seen so far. With leavesAfter 1 it turns true at the first
      // dialog, so showInTurn asks for no second one; with Infinity the player never leaves.
      const visit: LadderVisit = { series, ladder, isOver: () => seen.length >= leavesAfter };
      // Stands in for the screen: the ladder's movements are marked as seen between the two calls.
      // Passing false keeps the explanations possible after the celebrations.
      const all = showPreLadderAnimationDialogs(visit).then(() => {
        series.progress.markAllSeen(ladder);
        return showPostLadderAnimationDialogs(visit, false);
      });
      let isDone = false;
      void all.then(() => (isDone = true));
      // At most 50 steps of 500 ms, 25 seconds in all, which covers the two seconds that
      // whenBoxIsThere may wait. A flow that never settles ends the loop instead of hanging the
      // test.
      for (let tries = 0; !isDone && tries < 50; tries++) {
        await pass(500);
        const dialog = dialogUIStore.dialogsOnScreen.at(-1);
        if (!dialog) continue;
        // Noted before the dismissal, so `isOver` already counts this dialog when whenDismissed
        // settles and the next one is asked for.
        seen.push(names.get((dialog.render() as ReactElement).type as never) ?? 'unknown');
        void dialog.dismiss();
      }
      return seen;
    },
    async finishLadder() {
      turn('Solo series', 'Finish the ladder', true);
      // Not awaited: the time that passes next lets the refresh and what follows from it arrive.
      void app.get(DomainStoreTypes.SoloChallenge).refreshChallenge();
      await pass(5000);
    },
  };
}

it('a ladder is celebrated once on each device, from its box to the next ladder; the rest waits for a calm visit', async () => {
  const first = await play();
  expect(await first.look(0)).toEqual([]);
  await first.finishLadder();
  expect(await first.look(0)).toEqual([
    'MysteryBoxRewardsDialog',
    'SoloChallengeCompleteDialog',
    'MysteryBoxRewardsDialog',
    'SoloChallengePrestigeLadderFTUEDialog',
  ]);
  killApp();
  const second = await play();
  // The marks for boxes and celebrations have outlived the restart. The intro had to wait until
  // now because a visit that celebrates anything returns before the explanations.
  expect(await second.look(0)).toEqual(['SoloChallengeMasteryIntroDialog']);
  expect(await second.look(0)).toEqual([]);
});

it('whoever leaves in the middle sees the rest the next time; a box that was opened elsewhere stays closed', async () => {
  const { app, finishLadder, look } = await play();
  await finishLadder();
  expect(await look(0, 1)).toEqual(['MysteryBoxRewardsDialog']);
  const economyStore = app.get(DomainStoreTypes.Economy);
  // Claims the waiting boxes without the ladder. getCurrentTierReward looks only among unclaimed
  // ones, so the second box is absent from the next visit, while the completion and the prestige
  // dialog still come.
  void economyStore.claimClaimableInventoryItems(economyStore.rewards.claimableItems.map(({ id }) => id));
  await pass(3000);
  expect(await look(0)).toEqual(['SoloChallengeCompleteDialog', 'SoloChallengePrestigeLadderFTUEDialog']);
});

it('a newcomer is greeted once', async () => {
  const { look } = await play('Greta');
  // The array awaits its items in order, so the second look starts after hasSeenInfo was set by
  // the first.
  expect([await look(0), await look(0)]).toEqual([['SoloChallengeInfoDialog'], []]);
});
