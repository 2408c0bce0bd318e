/*
 * Runs the app against the simulated server and device, to check which notices get scheduled and
 * what the inbox receives. `play` starts the app with a mocked inbox, brings the player to the
 * state that the tests share, and returns the app with `refresh` and `notices`. `press` changes
 * the simulated world behind the app's back, so a test calls `refresh` before it looks for the
 * effect.
 */
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { createGame } from '@simulator/server/games/createGame';
import { players } from '@simulator/server/players';
import { phone } from '../../../../tools/test/player';
import { killApp, pass, turn } from '../../../../tools/test/playInMemory';
import { play as playGame } from '../../../../tools/test/players';
import { bindAtStart } from '../../../../tools/test/popups';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const press = (name: string, value: unknown = true) => turn('Solo series', name, value);

/**
 * `enabled` has to be true, or `NewLadderMessage` has nothing due and pushes nothing.
 */
const inbox = { enabled: true, pushToInbox: vi.fn() };

/** Maya has beaten everybody. Dash has a star left for her, and rests for 100 minutes. */
async function play() {
  vi.useRealTimers();
  bindAtStart(DomainStoreTypes.Inbox, inbox as never);
  const game = await playGame();
  const { deviceNotifications } = await import('@simulator/device/deviceNotifications');
  // `BotNotice` asks the system for this permission, and schedules nothing without it.
  deviceNotifications.allow('Authorized');
  press('Finish the ladder');
  press('Finish the ladder');
  const store = game.app.get(DomainStoreTypes.SoloChallenge);
  // Neither request is awaited. The five seconds that pass give both the time to arrive.
  const refresh = async () => {
    void game.app.get(DomainStoreTypes.Game).fetchGames({ forceRefresh: true });
    void store.refreshChallenge();
    await pass(5000);
  };
  await refresh();
  // `notices` drops entries without a link, as an empty array vanishes in `flatMap`. The others
  // become the message and the rounded minutes until they are due.
  return {
    ...game,
    refresh,
    /** Those that the native part has scheduled. */
    notices: () =>
      deviceNotifications.now.scheduled.flatMap(({ date, link, message }) =>
        link ? `${message} ${Math.round((date - Date.now()) / kMinuteInMillis)}` : [],
      ),
  };
}
const kDashIsReady = 'Dash is now available to play! 100';

describe('the notice of a bot that is ready again', () => {
  it('goes when the wait is paid, and comes with the next one', async () => {
    const { notices, refresh } = await play();
    expect(notices()).toEqual([kDashIsReady]);
    press('End the wait');
    await refresh();
    expect(notices()).toEqual([]);
    const game = { game_data: { game_lang: 'en', challenge_id: 6001, goal_index: 1 } };
    // The game is created on the server directly, and the loss starts a new wait, now of 120
    // minutes instead of 100.
    await createGame(players.now[0]!, { create_type: 'SoloSeries', random_seed: 7, opponent_id: 11, game });
    press('Maya loses');
    await refresh();
    expect(notices()).toEqual(['Dash is now available to play! 120']);
  });

  it('does not come after the event, nor against the player’s will', async () => {
    const { app, notices, refresh } = await play();
    const settings = app.get(DomainStoreTypes.Settings);
    // `due` reads this setting and is observable, so the notice goes and comes back without a
    // refresh.
    settings.setOptedIntoSoloChallengeNotifs(false);
    await pass(100);
    expect(notices()).toEqual([]);
    settings.setOptedIntoSoloChallengeNotifs(true);
    await pass(100);
    expect(notices()).toEqual([kDashIsReady]);
    // A notice is due only if the bot is ready before the sequence's `ended_at`.
    press('End the event');
    await refresh();
    expect(notices()).toEqual([]);
  });

  it('does not come once every star is earned', async () => {
    const { app, notices, refresh } = await play();
    const { surfacing } = app.get(ScreenStoreTypes.SoloChallenge);
    // Here the last bot never rests. Elsewhere it does.
    const resting = surfacing.nextGoalWithChallengeToSurfaceWithTimeRemaining;
    // With the goal held fast, its wait still lies ahead. That leaves the check for a completed
    // sequence without incomplete goals as the reason why no notice is due.
    vi.spyOn(surfacing, 'nextGoalWithChallengeToSurfaceWithTimeRemaining', 'get').mockReturnValue(resting);
    press('Earn all stars');
    await refresh();
    expect(notices()).toEqual([]);
  });

  it('goes with its player', async () => {
    const { loginStore, notices } = await play();
    expect(notices()).toEqual([kDashIsReady]);
    void loginStore.attemptLogout();
    // With nobody logged in `due` is undefined, and the update cancels what the native part had
    // scheduled.
    await pass(20_000);
    expect(notices()).toEqual([]);
  });
});

it('the notice of full tickets leads to the ladder whose bot it names, whatever was played last', async () => {
  const { app } = await play();
  const { ticketsNoticeConfig } = await import('./ticketsNoticeConfig');
  const { FlashSoloChallenge, SoloChallenge, SoloChallengeCommon } = ScreenStoreTypes;
  // No flash ladder runs any more.
  vi.spyOn(app.get(SoloChallengeCommon), 'storeByMostRecentlyPlayed', 'get').mockReturnValue(
    app.get(FlashSoloChallenge),
  );
  // Mocked, so that the call is counted and no screen opens.
  const lead = vi.spyOn(app.get(SoloChallenge), 'navigateToLadder').mockReturnValue();
  void ticketsNoticeConfig.action?.(undefined as never);
  expect(lead).toHaveBeenCalledOnce();
});

it('the inbox tells of new ladders once, in words that it looks up itself', async () => {
  await play();
  // The announced id is part of the saved progress, so the second start finds nothing due.
  killApp();
  await play();
  // Comparing the whole list of calls also proves that there was just one.
  expect(inbox.pushToInbox.mock.calls).toEqual([
    [
      expect.objectContaining({
        id: 'NewSoloChallenge6000',
        title: {
          locStringKey: 'inbox_feature_solochallenge_title',
          args: [expect.objectContaining({ en: 'Winter climb', de: 'Winteraufstieg' })],
        },
        ctaDeeplink:
          'https://www.lorimo.example/?qv_action=navigate&qv_screen=solo_series_ladder&qv_disable_dismiss=true&qv_present_modal=true&qv_solo_challenge_type=main',
      }),
    ],
  ]);
});
