/*
 * Plays the inbox through against a simulated server: which messages arrive and in what order,
 * what is remembered as seen or hidden, and what the button of a message does. `play` launches the
 * app for a player and adds shortcuts to the inbox stores. `send` lets the server send a message,
 * and time moves only as `pass` and `skip` move it. Several tests kill the app or reinstall it to
 * tell what the phone keeps from what the server keeps.
 */
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis, kWeekInMillis } from '@/core/time/TimeConstants';
import { controls } from '@simulator/server/control';
import { phone } from '../../../tools/test/player';
import { killApp, pass, skip, turn } from '../../../tools/test/playInMemory';
import { disturb, mend, play as playGame } from '../../../tools/test/players';

// Nobody draws them here, and what they are drawn with does not load without a screen.
vi.mock('../economy/dialogs/InsufficientCoinsDialog', () => ({ InsufficientCoinsDialog: () => null }));
// Vitest lifts these mocks above the imports, so they hold before the app's modules load.
vi.mock('../store/dialogs/PurchaseRewardDialog', () => ({ PurchaseRewardDialog: () => null }));

// Has to come before the first launch, since the tests rely on what these features bring.
phone.addFeatures('comms', 'dictionary', 'events');
afterAll(phone.server.close);
beforeEach(() => phone.reset());

/**
 * Each launch has its own stores. After `killApp`, use what the new call returns and not the
 * earlier objects.
 */
async function play(name = 'Maya') {
  const stores = await playGame(name);
  const { app } = stores;
  const inbox = app.get(ScreenStoreTypes.Inbox);
  return {
    ...stores,
    inbox,
    inboxStore: app.get(DomainStoreTypes.Inbox),
    /** Those that the makers have sent. */
    titles: () => inbox.sortedMessages.filter(({ convMsgId }) => convMsgId).map(({ title }) => title),
    // The `!` hides a missing message from the compiler: a mistyped title gives undefined.
    messageNamed: (title: string) => inbox.sortedMessages.find(message => message.title === title)!,
  };
}

/**
 * In the order in which the inbox shows them, since the tests compare the whole list.
 */
const stored = [
  'A present from Otto',
  'Keep the fire going',
  'Five word finders',
  'Your tiles can wear waves',
  'The first hundred',
  'Winter is over',
];

const send = async (name: string) => {
  turn('Inbox', name, null);
  await pass(kSecondInMillis);
};

describe('messages', () => {
  it('come from the makers alone, and only those that this app can show', async () => {
    const { inbox, inboxStore, titles } = await play();
    expect(titles()).toEqual(stored);
    // None of the three may change the list, each for a different reason.
    for (const name of ['From a stranger', 'Cannot be read', 'For a newer app']) await send(name);
    expect(titles()).toEqual(stored);
    await send('To everybody');
    // The new message shares its title with a stored one, so the title now stands twice, first at
    // the top.
    expect(titles()).toEqual(['Your tiles can wear waves', ...stored]);
    // The debug list still has an entry for a message that is held back, and the entry names the
    // condition.
    expect(inbox.debugMessageList().get('tomorrow')).toContain('minAppVersion');
    expect([...inboxStore.messages.keys()]).not.toContain('sent_1');
  });

  it('welcome newcomers, who find no older news', async () => {
    const { titles } = await play('Hana');
    // The stored messages are older than this player's account and stay away, while one sent
    // afterwards arrives.
    expect(titles()).toEqual(['Welcome to the table!']);
    await send('To everybody');
    expect(titles()).toContain('Your tiles can wear waves');
  });

  it('begin and end by themselves', async () => {
    const { titles } = await play();
    await send('Ends in a minute');
    await send('Begins in a minute');
    expect(titles().filter(title => title === 'Keep the fire going')).toHaveLength(2);
    await pass(kMinuteInMillis + 3 * kSecondInMillis);
    // Still two, but not the same two: one message has ended and another has begun in the
    // meantime.
    expect(titles().filter(title => title === 'Keep the fire going')).toHaveLength(2);
    // A day later the remaining ones have ended too, and no message with this title may be left.
    await skip(kDayInMillis + kMinuteInMillis);
    await pass(kMinuteInMillis);
    expect(titles()).not.toContain('Keep the fire going');
  });

  it('come once the line is back', async () => {
    disturb('POST conversations/get', 503);
    const { inboxStore, titles } = await play();
    // An empty list alone could also mean that there are no messages. `messagesUpdated` tells that
    // the fetch has not succeeded.
    expect([titles(), inboxStore.messagesUpdated]).toEqual([[], false]);
    mend();
    // Nothing asks for the messages here: the app has to try again by itself within the minute.
    await pass(kMinuteInMillis);
    expect([titles(), inboxStore.messagesUpdated]).toEqual([stored, true]);
  });

  it('that features write stand in the same order on all devices, whenever each has written them', async () => {
    const { inbox, inboxStore } = await play();
    // `setHours` returns the timestamp, here one or two minutes past midnight today, as if devices
    // had written at different times.
    const write = (id: string, minute: number) =>
      inboxStore.pushToInbox({ id, title: { en: id }, startTimestamp: new Date().setHours(0, minute) });
    const order = () => inbox.sortedMessages.map(({ id }) => id);
    write('Season', 1);
    write('Ladder', 2);
    const before = order();
    expect(before.indexOf('Ladder')).toBeLessThan(before.indexOf('Season'));
    // Written again with a later start than Ladder, Season must still keep its place.
    write('Season', 3);
    expect(order()).toEqual(before);
  });

  it('that features write replace older ones, stay until they end, and are new again with the next season', async () => {
    // Takes the game as an argument because the test launches three times, and each launch has its
    // own store.
    const write = (game: Awaited<ReturnType<typeof play>>, title: string) =>
      game.inboxStore.pushToInbox({
        id: 'Season',
        title: { en: title },
        startTimestamp: Date.now(),
        endTimestamp: Date.now() + kDayInMillis,
      });
    const first = await play();
    write(first, 'One');
    // The same id, so this replaces the first message and does not stand beside it.
    write(first, 'Two');
    first.inbox.markMessageAsHidden('Season');
    // Gives the stores time to save before the app is killed.
    await pass(kSecondInMillis);
    killApp();
    const second = await play();
    expect(second.inboxStore.messages.get('Season')?.title).toBe('Two');
    expect(second.inbox.cellsHidden.has('Season')).toBe(true);
    killApp();
    // A week is well past the end of the message, which was one day after it was written.
    vi.setSystemTime(Date.now() + kWeekInMillis);
    const third = await play();
    expect(third.inboxStore.messages.has('Season')).toBe(false);
    write(third, 'Three');
    // `messageNamed` searches only what the inbox shows, so the earlier hiding of this id must
    // have been forgotten.
    expect(third.messageNamed('Three')).toBeDefined();
  });
});

describe('what the player has seen', () => {
  it('counts until it is marked, is the same on all devices, and belongs to one player', async () => {
    const game = await play();
    const { inbox } = game;
    const before = inbox.messagesBadgeCount;
    expect([before >= stored.length, inbox.featuredSectionsToRender[0]?.section]).toEqual([true, 'WOTD']);
    inbox.markMessageAsSeen('present', 1);
    // A second mark changes nothing: the badge falls by one only, and the first expiry, 1, stays.
    inbox.markMessageAsSeen('present', Number.MAX_SAFE_INTEGER);
    expect([inbox.messagesBadgeCount, inbox.cellsSeen.get('present')]).toEqual([before - 1, 1]);
    inbox.markMessageAsSeen('fire');
    inbox.markMessageAsHidden('waves');
    // Ids of promotions are told from the other sections by the bar in them.
    const promotion = inbox.featuredSectionsToRender
      .map(each => inbox.idForFeaturedSection(each))
      .find(id => id.includes('|'))!;
    inbox.markMessageAsSeen(promotion);
    // Lets the marks reach the server, the only place from which they can return after the
    // reinstall.
    await pass(10 * kSecondInMillis);

    killApp();
    await phone.reinstall();
    // The makers' promotions come last.
    controls['PUT faults']!({ body: { route: 'POST optimize/assignments', delay: 5 * kSecondInMillis } });
    const other = await play();
    // Longer than the delay of five seconds, so the promotions have arrived. Their marks must not
    // have been dropped while they were absent.
    await pass(10 * kSecondInMillis);
    expect(other.inbox.cellsSeen.has(promotion)).toBe(true);
    expect([other.inbox.cellsSeen.has('fire'), other.titles().includes('Your tiles can wear waves')]).toEqual([
      true,
      false,
    ]);
    // It has run out.
    expect(other.inbox.cellsSeen.has('present')).toBe(false);

    // Not awaited, here and at the sign-in: both need the time that `pass` moves on.
    void other.loginStore.attemptLogout();
    await pass(5 * kSecondInMillis);
    void other.signIn('Greta');
    await pass(10 * kSecondInMillis);
    expect(other.titles()).toEqual(['Five word finders', 'Your tiles can wear waves']);
    // Marks of the previous player on this phone must not carry over to the next.
    expect(other.inbox.cellsSeen.size).toBe(0);
  });
});

describe('the button', () => {
  it('claims: the message goes with its gift, and also where there is none any more', async () => {
    const { app, inbox, messageNamed, titles } = await play();
    const { GrantResult, kIncentivizedDeepLinkGrantEvent } = await import('@/features/rewards');
    // The link is caught here and no gift is claimed, so the test can send the results itself
    // below.
    const claim = vi.spyOn(app.get(ScreenStoreTypes.DeepLink), 'handleParameters').mockResolvedValue();
    const present = messageNamed('A present from Otto');
    await inbox.handleCTA(present);
    expect(claim.mock.lastCall?.[0]).toMatchObject({
      qv_grant_id: 'gift_ottos_birthday',
      qv_inbox_message_id: 'present',
    });
    // A lost connection leaves the message for another try, while a gift already claimed takes it
    // away. The order matters, since the second case removes the message.
    for (const [reason, isThere] of [
      ['connection_error', true],
      ['claimed', false],
    ] as const) {
      const result = new GrantResult(null, { message: '', reason });
      // Ties the result to its message, which is how the inbox knows the one to remove.
      result.setInboxMessageId('present');
      app.get(ServiceTypes.EventEmitter).emit(kIncentivizedDeepLinkGrantEvent, result);
      expect(titles().includes(present.title)).toBe(isThere);
    }
  });

  it('sells once, and opens the coin store where coins are missing', async () => {
    const { app, inbox, messageNamed, titles } = await play();
    const store = app.get(ScreenStoreTypes.Store);
    const [openCoins, confirm] = [vi.spyOn(store, 'showDefaultMinistore'), vi.spyOn(store, 'confirmPurchaseWithCoins')];
    openCoins.mockReturnValue(undefined as never);
    // Stands for a player who agrees to the purchase.
    confirm.mockResolvedValue(true);
    const sale = messageNamed('Five word finders');
    // The handler is not awaited. Three seconds give the purchase time to go through.
    const press = async () => {
      void inbox.handleCTA(sale);
      await pass(3 * kSecondInMillis);
    };
    turn('Economy', 'Coins of', { name: 'Maya', fields: { Coins: 20 } });
    await pass(kSecondInMillis);
    await press();
    // With 20 coins the coin store opens once, and the offer stays in the inbox.
    expect([openCoins.mock.calls.length, titles().includes(sale.title)]).toEqual([1, true]);
    turn('Economy', 'Coins of', { name: 'Maya', fields: { Coins: 500 } });
    await pass(kSecondInMillis);
    await press();
    // 500 coins less a price of 180 leave 320, and the sold offer is gone.
    expect([app.get(DomainStoreTypes.Economy).coinBalance, titles().includes(sale.title)]).toEqual([320, false]);
  });

  it('opens web pages only', async () => {
    const { inbox, inboxStore, messageNamed } = await play();
    const { Linking } = await import('react-native');
    const open = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
    for (const [title, ctaDeeplink] of Object.entries({ page: 'https://elsewhere.example/', call: 'tel:123' })) {
      // Begins one millisecond ago, so that the message already stands when it is looked up.
      inboxStore.pushToInbox({ id: title, title: { en: title }, ctaDeeplink, startTimestamp: Date.now() - 1 });
      await inbox.handleCTA(messageNamed(title));
    }
    // Compares all calls, so it also shows that the telephone link was not opened.
    expect(open.mock.calls).toEqual([['https://elsewhere.example/']]);
  });
});
