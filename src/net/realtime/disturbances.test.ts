import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ServiceTypes } from '@/core/container';
import { lineTroubles } from '@simulator/server/lineTrouble';
import { realtime, sessionAnswers } from '@simulator/server/realtime';
import { saveFates } from '@simulator/server/services/storage';
import { killApp, pass, playInMemory, readSwitch, turn } from '../../../tools/test/playInMemory';
import { phone } from '../../../tools/test/player';
import { randomNumbers } from '../../../tools/test/randomNumbers';
import { LoginState } from '../login/LoginState';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

type Settings = { globalChatEnabled?: boolean; chatNotifsManualOptIn?: { android?: boolean } };
type Documents = readonly { name: string; fields: { Document: { SettingsStore?: Settings } } }[];

const storedSettings = (player: string): Settings => {
  const documents = readSwitch('Storage', 'Player') as Documents;
  return documents.find(({ name }) => name === player)!.fields.Document.SettingsStore ?? {};
};

const players = ['Maya', 'Greta'] as const;
/** The settings of somebody who has changed none. */
const kFresh = { globalChatEnabled: true, chatNotifsManualOptIn: {} };
type Name = (typeof players)[number];

const kRounds = 40;
const kSteps = 40;

it.each([1, 2])(
  'after any disturbance one socket is left, or none, and device and server agree (%i)',
  async seed => {
    const random = randomNumbers(seed);
    vi.spyOn(Math, 'random').mockImplementation(random);
    const flip = () => random() < 0.5;
    const pick = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)]!;

    let game = await playInMemory();
    let isLeaving = false;
    /** What each player has chosen last, on this phone and on another one; nothing where that may be lost. */
    const chosen: Record<Name, { here?: boolean | undefined; there?: boolean }> = { Maya: {}, Greta: {} };

    const player = (): Name | undefined => {
      const { isLoggedInToHubix, currentUserId } = game.loginStore;
      return isLoggedInToHubix ? players[currentUserId! - 101] : undefined;
    };
    const signIn = () => {
      if (game.loginStore.loginState === LoginState.LoggedOut) game.signIn(pick(players)).catch(() => {});
    };
    /** Amid all that trouble it may have to leave a change behind. */
    const signOut = async () => {
      const name = player();
      if (name) chosen[name].here = undefined;
      isLeaving = true;
      await game.loginStore.attemptLogout();
      isLeaving = false;
    };

    const steps: Readonly<Record<string, () => unknown>> = {
      signIn,
      signOut,
      goOnline: () => game.setOnline(flip()),
      comeToFront: () => game.setForeground(flip()),
      choose() {
        const name = player();
        const { clientData } = game.app.get(DomainStoreTypes.RemoteStorage);
        // Before the first merge players do not see yet what they change.
        if (!name || isLeaving || clientData.cas === null) return;
        const settings = game.app.get(DomainStoreTypes.Settings);
        settings.setGlobalChatEnabled(!settings.globalChatEnabled);
        chosen[name].here = settings.globalChatEnabled;
      },
      chooseElsewhere() {
        const name = pick(players);
        const android = flip();
        chosen[name].there = android;
        const settings = storedSettings(name);
        const SettingsStore = { ...settings, chatNotifsManualOptIn: { ...settings.chatNotifsManualOptIn, android } };
        turn('Storage', 'Player', { name, fields: { Document: { SettingsStore } } });
      },
      troubleSaves: () => turn('Storage', 'Saves', pick(saveFates)),
      troubleRequests() {
        phone.server.world.faults = flip() ? [{ route: '*', status: pick([0, 503]) }] : [];
        game.network.delay = pick([0, 0, 8000]);
      },
      troubleLines: () => turn('Realtime', 'Lines', pick(lineTroubles)),
      troubleSessions: () => turn('Realtime', 'Sessions', pick(sessionAnswers)),
      stopServer: () => turn('Realtime', 'Down', flip()),
      drop: () => turn('Realtime', 'Drop everybody', null),
      cutDead: () => game.network.sockets.forEach(socket => socket.die()),
    };

    const heal = () => {
      phone.server.world.faults = [];
      game.network.delay = 0;
      turn('Storage', 'Saves', 'are stored');
      turn('Realtime', 'Lines', 'arrive as sent');
      turn('Realtime', 'Sessions', 'are opened');
      turn('Realtime', 'Down', false);
    };
    const openSockets = () => [...game.network.sockets].filter(({ isDead }) => !isDead).length;
    const sessions = () => [...realtime.now.sessions].map(session => session.player.name);

    for (let round = 0; round < kRounds; round += 1) {
      const taken = [`round ${round}`];
      for (let step = 0; step < kSteps; step += 1) {
        const name = pick(Object.keys(steps));
        taken.push(name);
        void steps[name]!();
        await pass(random() * 3000);
      }
      const message = taken.join(' ');

      // The player leaves, one way or another, while nothing is mended yet.
      if (flip()) game.setForeground(false);
      else game.setOnline(false);
      await pass(20_000);
      expect(openSockets(), message).toBe(0);
      heal();
      await pass(60_000);
      expect(sessions(), message).toEqual([]);

      // They return: to the same app, or to a new one.
      if (random() < 0.25 && !isLeaving) {
        killApp();
        game = await playInMemory();
      }
      game.setOnline(true);
      game.setForeground(false);
      await pass(10_000);
      game.setForeground(true);
      signIn();
      await pass(30_000);
      expect([openSockets(), sessions()], message).toEqual([1, [player()]]);
      expect(game.app.get(ServiceTypes.Whirra).hasSession, message).toBe(true);
      for (const name of players) {
        const { here, there } = chosen[name];
        const { globalChatEnabled, chatNotifsManualOptIn } = storedSettings(name);
        expect([name, chatNotifsManualOptIn?.android], message).toEqual([name, there]);
        if (here !== undefined) expect([name, globalChatEnabled], message).toEqual([name, here]);
      }
      const known = { ...kFresh, ...storedSettings(player()!) };
      expect(game.app.get(DomainStoreTypes.Settings).buildLocalData(), message).toEqual(known);
    }
  },
  300_000,
);
