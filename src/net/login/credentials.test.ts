import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { killApp, pass, playInMemory, turn } from '../../../tools/test/playInMemory';
import { phone, requests, signInWithPassword } from '../../../tools/test/player';
import { randomNumbers } from '../../../tools/test/randomNumbers';
import { AuthenticationMethod as By } from './AuthenticationMethod';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

/** Leo is not at the social network. */
const players = ['Maya', 'Greta', 'Leo'] as const;

/** Tokens of the game server and of the social network, what an installation was issued, and addresses that sign in. */
const credentials = /\b10(\d)\.\w{20}|\bsocial\.510(\d)|\binstall-10(\d)|"(\w+)@lorimo\.test","secret"/g;

/** The players whose credentials stand anywhere in a value. */
const ownersIn = (value: unknown): string[] => {
  const owners = [...JSON.stringify(value).matchAll(credentials)].map(([, ...ids]) => {
    const id = ids.find(Boolean)!;
    return players.find((name, index) => id === String(index + 1) || id === name.toLowerCase()) ?? id;
  });
  return [...new Set(owners)];
};

const kRounds = 4;
const kSteps = 20;

it.each([1, 2, 3])(
  'all credentials in a request are one player’s, and none are left when nobody is signed in (%i)',
  async seed => {
    const random = randomNumbers(seed);
    vi.spyOn(Math, 'random').mockImplementation(random);
    const pick = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)]!;

    let game = await playInMemory();
    const player = () => (game.loginStore.isLoggedInToHubix ? [players[game.loginStore.currentUserId! - 101]!] : []);
    const ask = () => game.app.get(ServiceTypes.NetworkAccount).fetchBlockedUsers();
    /** In the window of the social network, which stays open for a while. */
    const choose = (name: string) => {
      const time = pick([0, 3000]) * random();
      phone.picks = new Promise(resolve => setTimeout(() => resolve(name), time));
    };

    const steps: Readonly<Record<string, () => unknown>> = {
      signInSocially() {
        choose(pick(['Maya', 'Greta', 'cancel', 'fail']));
        return game.loginStore.attemptAuthenticationMethod(By.Facebook);
      },
      signInByMail: () => signInWithPassword(game, `${pick(players).toLowerCase()}@lorimo.test`),
      mistypePassword: () => signInWithPassword(game, `${pick(players).toLowerCase()}@lorimo.test`, 'wrong'),
      signInByItself: () => game.loginStore.attemptAuthenticationMethod(By.Sso),
      signOut: () => game.loginStore.attemptLogout(),
      connect() {
        const [name] = player();
        if (!name) return undefined;
        choose(name);
        return game.app.get(ScreenStoreTypes.Facebook).connectToFacebook('settings');
      },
      refreshToken: () => game.identityStore.refreshToken(),
      fetchInfo: () => game.identityStore.fetchInfo(),
      ask,
      slowDown: () => (game.network.delay = pick([0, 0, 300, 3000])),
      failRequest: () => (phone.server.world.faults = [{ route: '*', status: pick([0, 403, 503]), times: 1 }]),
      refusePlayers: () =>
        turn('Sign-in', 'The account is', pick(['in good standing', 'in good standing', 'suspended'])),
      async restart() {
        killApp();
        game = await playInMemory();
      },
    };

    for (let round = 0; round < kRounds; round += 1) {
      phone.server.world.entries = [];
      const taken = [`round ${round}`];
      for (let step = 0; step < kSteps; step += 1) {
        const name = pick(Object.keys(steps));
        taken.push(name);
        const done = Promise.resolve(steps[name]!()).catch(() => {});
        if (name === 'restart') await done;
        await pass(random() * pick([30, 300, 3000]));
      }
      phone.server.world.faults = [];
      game.network.delay = 0;
      turn('Sign-in', 'The account is', 'in good standing');
      await pass(120_000);

      ask().catch(() => {});
      await pass(1000);
      const message = taken.join(' ');
      expect(
        requests().filter(request => ownersIn(request).length > 1),
        message,
      ).toEqual([]);
      const { loginStore, identityStore, app } = game;
      const { authToken, facebookToken, loginState } = loginStore;
      expect(loginState, message).not.toContain('Attempting');
      const held = [authToken, facebookToken, identityStore.vessikUserData, requests().at(-1)];
      const kept = [await app.get(ServiceTypes.Facebook).currentToken(), await phone.everythingStored()];
      expect(ownersIn([held, kept]), message).toEqual(player());
    }
  },
);

it('asks for what this installation was issued until it is there, where the sign-in has not brought it', async () => {
  const game = await playInMemory();
  void signInWithPassword(game, 'maya@lorimo.test');
  await pass(1000);
  const { vessikUserData } = game.identityStore;
  phone.server.world.faults = [{ route: 'GET hubix/users/token', status: 403, times: 1 }];
  vessikUserData.updateFromJson({ install_credentials: null });
  await pass(1000);
  expect(vessikUserData.install_credentials ?? undefined).toBeUndefined();
  await pass(5000);
  expect(vessikUserData.install_credentials?.id).toBe('install-101');
});
