/*
 * Plays the daily puzzle through the app against a simulated server: solving it, losing answers,
 * guessing on two devices, running out of time, sharing, and its introduction on home. start
 * brings a player in and returns the stores with helpers that build on one another: open loads the
 * game, type enters a word and waits for its verdict, guess types and submits. Requests are
 * started first and awaited only after time has passed, since they need the clock to move. Phone
 * and server controls are reset before each test, so faults and guesses do not carry over.
 */
import type { ReactElement } from 'react';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { puzzleOf } from '@simulator/server/clubs/puzzles';
import { controls } from '@simulator/server/control';
import { kGuildsCoin, kStoreForesightPowerupProductId } from '@/core/catalogue/productIds';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kDayInMillis, kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { phone } from '../../../tools/test/player';
import { killApp, pass, skip, turn } from '../../../tools/test/playInMemory';
import { countOf, disturb, loseAnswer, mend, play } from '../../../tools/test/players';

afterAll(phone.server.close);
beforeEach(async () => {
  await phone.reset();
  controls['POST reset']!({ body: {} });
});

const kPanel = 'Daily puzzle';
const sendMove = 'POST hubix/guilds_daily_puzzle/games/move';
const [kMaya, kGreta] = [101, 102] as const;

async function start(name?: string) {
  const game = await play(name);
  await pass(10 * kSecondInMillis);
  const { app } = game;
  const puzzle = app.get(DomainStoreTypes.GuildsDailyPuzzle);
  const screens = app.get(ScreenStoreTypes.GuildsDailyPuzzle);
  const economy = app.get(DomainStoreTypes.Economy);
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  const open = async () => {
    // Set before the game is fetched, as the store treats an open puzzle differently: see the test
    // in which an expired one stays until it is closed.
    puzzle.isOpen = true;
    await Promise.all([puzzle.fetchOrCreateGameData(), puzzle.generateLetterScoreMap(), pass(kSecondInMillis)]);
  };
  const type = async (word: string) => {
    for (const letter of word) puzzle.currentGame!.addLetterToGuess(letter);
    await pass(kSecondInMillis);
    // A word without a verdict must not be submitted, so the helper stops the test here.
    expect(puzzle.currentGuessValidity).not.toBe('not_evaluated');
  };
  /** Without what is shown afterwards. */
  const guess = async (word: string) => {
    await type(word);
    // Both outcomes are turned into words at once. Otherwise a rejection during the minute below
    // would be one that nobody handles.
    const answer = puzzle.submitCurrentGuess().then(
      () => 'done',
      () => 'failed',
    );
    await pass(kMinuteInMillis);
    return answer;
  };
  // A function, because the moves change and currentGame may be another object later.
  const words = () => puzzle.currentGame!.guessMoves.map(({ moveData }) => moveData);
  return { ...game, puzzle, screens, economy, dialogs, open, type, guess, words };
}

it('is solved for stars, coins and a longer row of days', async () => {
  const { economy, guess, open, puzzle, type, words } = await start();
  await open();
  // Three guesses are there from the start, so the next one goes into the fourth row.
  expect(words()).toEqual(['STARE', 'CHAIR', 'CAROL']);
  await type('XXXXX');
  expect([puzzle.currentGuessValidity, puzzle.canSubmitCurrentGuess]).toEqual(['invalid', false]);
  // type adds letters to the current guess, so the refused word has to go before CORAL is entered.
  puzzle.currentGame!.clearCurrentGuess();
  const coins = economy.inventoryItemMap.get(kGuildsCoin)!.uses;
  expect(await guess('CORAL')).toBe('done');
  // Rows count from 0: the fourth is row 3 and brings 3 stars, while rows 4 and 5 would bring 2
  // and 1.
  const { currentActiveRowIndex: row, state, streak } = puzzle.currentGame!;
  expect([state, streak, row, puzzle.getStarsEarnedForRow(row), puzzle.getScoreForWordOnRow('CORAL', row)]).toEqual([
    'win',
    7,
    3,
    3,
    22,
  ]);
  expect(economy.inventoryItemMap.get(kGuildsCoin)!.uses).toBe(coins + 20);
  expect([4, 5].map(puzzle.getStarsEarnedForRow)).toEqual([2, 1]);
});

it('looks into the purse for the coins of a word whose answer gets lost', async () => {
  const { economy, guess, open, puzzle } = await start();
  await open();
  const asked = () => countOf('GET hubix/inventory_items');
  const before = asked();
  loseAnswer(sendMove);
  await guess('CORAL');
  // The win is known in spite of the lost answer. The coins are not, so the purse is asked for
  // exactly once more.
  expect([puzzle.currentGame!.state, asked()]).toEqual(['win', before + 1]);
  expect(economy.isRecordDue).toBe(false);
});

it('loses no row and counts no guess twice, whatever happens to the line', async () => {
  const { guess, open, puzzle, words } = await start();
  await open();
  // The server never hears of it.
  controls['PUT faults']!({ body: { route: sendMove, status: 0, times: 1 } });
  expect(await guess('LIGHT')).toBe('failed');
  // The failed word has used up no row.
  expect(words()).toHaveLength(3);
  // It has it, and only the answer is lost.
  loseAnswer(sendMove);
  expect(await guess('LIGHT')).toBe('done');
  // LIGHT stands there once: the word that had arrived was found, not sent as a second guess.
  expect(words()).toEqual(['STARE', 'CHAIR', 'CAROL', 'LIGHT']);
  // Nothing can be learned: the next opening does.
  disturb('*', 0);
  expect(await guess('MOUND')).toBe('failed');
  mend();
  await open();
  // Still four: MOUND did not count, so it can be guessed again.
  expect(words()).toHaveLength(4);
  expect(await guess('MOUND')).toBe('done');
  // Five guesses make six moves on the server, because a foresight used earlier is a move, too.
  expect([words().length, puzzleOf({ id: kMaya }).moves.length]).toEqual([5, 6]);
  // The last row, whose answer is no answer.
  disturb(sendMove, 200);
  expect(await guess('BUMPY')).toBe('failed');
  mend();
  // The sixth row is still free and the game is not lost yet, so the same word can be sent again.
  expect([puzzle.currentGame!.state, words()]).toEqual(['not_started', expect.objectContaining({ length: 5 })]);
  expect(await guess('BUMPY')).toBe('done');
  expect([puzzle.currentGame!.state, words().length]).toEqual(['loss', 6]);
});

it('is left only where nobody knows which guesses count', async () => {
  const { app, dialogs, open, screens, type, words } = await start();
  const navigate = vi.spyOn(app.get(ServiceTypes.Navigation), 'navigate');
  await open();
  // Goes through the screen store, unlike the helper of start, because that is where the player is
  // told or led away. Returns whether a dialog came, and how many navigations there have been
  // since the test began.
  const guess = async (word: string) => {
    await type(word);
    void screens.submitCurrentGuess();
    await pass(kMinuteInMillis);
    // Read before the dialog is dismissed; the navigations are counted after it, as leaving may
    // wait for its end.
    const isTold = dialogs.isShowingDialog;
    void dialogs.dialogsOnScreen.at(-1)?.dismiss();
    await pass(kSecondInMillis);
    return [isTold, navigate.mock.calls.length];
  };
  loseAnswer(sendMove);
  // The answer is lost but the guess is found to count: no dialog, and the player stays.
  expect(await guess('LIGHT')).toEqual([false, 0]);
  controls['PUT faults']!({ body: { route: sendMove, status: 0, times: 1 } });
  // The guess did not count, and that is known: the player is told, but stays.
  expect(await guess('MOUND')).toEqual([true, 0]);
  expect(words()).toHaveLength(4);
  disturb('*', 0);
  // With the whole line down nothing can be found out: the player is told and led away.
  expect(await guess('MOUND')).toEqual([true, 1]);
});

it('follows what the player has done on another device', async () => {
  const { guess, open, puzzle, words } = await start();
  expect(puzzle.isPuzzleWaiting).toBe(true);
  await open();
  turn(kPanel, 'Maya guesses on another device', true);
  // The guess was made against a game that has moved on. It fails, and the rows go from three to
  // four through the other device.
  expect(await guess('MOUND')).toBe('failed');
  expect(words()).toHaveLength(4);
  turn(kPanel, 'Maya solves it on another device', true);
  await open();
  expect([puzzle.currentGame!.state, puzzle.isPuzzleWaiting]).toEqual(['win', false]);
});

it('calls nobody on home once another device has solved it', async () => {
  const { puzzle } = await start();
  expect(puzzle.isPuzzleWaiting).toBe(true);
  turn(kPanel, 'Maya solves it on another device', true);
  // The puzzle is not opened here: the news has to arrive by itself.
  await pass(kSecondInMillis);
  expect([puzzle.currentGame!.state, puzzle.isPuzzleWaiting]).toEqual(['win', false]);
});

it('rules letters out with a foresight, as long as there are any', async () => {
  const { economy, open, puzzle, screens } = await start();
  await open();
  const held = () => economy.inventoryItemMap.get(kStoreForesightPowerupProductId)?.uses;
  // Each takes one, although the purse tells of it, too.
  for (const left of [1, 0]) {
    // Time passes alongside, as the use of a foresight has to be answered by the server.
    await Promise.all([screens.useForesightPowerup(), pass(2 * kSecondInMillis)]);
    expect(held()).toBe(left);
  }
  // Three moves after two uses: the game began with one foresight already made.
  expect([puzzle.currentGame!.numForesightPowerupMoves, puzzle.foresightPowerupButtonState]).toEqual([
    3,
    'out_of_uses',
  ]);
  const ruledOut = puzzle.currentGame!.moves.at(-1)!.moveData;
  // A foresight names four letters, none of which is in the word.
  expect(ruledOut).toHaveLength(4);
  expect(Array.from(ruledOut).some(letter => 'CORAL'.includes(letter))).toBe(false);
});

it('ends for whoever guesses after its time, and a new one waits with one badge', async () => {
  const { guess, open, puzzle, screens } = await start();
  expect(screens.dailyPuzzleTabBadgeCount).toBe(1);
  screens.markActivityBadgeSeen(true);
  await open();
  const { currentGame } = puzzle;
  // Takes the clock beyond the end of the puzzle.
  await skip(9 * kHourInMillis + 15 * kMinuteInMillis);
  await pass(kMinuteInMillis);
  // The time is up, yet the open game stays the same object: it is not taken away under the
  // player's hands.
  expect([puzzle.hasPuzzleExpired, puzzle.currentGame === currentGame]).toEqual([true, true]);
  expect(await guess('LIGHT')).toBe('failed');
  // The late guess ends the old game as lost, still without putting a new one in its place.
  expect([currentGame!.state, puzzle.currentGame === currentGame]).toEqual(['loss', true]);
  // Closed first, so that the next puzzle may take the place of the old one.
  puzzle.isOpen = false;
  await Promise.all([puzzle.tryFetchDailyPuzzle(), pass(kSecondInMillis)]);
  // The badge is back, although it was marked as seen for the last puzzle, and the lost game has
  // set the row of days to 0.
  expect([screens.dailyPuzzleTabBadgeCount, puzzle.currentGame!.streak]).toEqual([1, 0]);
  await open();
  expect([puzzle.board!.winningWord === 'CORAL', puzzle.currentGame!.moves.length]).toEqual([false, 0]);
  expect(await guess(puzzle.board!.winningWord)).toBe('done');
  expect(screens.dailyPuzzleTabBadgeCount).toBe(0);
  killApp();
  // Holds beyond a restart of the app: a solved puzzle calls nobody.
  expect((await start()).screens.dailyPuzzleTabBadgeCount).toBe(0);
});

it('offers the next word where the time of the last one was up, on the same board', async () => {
  const { guess, open, puzzle, screens } = await start();
  await open();
  await skip(9 * kHourInMillis + 15 * kMinuteInMillis);
  await guess('LIGHT');
  await Promise.all([screens.playNext(), pass(2 * kSecondInMillis)]);
  // The board stays open while the game on it is exchanged for one without moves.
  expect([puzzle.hasPuzzleExpired, puzzle.currentGame!.moves.length, puzzle.isOpen]).toEqual([false, 0, true]);
  expect(await guess(puzzle.board!.winningWord)).toBe('done');
});

it('offers the next word also where the server has ended the last one before the device knows', async () => {
  const { dialogs, guess, open, puzzle, screens } = await start();
  await open();
  turn(kPanel, 'It ends in 10 seconds', null);
  await pass(11 * kSecondInMillis);
  await guess('LIGHT');
  // The server has ended the puzzle, but the device still believes it is running; so the end
  // cannot be told from hasPuzzleExpired alone.
  expect(puzzle.hasPuzzleExpired).toBe(false);
  await Promise.all([screens.showOldEnd(puzzle.currentGame!), pass(kSecondInMillis)]);
  // Calls the dialog's render function only to read the props of its element; nothing is mounted.
  const { props } = dialogs.dialogsOnScreen.at(-1)!.render() as ReactElement<{ hasExpired: boolean }>;
  expect(props.hasExpired).toBe(true);
  await Promise.all([screens.playNext(), pass(2 * kSecondInMillis)]);
  expect([puzzle.isPuzzleComplete, puzzle.currentGame!.moves.length]).toEqual([false, 0]);
});

it('is shared once', async () => {
  const { guess, open, screens } = await start();
  await open();
  await guess('CORAL');
  expect(screens.canShareResultWithClub).toBe(true);
  screens.setSharedTimestamp();
  expect(screens.canShareResultWithClub).toBe(false);
  await pass(kSecondInMillis);
  // The restart shows that the mark of having shared is stored and not just held in memory.
  killApp();
  const again = await start();
  expect(again.screens.canShareResultWithClub).toBe(false);
  await skip(kDayInMillis);
  await again.open();
  // A day later the mark no longer counts.
  expect(again.screens.canShareResultWithClub).toBe(true);
});

it('belongs to one player, and is there only for members', async () => {
  const { loginStore, open, puzzle, signIn } = await start();
  await open();
  void loginStore.attemptLogout();
  await pass(kMinuteInMillis);
  // Nothing of the player's game stays behind after the logout.
  expect(puzzle.currentGame).toBeUndefined();
  void signIn('Greta');
  await pass(kMinuteInMillis);
  puzzle.isOpen = false;
  await Promise.all([puzzle.fetchOrCreateGameData(), pass(kSecondInMillis)]);
  // Each player has a word of their own, so Greta must get hers and not the one loaded before.
  expect(puzzle.board!.winningWord).toBe(puzzleOf({ id: kGreta }).word);
  killApp();
  await phone.reset();
  const asked = countOf('GET hubix/guilds_daily_puzzle/users/current/game');
  const kofi = await start('Kofi');
  // The feature is on for Kofi, but he may not ask, and the count below shows that no request went
  // out.
  expect([kofi.puzzle.isEnabled, kofi.puzzle.canAsk]).toEqual([true, false]);
  expect(countOf('GET hubix/guilds_daily_puzzle/users/current/game')).toBe(asked);
});

it('is introduced on home a day after the welcome, to whoever has not found it', async () => {
  const { app, dialogs, screens } = await start();
  const navigation = app.get(ServiceTypes.Navigation);
  navigation.setCurrentNavigationRoute(NavigationRouteName.GameList);
  await pass(kMinuteInMillis);
  await dialogs.dismissAll();
  screens.setCanShowIntroDialog(true);
  await pass(kMinuteInMillis);
  // The intro shares its dialog list with others on home; the prop of the rendered element tells
  // it apart.
  const isIntro = ({ render }: (typeof dialogs.dialogsOnScreen)[number]) =>
    (render() as ReactElement<{ isIntroFTUE?: boolean }>).props.isIntroFTUE === true;
  /** Whatever else comes on home goes at once. */
  const comes = async (seconds: number) => {
    for (let second = 0; second < seconds; second += 1) {
      // Looked for before the dismissal, or the intro would be swept away with the rest. The loop
      // looks once a second and gives up after the given number.
      if (dialogs.dialogsOnScreen.some(isIntro)) return true;
      void dialogs.dismissAll();
      await pass(kSecondInMillis);
    }
    return false;
  };
  // A minute without the intro on the first day; after a day and one minute more it has to come
  // within the same span.
  expect(await comes(60)).toBe(false);
  await skip(kDayInMillis + kMinuteInMillis);
  expect(await comes(60)).toBe(true);
});
