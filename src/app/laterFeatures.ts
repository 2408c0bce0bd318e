/*
 * Lists the features that load after the first screen, each as a function that fetches a module
 * and hands over its register function. `loadersOf` turns the named lines into a plain array in
 * the same order, and the names serve to pick the right export. Nothing is registered here:
 * whoever awaits a loader receives the function and has yet to call it. The place texts are the
 * exception, as they are imported at once for their effect.
 */
import '@/core/text/places/placeTexts';

type Register = () => void;
/**
 * Ties each key to its own module: the module behind `registerAds` must export a function called
 * `registerAds`. A misspelt name, or a path to the wrong module, therefore fails to compile, which
 * is what makes the cast and the `!` in `loadersOf` hold.
 */
type Loaders<All> = { readonly [Name in keyof All]: () => Promise<{ readonly [Own in Name]: Register }> };

/** Each loads the function that its line names. */
const loadersOf = <All extends Loaders<All>>(all: All): readonly (() => Promise<Register>)[] =>
  Object.entries<() => Promise<object>>(all).map(
    ([name, load]) =>
      async () =>
        ((await load()) as Readonly<Record<string, Register>>)[name]!,
  );

/**
 * What loads behind the first screen. Native events wait for it, and with them links, notifications and popups. Each feature
 * has a line with its register function, in the order of these names.
 */
export const laterFeatures = loadersOf({
  // The import stands inside a function, so the module is neither fetched nor run before the
  // loader is called. A static import of the same module from the first wave would undo that.
  registerAchievements: () => import('@/features/achievements'),
  registerAds: () => import('@/features/ads'),
  registerAfterTurn: () => import('@/features/after-turn'),
  registerAppHistory: () => import('@/features/app-history'),
  registerAppVersion: () => import('@/features/app-version'),
  registerBadges: () => import('@/features/badges'),
  registerBoard: () => import('@/features/board'),
  registerBots: () => import('@/features/bots'),
  registerChallenges: () => import('@/features/challenges'),
  registerChat: () => import('@/features/chat'),
  registerClubEvents: () => import('@/features/club-events'),
  registerClubPuzzle: () => import('@/features/club-puzzle'),
  registerClubs: () => import('@/features/clubs'),
  registerCollections: () => import('@/features/collections'),
  registerComms: () => import('@/features/comms'),
  registerCompliance: () => import('@/features/compliance'),
  registerConsents: () => import('@/features/consents'),
  registerDailyChallenge: () => import('@/features/daily-challenge'),
  // Modules outside the features folder follow the same rule; the name of the function decides the
  // place in the list, not the folder.
  registerDebugMenu: () => import('@/debug/registerDebugMenu'),
  registerDictionary: () => import('@/features/dictionary'),
  registerDiscover: () => import('@/features/discover'),
  registerEconomy: () => import('@/features/economy'),
  // This feature has a part in the first wave too. What can wait stands in its `later` module,
  // which the feature's main entry must not import statically, or it would load with the first
  // screen. The same holds for the other `later` paths below.
  registerEditions: () => import('@/features/editions/later'),
  registerEnergy: () => import('@/features/energy'),
  registerEvents: () => import('@/features/events'),
  registerFab: () => import('@/features/games-list/later'),
  registerFriends: () => import('@/features/friends'),
  registerGameCreation: () => import('@/features/games/later'),
  registerInbox: () => import('@/features/inbox'),
  registerInstallAttribution: () => import('@/features/install-attribution'),
  registerInventory: () => import('@/features/inventory'),
  // Shares its module with `registerStreaks`. The module is loaded and run once, and each of the
  // two loaders picks its own function from it.
  registerLanguages: () => import('@/features/players/later'),
  registerLeaderboards: () => import('@/features/leaderboards'),
  registerLinks: () => import('@/shell/links/registerLinks'),
  registerMarketingMessages: () => import('@/features/marketing-messages'),
  registerMatchOfTheDay: () => import('@/features/match-of-the-day'),
  registerMinigames: () => import('@/features/minigames'),
  registerNotifications: () => import('@/shell/notifications/registerNotifications'),
  registerParties: () => import('@/features/parties'),
  registerPersonalGoals: () => import('@/features/personal-goals'),
  registerPlayerSafety: () => import('@/features/player-safety'),
  registerPopups: () => import('@/ui/popups/registerPopups'),
  registerPowerUps: () => import('@/features/power-ups'),
  registerProfile: () => import('@/features/profile'),
  registerProfileEditing: () => import('@/features/profile-editing'),
  registerProfileFrames: () => import('@/features/profile-frames'),
  registerQuickPlay: () => import('@/features/quick-play'),
  registerRemoteStorage: () => import('@/core/remote-storage/registerRemoteStorage'),
  registerRewards: () => import('@/features/rewards'),
  registerSeasonPass: () => import('@/features/season-pass'),
  registerSettings: () => import('@/features/settings'),
  registerSoloChallenge: () => import('@/features/solo-challenge'),
  registerStickers: () => import('@/features/stickers'),
  registerStore: () => import('@/features/store'),
  registerStreaks: () => import('@/features/players/later'),
  registerTileSets: () => import('@/features/tile-sets'),
  registerWebPages: () => import('@/shell/web/registerWebPages'),
  registerWebShop: () => import('@/features/web-shop'),
  registerWidget: () => import('@/features/widget'),
  registerWordRivals: () => import('@/features/word-rivals'),
});
