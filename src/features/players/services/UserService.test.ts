/*
 * Checks what the two services send and how they answer, without a network. A single mock stands
 * behind get, post and put, so a test can read the last request whatever its verb, or see that
 * none was sent. The real GameServerClient runs in between, which brings its retry default, its
 * logging and its rethrowing under test too.
 */
import { expect, it, vi } from 'vitest';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import type { LoggingService } from '@/core/logging/LoggingService';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import type { PyxoRequest } from '@/net/request/PyxoRequest';
import type { PyxoService } from '@/net/request/PyxoService';
import { UserDataService } from './UserDataService';
import { UserService } from './UserService';

/** A request layer that answers the same to everything, and what was sent through it. */
function serviceWith(answer: () => unknown = () => ({ data: [] })) {
  // Being async, it turns an `answer` that throws into a rejected promise, which is how a failed
  // request reaches the services.
  const ask = vi.fn(async (_request: PyxoRequest, _eventKey?: string) => answer());
  const log = { info: vi.fn(), warn: vi.fn(), error: vi.fn() };
  const pyxoService = { get: ask, post: ask, put: ask } as unknown as PyxoService;
  const loggingService = log as Partial<LoggingService> as LoggingService;
  return {
    userService: new UserService(loggingService, pyxoService),
    userDataService: new UserDataService(loggingService, pyxoService),
    // Holds only the latest request, so read it before the next call. It fails if nothing was sent
    // yet.
    sent: () => ask.mock.lastCall![0],
    ask,
    log,
  };
}

it('asks for challenges by id or by type, and beforehand only for those that are announced', async () => {
  const { userService, sent } = serviceWith();
  const { Weekly, SoloSeries, FlashEvent } = ChallengeType;
  const paramsOf = async (...wanted: [ids?: number[], types?: ChallengeType[]]) => {
    await userService.fetchChallenges(60, ...wanted);
    return sent().params;
  };
  // Weekly is asked for but not announced, so SoloSeries alone appears among the future types.
  expect(await paramsOf(undefined, [Weekly, SoloSeries])).toEqual({
    challenge_types: `${Weekly},${SoloSeries}`,
    future_challenge_types: SoloSeries,
  });
  expect(await paramsOf(undefined, [FlashEvent])).toMatchObject({ future_challenge_types: '' });
  // Ids take precedence: the types given along with them are dropped altogether.
  expect(await paramsOf([4, 5], [Weekly])).toEqual({ challenge_ids: '4,5' });
  expect(sent().retryPolicy).toBe(RetryPolicy.Exponential);
  // The switch works on the service, so it reaches personal challenges too, although they were not
  // part of the calls before.
  userService.setChallengeUseCustomRetryPolicy(true);
  await userService.fetchPersonalChallenges(0);
  expect(sent().retryPolicy).toBe(RetryPolicy.CustomExponential);
});

// Day 0 is a valid day and must get through, while an empty calendar id or an absent day is
// refused before anything is sent.
it('claims a bonus of the first day, and none without a calendar', async () => {
  const { userService, ask, sent } = serviceWith();
  await expect(userService.claimDailyLoginBonus('', 3)).rejects.toThrow('invalid parameters calendarId:  day: 3');
  await expect(userService.claimDailyLoginBonus(7)).rejects.toThrow('day: undefined');
  expect(ask).not.toHaveBeenCalled();
  await userService.claimDailyLoginBonus(7, 0);
  expect(sent().data).toEqual({ calendar_id: 7, day: 0 });
});

// The same call answers null for a 404 and rejects for a 500, and the 404 must not appear as an
// error in the log. Rivalries instead swallow the 500 and answer undefined.
it('tells a name that nobody has from a failure', async () => {
  const failing = (status: number) => () => {
    throw Object.assign(new Error('refused'), { status });
  };
  const unknown = serviceWith(failing(404));
  expect(await unknown.userService.fetchUserByUsername('Rumpelstiltskin')).toBeNull();
  expect(unknown.log.error).not.toHaveBeenCalled();
  const broken = serviceWith(failing(500));
  await expect(broken.userService.fetchUserByUsername('Maya')).rejects.toThrow('refused');
  expect(await broken.userService.fetchUserRivalriesWithHubixIds([1], 0)).toBeUndefined();
});

it('logs no player', async () => {
  const { userService, userDataService, log, sent } = serviceWith(() => ({ data: [{ name: 'Maya' }] }));
  expect(await userService.fetchUsersMatchingFbIds([5101, 5102], 60)).toEqual([{ name: 'Maya' }]);
  await userDataService.fetch(60);
  expect(sent().params).toEqual({ game_type: 'WordGame', no_inventory: true });
  await userDataService.fetch(60, ['energy', 'energies']);
  expect(sent().params).toMatchObject({ fields: 'energy,energies' });
  // Without this check the next one would also pass if nothing had been logged at all.
  expect(log.info).toHaveBeenCalled();
  expect(JSON.stringify(log.info.mock.calls)).not.toContain('Maya');
});
