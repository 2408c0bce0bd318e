/*
 * Runs the app's stores against a simulated server and a simulated native screen, and checks whole
 * matches from the join to the end. A test launches the app with `play()`, acts through
 * `partyUIStore` or through raised native events, and lets time go by with `pass`. It then
 * compares what the native screen, the dialogs, the party store and the server's own record say,
 * or counts the requests sent. The server's matches outlive `killApp()`, so a second `play()` in
 * the same test meets the match of the first.
 */
import type { ReactElement } from 'react';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { CreateGameOption } from '@/features/games';
import { chooseMove } from '@simulator/rules/chooseMove';
import { everydayWordsOf, wordsOf } from '@simulator/rules/words/wordsOf';
import { membersOf, parties, positionOf, scoreOf, type Party } from '@simulator/server/parties/parties';
import { partyRecord } from '@simulator/server/parties/partyRecords';
import { leave } from '@simulator/server/parties/playParty';
import { publish } from '@simulator/server/realtime';
import { killApp, pass, turn } from '../../../../tools/test/playInMemory';
import { countOf, loseAnswer, play as playGame, refuseOnce } from '../../../../tools/test/players';
import { phone, requests } from '../../../../tools/test/player';
import { randomNumbers } from '../../../../tools/test/randomNumbers';
import { PartyMedal, PartyType } from '../models/partyWords';
import { JoinPartyResult } from './PartyUIStore';

afterAll(phone.server.close);
// The sequence starts anew for each test, so its boards don't depend on which tests ran before.
beforeEach(async () => {
  // Whoever takes which of these numbers first: each makes a board that opens with a word.
  vi.spyOn(Math, 'random').mockImplementation(randomNumbers(86_037));
  await phone.reset();
});

type Texts = { readonly title?: string };

const kMaya = 101;
const switchOn = (name: string, value: unknown = null) => turn('Team games', name, value);
/**
 * Looks up the newest match at each call, so after another join it is a different object. Keep the
 * result in a constant to compare with an earlier match.
 */
const theParty = (): Party => parties.now.all.at(-1)!;
/**
 * The board as the server has it: its moves are the ones that were accepted, not the ones the app
 * believes it has sent.
 */
const ownBoard = () => membersOf(theParty()).find(({ playerId }) => playerId === kMaya)!.board!;

/** The app with the native screen for matches; who was signed in at the last launch still is. */
async function play() {
  const stores = await playGame();
  const { partyMatch } = await import('@simulator/native/parties/thePartyMatch');
  const { raise } = await import('@simulator/native/RNAppBridge');
  const { app } = stores;
  const partyUIStore = app.get(ScreenStoreTypes.Party);
  const dialogUIStore = app.get(ScreenStoreTypes.Dialog);
  return {
    ...stores,
    partyMatch,
    partyUIStore,
    raise,
    partyStore: app.get(DomainStoreTypes.Party),
    // Calls `render` just to read the title from the element's props; nothing is mounted. An empty
    // list means that no dialog is up.
    titles: () => dialogUIStore.dialogsOnScreen.map(({ render }) => (render() as ReactElement<Texts>).props.title),
    // Answers the topmost dialog. Without a result the questions in these tests count as answered
    // with no.
    closeDialog: (result?: unknown) => dialogUIStore.dialogsOnScreen.at(-1)!.dismiss(result),
    /** Joins, opens the native screen and lets the teams fill. */
    async begin(type = PartyType.LightningRound) {
      // Not awaited yet: the join gets its time from the `pass` below. `attach` has to come after
      // that, since the store listens for the gameboard only once the join has reached `open`.
      const joined = partyUIStore.joinParty(type);
      await pass(kSecondInMillis);
      partyMatch.attach();
      await switchOn('Fill the teams');
      // Also outlasts the 400 ms for which a new match shows its lobby before the store starts to
      // mirror updates.
      await pass(2 * kSecondInMillis);
      return joined;
    },
    /** Lays a word on the native board. */
    async playWord() {
      const board = ownBoard();
      const [words, everyday] = await Promise.all([wordsOf('en'), everydayWordsOf('en')]);
      // The index is the number of moves already on the server's board, so the first word gets 0
      // and the second 1.
      const move = { ...chooseMove(positionOf(board), words, everyday), move_index: board.moves.length };
      // Takes the way of a real move, from the native event through the app to the server. The
      // points returned are those of the chosen move, so a test can hold them against what the app
      // and the server count.
      raise('PartySendMove', { party_id: theParty().id, game_id: board.id, move });
      await pass(kSecondInMillis);
      return move.points;
    },
  };
}

it('plays from the lobby to the end, and on with the next match in the same place', async () => {
  const { partyMatch, partyStore, partyUIStore, playWord, raise, titles } = await play();
  const joined = partyUIStore.joinParty(PartyType.LightningRound);
  await pass(kSecondInMillis);
  expect(await joined).toBe(JoinPartyResult.New);
  partyMatch.attach();
  await pass(kSecondInMillis);
  expect([partyMatch.page, partyMatch.teams.map(({ members }) => members.length)]).toEqual(['lobby', [1, 0]]);
  // Nobody fills the teams by hand here: the lobby goes from one player to four on each side by
  // itself.
  await pass(26 * kSecondInMillis);
  expect([partyMatch.page, partyMatch.teams.map(({ members }) => members.length)]).toEqual(['board', [4, 4]]);

  const points = await playWord();
  const { id } = partyMatch.teams[0]!;
  expect(points).toBeGreaterThan(0);
  expect(partyMatch.now.scores![id]).toBe(scoreOf(theParty().teams.find(team => team.id === id)!));
  const { members } = partyStore.party!.results![id]!;
  // Sorts the ids by points, highest first. The keys are strings, hence the `Number` below.
  const best = Object.keys(members).toSorted((a, b) => members[b]!.points - members[a]!.points)[0];
  expect(partyStore.getMedalsForUser(Number(best))).toContain(PartyMedal.HighestTotalScore);

  await switchOn('Near the goal');
  // The server decides when the match is over; the second after the loop lets the app hear of it.
  while (theParty().state === 'in_progress') await pass(5 * kSecondInMillis);
  await pass(kSecondInMillis);
  expect(partyMatch.page).toBe('end');
  expect(partyMatch.now.stats![id]!.members[kMaya]!.points).toBe(points);
  expect(partyStore.pollingRate).toBe(0);

  const first = theParty();
  // No `attach` follows: for a rematch the native screen is still up, so `open` calls
  // `onAttachedToGameboard` itself. The join shows no loading dialog either, which is why no title
  // is expected.
  raise('PartyRematch');
  await pass(kSecondInMillis);
  expect(titles()).toEqual([]);
  expect([partyMatch.page, theParty() === first]).toEqual(['lobby', false]);
});

it('never steps back, whatever comes late, twice or never', async () => {
  const { begin, partyMatch, partyStore, playWord } = await play();
  void begin();
  await pass(kSecondInMillis);
  // A record from the time of the lobby, kept to be sent again once the match is on its board.
  const lobby = partyRecord(theParty());
  await pass(3 * kSecondInMillis);
  const tell = (party: object) => publish(9101, 'hubix|party-message', { event: 'party_join', data: { party } });
  tell(lobby);
  await pass(kSecondInMillis);
  expect(partyMatch.page).toBe('board');

  const points = await playWord();
  const scores = () => Object.values(partyMatch.now.scores!).reduce((sum, each) => sum + each, 0);
  await switchOn('Answers out of order', true);
  await turn('Realtime', 'Lines', 'get lost');
  let last = scores();
  for (let seconds = 0; seconds < 120; seconds += 5) {
    await pass(5 * kSecondInMillis);
    // The sum of both teams may stand still between two looks, but an older answer must not lower
    // it.
    expect([partyMatch.page, scores() >= last]).toEqual(['board', true]);
    last = scores();
  }
  // More than the player's own points: the words of the others arrive even while the realtime
  // lines get lost.
  expect(last).toBeGreaterThan(points);
  expect(partyStore.partyUpdates.length).toBeLessThanOrEqual(200);
});

it('counts a word once, also in the match after one that was left', async () => {
  const { begin, partyUIStore, playWord, raise } = await play();
  await begin();
  raise('PartyLeave');
  await pass(kSecondInMillis);
  const [left] = parties.now.all;
  expect(partyUIStore.isRejoin).toBe(false);
  await begin();
  expect(theParty()).not.toBe(left);
  // Counted just before the word. A listener left over from the first match would send it a second
  // time and make the difference 2.
  const sent = countOf('POST hubix/parties/moves');
  await playWord();
  expect(countOf('POST hubix/parties/moves')).toBe(sent + 1);
  expect(ownBoard().moves).toHaveLength(1);
});

it('asks before it goes on with a match, and leaves that alone which nobody wants', async () => {
  const first = await play();
  await first.begin();
  // The question depends on this word: with no points on either side `hasPoints` is false, and the
  // join would give `New` without asking.
  await first.playWord();
  killApp();
  const { partyMatch, partyStore, partyUIStore, titles, closeDialog } = await play();
  const answer = async (result?: true) => {
    const joined = partyUIStore.joinParty(PartyType.LightningRound);
    await pass(kSecondInMillis);
    expect(titles()).toContain('Back to the match');
    void closeDialog(result);
    await pass(kSecondInMillis);
    return joined;
  };
  expect(await answer()).toBe(JoinPartyResult.RejoinDenied);
  // Declining must also stop the polling, so the number of requests about matches has to stay the
  // same for 20 seconds.
  const before = requests().filter(({ title }) => title.includes('parties')).length;
  await pass(20 * kSecondInMillis);
  expect(requests().filter(({ title }) => title.includes('parties'))).toHaveLength(before);
  expect([partyStore.party, partyMatch.isOpen]).toEqual([null, false]);
  // The first no did not give up the place on the server, so the same match is offered again.
  expect(await answer(true)).toBe(JoinPartyResult.Rejoin);
  partyMatch.attach();
  // No time passes after `attach`: a rejoined match is mirrored at once, without the delay of a
  // new one.
  expect(partyMatch.page).toBe('board');
});

it('shows how a match went that ended while the player was asked about it', async () => {
  const first = await play();
  await first.begin();
  const points = await first.playWord();
  killApp();
  const { closeDialog, partyMatch, partyUIStore } = await play();
  void partyUIStore.joinParty(PartyType.LightningRound);
  await pass(kSecondInMillis);
  // Ends the match on the server behind the app's back, while the question is still open. The join
  // goes on after a yes, because its session is not over, and the screen then has to show the end
  // page.
  theParty().state = 'complete';
  await pass(10 * kSecondInMillis);
  void closeDialog(true);
  await pass(kSecondInMillis);
  partyMatch.attach();
  await pass(kSecondInMillis);
  const stats = Object.values(partyMatch.now.stats ?? {});
  expect([partyMatch.page, stats.find(({ members }) => members[kMaya])?.members[kMaya]!.points]).toEqual([
    'end',
    points,
  ]);
});

it('finds a duel again at the launch, and goes on with it without a question', async () => {
  const first = await play();
  await first.begin(PartyType.FlashEventDuel);
  await first.playWord();
  killApp();
  const { partyMatch, partyStore, partyUIStore, playWord, titles } = await play();
  await pass(10 * kSecondInMillis);
  expect(partyStore.party?.id).toBe(theParty().id);
  expect(countOf(`GET hubix/parties/${theParty().id}`)).toBeGreaterThan(0);
  // The duel has points, so the result is `Rejoin`, but `join` skips the question for duels.
  const joined = partyUIStore.joinParty(PartyType.FlashEventDuel);
  await pass(kSecondInMillis);
  expect([await joined, titles(), partyMatch.isDuel]).toEqual([JoinPartyResult.Rejoin, [], true]);
  const sent = countOf('POST hubix/parties/moves');
  await playWord();
  expect(countOf('POST hubix/parties/moves')).toBe(sent + 1);
});

it.each(['while she looks on', 'as she plays a word'])('a duel given up on another device ends here %s', async when => {
  const { begin, partyStore, playWord, titles } = await play();
  await begin(PartyType.FlashEventDuel);
  // Done directly on the server, so the app has sent no request to leave. It learns of it either
  // while idle or from the answer to its word, and must not send a leave of its own afterwards.
  leave(theParty(), { id: kMaya });
  await (when === 'while she looks on' ? pass(20 * kSecondInMillis) : playWord());
  await pass(kSecondInMillis);
  expect(titles()).toEqual(['You’ve left this game on another device']);
  expect([partyStore.party?.current_state, countOf(`POST hubix/parties/${theParty().id}/leave`)]).toEqual([
    'cancelled',
    0,
  ]);
});

it('joins one match, whoever asks for it at the same time', async () => {
  const { partyUIStore, raise } = await play();
  // Does nothing: without an earlier match there is no `partyType` to repeat. The three calls
  // below share the promise in `session.joining`, even the one that asks for a rematch.
  raise('PartyRematch');
  const link = { info: { qv_screen: 'tvt' } } as never;
  void partyUIStore.joinParty(PartyType.LightningRound);
  void partyUIStore.executeDeepLink(link);
  void partyUIStore.joinParty(PartyType.LightningRound, true);
  await pass(2 * kSecondInMillis);
  expect(countOf('POST hubix/parties/join')).toBe(1);
});

it('has no part in a match whose answer comes after the player has left, or signed out', async () => {
  const { loginStore, network, partyMatch, partyStore, partyUIStore, titles } = await play();
  // Longer than the one second that `join` waits, so the player leaves while the answer is still
  // on its way.
  network.delay = 3 * kSecondInMillis;
  const join = async () => {
    void partyUIStore.joinParty(PartyType.LightningRound);
    await pass(kSecondInMillis);
  };
  await join();
  partyUIStore.leaveParty();
  await pass(10 * kSecondInMillis);
  expect([partyStore.party, partyMatch.isOpen, theParty().state]).toEqual([null, false, 'cancelled']);

  await join();
  network.delay = 0;
  // Signing out ends the session first. The join then returns `Fail` before it looks at the
  // missing match, so no error dialog appears.
  void loginStore.attemptLogout();
  await pass(20 * kSecondInMillis);
  expect([partyStore.party, partyMatch.isOpen, theParty().state, titles()]).toEqual([null, false, 'cancelled', []]);
});

it.each([1, 10])('goes on after %d seconds without a network, and what was played meanwhile counts', async gap => {
  const { begin, partyMatch, partyStore, playWord, setOnline, titles } = await play();
  await begin(PartyType.FlashEventDuel);
  setOnline(false);
  const points = await playWord();
  // `playWord` has already used one second of the gap: 1 leaves 0 to wait, 10 leaves 9.
  await pass((gap - 1) * kSecondInMillis);
  expect(titles()).toEqual(gap > 5 ? ['You’re offline'] : []);
  setOnline(true);
  await pass(5 * kSecondInMillis);
  expect([titles(), partyMatch.page, ownBoard().moves.map(move => move.points)]).toEqual([[], 'board', [points]]);
  expect(partyStore.getPlayerStats(kMaya)?.points).toBe(points);
});

it('counts a word once whose answer got lost', async () => {
  const { begin, partyStore, playWord, titles } = await play();
  await begin(PartyType.FlashEventDuel);
  // The server has the word, but the app doesn't know it. Two words must still make two moves, not
  // three.
  loseAnswer('POST hubix/parties/moves');
  await playWord();
  await playWord();
  await pass(5 * kSecondInMillis);
  expect([titles(), partyStore.party?.current_state, ownBoard().moves.length]).toEqual([[], 'in_progress', 2]);
});

it.each([400, 401, 429])('goes on after one %s, and the word counts once', async status => {
  const { begin, partyStore, playWord, titles } = await play();
  await begin(PartyType.FlashEventDuel);
  refuseOnce('POST hubix/parties/moves', status);
  await playWord();
  await pass(5 * kSecondInMillis);
  expect([titles(), partyStore.party?.current_state, ownBoard().moves.length]).toEqual([[], 'in_progress', 1]);
});

it('goes on with the board of another device after a word that came too late for it', async () => {
  const { begin, partyMatch, partyStore, playWord, raise, titles } = await play();
  await begin(PartyType.FlashEventDuel);
  await playWord();
  const { id, moves } = ownBoard();
  // Repeats the first move under another text, for a board that already has that move. The
  // server's board must stay as it was, and the native one goes back to one move.
  const late = { ...moves[0]!, text: 'late' };
  raise('PartySendMove', { party_id: theParty().id, game_id: id, move: late });
  await pass(2 * kSecondInMillis);
  expect([titles(), partyStore.party?.current_state, ownBoard().moves]).toEqual([[], 'in_progress', moves]);
  expect(partyMatch.gameboard.now?.position.moveCount).toBe(1);
});

it('leaves a match without a network only when the player says so', async () => {
  const { begin, closeDialog, partyMatch, partyStore, setOnline, titles } = await play();
  await begin();
  setOnline(false);
  await pass(6 * kSecondInMillis);
  // The dialog alone gives nothing up: the match is still there until the player answers.
  expect([titles(), partyStore.party?.id]).toEqual([['You’re offline'], theParty().id]);
  void closeDialog(true);
  await pass(kSecondInMillis);
  expect([titles(), partyStore.party, partyMatch.page]).toEqual([[], null, 'board']);
});

it.each([
  ['the server cancels it', async () => switchOn('Cancel the match')],
  ['a word is refused', async ({ raise }: Awaited<ReturnType<typeof play>>) => raise('PartySendMove', {})],
])('ends a match with one dialog when %s', async (_, happen) => {
  const game = await play();
  await game.begin();
  await happen(game);
  await pass(2 * kSecondInMillis);
  expect(game.titles()).toHaveLength(1);
  expect(game.partyStore.party?.current_state).toBe('cancelled');
  // A cancelled match is not polled any more, so this count must not grow.
  const polls = countOf(`GET hubix/parties/${theParty().id}`);
  await pass(20 * kSecondInMillis);
  expect(countOf(`GET hubix/parties/${theParty().id}`)).toBe(polls);
});

it('asks the server for no match while the servers have switched them off', async () => {
  const Variables = { tvt_show_unavailable_dialog: true, tvt_unavailable_dialog_title: 'Closed for tonight' };
  // Set before the launch. `join` looks at this switch first and returns `Fail` before it asks the
  // party store for a match.
  turn('Experiments', 'Name', { name: 'QualityOfService', fields: { Variant: 'off', Variables } });
  const { partyUIStore, titles } = await play();
  const joined = partyUIStore.joinParty(PartyType.LightningRound);
  await pass(kSecondInMillis);
  expect([await joined, titles()]).toEqual([JoinPartyResult.Fail, ['Closed for tonight']]);
  expect(countOf('POST hubix/parties/join')).toBe(0);
});

it.each([true, false])('stands among the ways to play: %s', async tvt_enabled => {
  turn('Experiments', 'Name', { name: 'QualityOfService', fields: { Variables: { tvt_enabled } } });
  const { app } = await play();
  const [ways] = app.get(ScreenStoreTypes.CreateGame).sections;
  expect(ways!.data.some(({ optionType }) => optionType === CreateGameOption.LightningRound)).toBe(tvt_enabled);
});

it('keeps the place of a player whom a link leads away, and gives it up when they leave by themselves', async () => {
  const { app, begin, partyMatch, partyStore, partyUIStore, raise } = await play();
  await begin(PartyType.FlashEventDuel);
  const match = theParty();
  // The player counts as being on the board just for this navigation, which makes the store pause
  // the match.
  const isOnGameboard = vi.spyOn(app.get(ServiceTypes.Navigation), 'isOnGameboard', 'get').mockReturnValue(true);
  app.get(ServiceTypes.Navigation).navigateToRoot();
  isOnGameboard.mockReturnValue(false);
  // The native screen reports this whenever it closes. The session is paused, so no leave reaches
  // the server; after the next join the same event does give the match up.
  raise('PartyLeave');
  await pass(kSecondInMillis);
  expect(countOf(`POST hubix/parties/${theParty().id}/leave`)).toBe(0);
  void partyUIStore.joinParty(PartyType.FlashEventDuel);
  await pass(kSecondInMillis);
  partyMatch.attach();
  expect(partyStore.party?.id).toBe(match.id);
  raise('PartyLeave');
  await pass(kSecondInMillis);
  expect([countOf(`POST hubix/parties/${theParty().id}/leave`), partyStore.party]).toEqual([1, null]);
});

it('asks once before another game takes the place of a running match', async () => {
  const { app, begin, closeDialog, titles } = await play();
  const { default: gameListBridge } = await import('@simulator/native/RNGameListBridge');
  const showGame = vi.spyOn(gameListBridge, 'showGame').mockReturnValue();
  const open = async (gameId: number) => {
    app.get(DomainStoreTypes.Game).openGame(gameId);
    await pass(kSecondInMillis);
    return titles();
  };
  expect(await open(5001)).toEqual([]);
  await begin();
  // The store asks only if a match is running and the player is on the gameboard.
  vi.spyOn(app.get(ServiceTypes.Navigation), 'isOnGameboard', 'get').mockReturnValue(true);
  // A no leaves the question open for the next game; a yes marks the session as given up, so game
  // 5003 opens unasked. That is also why 5002, requested twice, is shown once.
  for (const wantsToLeave of [false, true]) {
    expect(await open(5002)).toEqual(['Leave the match?']);
    void closeDialog(wantsToLeave);
    await pass(kSecondInMillis);
  }
  expect(await open(5003)).toEqual([]);
  expect(showGame.mock.calls).toEqual([[5001], [5002], [5003]]);
});
