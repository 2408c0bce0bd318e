/*
 * Checks that a player's records and unsent messages outlast a storage that fails for a while. One
 * session at the beginning leaves a message unsent, and its storage is copied together with what
 * `look` saw. Each case starts from that copy, so no case depends on what another has written.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { phone } from '../../tools/test/player';
import { killApp, pass } from '../../tools/test/playInMemory';
import { disturb, play } from '../../tools/test/players';

afterAll(phone.server.close);

const kInes = 9106;
type Played = Awaited<ReturnType<typeof play>>;

const write = ({ app, userStore }: Played, text: string) =>
  void app.get(DomainStoreTypes.Conversation).sendNewMessage(1, userStore.getUserByPlid(kInes)!, text);

const look = ({ app, loginStore }: Played) => ({
  isSignedIn: loginStore.isLoggedInToHubix,
  games: app.get(DomainStoreTypes.Game).games.length,
  coins: app.get(DomainStoreTypes.Economy).coinBalance,
  club: app.get(DomainStoreTypes.Guilds).currentGuild?.name,
  waiting: app
    .get(DomainStoreTypes.Conversation)
    .getConversationForPartner(kInes)
    ?.unsentMessages.map(({ text }) => text),
});

let restore: () => Promise<void>;
let before: ReturnType<typeof look>;

beforeAll(async () => {
  await phone.reset();
  const first = await play();
  // With every request refused, the message stays among the unsent ones and has to be kept on the
  // device.
  disturb('*', 503);
  write(first, 'Hello!');
  await pass(kSecondInMillis);
  before = look(first);
  expect(before).toMatchObject({ coins: 1250, club: 'The Ink Club', waiting: ['Hello!'] });
  killApp();
  restore = await phone.copyStorage();
}, 60_000);

it.each([
  ['the first features are read', 0],
  ['the later ones are read', 1],
  ['the keychain is read', 2],
  ['changes are written', 3],
])('loses nothing where the storage fails for two seconds as %s', async (_moment, calls) => {
  await restore();
  phone.failStorage(calls);
  const second = await play();
  expect(look(second)).toEqual(before);

  phone.failStorage();
  write(second, 'Are you there?');
  // Four seconds outlast the two for which the storage fails, so the second message has to be
  // written before the app ends.
  await pass(4 * kSecondInMillis);
  killApp();
  // A third start shows that both messages come from the storage and not from memory.
  expect(look(await play())).toEqual({ ...before, waiting: ['Hello!', 'Are you there?'] });
});
