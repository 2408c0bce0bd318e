// @vitest-environment jsdom
import axios from 'axios';
import { afterAll, afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AuthenticationMethod as By } from '@/net/login/AuthenticationMethod';
import { disturb, phone, requests, signInAs } from '../../../../tools/test/player';
import { launchWithPopups, settled } from '../../../../tools/test/popups';
import type { AuthorizationStatus } from './optInStatuses';
import { IncentivizedNotificationType } from './optInStatuses';

const { WithReward, WithoutReward } = IncentivizedNotificationType;

// The DOM's own requests do not leave its page.
axios.defaults.adapter = 'http';
afterAll(phone.server.close);
beforeEach(() => phone.reset());
afterEach(async () => {
  const { simulatedDevice } = await import('@simulator/device/simulatedDevice');
  simulatedDevice.change({ foreground: true, isInSettings: false });
});

/** How often the coins were paid. */
const payments = () => requests().filter(({ title }) => title === 'POST hubix/packages/grant').length;

/** The app with Maya at home, on a phone that answers the system's question for her. */
async function start(answer = true) {
  const popups = await launchWithPopups();
  if (!popups.loginStore.isLoggedInToHubix) await signInAs(popups, 'Maya', By.Facebook);
  await popups.userStore.whenLoggedInUser;
  await popups.arrive();
  const { app } = popups;
  // Every move is the player's own, in a game against somebody.
  const { MoveUtils } = await import('@/features/games');
  vi.spyOn(MoveUtils, 'isValidLocalPlayerPvpMove').mockReturnValue(true);
  const store = app.get(ScreenStoreTypes.IncentivizedNotification);
  await store.whenInitialized;
  await app.get(DomainStoreTypes.Optimization).whenAvailableFromNetwork;
  const { permissionQuestion } = await import('@simulator/device/permissionQuestion');
  const { deviceNotifications } = await import('@simulator/device/deviceNotifications');
  const { simulatedDevice } = await import('@simulator/device/simulatedDevice');
  permissionQuestion.ask = vi.fn(async () => answer);
  const counted = vi.spyOn(app.get(DomainStoreTypes.Analytics), 'count');
  return {
    ...popups,
    store,
    question: permissionQuestion.ask,
    setPermission: (permission: AuthorizationStatus) => deviceNotifications.allow(permission),
    returnToApp: () => simulatedDevice.change({ foreground: true, isInSettings: false }),
    isInSettings: () => simulatedDevice.settings.isInSettings,
    coins: () => app.get(DomainStoreTypes.Economy).coinBalance,
    /** What has been counted of the offer, without what all of it has in common. */
    counted: () =>
      counted.mock.calls.flatMap(([{ kingdom, phylum, class: word, family, value }]) =>
        kingdom === 'pn_pre_prompt' ? [[phylum, word, family, value].filter(Boolean).join(' ')] : [],
      ),
    change: (variables: object) =>
      app.get(DomainStoreTypes.Optimization).getOptimization('IncentivizedNotification').updateVariables(variables),
    play: async (moves: number) => {
      const { PyxoEvent } = await import('@/core/events/PyxoEvent');
      const events = app.get(ServiceTypes.EventEmitter);
      for (let move = 0; move < moves; move += 1) events.emit<string>(PyxoEvent.PostHubixMoves, { move: { id: 1 } });
    },
  };
}

describe('the prompt', () => {
  it('is due after some moves, then after every further multiple, and not while it cools down', async () => {
    const { store, play, change } = await start();
    change({ prompt_rate: [3, 10] });
    const due: number[] = [];
    for (let moves = 1; moves <= 31; moves += 1) {
      await play(1);
      if (await store.canShowPopup()) due.push(moves);
    }
    expect(due).toEqual([3, 10, 20, 30]);

    store.debugResetMoveCount();
    await play(3);
    // First-use popups look whether it is their turn, and hold all others meanwhile.
    await settled();
    await store.showPopup();
    await settled();
    expect([store.isShowingDialog, await store.canShowPopup()]).toEqual([true, false]);
    store.markShowingDialogStatus(false);
    expect(await store.canShowPopup()).toBe(false);
    store.debugResetCooldown();
    expect(await store.canShowPopup()).toBe(true);
    change({ enabled: false });
    await play(10);
    expect([store.gameMoveCount, await store.canShowPopup()]).toEqual([3, false]);
  });

  it('never comes to players who allow notifications', async () => {
    const { store, setPermission, play, shown, isInSettings } = await start();
    await play(3);
    setPermission('Authorized');
    expect(await store.canShowPopup()).toBe(false);
    await store.showPopup();
    await settled();
    expect([shown(), store.isShowingDialog, isInSettings()]).toEqual(['', false, false]);
  });

  it('is the system’s own where ours is turned off, and does not come to players who have refused', async () => {
    const { store, change, play, setPermission, question, counted, queue, shown } = await start(false);
    change({ soft_disabled: true });
    await play(3);
    expect(await store.canShowPopup()).toBe(true);
    await store.showPopup();
    await settled();
    expect(question).toHaveBeenCalledOnce();
    expect([store.isShowingDialog, store.lastShown]).toEqual([false, 0]);
    setPermission('Denied');
    expect(await store.canShowPopup()).toBe(false);
    expect(counted()).toEqual([
      'pn_post_auth_hard viewed',
      'pn_post_auth_hard clicked_dont_allow',
      'pn_incent pn_disabled',
    ]);
    queue('next');
    expect(shown()).toBe('next');
  });

  it('that never gets on screen leaves it to other popups', async () => {
    const { store, dialogUIStore, queue, shown } = await start();
    store.queuePopup(WithoutReward);
    queue('next');
    expect(store.isShowingDialog).toBe(true);
    await vi.waitFor(() => expect(dialogUIStore.isShowingDialog).toBe(true));
    for (const dialog of dialogUIStore.dialogsOnScreen) dialog.forceDismiss();
    await settled();
    expect([store.isShowingDialog, shown()]).toEqual([false, 'next']);
  });
});

describe('a reward', () => {
  it('is paid once to who says yes, and not again on any device until the cap has passed', async () => {
    const { app, store, coins, counted, change } = await start();
    await vi.waitFor(() => expect(coins()).toBe(1250));
    expect(store.canUserAcceptOffer).toBe(true);
    expect(await store.startATUXFlow(WithReward, 50)).toBe('Authorized');
    expect([payments(), coins(), store.canUserAcceptOffer, store.isShowingDialog]).toEqual([1, 1300, false, false]);
    expect(counted()).toEqual([
      'pn_post_auth_soft clicked direct_prompt 50',
      'pn_post_auth_hard viewed',
      'pn_post_auth_hard clicked_ok',
    ]);
    change({ claim_cap_seconds: -1 });
    expect(store.canUserAcceptOffer).toBe(true);
    change({ incent_enabled: false });
    expect(store.canUserAcceptOffer).toBe(false);

    await app.get(DomainStoreTypes.RemoteStorage).syncBlob();
    await vi.waitFor(async () => expect(await phone.plainTexts()).toMatch(/cas\W+v1/));
    await phone.reinstall();
    const other = await start();
    await vi.waitFor(() => expect(other.store.canUserAcceptOffer).toBe(false));
  });

  it('is owed to who goes to the settings for it, also when the app is closed meanwhile', async () => {
    const first = await start();
    first.setPermission('Denied');
    void first.store.startATUXFlow(WithReward, 50);
    await vi.waitFor(() => expect(first.store.userAcceptedDialogWithReward).toBe(true));
    expect([first.isInSettings(), payments()]).toEqual([true, 0]);
    await vi.waitFor(async () => expect(await phone.plainTexts()).toMatch(/userAcceptedDialogWithReward\W+true/));

    const refused = await start();
    expect([refused.store.userAcceptedDialogWithReward, payments()]).toEqual([true, 0]);
    refused.setPermission('Authorized');
    const allowed = await start();
    await vi.waitFor(() => expect(allowed.store.userAcceptedDialogWithReward).toBe(false));
    await vi.waitFor(async () => expect(await phone.plainTexts()).toMatch(/userAcceptedDialogWithReward\W+false/));
    await start();
    await settled();
    expect(payments()).toBe(1);
  });

  it('is paid on the return from the settings', async () => {
    const { store, setPermission, returnToApp, isInSettings, counted } = await start();
    setPermission('Denied');
    const flow = store.startATUXFlow(WithReward, 50);
    await vi.waitFor(() => expect(isInSettings()).toBe(true));
    await settled();
    setPermission('Authorized');
    returnToApp();
    expect(await flow).toBe('Authorized');
    expect([payments(), store.userAcceptedDialogWithReward]).toEqual([1, false]);
    expect(counted()).toEqual([
      'pn_post_auth_soft clicked redirect_settings 50',
      'pn_post_auth_soft redirect_settings authorized',
    ]);
  });

  it('is owed until the next start where the server is busy', async () => {
    const { store, setPermission } = await start();
    setPermission('Authorized');
    disturb({ route: 'POST hubix/packages/grant', status: 429, times: 2 });
    await store.startATUXFlow(WithReward, 50);
    expect([store.userAcceptedDialogWithReward, payments()]).toEqual([true, 2]);
    await vi.waitFor(async () => expect(await phone.plainTexts()).toMatch(/userAcceptedDialogWithReward\W+true/));
    const next = await start();
    await vi.waitFor(() => expect(next.store.userAcceptedDialogWithReward).toBe(false));
    expect(payments()).toBe(3);
  });

  it('that is refused for good is not owed any longer, and nobody is congratulated', async () => {
    const { store, shown, counted, setPermission } = await start();
    setPermission('Authorized');
    store.markUserAcceptedDialogWithRewardStatus(true);
    disturb({ route: 'POST hubix/packages/grant', status: 422, times: 2 });
    await expect(store.startATUXFlow(WithReward, 50)).resolves.toBe('Authorized');
    await settled();
    expect([store.userAcceptedDialogWithReward, store.canUserAcceptOffer, shown()]).toEqual([false, true, '']);
    expect(counted()).toEqual(['pn_incent error']);
  });

  it('starts no pause for the next player when the last one has left before the answer', async () => {
    const { app, loginStore, store } = await start();
    const grant = Promise.withResolvers<null>();
    vi.spyOn(app.get(DomainStoreTypes.Economy), 'grantPackage').mockReturnValue(grant.promise);
    const paying = store.acceptIncentivizedOffer();
    await loginStore.attemptLogout();
    grant.resolve(null);
    expect(await paying).toBe(0);
    expect(app.get(DomainStoreTypes.IncentivizedNotification).dateLastAcceptedOffer).toBe(0);
  });
});
