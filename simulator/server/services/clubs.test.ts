/*
 * Tests the club routes over HTTP, from the request to the code in the answer. One server runs for
 * all tests, and the world is reset before each, so that none depends on another. Within a test
 * the order matters: each step builds on the memberships, requests and roles that the earlier ones
 * left. `send` does the asking, `ask` keeps only the code, and `join`, `leave` and `answer` are
 * built on that.
 */
import { afterAll, beforeEach, expect, it } from 'vitest';
import { tokenOf } from '../accounts';
import { clubById, clubOf } from '../clubs/clubs';
import { kInkClub, kPaperBoats } from '../clubs/plannedClubs';
import { conversations } from '../chats/conversations';
import { startTestServer } from '../testServer';

const server = await startTestServer();
afterAll(server.close);
beforeEach(() => server.world.reset('everyday'));

/**
 * These ids go into the tokens. The requests and the clubs go by account numbers instead, which
 * `accountOf` derives: 101 becomes 9101.
 */
const [maya, greta, leo, amina, ines, kofi, jonas] = [101, 102, 103, 104, 106, 111, 115] as const;
const accountOf = (id: number) => 9000 + id;
const kNightOwls = 702;
const kTea = 703;
const kCats = 706;

/**
 * With `never` for the data, a test that reads into it must first cast it to the shape it expects.
 */
type Envelope = { readonly status: string; readonly code: string; readonly data?: never };

/** Answers the code, and the status where the server refuses. */
async function ask(id: number, route: string, details: object = {}): Promise<string> {
  return (await send(id, route, details)).code;
}
async function send(id: number, route: string, details: object = {}): Promise<Envelope> {
  // A route is written as in the services, the method and the path with one space between them.
  const [method = '', path = ''] = route.split(' ');
  const hasBody = method === 'POST' || method === 'PUT';
  const address = new URL(path, server.url);
  // GET and DELETE carry their details in the query. This replaces a query that the route itself
  // has, so only routes with a body, such as the one that founds a club, can bring their own.
  if (!hasBody) address.search = new URLSearchParams(details as Record<string, string>).toString();
  const headers = { authorization: tokenOf({ id }) };
  const response = await fetch(address, { method, headers, ...(hasBody && { body: JSON.stringify(details) }) });
  return (await response.json()) as Envelope;
}

const about = (guild_id: number, id: number, more: object = {}) => ({ guild_id, player_id: accountOf(id), ...more });
const join = (id: number, club: number) => ask(id, 'POST hubix/guild/join', about(club, id));
const leave = (id: number, club: number) => ask(id, 'DELETE hubix/guild/remove', about(club, id));
const answer = (by: number, id: number, is_accept: boolean) =>
  ask(by, 'POST hubix/guild/request_action', about(kInkClub, id, { is_accept }));
/**
 * Undefined for a player without a club.
 */
const rolesOf = (id: number) => clubOf(accountOf(id))?.members.get(accountOf(id))?.roles;

it('lets players in by the way that the club has chosen, and only in their own name', async () => {
  // Leo's token with Kofi's account: the token decides who is asking.
  expect(await ask(leo, 'POST hubix/guild/join', about(kNightOwls, kofi))).toBe('NOT_ALLOWED');
  expect(await join(leo, kCats)).toBe('GUILD_IS_FULL');
  // A closed club only notes the request, so Leo is still free to join another one below.
  expect(await join(leo, kInkClub)).toBe('REQUEST_JOIN_CLOSED_GUILD_CREATED');
  expect(await join(leo, kInkClub)).toBe('PLAYER_ALREADY_REQUESTED');
  expect(await join(leo, kPaperBoats)).toBe('REQUEST_JOIN_INVITE_ACCEPT_SUCCEEDED');
  expect(await join(leo, kNightOwls)).toBe('PLAYER_IN_ANOTHER_GUILD');
  // Leo's request outlived his joining elsewhere. The first answer fails because of his new club
  // but uses up the request, so the second finds none.
  expect(await answer(maya, leo, true)).toBe('PLAYER_IN_ANOTHER_GUILD');
  expect(await answer(maya, leo, true)).toBe('PLAYER_WAS_NOT_REQUESTED');
});

it('has every member let somebody in, and only leader and officers refuse them', async () => {
  // Jonas has a request here from the start. Leo is no member and may not answer it; Maya is one,
  // but may not decline it.
  expect(await answer(leo, jonas, true)).toBe('NOT_ALLOWED');
  expect(await answer(maya, jonas, false)).toBe('NOT_ALLOWED');
  expect(await answer(amina, jonas, false)).toBe('REQUEST_DECLINED');
  // Being declined starts a wait for this club. Eight days later, as the clock is moved on below,
  // he may ask again.
  expect(await join(jonas, kInkClub)).toBe('PLAYER_IN_COOLDOWN');
  server.world.clockOffset += 8 * 24 * 3_600_000;
  expect(await join(jonas, kInkClub)).toBe('REQUEST_JOIN_CLOSED_GUILD_CREATED');
  expect(await answer(maya, jonas, true)).toBe('REQUEST_ACCEPTED');
  // Letting somebody in also writes a message into the club's chat, and it must be the latest
  // there.
  const last = [...conversations.now.get(`guild:${kInkClub}`)!.messages.values()].at(-1)!;
  expect(last).toMatchObject({ plid: 1_000_001, meta: { type: 'guildJoin', plid: String(accountOf(jonas)) } });
});

it('lets nobody join more than three clubs on a day', async () => {
  // Night Owls comes twice on purpose: joins are counted, not different clubs. Each time he leaves
  // before the next, or he would be refused for being in a club.
  for (const club of [kNightOwls, kTea, kNightOwls]) {
    expect(await join(kofi, club)).toBe('REQUEST_JOIN_OPEN_GUILD_CREATED');
    expect(await leave(kofi, club)).toBe('PLAYER_REMOVED');
  }
  expect(await join(kofi, kTea)).toBe('PLAYER_HAS_REACHED_LIMIT');
});

it('has somebody lead at all times, and ends a club without members', async () => {
  const role = { role: 'LEADER' };
  expect(await ask(amina, 'POST hubix/guild/add_role', about(kInkClub, amina, role))).toBe('NOT_ALLOWED');
  expect(await ask(amina, 'DELETE hubix/guild/remove', about(kInkClub, greta))).toBe('NOT_ALLOWED');
  // The only leader can't lay the role down, but she can leave, and then Amina takes it over.
  expect(await ask(greta, 'DELETE hubix/guild/remove_role', about(kInkClub, greta, role))).toBe('GUILD_NEEDS_LEADER');
  await leave(greta, kInkClub);
  expect(rolesOf(amina)).toEqual(['LEADER', 'MEMBER']);
  // The same call that was refused for Greta works now, because Amina leads and Ines does not.
  expect(await ask(amina, 'DELETE hubix/guild/remove', about(kInkClub, ines))).toBe('PLAYER_REMOVED');
  const found = {
    creatorPlayerId: accountOf(kofi),
    inviteStatus: 'OPEN',
    description: '',
    extendedAttributes: { countryCode: 'ZZ' },
  };
  const meta = { guildProfile: { guildIcon: 'sun' } };
  const create = (name: string) => send(kofi, 'POST hubix/guild?locales=en_GB', { ...found, meta, name });
  expect(await create('The ink club')).toMatchObject({ code: 'GUILD_NAME_IN_USE' });
  expect(await create('Damn Letters')).toMatchObject({ message: 'name contains a profanity word' });
  expect(await create('Kofi & Friends')).toMatchObject({ code: 'CREATE_SUCCESS', data: { name: 'Kofi & Friends' } });
  const { id } = clubOf(accountOf(kofi))!;
  // Kofi is the only member, so the club ends with his leaving.
  await leave(kofi, id);
  expect(clubById(id)).toBeUndefined();
});

it('finds clubs by name, also with signs that a search reads as its own, and by what they are', async () => {
  const search = async (query: object) => {
    const { data } = await send(leo, 'GET guilds/v3/app/3/guild/search', { limit: 20, offset: 0, ...query });
    return (data as unknown as { resultSet: { guild: { name: string } }[] }).resultSet.map(({ guild }) => guild.name);
  };
  // The backslashes reach the server as written; it has to read the signs behind them as plain
  // letters of the name.
  expect(await search({ search: String.raw`C\+\+ \& \(tea\)` })).toEqual(['C++ & (tea)']);
  expect(await search({ search: 'owks' })).toEqual([]);
  // `~1` allows one wrong letter: 'owks' differs from 'owls' only in the k. Without it the same
  // text finds nothing.
  expect(await search({ search: 'owks~1' })).toEqual(['Night Owls']);
  // The limit of 20 cuts the list, so the world must hold at least that many clubs to be found.
  expect(await search({ search: '*' })).toHaveLength(20);
  // Both fields have to match at once.
  const customFields = JSON.stringify({ 'guild.extendedAttributes.countryCode': 'IT', 'guild.inviteStatus': 'CLOSED' });
  expect(await search({ search: '*', customFields })).toEqual(['Scacchi e Parole']);
  const customRanges = JSON.stringify({ 'guild.memberCount': [1, 8] });
  expect(await search({ search: '*', customRanges })).toEqual(['', 'Quiet Corner']);
});

it('shows a club’s chat and its lists to members alone', async () => {
  // Uses `fetch` directly, as the HTTP status is checked here and `send` gives only the body.
  const read = (id: number) =>
    fetch(new URL('conversations/get', server.url), {
      method: 'POST',
      headers: { authorization: tokenOf({ id }) },
      body: JSON.stringify({ id: `guild:${kInkClub}`, count: 5, after: -1, upTo: -1, parts: ['messages'] }),
    });
  expect((await read(maya)).status).toBe(200);
  expect((await read(leo)).status).toBe(403);
  const list = `GET guilds/v3/app/3/guild/${kInkClub}/request/full`;
  expect(await ask(leo, list)).toBe('NOT_ALLOWED');
  // An empty object matches any request, but the length of the list counts: there must be exactly
  // three, with that of Jonas first.
  expect((await send(maya, list)).data).toMatchObject({ requests: [{ playerId: String(accountOf(jonas)) }, {}, {}] });
});
