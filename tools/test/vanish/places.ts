/** Screens and dialogs that show something which may go. */
import { act, fireEvent } from '@testing-library/react';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import type { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { pass } from '../playInMemory';
import type { TestApp } from '../TestPhone';
import { screens } from '../unkind/stops';
import { leadClub } from './ways';
import { nameOf, whatShows } from '../whatShows';

/**
 * The `open` of a plain screen only navigates and lets no time pass; that of a dialog has already
 * waited for its button and for itself.
 */
export interface Place {
  readonly name: string;
  readonly open: (app: TestApp) => unknown;
  /** What the server has to know before the app starts. */
  readonly before?: (() => unknown) | undefined;
  /**
   * Left out, it counts as a screen, and pairs.ts then crosses the place with more ways.
   */
  readonly isDialog?: boolean;
}

/** In milliseconds. */
const [kUntilShown, kUntilGone] = [3000, 400];
/**
 * Ends the closing when dialogs keep coming: nine rounds of 400 ms are 3.6 seconds at most.
 */
const kMostDialogs = 9;

/** Draws what comes of it. Steps never lie within each other. */
export const step = (run: () => unknown): Promise<void> =>
  act(async () => {
    // Awaited within `act`, so that what changes after a promise is drawn too. A caller that
    // writes `void` gives up this wait.
    await run();
  });

/** One dialog may follow another. */
export async function closeDialogs(app: TestApp): Promise<void> {
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  // The first round runs even when no dialog is reported. After the ninth the loop ends, whether
  // or not one still shows.
  for (let count = 0; count < kMostDialogs && (count === 0 || dialogs.isShowingDialog); count += 1) {
    await step(() => void dialogs.dismissAll());
    await step(() => pass(kUntilGone));
  }
}

export async function press(button: RegExp): Promise<void> {
  const { buttons } = whatShows();
  // The first match wins, so a pattern has to single out its button. It must not carry the `g`
  // flag: `test` would then go on from the end of its last match when the place is opened again.
  const found = buttons.find(each => button.test(nameOf(each)));
  if (!found) throw new Error(`No button ${button} among ${buttons.map(nameOf).join(', ')}`);
  await step(() => void fireEvent.click(found));
}

type Params = object | ((app: TestApp) => object);
const screen = (routeName: NavigationRouteName, params?: Params, before?: () => unknown): Place => ({
  name: routeName,
  before,
  open: app =>
    step(() => {
      // A function is called only on opening, since what it reads, such as the current club, is in
      // the stores of the running app.
      const own = typeof params === 'function' ? params(app) : params;
      // The cast turns off the check of parameters against the route, so wrong ones still compile.
      return app.get(ServiceTypes.Navigation).navigate({ routeName, params: own } as never);
    }),
});
const usual = (name: string, before?: () => unknown): Place => {
  // Takes over only how the stop opens; its `isThere` is not asked. A name that stops.ts does not
  // list throws as soon as this module loads, because the lists below are built then.
  const { open } = screens.find(each => each.name === name)!;
  return { name, before, open: app => step(() => open(app)) };
};
const over = (below: Place, place: Place): Place => ({
  ...place,
  // Not wrapped in a step, because both places take steps of their own. `before` comes from the
  // upper place alone, unlike in `dialog`, which keeps that of the screen below. Nested, it builds
  // a pile: the board, three seconds, the chat, three seconds, then the top screen.
  async open(app) {
    await below.open(app);
    await step(() => pass(kUntilShown));
    await place.open(app);
  },
});
/** One that a button of a screen opens. */
const dialog = (name: string, below: Place, button: RegExp): Place => ({
  ...below,
  name: `${name} (dialog)`,
  isDialog: true,
  async open(app) {
    await below.open(app);
    await step(() => pass(kUntilShown));
    // Has to come before the press: it clears dialogs that came by themselves, and later it would
    // close the wanted one as well.
    await closeDialogs(app);
    await press(button);
    await step(() => pass(kUntilShown / 2));
  },
});

const kTomas = 105;
/** Maya's with Tomás. */
export const kGame = 5004;
/**
 * A number for the ways, but the route of the preview gets it as text.
 */
export const kOtherClub = 703;

const board: Place = {
  name: 'Gameboard',
  // Imported on opening, since the app gets modules of its own at each start and an import at the
  // top could hold the board of another one.
  open: () => step(async () => (await import('@simulator/native/gameboard/theBoard')).gameboard.open(kGame)),
};
const chat = screen('Conversation', { userId: kTomas, gameId: kGame });
const safety = screen('PlayerSafety', { userId: kTomas });
const profile = screen('PlayerProfile', { userId: kTomas });
const home = usual('GameList');

const minigame: Place = {
  name: 'MinigameEventsGame',
  async open(app) {
    // Needs at least one event in the store; with none, the next step throws and the place does
    // not open.
    const [minigameEvent] = app.get(DomainStoreTypes.MinigameEvents).minigameEvents;
    const boards = app.get(DomainStoreTypes.MinigameEventsGame);
    // The answer is not awaited here. The three seconds that follow give it time to arrive before
    // the modal opens with the same event.
    await step(() => void boards.fetchBoardForMinigameEventId(minigameEvent!.challengeId));
    await step(() => pass(kUntilShown));
    const params = { minigameEvent, sourceOfEntry: 'hud' };
    await step(() => app.get(ServiceTypes.Navigation).showModal('MinigameEventsGame', params));
  },
};

export const ofGame: readonly Place[] = [
  chat,
  board,
  over(board, screen('GameboardDictionary')),
  over(board, screen('GameboardWordList', { gameId: kGame })),
];
/**
 * The pile over the board gets a name of its own, as `over` would call it `PlayerSafety` like the
 * plain screen, and their pairs could not be told apart.
 */
export const ofPlayer: readonly Place[] = [
  profile,
  safety,
  screen('BadgeCase', { userId: kTomas }),
  screen('ReportAbuse', { username: 'Tomás' }),
  { ...over(board, over(chat, safety)), name: 'PlayerSafety over the board' },
  dialog('PlayerCard', usual('Leaderboard'), /Tomás/),
  dialog('PlayerOptions', profile, /^More about/),
  dialog('Streak', screen('PlayerProfile', { userId: 102 }), /days in a row/),
  dialog('ProfilePicture', profile, /^Tomás$/),
];
export const ofAmina: readonly Place[] = [dialog('NewGameWith', usual('AllFriends'), /^Amina.*ago/)];
/**
 * `usual` is wrapped in a function because `map` would otherwise pass the index as `before`. The
 * edit screen and the shield dialog need `leadClub` in this group too.
 */
export const ofClub: readonly Place[] = [
  ...['Guilds', 'GuildsInfo', 'GuildsDailyPuzzle', 'GuildLeagueRewards', 'GuildTrophySources'].map(name => usual(name)),
  screen('GuildsInvite'),
  screen('GuildsEdit', undefined, leadClub),
  screen('GuildsReport', app => ({ guild: app.get(DomainStoreTypes.Guilds).currentGuild })),
  dialog('ClubMember', usual('GuildsInfo'), /Bea L/),
  dialog('ClubSettings', usual('GuildsInfo'), /^Club settings/),
  dialog('ClubShield', screen('GuildsEdit', undefined, leadClub), /^Choose/),
  dialog('LeagueReward', usual('GuildLeagueRewards'), /Platinum I,/),
];
/**
 * The names repeat those of `ofClub`, so only the way tells such pairs apart.
 */
export const ofLeader: readonly Place[] = [
  screen('GuildsEdit', undefined, leadClub),
  screen('GuildsInvite', undefined, leadClub),
  usual('GuildsInfo', leadClub),
  dialog('ClubSettings', usual('GuildsInfo', leadClub), /^Club settings/),
  dialog('ClubMember', usual('GuildsInfo', leadClub), /Bea L/),
  dialog('ClubShield', screen('GuildsEdit', undefined, leadClub), /^Choose/),
];
const preview = screen('GuildPreview', { guildId: String(kOtherClub) });
export const ofOtherClub: readonly Place[] = [
  preview,
  dialog('JoinClub', preview, /^Join the club/),
  dialog('OtherClubSettings', preview, /^Club settings/),
];
/**
 * Patterns fix just the start of most labels, so what follows may change: `^Tickets:` fits any
 * count.
 */
export const ofEvent: readonly Place[] = [
  ...['SoloChallengeLadder', 'QuickPlayEvents', 'QuickPlayEventsLeaderboard', 'InGameEvents', 'Leaderboard'].map(name =>
    usual(name),
  ),
  ...['MinigameEventsLanding', 'GuildsDailyPuzzle', 'Collections'].map(name => usual(name)),
  minigame,
  screen('DooberEvent'),
  dialog('FlashEvent', home, /^Z day/),
  dialog('WordWheel', home, /^Word wheel/),
  dialog('MinigameStart', home, /^Shore Pairs/),
  dialog('QuickPlay', home, /^Short games/),
  dialog('QuickPlayTickets', usual('QuickPlayEvents'), /^Get tickets/),
  dialog('LadderTickets', usual('SoloChallengeLadder'), /^Tickets:/),
  dialog('LadderBox', usual('SoloChallengeLadder'), /^Bronze box/),
  dialog('CollectionItem', usual('Collections'), /^Aurora/),
  dialog('CollectionCoins', usual('Collections'), /^Get more/),
];
/**
 * Also in `ofEvent` and `ofAccount`, so this screen meets those ways as well.
 */
export const ofCollection: readonly Place[] = [usual('Collections')];
export const ofSeason: readonly Place[] = [usual('TabbedPersonalGoalsSeasonPassScreen'), screen('PersonalGoalsScreen')];
/**
 * `Inventory` is the name of a stop and no route: it opens `TabbedProfile` at its inventory tab.
 */
export const ofGoods: readonly Place[] = [
  ...['CustomTiles', 'Stickers', 'ProfileFrames', 'Inventory'].map(name => usual(name)),
  dialog('TileStyle', usual('Inventory'), /^Candy/),
  dialog('CustomTile', usual('CustomTiles'), /^Frost/),
];
export const ofSales: readonly Place[] = [
  ...['Store', 'SecondaryStore'].map(name => usual(name)),
  dialog('InboxOffer', usual('Inbox'), /^Five word finders/),
  dialog('Purchase', usual('Store'), /^300 coins/),
];
/**
 * Places are shared freely between groups, since they keep no state: each `open` gets the app
 * anew.
 */
export const ofAccount: readonly Place[] = [home, chat, board, profile, usual('GuildsInfo'), usual('Collections')];
/** Nothing of theirs goes, but what befalls all. */
export const others: readonly Place[] = [
  ...['AchievementList', 'AllFriends', 'BlockList', 'CreateGame', 'EditProfile', 'EnabledLanguage', 'GameList'].map(
    name => usual(name),
  ),
  ...['Inbox', 'InviteFriends', 'PersonalSettings', 'Settings', 'Social', 'TabbedProfile'].map(name => usual(name)),
  { ...dialog('', home, /^The sea sends/), name: 'CommsChannel', isDialog: false },
  ...(['CustomTilesInfo', 'GlobalChatSettings', 'ProfileFramesInfo', 'ReferralInfo'] as const).map(name =>
    screen(name),
  ),
];
