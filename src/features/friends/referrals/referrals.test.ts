import { observable, runInAction } from 'mobx';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import type { ReactElement } from 'react';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { controls } from '@simulator/server/control';
import { playerByName } from '@simulator/server/players';
import { purseOf, tellPurse } from '@simulator/server/purses';
import { broughtBy } from '@simulator/server/referrals';
import { killApp, pass, turn } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';
import { countOf, disturb, mend, play as playGame } from '../../../../tools/test/players';

/** Nobody draws dialogs here. */
vi.mock('./dialogs/referralDialogs', () => ({ ReferralIneligibleDialog: 'i', ReferralRecipientDialog: 'r' }));
vi.mock('./tiers/tierDialogs', () => ({
  PrizeErrorDialog: 'e',
  showPrizes: () => {},
  TieredReferralsMilestoneCompletionOverlay: 'm',
}));

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const kProcess = 'POST hubix/process_referral';
const kMaya = 101;

async function play(name = 'Maya') {
  const stores = await playGame(name);
  const { app } = stores;
  const show = vi.spyOn(app.get(ScreenStoreTypes.Dialog), 'show');
  type Shown = ReactElement<Record<string, never> & { onPress: () => unknown; reason?: string }>;
  return {
    ...stores,
    referralStore: app.get(DomainStoreTypes.Referral),
    tiersStore: app.get(DomainStoreTypes.TieredReferrals),
    tiersUIStore: app.get(ScreenStoreTypes.TieredReferrals),
    show,
    lastDialog: () => (show.mock.lastCall?.[0] as (() => Shown) | undefined)?.(),
    async follow(parameters: object) {
      void app.get(ScreenStoreTypes.Referral).executeDeepLink({ info: parameters } as never);
      await pass(5 * kSecondInMillis);
    },
  };
}

const waiting = (name: string, type: string): number =>
  purseOf(playerByName(name)!).claimables.filter(({ data }) => data.claim_type === type).length;

it('a new player who follows a link and makes three moves is counted once, offline or not', async () => {
  const { app, follow, lastDialog, referralStore, setOnline } = await play('Hana');
  await follow({ userid: kMaya, display_name: 'Greta', no_ads_user: true, qv_class: 'tiered_referrals' });
  expect(lastDialog()?.props).toMatchObject({ user: { displayName: 'Maya' }, numOfMoves: 3 });
  expect(referralStore.referralState).toBe('ReferralStateNone');

  const begin = vi.spyOn(app.get(ScreenStoreTypes.UserGame), 'startCreateGameFlow').mockResolvedValue(undefined);
  lastDialog()!.props.onPress();
  expect(begin.mock.calls).toEqual([[{ opponentId: kMaya, createType: GameCreateType.TieredReferrals }]]);

  const { currentUserId: user_id } = app.get(DomainStoreTypes.User);
  const tell = (move: object) => app.get(ServiceTypes.EventEmitter).emit<string>(PyxoEvent.PostHubixMoves, { move });
  const own = (id: number, move_index: number) => ({ id, user_id, game_id: 7, move_index });
  tell(own(901, 0));
  // Its answer was lost, and it was posted again.
  tell(own(901, 0));
  tell({ ...own(902, 1), user_id: kMaya });
  setOnline(false);
  await pass(kSecondInMillis);
  tell(own(0, 2));
  setOnline(true);
  await pass(kMinuteInMillis);
  tell(own(903, 2));
  expect([referralStore.moves, referralStore.movesLeft, countOf(kProcess)]).toEqual([2, 1, 0]);
  tell(own(905, 4));
  await pass(kMinuteInMillis);
  expect([referralStore.movesLeft, countOf(kProcess)]).toEqual([0, 1]);
  expect([waiting('Hana', 'referral'), waiting('Maya', 'referral')]).toEqual([1, 1]);
});

it('whoever joined some days ago and has never played is to be invited, however late the games come', async () => {
  controls['POST reset']!({ body: { scenario: 'newcomer' } });
  disturb('GET hubix/games', 503);
  const { app, follow, lastDialog, referralStore } = await play();
  await follow({ userid: 102, display_name: 'Greta', no_ads_user: true });
  expect(lastDialog()?.props.reason).toBeUndefined();
  await pass(10 * kSecondInMillis);
  expect([referralStore.referralState, lastDialog()?.props.reason]).toEqual(['ReferralStateNone', 'unread']);
  mend();
  await pass(kMinuteInMillis);
  expect(referralStore.referralState).toBe('ReferralStateNone');
  expect(lastDialog()?.props).toMatchObject({ user: { displayName: 'Greta' } });
  expect(app.get(ScreenStoreTypes.Dialog).dialogsOnScreen).toHaveLength(1);
});

it('moves made without a network count when they reach the server', async () => {
  const { app, referralStore, setOnline } = await play();
  const { gameboard } = await import('@simulator/native/gameboard/theBoard');
  const sender = { display_name: 'Greta', userid: '102', no_ads_user: 'false', user_agent: '' };
  referralStore.handleReferralDeeplinkParameters(sender);
  setOnline(false);
  for (const id of [5001, 5002, 5003]) {
    gameboard.open(id);
    gameboard.pass();
    await pass(kSecondInMillis);
  }
  expect([referralStore.moves, countOf(kProcess)]).toEqual([0, 0]);
  setOnline(true);
  await pass(kMinuteInMillis);
  expect([referralStore.moves, countOf(kProcess), waiting('Greta', 'referral')]).toEqual([3, 1, 1]);

  const economy = app.get(DomainStoreTypes.Economy);
  expect(referralStore.referralState).toBe('ReferralStateRecipient');
  void economy.claimClaimableInventoryItems([economy.rewards.unclaimedReferralItem!.id]);
  await pass(kMinuteInMillis);
  expect([referralStore.referralState, countOf(kProcess)]).toEqual(['ReferralStateSender', 1]);
});

it('whoever opens the box before the answer comes is invited no longer', async () => {
  const { app, referralStore } = await play();
  const sender = { display_name: 'Greta', userid: '102', no_ads_user: 'false', user_agent: '' };
  referralStore.handleReferralDeeplinkParameters(sender);
  const { promise, resolve } = Promise.withResolvers<void>();
  const referralService = app.get(ServiceTypes.Referral);
  const { processReferral } = referralService;
  vi.spyOn(referralService, 'processReferral').mockImplementation(async params => {
    const answer = await processReferral.call(referralService, params);
    await promise;
    return answer;
  });
  runInAction(() => (referralStore.movesCount = 3));
  await pass(5 * kSecondInMillis);
  const { rewards } = app.get(DomainStoreTypes.Economy);
  void app.get(DomainStoreTypes.Economy).claimClaimableInventoryItems([rewards.unclaimedReferralItem!.id]);
  await pass(5 * kSecondInMillis);
  expect(referralStore.referralState).toBe('ReferralStateRecipient');
  resolve();
  await pass(kSecondInMillis);
  expect(referralStore.referralState).toBe('ReferralStateSender');
});

it.each([
  [{ userid: kMaya }, 'own'],
  [{ userid: 102 }, 'player'],
  [{ userid: '102; drop' }, 'broken'],
  [{ userid: 1.5 }, 'broken'],
  [{}, 'broken'],
])('a link with %j does not count for Maya: %s', async (parameters, reason) => {
  const { follow, lastDialog, referralStore } = await play();
  await follow(parameters);
  expect(lastDialog()?.props.reason).toBe(reason);
  expect(referralStore.isSenderFlow).toBe(true);
});

it('a link whose sender the server can’t name now is worth another press, unlike one that names nobody', async () => {
  const { follow, lastDialog } = await play('Hana');
  const kNobody = { userid: 999_999 };
  disturb('GET hubix/users/matching_hubixids', 503);
  await follow(kNobody);
  expect(lastDialog()?.props.reason).toBe('unread');
  mend();
  await follow(kNobody);
  expect(lastDialog()?.props.reason).toBe('broken');
});

it('a prize that is won while Maya plays is announced when she leaves the board, and paid once', async () => {
  const { app, show, tiersStore, tiersUIStore } = await play();
  expect([tiersStore.count, tiersStore.tierProgressionState]).toEqual([4, 'InProgress']);
  const navigation = app.get(ServiceTypes.Navigation);
  const isPlaying = observable.box(true);
  vi.spyOn(navigation, 'isOnGameboard', 'get').mockImplementation(() => isPlaying.get());
  const announce = vi.spyOn(tiersUIStore, 'showMilestoneCompletionOverlay').mockReturnValue();
  turn('Invitations', 'Count a friend', null);
  await pass(kMinuteInMillis);
  expect([tiersStore.count, tiersStore.isRewardClaimable(2), announce.mock.calls.length]).toEqual([4, true, 0]);
  runInAction(() => isPlaying.set(false));
  app.get(ScreenStoreTypes.Referral).unclaimedMysteryBox?.markAcknowledged();
  await pass(kMinuteInMillis);
  expect(announce).toHaveBeenCalledTimes(1);

  for (const fate of ['is refused', 'is paid, but never confirmed']) {
    turn('Mystery boxes', 'A claim', fate);
    show.mockClear();
    void tiersUIStore.handleClaimRewardPress();
    await pass(kMinuteInMillis);
    expect([tiersStore.isRewardClaimable(2), show.mock.calls.length]).toEqual([true, 1]);
  }
  turn('Mystery boxes', 'A claim', 'is paid');
  void tiersUIStore.handleClaimRewardPress();
  await pass(kMinuteInMillis);
  expect([tiersStore.isRewardClaimed(2), tiersStore.tierProgressionState]).toEqual([true, 'InProgress']);
  expect(waiting('Maya', 'tiered_referrals')).toBe(0);
});

it('a prize that another device has claimed is not celebrated, and the next one is announced again', async () => {
  const { show, tiersStore, tiersUIStore } = await play();
  const announce = vi.spyOn(tiersUIStore, 'showMilestoneCompletionOverlay').mockReturnValue();
  const payNext = async () => {
    turn('Invitations', 'Pay the next prize', null);
    await pass(kMinuteInMillis);
  };
  await payNext();
  expect([tiersStore.tierProgressionState, announce.mock.calls.length]).toEqual(['RewardClaimable', 1]);
  const maya = playerByName('Maya')!;
  purseOf(maya).claim(tiersStore.unclaimedInventoryItems[0]!.id);
  tellPurse(maya);
  await pass(kMinuteInMillis);
  expect([tiersStore.tierProgressionState, show.mock.calls.length]).toEqual(['InProgress', 0]);
  await payNext();
  expect([tiersStore.count, announce.mock.calls.length]).toEqual([10, 2]);

  // Pressed before this device has heard of the claim.
  purseOf(maya).claim(tiersStore.unclaimedInventoryItems[0]!.id);
  void tiersUIStore.handleClaimRewardPress();
  await pass(kMinuteInMillis);
  killApp();
  expect((await play()).tiersStore.unclaimedInventoryItems).toEqual([]);
});

it('the news of a prize goes when another device claims it', async () => {
  const { app, tiersStore } = await play();
  const isShown = () => app.get(ScreenStoreTypes.Dialog).dialogsOnScreen.some(({ isOnScreen }) => isOnScreen);
  turn('Invitations', 'Pay the next prize', null);
  await pass(kMinuteInMillis);
  expect(isShown()).toBe(true);
  const maya = playerByName('Maya')!;
  purseOf(maya).claim(tiersStore.unclaimedInventoryItems[0]!.id);
  tellPurse(maya);
  await pass(kMinuteInMillis);
  expect(isShown()).toBe(false);
});

it('the next player has a link, tiers and invited friends of their own', async () => {
  const { loginStore, signIn, tiersStore } = await play();
  const [link] = await Promise.all([tiersStore.getReferralLink(), pass(kSecondInMillis)]);
  tiersStore.updateInvitedFriendIds(102);
  void loginStore.attemptLogout();
  await pass(kMinuteInMillis);
  void signIn('Greta');
  await pass(kMinuteInMillis);
  const next = tiersStore.getReferralLink();
  await pass(kSecondInMillis);
  expect(await next).not.toBe(link);
  expect([tiersStore.invitedFriendsIds.size, tiersStore.tierProgressionState]).toEqual([0, 'Completed']);
  expect(broughtBy({ id: 102 }).count).toBe(tiersStore.count);
  killApp();
});
