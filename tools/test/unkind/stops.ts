/** Everything that a run of the app looks at. */
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { RNDialogName } from '@/features/board/dialogs/RNDialogName';
import type { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { PopupSurfacingEvent } from '@/ui/popups/PopupSurfacingEvent';
import type { TestApp } from '../TestPhone';

export interface Stop {
  readonly name: string;
  readonly open: (app: TestApp) => unknown;
  /** There is no way back from a tab. */
  readonly isTab?: boolean;
  readonly isDialog?: boolean;
  /** Whether players can get there. */
  readonly isThere?: (app: TestApp) => boolean;
}

/** One of Maya's games. */
const kGameId = 5001;

type Parameters = object | ((app: TestApp) => object | undefined);

const screen = (routeName: NavigationRouteName, parameters?: Parameters): Stop => ({
  name: routeName,
  open: app => {
    const params = typeof parameters === 'function' ? parameters(app) : parameters;
    return app.get(ServiceTypes.Navigation).navigate({ routeName, params } as never);
  },
});
/** Led to by the player's own club. */
const ofClub = (routeName: NavigationRouteName): Stop => ({
  ...screen(routeName),
  isThere: app => app.get(DomainStoreTypes.Guilds).hasCurrentGuild,
});
const tab = (routeName: NavigationRouteName): Stop => ({ ...screen(routeName), isTab: true });

function firstCollection(app: TestApp): object | undefined {
  const [collection] = app.get(DomainStoreTypes.Collections).collectionsToDisplay;
  return collection && app.get(ScreenStoreTypes.Collections).collectionNavigationHeaderConfig(collection);
}

function firstMinigame(app: TestApp): object | undefined {
  const [minigameEvent] = app.get(DomainStoreTypes.MinigameEvents).minigameEvents;
  return minigameEvent && { minigameEvent, sourceOfEntry: 'hud' };
}

export const screens: readonly Stop[] = [
  tab('Guilds'),
  tab('InGameEvents'),
  tab('Leaderboard'),
  tab('Social'),
  tab('Store'),
  tab('GameList'),
  screen('AchievementList'),
  screen('AllFriends'),
  screen('BadgeCase', { userId: 101 }),
  screen('BlockList'),
  { ...screen('Collections', firstCollection), isThere: app => firstCollection(app) !== undefined },
  screen('Conversation', { userId: 101, gameId: kGameId }),
  screen('CreateGame'),
  screen('CustomTiles'),
  screen('EditProfile'),
  screen('EnabledLanguage'),
  ofClub('GuildLeagueRewards'),
  screen('GuildPreview', { guildId: '703' }),
  {
    ...ofClub('GuildsDailyPuzzle'),
    open: app => app.get(ScreenStoreTypes.GuildsDailyPuzzle).navigateToPuzzle(),
  },
  ofClub('GuildsInfo'),
  ofClub('GuildTrophySources'),
  screen('Inbox'),
  screen('InviteFriends'),
  { ...screen('MinigameEventsLanding', firstMinigame), isThere: app => firstMinigame(app) !== undefined },
  screen('PersonalSettings'),
  screen('PlayerProfile', { userId: 102 }),
  screen('ProfileFrames'),
  screen('QuickPlayEvents'),
  screen('QuickPlayEventsLeaderboard'),
  screen('SecondaryStore'),
  // With any parameters the whole list is drawn, not only what fits on a screen that tests do not have.
  screen('Settings', {}),
  screen('SoloChallengeLadder'),
  screen('Stickers'),
  screen('TabbedPersonalGoalsSeasonPassScreen'),
  screen('TabbedProfile'),
  { ...screen('TabbedProfile', { initialTab: 'inventory' }), name: 'Inventory' },
];

/** Dialogs that come by themselves, whether it is their time or not. */
export async function popups(app: TestApp): Promise<readonly Stop[]> {
  const { popupContents } = await import('@/ui/popups/first-use/popupContents');
  const store = app.get(ScreenStoreTypes.ScheduledPopup);
  const scheduled = Object.values(PopupSurfacingEvent).flatMap(event => store.getRegisteredPopupsForEvent(event));
  const shows = new Map<string, () => unknown>(scheduled.map(({ key, show }) => [key, show]));
  for (const [key, { show }] of popupContents.all()) shows.set(key, show);
  return [...shows].map(([name, show]) => ({ name: `popup ${name}`, open: show, isDialog: true }));
}

/** What the board hands to the dialogs that it asks for. */
const boardProps = {
  gameId: kGameId,
  userId: 105,
  word1: 'STONE',
  word2: 'TEN',
  title: 'Well played',
  subtitle: 'A fine word',
  message: 'Go on?',
  buttonText: 'Yes',
  secondaryButtonText: 'No',
  numTiles: 3,
  pointsPerTile: 5,
  goalIndex: 1,
  goalId: 1,
  endOfGameType: 'win',
  energyType: 'solo',
  flow: 'compose',
  sourceType: 'word',
};

/** The board with a game on it, and every dialog that it can ask for. */
export const board: readonly Stop[] = [
  {
    name: 'board',
    async open() {
      const { gameboard } = await import('@simulator/native/gameboard/theBoard');
      gameboard.open(kGameId);
    },
  },
  ...Object.values(RNDialogName).map(name => ({
    name: `board ${name}`,
    isDialog: true,
    async open() {
      const { openDialog } = await import('@simulator/native/gameboard/script');
      void openDialog(name, boardProps);
    },
  })),
];
