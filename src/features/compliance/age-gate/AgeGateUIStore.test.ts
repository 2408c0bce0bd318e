/*
 * Plays the age gate through whole starts of the app against the simulated server. A start is set
 * up by begin, which resets phone and server, turns the gate on and spies on the attribution
 * service; start then lets a minute pass and hands out shortcuts to the store. The tests answer,
 * merge or restart, and move the clock with pass and skip, so the order of answer, wait and
 * expectation matters. Calls to the attribution service land in the shared list heard.
 */
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { Json } from '@/core/model/mapping';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import type { RNAppsFlyer } from '@/features/install-attribution/services/marketingServices';
import { controls } from '@simulator/server/control';
import { changeExperiment } from '@simulator/server/services/experiments';
import { killApp, pass, skip } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';
import { countOf, disturb, mend, play } from '../../../../tools/test/players';
import { AgeRange } from './AgeRange';

phone.addFeatures('compliance', 'install-attribution');
afterAll(phone.server.close);

const kFriends = 'GET hubix/users/matching_fbids';

/** What the attribution service has heard. */
const heard: string[] = [];
// Emptied in place, because the spies hold on to this very array.
beforeEach(() => void heard.splice(0));

/**
 * The store's isEnabled wants both experiments on, so they are switched together. Variables go to
 * the regional one alone, where ages, ranges and cooldown are read.
 */
function turnGate(isOn: boolean, variables: object = {}): void {
  changeExperiment('RegionalAgeGate', { show: isOn, ...variables });
  changeExperiment('AgeGateTest', { enabled_final: isOn });
}

/**
 * The minute outlasts the ten seconds for which the question waits for other devices, so due gives
 * a settled result afterwards.
 */
async function start(playing: ReturnType<typeof play>) {
  const played = await playing;
  await pass(kMinuteInMillis);
  const store = played.app.get(ScreenStoreTypes.AgeGate);
  const { calculateResults } = await import('./calculateResults');
  return {
    ...played,
    store,
    // The range has to be in the store first, since calculateResults takes no argument and reads
    // it there.
    answer: (range: AgeRange) => {
      store.selectedAgeRange = range;
      calculateResults();
    },
    // The question first, then the refusal: [true, false] asks, [false, true] keeps out, [false,
    // false] lets play.
    due: () => [store.shouldShowAgeGate, store.shouldShowAgeGateAccessDenied],
    isReminded: () => !played.app.get(DomainStoreTypes.LocalNotification).areNotificationsBlocked,
    isTracked: () => played.app.get(DomainStoreTypes.InstallTracker).isAgeGateClear,
  };
}

async function begin(variables?: object) {
  await phone.reset();
  controls['POST reset']!({ body: {} });
  // Gate and spies have to be in place before the app runs, or its first calls would be missing
  // from heard.
  phone.beforeStart = async () => {
    turnGate(true, variables);
    const { NativeModules } = await import('react-native');
    const service = NativeModules.RNAppsFlyer as RNAppsFlyer;
    vi.spyOn(service, 'setCustomerUserId').mockImplementation(id => void heard.push(`knows ${id}`));
    vi.spyOn(service, 'logEvent').mockImplementation(async name => void heard.push(name));
  };
  return start(play('Maya'));
}

it('lets those in who are old enough, and has them tracked only then', async () => {
  const { answer, due, isTracked, store } = await begin();
  expect([due(), isTracked(), heard]).toEqual([[true, false], false, []]);
  answer(AgeRange.Range3);
  await pass(kMinuteInMillis);
  expect([due(), isTracked(), store.isCompliant]).toEqual([[false, false], true, true]);
  expect(heard).toContain('knows 9101');
  // The last range is open upwards, so it gives no earliest date of birth and minDOB becomes
  // empty.
  answer(AgeRange.Range4);
  expect([store.minDOB, store.isCompliant]).toEqual(['', true]);
});

it('asks nobody before the device has told what they have answered', async () => {
  const { due } = await begin();
  const { AgeGateUIStore } = await import('./AgeGateUIStore');
  const next = new AgeGateUIStore();
  // The new store has not read its stored values yet. An undefined lastCollected means nothing
  // until then, so it must not ask, though the running store already does.
  expect([due(), next.shouldShowAgeGate]).toEqual([[true, false], false]);
  await next.whenInitialized;
  expect(next.shouldShowAgeGate).toBe(true);
});

it('keeps out who is too young, until a day has passed, and whoever signs in before', async () => {
  const { answer, due, isReminded, isTracked, loginStore, signIn, store } = await begin();
  vi.setSystemTime('2026-05-20T12:00:00');
  expect(isReminded()).toBe(true);
  answer(AgeRange.Range1);
  expect(isReminded()).toBe(false);
  // Ages 10 to 12 on 2026-05-20: the youngest turned 10 that day, born 2016-05-20, and the oldest
  // turns 13 the day after, born 2013-05-21.
  expect([store.minDOB, store.maxDOB]).toEqual(['2013-05-21', '2016-05-20']);
  expect([due(), store.cooldownSecondsRemaining]).toEqual([[false, true], 86_400]);

  void loginStore.attemptLogout();
  await pass(kMinuteInMillis);
  void signIn('Greta');
  await pass(kMinuteInMillis);
  // Greta has no answer of her own. She is refused because tooYoungUntil belongs to the device and
  // outlives the sign-out.
  expect([due(), store.lastCollected, store.maxDOB, isTracked()]).toEqual([[false, true], undefined, '', false]);
  await skip(kDayInMillis);
  expect([due(), isReminded()]).toEqual([[true, false], true]);
});

it('knows on a second device what the player has answered on the first', async () => {
  const first = await begin();
  first.answer(AgeRange.Range1);
  await pass(kMinuteInMillis);
  await phone.reinstall();
  phone.beforeStart = () => turnGate(true);
  const second = await start(play());
  // The reinstalled phone has only the synchronised answer to go by. The merge works out
  // tooYoungUntil from it as time of answer plus cooldown, which gives the same moment as on the
  // first device.
  expect([second.due(), second.isTracked(), second.store.maxDOB]).toEqual([[false, true], false, first.store.maxDOB]);
  // Signing out is no way round the gate here either.
  expect(second.store.tooYoungUntil).toBe(first.store.tooYoungUntil);
});

it('asks on a second device though nobody tells of the first, but other companies wait for that answer', async () => {
  const first = await begin();
  first.answer(AgeRange.Range1);
  await pass(kMinuteInMillis);
  // Kept for after the reinstall, because it also sets the spies without which heard would stay
  // empty for the wrong reason.
  const { beforeStart } = phone;
  await phone.reinstall();
  phone.beforeStart = beforeStart;
  disturb('GET storage/private_blobs/:name', 503);
  const second = await start(play());
  expect(second.due()).toEqual([true, false]);
  second.answer(AgeRange.Range3);
  await pass(kMinuteInMillis);
  // The answer lets the player in, but isAnswerShared is still false, and that alone holds isClear
  // back.
  expect([second.due(), second.isTracked(), heard]).toEqual([[false, false], false, []]);
  mend();
  await pass(5 * kMinuteInMillis);
  // The first device's answer is only minutes older than this one, less than the cooldown of a
  // day, so the merge lets the earlier one win and the gate closes.
  expect([second.due(), heard]).toEqual([[false, true], []]);
});

it('has other companies forget a player whom another device has refused at the same moment', async () => {
  const { answer, due, store } = await begin();
  answer(AgeRange.Range3);
  await pass(kMinuteInMillis);
  expect(heard.filter(each => each.startsWith('knows'))).toEqual(['knows 9101']);
  // One second older than the local answer: a lead of -1000 ms lies within the cooldown, so the
  // refusal replaces the acceptance.
  store.mergeStorageBlobWithLocal({ answer: [store.lastCollected! - 1000, false, '', '2016-01-01'] });
  expect([due(), heard.at(-1)]).toEqual([[false, true], 'knows null']);

  // An earlier version may have told them, and has not noted it.
  await pass(kSecondInMillis);
  killApp();
  const { InstallTracker } = DomainStoreTypes;
  // Without this field the row no longer says whether the service knows the player, and the next
  // start has to send the null once more.
  const { isPlayerTold: _, ...row } = JSON.parse((await phone.plainStorage.getItem(InstallTracker))!) as Json;
  await phone.plainStorage.setItem(InstallTracker, JSON.stringify(row));
  heard.splice(0);
  await start(play());
  expect(heard).toEqual(['knows null']);
});

it('lets another answer count only when the cooldown is over, also one from another device', async () => {
  const { answer, store } = await begin();
  answer(AgeRange.Range1);
  const collected = store.lastCollected!;
  const merge = (when: number, isCompliant: boolean) => {
    store.mergeStorageBlobWithLocal({ answer: [when, isCompliant, '', '2000-01-01'] });
    return store.isCompliant;
  };
  // A minute later is too soon to count. Two days earlier is more than a cooldown before the local
  // answer, so that one had run out when the player answered here.
  expect([merge(collected + kMinuteInMillis, true), merge(collected - 2 * kDayInMillis, true)]).toEqual([false, false]);
  // A lead of exactly one cooldown is enough, as the merge turns down only what is shorter.
  expect(merge(collected + kDayInMillis, true)).toBe(true);
  // Now compared with the answer just merged, this one is a minute older and therefore wins, as
  // the earlier of two within one cooldown.
  expect(merge(collected + kDayInMillis - kMinuteInMillis, false)).toBe(false);
});

it('never tracks who is too young nor asks for their friends, also where the gate is off by now', async () => {
  const { answer } = await begin();
  answer(AgeRange.Range1);
  await pass(kMinuteInMillis);
  killApp();
  phone.beforeStart = async () => turnGate(false);
  // Compared as a count, since the first run may have asked before the answer was given.
  const asked = countOf(kFriends);
  const next = await start(play());
  await skip(2 * kDayInMillis);
  // After two days the device's block is over, but the stored answer still says too young, and
  // isTooYoung does not look at whether the gate is on.
  expect([next.due(), next.isTracked(), countOf(kFriends)]).toEqual([[false, false], false, asked]);
});

it.each([
  ['no lowest age', { min_age: null }],
  ['three ranges', { ranges: [[10, 12], [13, 15], [16, 17]] }], // prettier-ignore
  ['half a range', { ranges: [[10, 12], [13], [16, 17], [18, -1]] }], // prettier-ignore
])('is open where its configuration has a slip: %s', async (_, variables) => {
  const { due, isTracked } = await begin(variables);
  // A gate that is not enabled leaves nobody unanswered, so tracking need not wait for an answer
  // either.
  expect([due(), isTracked()]).toEqual([[false, false], true]);
});

it('keeps players waiting for ten seconds at most, and nobody whose age is known; a late answer still asks', async () => {
  await phone.reset();
  controls['POST reset']!({ body: {} });
  phone.beforeStart = () => turnGate(true);
  // The assignments come after 30 seconds, later than the app waits for them but within the minute
  // that passes below.
  controls['PUT faults']!({ body: { route: 'POST optimize/assignments', delay: 30 * kSecondInMillis } });
  const isDue = async () => (await import('@/ui/popups/openQuestion')).openQuestion.get().isOpen();
  const { app } = await play('Maya');
  // Undefined stands for not decided yet, unlike false, which lets the player go on.
  expect(await isDue()).toBeUndefined();
  await pass(5 * kSecondInMillis);
  expect(await isDue()).toBe(false);
  await pass(kMinuteInMillis);
  expect(await isDue()).toBe(true);
  const store = app.get(ScreenStoreTypes.AgeGate);
  store.selectedAgeRange = AgeRange.Range3;
  (await import('./calculateResults')).calculateResults();
  await pass(kSecondInMillis);
  killApp();
  await play();
  // A stored compliant answer makes isTold true as soon as the store is initialised, whatever the
  // experiments do.
  expect(await isDue()).toBe(false);
});
