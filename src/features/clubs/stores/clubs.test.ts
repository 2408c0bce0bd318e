import { runInAction } from 'mobx';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { clubById } from '@simulator/server/clubs/clubs';
import { removeMember } from '@simulator/server/clubs/membership';
import { kInkClub } from '@simulator/server/clubs/plannedClubs';
import { controls } from '@simulator/server/control';
import { phone } from '../../../../tools/test/player';
import { disturb, mend, play } from '../../../../tools/test/players';
import { killApp, pass, skip, turn } from '../../../../tools/test/playInMemory';
import { TimeUtils } from '@/core/time/TimeUtils';
import { GuildsResultCode, InviteStatus } from '../models/guildNames';
import { JoinRequestType } from '../models/joinRequests';
import type { GuildsService } from '../services/GuildsService';

afterAll(phone.server.close);
beforeEach(async () => {
  await phone.reset();
  controls['POST reset']!({ body: {} });
});

const kMaya = 9101;
const kFortyNineLetters = 709;
const kSuccess = 'SUCCESS';
const guild = (guildId: number, more = {}) => ({
  guild: { guildId, name: `Club ${guildId}`, memberCount: 3, attributes: { inviteStatus: 'OPEN' }, ...more },
  members: { members: [] },
});
const closed = { attributes: { inviteStatus: 'CLOSED' } };

/** A player without a club, and a server that knows the clubs 7 and 8. */
async function start() {
  const played = await play();
  const service = played.app.get(ServiceTypes.Guilds);
  const server = { membership: null as string | null, requests: [] as string[], status: 0 };
  const answer = <Name extends keyof GuildsService>(name: Name, reply: (...args: never[]) => unknown) =>
    vi.spyOn(service, name).mockImplementation((async (...args: never[]) => {
      if (server.status > 0) return { httpStatus: server.status };
      if (server.status < 0) throw new Error('The line is broken');
      return { status: kSuccess, ...(reply(...args) as object) };
    }) as never);
  answer('findGuildIdByPlid', () =>
    server.membership ? { data: { guildId: server.membership } } : { status: 'FAILURE', httpStatus: 404 },
  );
  answer('getGuildFull', (id: string) => ({ data: guild(Number(id)) }));
  answer('getAllRequestsForPlayerId', () => ({ data: { requests: server.requests.map(guildId => ({ guildId })) } }));
  const cancel = answer('cancelRequestToJoinGuild', () => ({}));
  const join = answer('requestToJoinGuild', (_player: string, guildId: string) => {
    const isOpen = clubs.getGuild(Number(guildId))?.inviteStatus === 'OPEN';
    if (isOpen) server.membership = guildId;
    else server.requests.push(guildId);
    return { code: `REQUEST_JOIN_${isOpen ? 'OPEN' : 'CLOSED'}_GUILD_CREATED` };
  });
  const clubs = played.app.get(DomainStoreTypes.Guilds);
  const [open, onRequest] = [guild(7), guild(8, closed)].map(clubs.createOrUpdateGuildFromFullDataResponse);
  const look = async () => {
    void clubs.setupCurrentUserGuild();
    await pass(kSecondInMillis);
  };
  const screens = played.app.get(ScreenStoreTypes.Guilds);
  // The player has had a club until now.
  await look();
  return { ...played, cancel, clubs, join, look, onRequest: onRequest!, open: open!, screens, server };
}

it('asks for the clubs of listed players until it has an answer', async () => {
  disturb('POST guilds/v3/app/:app/batch/player/guildIds', 503);
  const guilds = (await play('Greta')).app.get(DomainStoreTypes.Guilds);
  const [plid = 0] = clubById(kFortyNineLetters)!.members.keys();
  void guilds.learnGuildsOf([plid]);
  await pass(kSecondInMillis);
  expect(guilds.getPlayerGuild(plid)).toBeUndefined();
  mend();
  await pass(kMinuteInMillis);
  expect(guilds.getPlayerGuild(plid)?.guildIdNumber).toBe(kFortyNineLetters);
});

it('joins once, however often the player presses, also where the answer gets lost', async () => {
  const { clubs, join, open, screens, server } = await start();
  join.mockImplementationOnce((async () => {
    server.membership = '7';
    throw new Error('The line is broken');
  }) as never);
  const presses = [screens.onJoinPress(open), screens.onJoinPress(open)];
  await pass(kSecondInMillis);
  expect(await Promise.all(presses)).toEqual([true, false]);
  expect([join.mock.calls.length, clubs.currentGuild, clubs.hasEverJoinedGuild]).toEqual([1, open, true]);
});

it('keeps the club until the server says clearly that it is over, and tells so once', async () => {
  const { clubs, look, server } = await start();
  server.membership = '7';
  await look();
  expect(clubs.currentGuild?.name).toBe('Club 7');
  for (const status of [500, 429, -1]) {
    server.status = status;
    await look();
    expect([status, clubs.currentGuild?.name]).toEqual([status, 'Club 7']);
  }
  Object.assign(server, { status: 0, membership: null });
  // Asked again by itself.
  await pass(5 * kMinuteInMillis);
  expect([clubs.currentGuild, clubs.currentUserGuildFetched]).toEqual([null, true]);
});

it('takes over what the server has taken of a change, and fails with what it has refused', async () => {
  const { app, clubs, open } = await start();
  clubs.setCurrentGuildId(7);
  const edit = vi.spyOn(app.get(ServiceTypes.Guilds), 'editGuild');
  const change = (code: string) => {
    edit.mockResolvedValueOnce({ status: kSuccess, code, data: { description: 'We play at night' } } as never);
    return clubs.editGuild('We play at night', InviteStatus.Open, '', 'DE');
  };
  await expect(change(GuildsResultCode.InvalidParameters)).rejects.toThrow();
  expect(open.description).toBe('');
  await change(GuildsResultCode.UpdateSuccess);
  expect(open.description).toBe('We play at night');
});

it('says until when enough clubs have been asked or joined for the day', async () => {
  const { clubs, onRequest, open, screens } = await start();
  const note = (type: JoinRequestType, count: number) => {
    const records = Array.from({ length: count }, () => ({ guildId: '1', type, creationTime: TimeUtils.serverTime }));
    runInAction(() => (clubs.userRequests = [...clubs.userRequests, ...records]));
    return [open, onRequest].map(clubs.cooldownType);
  };
  const { CancelledRequest, Join, Request } = JoinRequestType;
  expect(note(Request, 3)).toEqual([undefined, undefined]);
  expect(note(CancelledRequest, 2)).toEqual([undefined, 'request_limit']);
  expect(note(Join, 3)).toEqual(['join_limit', 'request_limit']);
  expect(screens.joinGuildTooltipErrorText(open)).toMatch(/in \d+ hours?\./);
  expect(await screens.onJoinPress(open)).toBe(false);
  await skip(kDayInMillis);
  expect([open, onRequest].map(clubs.cooldownType)).toEqual([undefined, undefined]);
});

it('hears at once that a club has refused the player, or taken them in', async () => {
  const { app } = await play();
  const [clubs, screens] = [app.get(DomainStoreTypes.Guilds), app.get(ScreenStoreTypes.Guilds)];
  for (const [name, value] of [['Who', 'Maya'], ['Leaves'], ['Club', 'Paper Boats']]) turn('Clubs', name!, value);
  await pass(5 * kSecondInMillis);
  expect([clubs.currentGuild, clubs.removedFromGuildName]).toEqual([null, null]);
  const found = await Promise.all([screens.searchGuilds('Velvet Rope'), pass(kSecondInMillis)]);
  const choosy = found[0][0]!;
  await Promise.all([screens.onJoinPress(choosy), pass(kSecondInMillis)]);
  expect(clubs.isRequestingToJoinGuild(choosy)).toBe(true);
  await pass(5 * kSecondInMillis);
  expect(clubs.cooldownType(choosy)).toBe('rejected');
  turn('Clubs', 'Is let in', null);
  await pass(5 * kSecondInMillis);
  expect([clubs.currentGuild?.name, clubs.getPlayerRole(clubs.accountId, clubs.currentGuild)]).toEqual([
    'Paper Boats',
    'MEMBER',
  ]);
});

it('learns from a refusal what has changed, and says it', async () => {
  // Another device has not heard of it either.
  removeMember(clubById(kInkClub)!, kMaya, false);
  const { app } = await play();
  const [clubs, screens] = [app.get(DomainStoreTypes.Guilds), app.get(ScreenStoreTypes.Guilds)];
  const open = async (id: number) => (await Promise.all([clubs.fetchGuildFull(id), pass(kSecondInMillis)]))[0]!;
  const [strict, nearlyFull] = [await open(kInkClub), await open(kFortyNineLetters)];
  const { members } = clubById(kFortyNineLetters)!;
  members.set(1, { ...[...members.values()][0]!, playerId: 1 });
  for (const [guild, reason] of [
    [strict, '7 days'],
    [nearlyFull, 'full'],
  ] as const) {
    expect(screens.joinGuildTooltipErrorText(guild)).toBeUndefined();
    const [refusal] = await Promise.all([
      screens.onJoinPress(guild).catch((error: unknown) => error),
      pass(kSecondInMillis),
    ]);
    expect(refusal).toMatchObject({ name: 'GuildRefusal' });
    expect(screens.joinGuildTooltipErrorText(guild)).toContain(reason);
  }
});

it('reminds players without a club a day after they have looked, however often the app starts', async () => {
  removeMember(clubById(kInkClub)!, kMaya, true);
  const screensOf = ({ app }: Awaited<ReturnType<typeof play>>) => app.get(ScreenStoreTypes.Guilds);
  const screens = screensOf(await play());
  runInAction(() => (screens.resurfaceNewJoinBadgeTimeAt += kDayInMillis));
  const { permHideNewJoinBadgeTimeAt: end, resurfaceNewJoinBadgeTimeAt: start } = screens;
  expect(end).toBeGreaterThan(start);
  await pass(kSecondInMillis);
  killApp();
  expect(screensOf(await play())).toMatchObject({
    permHideNewJoinBadgeTimeAt: end,
    resurfaceNewJoinBadgeTimeAt: start,
  });
});

it('tells a refusal from a request that was granted or has run out', async () => {
  const { cancel, clubs, onRequest, screens, server } = await start();
  const ask = async () => {
    await screens.onJoinPress(onRequest);
    expect(clubs.isRequestingToJoinGuild(onRequest)).toBe(true);
  };
  const lookAgain = async () => {
    void clubs.fetchCurrentUserRequests();
    await pass(kSecondInMillis);
    return [clubs.isRequestingToJoinGuild(onRequest), clubs.cooldownType(onRequest)];
  };
  await ask();
  expect(screens.joinGuildTooltipErrorText(onRequest)).toContain('as soon as');
  expect(await lookAgain()).toEqual([true, undefined]);
  await skip(8 * kDayInMillis);
  server.requests = [];
  expect(await lookAgain()).toEqual([false, undefined]);

  await ask();
  server.requests = [];
  expect(await lookAgain()).toEqual([false, 'rejected']);
  expect(screens.joinGuildTooltipErrorText(onRequest)).toContain('7 days');

  runInAction(() => clubs.rejectedGuildIds.clear());
  await ask();
  Object.assign(server, { membership: '8', requests: [] });
  cancel.mockClear();
  expect(await lookAgain()).toEqual([false, undefined]);
  expect([clubs.currentGuild?.guildId, cancel.mock.calls.length]).toEqual(['8', 1]);
});

it('offers no club to a member whom the phone has yet to meet, and knows at the next start who has none', async () => {
  const kAsked = 'GET guilds/v3/app/:app/player/:player/guildid';
  disturb(kAsked, 503);
  const { app, clubs, link, screens } = await onNewPhone();
  expect([clubs.hasNoGuild, screens.firstOpenRecommendation]).toEqual([false, undefined]);
  const isAsked = () => app.get(ScreenStoreTypes.Dialog).isShowingDialog;
  mend();
  await Promise.all([link(), pass(kSecondInMillis)]);
  expect([clubs.currentGuildId, isAsked()]).toEqual([kInkClub, false]);

  removeMember(clubById(kInkClub)!, kMaya, true);
  await Promise.all([clubs.catchUp(), pass(kSecondInMillis)]);
  killApp();
  disturb(kAsked, 503);
  const next = (await play()).app.get(DomainStoreTypes.Guilds);
  expect([next.hasNoGuild, next.membership.told.isKnown]).toEqual([true, false]);
});

async function onNewPhone() {
  const { app } = await play();
  const [clubs, screens] = [app.get(DomainStoreTypes.Guilds), app.get(ScreenStoreTypes.Guilds)];
  await Promise.all([screens.fetchMoreRecommendations(), pass(kSecondInMillis)]);
  return { app, clubs, screens, link: () => screens.handleGuildsRouteDeepLinkRedirection(true) };
}
