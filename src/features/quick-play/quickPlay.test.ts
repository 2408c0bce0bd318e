/*
 * Plays quick play as the player Maya against a simulated server and device, and checks that
 * duels, tickets and dialogs agree. Each test starts the app through play(), arranges the server
 * with turn or join, and lets time go by with pass before it looks. Tickets are read as a pair,
 * device first and server second, so that a count which differs between the two shows up. The
 * simulated phone is reset before each test, so none depends on another.
 */
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { EnergyType } from '@/features/energy';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { isRunning, parties } from '@simulator/server/parties/parties';
import { join } from '@simulator/server/parties/playParty';
import { players } from '@simulator/server/players';
import { ticketsOf } from '@simulator/server/tickets';
import { phone } from '../../../tools/test/player';
import { killApp, pass, turn } from '../../../tools/test/playInMemory';
import { countOf, disturb, loseAnswer, mend, play as playGame } from '../../../tools/test/players';
import { EventListActionButtonType } from './start/EventListActionButtonType';

afterAll(phone.server.close);
phone.addFeatures('events');
beforeEach(() => phone.reset());

const kWeek = '7401 quick_play_7401';
/**
 * Picks the week first, because the button that ends it carries no name of its own. The second
 * that passes lets the app notice.
 */
const end = async (challenge = kWeek) => {
  turn('Challenges', 'Challenge', challenge);
  turn('Challenges', 'End now', null);
  await pass(kSecondInMillis);
};
/**
 * Counts on the server, so a duel that this app has not heard of counts as well.
 */
const duels = () => parties.now.all.filter(isRunning).length;

/** Maya has three tickets of five, and nothing else introduces itself to her. */
async function play() {
  // Has to come before the game starts, or the other events would already be there when the app
  // first looks.
  for (const name of ['A week runs', 'Events run']) turn('Challenges', name, false);
  const game = await playGame();
  const { raise } = await import('@simulator/native/RNAppBridge');
  const { app } = game;
  const energy = app.get(DomainStoreTypes.Energy);
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  const store = app.get(ScreenStoreTypes.QuickPlayEvents);
  const quickPlay = app.get(DomainStoreTypes.QuickPlayEvents);
  const duel = quickPlay.quickPlayGames.get('duels')!;
  return {
    duel,
    ...game,
    store,
    quickPlay,
    /** Home's popups wait for a game. */
    isHeld: () => app.get(ScreenStoreTypes.Popup).debugGetPopupState().includes('qpe_game_'),
    dialogs,
    raise,
    /** On the device, and on the server. */
    tickets: () => [energy.energy(EnergyType.QuickPlayEvent), ticketsOf(players.now[0]!).quick_play_ticket.balance],
    /** Closes what is on top, with or without a choice. */
    async close(result?: unknown) {
      // Takes the topmost dialog. With none on screen this does nothing, so a test does not fail
      // here when a dialog is missing.
      void dialogs.dialogsOnScreen.at(-1)?.dismiss(result);
      await pass(kSecondInMillis);
    },
    // Returning the promise from an async method makes an awaited press wait for the whole start,
    // not just for the second. Where a dialog has to be answered first, keep the promise, close
    // the dialog and only then await it.
    async press(options = {}) {
      const started = store.startGame(duel, options);
      await pass(kSecondInMillis);
      return started;
    },
  };
}

it('explains the rules before the first duel, which only their button begins', async () => {
  const { close, dialogs, isHeld, press, store, tickets } = await play();
  // Closing without a choice and answering false must come to the same: no duel, no ticket spent
  // and no popups held back.
  for (const leave of [() => close(), () => close(false)]) {
    // Showing the rules marks them as seen even if the player leaves, so the mark is cleared for
    // each round. After the loop it stays, which is why the presses below meet no rules.
    store.hasSeenRuleMapping.clear();
    const started = press();
    await pass(kSecondInMillis);
    await leave();
    expect([await started, tickets(), isHeld()]).toEqual([false, [3, 3], false]);
  }
  // Whoever has seen them begins at once. The second press is part of the first.
  void press();
  expect(await press()).toBe(true);
  await pass(5 * kSecondInMillis);
  // Two presses make one request, one duel and one payment: 3 - 1 = 2 tickets on both sides.
  expect([countOf('POST hubix/parties/join'), duels(), tickets()]).toEqual([1, 1, [2, 2]]);
  expect([dialogs.isShowingDialog, isHeld()]).toEqual([false, true]);
});

it('a link never spends anything unasked', async () => {
  const { close, press, store, tickets } = await play();
  // With the rules marked as seen, the dialog that comes up can only be the question asked because
  // of the link.
  store.hasSeenRuleMapping.set('duels', true);
  const started = press({ isFromLink: true });
  await pass(kSecondInMillis);
  expect([countOf('POST hubix/parties/join'), tickets()]).toEqual([0, [3, 3]]);
  await close(true);
  expect([await started, tickets()]).toEqual([true, [2, 2]]);
});

it('costs nothing where no duel has come, and popups come as before', async () => {
  const { close, isHeld, press, store, tickets } = await play();
  store.hasSeenRuleMapping.set('duels', true);
  // Each pair breaks the start in one way and mends it again: no free place, a request that fails,
  // and a server that counts no tickets. The last needs no mending.
  for (const [fail, undo] of [
    [() => turn('Team games', 'No place is free', true), () => turn('Team games', 'No place is free', false)],
    [() => disturb('POST hubix/parties/join', 0), mend],
    // The server knows better how many tickets there are.
    [() => (ticketsOf(players.now[0]!).quick_play_ticket.balance = 0), () => {}],
  ]) {
    fail!();
    const started = press();
    await pass(2 * kSecondInMillis);
    await close();
    undo!();
    expect([await started, duels(), isHeld()]).toEqual([false, 0, false]);
    await pass(20 * kSecondInMillis);
    // Compared with each other and not with 3, because the last round has set the server's balance
    // to 0.
    expect(tickets()[0]).toBe(tickets()[1]);
  }
});

it.each([0, 20])('a duel of another device, with %d points, costs no second ticket', async points => {
  const { press, raise, store, tickets } = await play();
  store.hasSeenRuleMapping.set('duels', true);
  // Joins straight on the server, past the app, so no ticket is taken. That is why 3 and 3 are
  // expected at the end.
  const party = join(players.now[0]!, 1, 'QuickPlayEvent');
  turn('Team games', 'Fill the teams', null);
  await pass(kSecondInMillis);
  party.teams[0].extraPoints = points;
  expect(await press()).toBe(true);
  // Only the round with 20 points raises the event of the rejoin dialog; it must not cost a ticket
  // either.
  if (points > 0) raise(HybridAppEvents.QuickPlayDuelRejoinDialogShown);
  await pass(5 * kSecondInMillis);
  expect([duels(), tickets()]).toEqual([1, [3, 3]]);
});

it('explains nothing while a duel runs, not even its rules', async () => {
  const { dialogs, press, store } = await play();
  join(players.now[0]!, 1, 'QuickPlayEvent');
  turn('Team games', 'Fill the teams', null);
  // On another device: this one has yet to introduce quick play.
  void store.navigateToQuickPlayEventsScreen();
  await pass(2 * kSecondInMillis);
  // The second way in which quick play introduces itself. Both are tried before the check that no
  // dialog is open.
  void store.showTicketTimerFTUEOverlay('');
  await pass(kSecondInMillis);
  expect(dialogs.isShowingDialog).toBe(false);
  // The rules were never marked as seen here, yet the press returns true without anyone answering
  // a dialog.
  expect([await press(), duels()]).toEqual([true, 1]);
});

it('offers to go on with the duel that the app was closed in, for nothing', async () => {
  const first = await play();
  first.store.hasSeenRuleMapping.set('duels', true);
  await first.press();
  turn('Team games', 'Fill the teams', null);
  await pass(2 * kSecondInMillis);
  killApp();
  // A new app meets the same server, so the running duel and the balance of 2 outlive the closing.
  const { duel, press, store, tickets } = await play();
  await pass(5 * kSecondInMillis);
  expect([store.eventListActionButtonType(duel), tickets()]).toEqual(['Continue', [2, 2]]);
  expect(await press()).toBe(true);
  await pass(5 * kSecondInMillis);
  expect([duels(), tickets()]).toEqual([1, [2, 2]]);
});

it('leads from a duel without a network to the lobby, which leads back for nothing', async () => {
  const { close, dialogs, press, raise, setOnline, store, duel, tickets } = await play();
  store.hasSeenRuleMapping.set('duels', true);
  await press();
  raise('PartyGameboardAttached');
  turn('Team games', 'Fill the teams', null);
  await pass(2 * kSecondInMillis);
  setOnline(false);
  // Long enough for the app to notice the missing network and show its dialog, which is then
  // accepted with true.
  await pass(6 * kSecondInMillis);
  expect(dialogs.isShowingDialog).toBe(true);
  await close(true);
  // The board closes as its screen goes.
  raise('PartyLeave');
  setOnline(true);
  await pass(5 * kSecondInMillis);
  expect(store.eventListActionButtonType(duel)).toBe(EventListActionButtonType.Continue);
  // The ticket was paid at the first press: 3 - 1 = 2, and going back takes nothing more.
  expect([await press(), duels(), tickets()]).toEqual([true, 1, [2, 2]]);
});

it('gives no ticket back to players who go on with their duel', async () => {
  const { app, press, store } = await play();
  store.hasSeenRuleMapping.set('duels', true);
  await press();
  turn('Team games', 'Fill the teams', null);
  await pass(2 * kSecondInMillis);
  parties.now.all.find(isRunning)!.teams[0].extraPoints = 20;
  // Watched only from here on, so the first press does not count. The balance alone would not tell
  // a ticket that was taken and given back from one that was never touched.
  const giveBack = vi.spyOn(app.get(DomainStoreTypes.Energy), 'grantEnergy');
  expect([await press(), duels(), giveBack.mock.calls]).toEqual([true, 1, []]);
});

it('begins a duel though the answer got lost, and takes one ticket', async () => {
  const { dialogs, press, store, tickets } = await play();
  store.hasSeenRuleMapping.set('duels', true);
  loseAnswer('POST hubix/parties/join');
  // A repeated request that opened another duel would show as 2 duels, and one that was charged
  // again would leave 1 ticket.
  expect([await press(), duels(), tickets(), dialogs.isShowingDialog]).toEqual([true, 1, [2, 2], false]);
});

it('leads to the lobby, to go on with a duel that the last ticket went into, though no answer came', async () => {
  const { app, close, duel, press, store, tickets } = await play();
  const navigate = vi.spyOn(app.get(ServiceTypes.Navigation), 'navigate');
  turn('Tickets', 'Tickets of', { name: 'Maya', fields: { 'Quick play': 1 } });
  store.hasSeenRuleMapping.set('duels', true);
  // Fails twice, so that a second attempt gets no answer either, while the server still carries
  // out the join. Hence the start reports false below although one duel exists.
  phone.server.world.faults = [{ route: 'POST hubix/parties/join', status: 0, times: 2, isDone: true }];
  await pass(kSecondInMillis);
  const started = press();
  await pass(2 * kSecondInMillis);
  await close();
  expect(navigate).toHaveBeenLastCalledWith({ routeName: NavigationRouteName.QuickPlayEvents });
  expect([await started, duels()]).toEqual([false, 1]);
  await pass(5 * kSecondInMillis);
  expect([store.eventListActionButtonType(duel), tickets()]).toEqual(['Continue', [0, 0]]);
  // Going on works with an empty balance, since the last ticket is already in this duel.
  expect([await press(), duels(), tickets()]).toEqual([true, 1, [0, 0]]);
});

it('sells no tickets for a duel that runs on another device already', async () => {
  const { press, store, tickets } = await play();
  turn('Tickets', 'Tickets of', { name: 'Maya', fields: { 'Quick play': 0 } });
  store.hasSeenRuleMapping.set('duels', true);
  join(players.now[0]!, 1, 'QuickPlayEvent');
  await pass(kSecondInMillis);
  // With no tickets left, true means that the running duel was found before any ticket was asked
  // for.
  expect([await press(), duels(), tickets()]).toEqual([true, 1, [0, 0]]);
});

it('leaves a duel alone that another device plays, also when this one signs out', async () => {
  const { duel, loginStore, store } = await play();
  join(players.now[0]!, 1, 'QuickPlayEvent');
  store.findRunningGames();
  await pass(kSecondInMillis);
  expect(store.eventListActionButtonType(duel)).toBe('Continue');
  void loginStore.attemptLogout();
  await pass(5 * kSecondInMillis);
  // The duel goes on and no request to leave was sent, neither on finding it nor on signing out.
  expect([duels(), countOf('POST hubix/parties/:id/leave')]).toEqual([1, 0]);
});

it('begins nothing for a player who has left, and the next one has rules and tickets of their own', async () => {
  const { isHeld, loginStore, press, signIn, store } = await play();
  // Not awaited, because the rules are open and nobody answers them before the player signs out.
  void press();
  await pass(kSecondInMillis);
  void loginStore.attemptLogout();
  await pass(5 * kSecondInMillis);
  expect([duels(), isHeld()]).toEqual([0, false]);
  void signIn('Greta');
  await pass(10 * kSecondInMillis);
  expect([store.hasSeenRuleMapping.size, store.hasSeenFTUEOverlay]).toEqual([0, false]);
});

it('tells when all tickets are back, but not after a refill, nor when the event is over', async () => {
  const { deviceNotifications } = await import('@simulator/device/deviceNotifications');
  // Gives the minutes until each notice that mentions tickets. Rounding hides the second that
  // passes before each look.
  const notices = () =>
    deviceNotifications.now.scheduled.flatMap(({ date, message }) =>
      message?.includes('tickets') ? Math.round((date - Date.now()) / kMinuteInMillis) : [],
    );
  const give = async (count: number) => {
    turn('Tickets', 'Tickets of', { name: 'Maya', fields: { 'Quick play': count } });
    await pass(kSecondInMillis);
  };
  await play();
  // One missing ticket takes 30 minutes, as the 4 of 5 below show. Maya lacks two, and 42 instead
  // of 60 means that the first is 18 minutes along.
  expect(notices()).toEqual([42]);
  await give(5);
  // The notice was still 42 minutes off, so a full balance cancels it instead of leaving it to
  // appear.
  expect(notices()).toEqual([]);
  await give(4);
  expect(notices()).toEqual([30]);
  await end();
  expect(notices()).toEqual([]);
});

it('takes duels away from the flash events, and gives them back while it rests', async () => {
  const { app, quickPlay, store } = await play();
  // play() has switched these off, and without them there would be no flash duel to take away.
  turn('Challenges', 'Events run', true);
  const refresh = () => void app.get(DomainStoreTypes.Challenges).fetchClassicChallenges({ force: true });
  refresh();
  await pass(kSecondInMillis);
  const flash = app.get(DomainStoreTypes.FlashEvent);
  // Whether quick play is on, how many duels the flash events show, and how many sections the
  // lobby has.
  const shown = () => [quickPlay.isEnabled, flash.currentLightningDuelChallenges.length, store.sections.length];
  expect(shown()).toEqual([true, 0, 2]);
  await end();
  // No refresh is asked for here: the app notices the end of the week by itself.
  expect(shown()).toEqual([false, 1, 1]);
  turn('Challenges', 'Publish the next', null);
  refresh();
  await pass(kSecondInMillis);
  expect(shown()).toEqual([true, 0, 2]);
});
