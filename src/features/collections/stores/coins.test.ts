/*
 * Plays whole stretches of the game in memory, from sign-in to the dialog on top, and checks what
 * becomes of collection coins: earned by a goal, announced at home, or left over and exchanged.
 * Time moves only as far as the tests push it with `pass` and `skip`, so work is started first,
 * then time passes, and only then is the result read. `begin` signs a player in and hands out the
 * stores with a few readers, and each group adds its own helper on top. Server behaviour is
 * switched with `turn`, `disturb`, `mend` and a list of faults.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { pass, playInMemory, skip, turn } from '../../../../tools/test/playInMemory';
import { phone, signInWithCode } from '../../../../tools/test/player';
import { countOf, disturb, mend, play } from '../../../../tools/test/players';

phone.addFeatures('stickers', 'profile-frames', 'tile-sets', 'inbox');

/**
 * For Maya, the first is still running and the second has ended with 23 coins left, which is why
 * exchanges are tried on the second.
 */
const [kOrbit, kHarbour] = ['901', '903'];
/** The goal of the day that pays coins. It is reached. */
const kPaying = 2;

beforeEach(() => phone.reset());

/** They load when they show, which no clock of a test can wait for. */
const loadDialogs = () =>
  Promise.all([
    import('../exchange/exchangeDialogs'),
    import('../goals/CollectionCoinEarnedInlineNotification'),
    import('../overlays/showOverlays'),
    import('../tour/tourSteps'),
  ]);

/** Only Maya and some others can sign in through a network. */
async function playAs(name: string) {
  if (name === 'Maya') return play();
  const stores = await playInMemory();
  // Not awaited: the sign-in goes on while the next line lets ten seconds pass.
  void signInWithCode(stores, `${name.toLowerCase()}@lorimo.test`);
  await pass(10 * kSecondInMillis);
  return stores;
}

interface Drawn {
  /** Observers are wrapped. */
  readonly type: { readonly name?: string; readonly type?: { readonly name: string } };
  /**
   * Just the props that the tests look at.
   */
  readonly props: {
    readonly collection?: { readonly id: string };
    readonly unlockableItems?: readonly { readonly product_identifier: string }[];
  };
}

/**
 * The dialogs' modules are loaded before anything can ask for them, so that later a `pass` is
 * enough to bring a dialog up.
 */
async function begin(name = 'Maya') {
  const { app, ...rest } = await playAs(name);
  await loadDialogs();
  const store = app.get(DomainStoreTypes.Collections);
  const screens = app.get(ScreenStoreTypes.Collections);
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  const goTo = (route: 'Collections' | 'Gameboard' | 'Home') =>
    app.get(ServiceTypes.Navigation).setCurrentNavigationRoute(route);
  goTo('Home');
  return {
    ...rest,
    app,
    store,
    screens,
    dialogs,
    goTo,
    /** What the dialog on top draws, and of which collection. */
    shown: () => {
      // Calls the dialog's render function and reads the element it returns, without mounting
      // anything. With no dialog on screen the result is undefined.
      const top = dialogs.dialogsOnScreen.at(-1)?.render() as Drawn | undefined;
      // The order matters: `collection` comes after the spread and replaces the whole object with
      // its id, so tests can compare it with a string.
      return top && { ...top.props, name: top.type.name ?? top.type.type?.name, collection: top.props.collection?.id };
    },
    close: async (result?: unknown) => {
      // The result has to be set before the dialog goes, so that whoever waits for it finds the
      // answer. The second after that leaves room for a dialog that follows.
      dialogs.dialogsOnScreen.at(-1)?.setResult(result);
      dialogs.dialogsOnScreen.at(-1)?.forceDismiss();
      await pass(kSecondInMillis);
    },
    collection: (id: string) => store.getCollectionById(id)!,
    // Goes through the collection each time, so it gives the balance as the store sees it now,
    // which can differ from what the inventory holds.
    coinsOf: (id: string) => store.collectionCoinBalance(store.getCollectionById(id)?.collection_coins[0]),
  };
}

/** What has to wait for the server first. */
async function told<T>(promise: Promise<T>): Promise<T> {
  // The promise is already under way when it is passed in. Time has to move before it is awaited,
  // or the answer it waits for might not come.
  await pass(2 * kSecondInMillis);
  return promise;
}

describe('coins of a goal', () => {
  // Gets as far as the goal being ready to claim, and leaves the claim itself to `claimGoal`, so
  // that each test can set up its own obstacles in between.
  async function claim(name = 'Maya') {
    const game = await begin(name);
    turn('Goals', `${name}’s progress`, 'goals');
    await pass(5 * kSecondInMillis);
    const { GoalCoinFlight } = await import('../goals/GoalCoinFlight');
    const challenge = game.app
      .get(ScreenStoreTypes.PersonalGoals)
      .activePersonalChallenge(ChallengeType.PersonalDailyGoal)!;
    const flight = new GoalCoinFlight(challenge, challenge.progress[kPaying]!);
    const goals = game.app.get(DomainStoreTypes.PersonalGoals);
    return {
      ...game,
      // Claims the goal between handing over the image and updating the balance, then starts the
      // flight. The returned spy is called when the flight's promise settles, which lets a test
      // measure how long the row is held up. A null image stands for a row that has none to give.
      async claimGoal(image: object | null) {
        flight.takeImage(image as never);
        goals.claimPersonalGoalClaimables(goals.getGoalClaimables(challenge.id, kPaying));
        flight.updateCollectionCoinBalance();
        const end = vi.fn();
        void flight.sendCollectionCoinAnimationEvent().then(end);
        return end;
      },
    };
  }
  // Stands in for an image on screen and calls back at once with fixed numbers, so that measuring
  // costs no time.
  const image = { measure: (tell: (...place: number[]) => void) => tell(0, 0, 20, 20, 30, 300) };

  it('let the row go on once, and are offered for three things when they are there', async () => {
    const { app, claimGoal, close, coinsOf, collection, screens, shown } = await claim();
    // Without rewards there are no coins to announce, and the answer is undefined, not an empty
    // reward.
    expect(screens.collectionCoinRewardForGoal({ rewards: {} as never })).toBeUndefined();
    // Another notice stands in the way: nobody hears of the coins.
    const end = await claimGoal(image);
    // Together with the 200 ms below this brackets the wait: not over after 1900 ms, over by 2100
    // ms, and reported once.
    await pass(1900);
    expect(end).not.toHaveBeenCalled();
    await pass(200);
    expect(end).toHaveBeenCalledOnce();
    expect(app.get(ScreenStoreTypes.InlineNotification).currentNotification?.uniqueIdentifier).toBe(
      'CollectionCoinEarnedInlineNotification',
    );
    await pass(3 * kSecondInMillis);
    expect(coinsOf(kOrbit)).toBe(44);
    // The offer comes up by itself once the notice has had its time. The three items are compared
    // in order, so a change in sorting fails here as well.
    expect(shown()?.name).toBe('CollectionUnlockAvailableOverlay');
    const offered = shown()?.unlockableItems?.map(({ product_identifier }) => product_identifier);
    expect(offered).toEqual(['sticker_ooh', 'tileset_aurora', 'sticker_dream']);
    // Then they rest for a day, or until the player tries to unlock something.
    screens.setItemUnlockableDialogDisplayedTimestamp(Date.now());
    await close();
    // The timestamp set above is what silences the overlay, with the coins still there. After a
    // full day the same question gives true again, without any new coins.
    expect([screens.shouldShowUnlockOverlay(collection(kOrbit)), shown()]).toEqual([false, undefined]);
    await skip(kDayInMillis);
    expect(screens.shouldShowUnlockOverlay(collection(kOrbit))).toBe(true);
  });

  it('are introduced to a newcomer in place of the first offer, but not over a game or a link', async () => {
    const { app, claimGoal, goTo, shown } = await claim('Kofi');
    // Takes the first week's conditions as met, so that they do not decide the outcome here.
    vi.spyOn(app.get(DomainStoreTypes.Game).firstWeek, 'hasMet').mockReturnValue(true);
    const end = await claimGoal(null);
    goTo('Gameboard');
    await pass(kMinuteInMillis);
    // Even without an image the flight settles exactly once. A whole minute on the game board
    // brings no dialog.
    expect([end.mock.calls.length, shown()]).toEqual([1, undefined]);
    const hold = (isHeld: boolean) => app.get(ScreenStoreTypes.Popup).suppressPopups(isHeld, 'A link');
    // Held back before going home. The other way round, there would be a moment at home with
    // nothing in the way of the introduction.
    hold(true);
    goTo('Home');
    await pass(5 * kSecondInMillis);
    expect(shown()).toBeUndefined();
    // Letting go is enough: no new claim or navigation is needed for the waiting introduction to
    // appear.
    hold(false);
    await pass(3 * kSecondInMillis);
    expect(shown()).toMatchObject({ name: 'CollectionCoinIntroFTUE' });
  });
});

describe('home tells of collections', () => {
  it('of the one that ends tomorrow, and a week later of a new one, once', async () => {
    const { app, close, screens, shown } = await begin();
    // On the first day nothing is close enough to its end. The same player gets a reminder one day
    // later.
    expect(await told(screens.reminders.wantsReminder())).toBe(false);
    await skip(kDayInMillis);
    // Set up before the dialog opens, because the message goes to the inbox along with it and
    // would be missed otherwise.
    const push = vi.spyOn(app.get(DomainStoreTypes.Inbox), 'pushToInbox');
    // A look at a collection silences no reminder.
    expect(screens.reminders.collectionToRemind?.localizedCollectionName).toBe('Picnic');
    // Not awaited, since the test itself closes the dialog further down.
    void screens.showReminderDialog();
    await pass(kSecondInMillis);
    expect(shown()).toMatchObject({ name: 'CollectionReminderDialog', endingSoon: true });
    expect([...app.get(ScreenStoreTypes.Inbox).debugMessageList().keys()]).toContain('CollectionReminderDialog902');
    // It is not the newest one.
    expect(push.mock.lastCall?.[0].ctaDeeplink).toMatch(/qv_collection_id=902$/);
    await close();
    // Having been shown once, the reminder for 902 does not come back.
    expect(screens.reminders.shouldShowReminderDialog).toBe(false);
    await skip(7 * kDayInMillis);
    // A phone that has slept looks at its clock again.
    await pass(kMinuteInMillis);
    void screens.showReminderDialog();
    await pass(kSecondInMillis);
    // Coins that are left somewhere else come first.
    expect(shown()).toMatchObject({ name: 'CollectionExcessTokensDialog', collection: kHarbour });
    await close();
    // No second call was made: closing the exchange dialog lets the same `showReminderDialog` go
    // on to the reminder for 905.
    expect(shown()).toMatchObject({ name: 'CollectionReminderDialog', endingSoon: false, collection: '905' });
    await close();
    await skip(7 * kDayInMillis);
    await pass(kMinuteInMillis);
    // Another week on, both reminders are used up and nothing is left to tell.
    expect(screens.reminders.collectionToRemind).toBeNull();
  });

  it('introduces them to those who have never unlocked anything, once and not on their first day', async () => {
    const kofi = await begin('Kofi');
    const { close, collection, goTo, screens, shown, store } = kofi;
    // The two are checked as a pair: a player who is due an introduction gets no reminder, so the
    // dialogs do not compete.
    expect([await told(screens.tour.wantsIntroduction()), screens.reminders.shouldShowReminderDialog]).toEqual([
      true,
      false,
    ]);
    void screens.tour.showMainIntroFTUEIfNeeded();
    await pass(kSecondInMillis);
    expect(shown()).toMatchObject({ name: 'CollectionsIntroFTUE', collection: kOrbit });
    // Marked by hand, as nothing is mounted here that could do it. The reminder stays off
    // afterwards too.
    screens.markSeen('hasSeenMainIntroFTUE');
    await close();
    expect([await told(screens.tour.wantsIntroduction()), screens.reminders.shouldShowReminderDialog]).toEqual([
      false,
      false,
    ]);
    // On the collection's own screen the tooltips follow, for whoever is still there.
    const view = { current: null };
    // The views are empty refs, so the tour has to cope without places to point at. Only the
    // scrolling is observed.
    const places = { capstone: view, items: view, wallet: view, scrollToItems: vi.fn() };
    goTo('Collections');
    void screens.tour.showFTUEDialogsIfNeeded(collection(kOrbit), places);
    await pass(kSecondInMillis);
    // Leaves after one second, before the first tooltip is up. The call in progress must then show
    // nothing, and the next visit has to start the tour again.
    goTo('Home');
    await pass(kSecondInMillis);
    expect(shown()).toBeUndefined();
    goTo('Collections');
    void screens.tour.showFTUEDialogsIfNeeded(collection(kOrbit), places);
    await pass(2 * kSecondInMillis);
    expect(shown()).toMatchObject({ name: 'CollectionsLobbyCapstoneToolTipFTUE' });
    await close('go on');
    // Going on from the first tooltip scrolls once to the items and then shows the second.
    expect([places.scrollToItems.mock.calls.length, shown()]).toMatchObject([
      1,
      { name: 'CollectionsLobbyItemToolTipFTUE' },
    ]);
    // It ends meanwhile: the tour does, too.
    store.debugSetCollectionActive(collection(kOrbit), false);
    // The answer is the same as before, but the collection is no longer active, so no further
    // tooltip comes and the tour is not offered again.
    await close('go on');
    expect([shown(), screens.tour.shouldShowTooltipFTUE]).toEqual([undefined, false]);
  });
});

describe('coins that are left', () => {
  // Counts requests that reached for this route, so a test can tell one attempt from a silent
  // repeat.
  const exchanges = () => countOf('POST hubix/collections/exchange');

  async function left() {
    const game = await begin();
    const harbour = game.collection(kHarbour);
    const offers = () => game.store.getExcessTokenRewards(harbour);
    const exchange = async () => {
      // Keeps three outcomes apart: the reward when it worked, null when the server refused, and
      // 'unknown' when the promise was rejected. The catch is attached at once, so a rejection
      // during the minute that passes is already handled.
      const answer = game.store.exchangeTokens(harbour, offers()[0]!).catch(() => 'unknown');
      await pass(kMinuteInMillis);
      return answer;
    };
    return { ...game, harbour, offers, exchange };
  }
  // Matches the first offer, one 'hindsight', which is the one that `exchange` picks.
  const hindsight = { coin_products: [{ product_identifier: 'hindsight_product', quantity: 1 }] };

  it('are exchanged once, however often the player presses and whatever becomes of the answer', async () => {
    const { coinsOf, exchange, harbour, offers, screens } = await left();
    expect([coinsOf(kHarbour), screens.leftovers.canExchangeExcessTokens(harbour)]).toEqual([23, true]);
    expect(offers().map(({ quantity, rewardType }) => [rewardType, quantity])).toEqual([
      ['hindsight', 1],
      ['paint', 4],
      ['wordfinder', 1],
      ['coins', 40],
    ]);
    turn('Collections', 'What is unlocked', 'is given, but never confirmed');
    // Both calls start before any time passes, like two quick presses. Each gets the same reward,
    // and the balance goes from 23 to 0 once.
    expect(await Promise.all([exchange(), exchange()])).toMatchObject([hindsight, hindsight]);
    expect([coinsOf(kHarbour), screens.leftovers.canExchangeExcessTokens(harbour)]).toEqual([0, false]);
  });

  it('are exchanged also where the answer was lost and the repeat is refused', async () => {
    const { coinsOf, exchange } = await left();
    const route = 'POST hubix/collections/exchange';
    // Used up in order: the first request is carried out but its answer is lost, and the repeat
    // gets a 400. The player must still end up with the reward and 0 coins.
    phone.server.world.faults.push({ route, status: 0, isDone: true, times: 1 }, { route, status: 400, times: 1 });
    expect([await exchange(), coinsOf(kHarbour)]).toMatchObject([hindsight, 0]);
  });

  it('stay where the server refuses, or nobody hears it', async () => {
    const { coinsOf, exchange, collection, store } = await left();
    turn('Collections', 'What is unlocked', 'is refused');
    // A clear refusal gives null after a single request, so it is not tried again, and all 23
    // coins stay.
    expect([await exchange(), exchanges(), coinsOf(kHarbour)]).toEqual([null, 1, 23]);
    disturb('POST hubix/collections/exchange', 0);
    // With the route cut off, the outcome is 'unknown' and not null, and the coins are not taken
    // on a guess.
    expect([await exchange(), coinsOf(kHarbour)]).toEqual(['unknown', 23]);
    mend();
    turn('Collections', 'What is unlocked', 'is given');
    // The server alone knows what has ended, and what it is worth.
    const answer = store.exchangeTokens(collection(kOrbit), store.getExcessTokenRewards(collection(kOrbit))[0]!);
    await pass(kMinuteInMillis);
    // Orbit is still running, so the exchange is refused even though the server grants others, and
    // its 34 coins stay.
    expect([await answer, coinsOf(kOrbit)]).toEqual([null, 34]);
  });

  it('are gone once they are given up, though the server hears of it later', async () => {
    const { app, coinsOf, harbour, screens, store } = await left();
    // Reads the inventory directly, past the collection store, to show where the two disagree.
    const held = () => app.get(DomainStoreTypes.Economy).inventoryItemMap.get('collection_coin_harbour')?.uses ?? 0;
    disturb('POST hubix/collections/expire', 0);
    void store.expireTokens(kHarbour);
    await pass(kMinuteInMillis);
    // While the server cannot be reached, the inventory still has 23, but the store already
    // reports 0 and offers no exchange.
    expect([held(), coinsOf(kHarbour), screens.leftovers.canExchangeExcessTokens(harbour)]).toEqual([23, 0, false]);
    mend();
    await pass(5 * kMinuteInMillis);
    // Once the route works again, the expiry gets through without a new call, and the inventory
    // drops to 0 as well.
    expect([held(), coinsOf(kHarbour)]).toEqual([0, 0]);
  });
});
