import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DomainStoreTypes } from '@/core/container';
import { kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { LoginState } from '@/net/login/LoginState';
import { gamesOf, isOver, moverOf } from '@simulator/server/games/games';
import { killApp, pass, playInMemory, turn } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';
import { randomNumbers } from '../../../../tools/test/randomNumbers';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const kRounds = 15;
const kSteps = 25;
const opponents = ['Greta', 'Leo', 'Amina', 'Inês', 'Suki', 'Kofi', 'Maya'];
const routes = ['*', 'GET hubix/games', 'GET hubix/games/show_multiple', 'POST hubix/games'];

it.each([1, 2])(
  'after any disturbance the device has the games of the server, and only the player’s (%i)',
  async seed => {
    const random = randomNumbers(seed);
    const flip = (chance = 0.5) => random() < chance;
    const pick = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)]!;

    let game = await playInMemory();
    const gameStore = () => game.app.get(DomainStoreTypes.Game);
    const signIn = () => {
      if (game.loginStore.loginState === LoginState.LoggedOut) game.signIn(pick(['Maya', 'Greta'])).catch(() => {});
    };
    const steps: Readonly<Record<string, () => unknown>> = {
      signIn,
      signOut: () => flip(0.3) && game.loginStore.attemptLogout(),
      goOnline: () => game.setOnline(flip(0.7)),
      comeToFront: () => game.setForeground(flip(0.7)),
      troubleRequests() {
        const fault = { route: pick(routes), status: pick([0, 503]), isDone: flip() };
        phone.server.world.faults = flip() ? [fault] : [];
        game.network.delay = pick([0, 0, 8000]);
      },
      async letOthersMove() {
        await turn('Games', 'Player', pick(opponents));
        await turn('Games', flip(0.8) ? 'Moves now' : 'Resigns', null);
      },
      hideLiveMoves: () => turn('Moves', 'Hide live moves', flip()),
      async loseMove() {
        const { nativeGames } = await import('@simulator/native/nativeGames');
        const damaged = pick(nativeGames.all);
        const { moves = [] } = damaged ?? {};
        if (moves.length > 0)
          nativeGames.damage({ ...damaged, moves: moves.with(Math.floor(random() * moves.length), null) });
      },
      create() {
        if (game.loginStore.isLoggedInToHubix)
          gameStore()
            .createStandardGame(pick([103, 104, 105]), GameCreateType.Memories)
            .catch(() => {});
      },
      fetch: () => gameStore().fetchGames({ forceRefresh: true }),
    };

    for (let round = 0; round < kRounds; round += 1) {
      const taken = [`round ${round}`];
      for (let step = 0; step < kSteps; step += 1) {
        const name = pick(Object.keys(steps));
        taken.push(name);
        void steps[name]!();
        await pass(random() * 4000);
      }
      if (flip(0.25)) {
        killApp();
        game = await playInMemory();
      }
      phone.server.world.faults = [];
      game.network.delay = 0;
      await turn('Moves', 'Hide live moves', false);
      game.setOnline(true);
      game.setForeground(true);
      await pass(kMinuteInMillis);
      signIn();
      // What a fetch did not mend is asked for again after some minutes.
      await pass(7 * kMinuteInMillis);

      const id = game.loginStore.currentUserId!;
      const listed = gamesOf({ id }).filter(each => each.moves.length > 0 || each.created_by_user_id === id);
      const expected = listed.map(each => [each.id, isOver(each) || moverOf(each), each.moves.length, false, 2]);
      const held = gameStore().games.map(each => [
        each.id,
        each.isGameOver || each.turnUserId,
        each.moves.length,
        each.hasMissingMoves,
        each.users.length,
      ]);
      const byId = (a: readonly unknown[], b: readonly unknown[]) => Number(a[0]) - Number(b[0]);
      expect(held.toSorted(byId), taken.join(' ')).toEqual(expected.toSorted(byId));
    }
  },
  60_000,
);

it('the games are asked for also after the device’s clock was set back', async () => {
  const { app, signIn } = await playInMemory();
  signIn('Maya').catch(() => {});
  await pass(kMinuteInMillis);
  vi.setSystemTime(Date.now() - kHourInMillis);
  const fetched = app.get(DomainStoreTypes.Game).fetchGames({ forceRefresh: true });
  await pass(kSecondInMillis);
  expect(await fetched).toBeDefined();
});
