import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { GameModel } from '@/features/games';
import { getProfilePicUrl } from '@/ui/pictures/getProfilePicUrl';
import { IOSWidgetCellType } from './IOSWidgetCellType';
import { getBaseDeeplink, getDeeplinkForGame } from './widgetLinks';
import type { WidgetWay } from './slots';

const kPicture = 100;
/** Looked up while there is no word of the day. */
const kSomeWord = 'TILES';

const navigateTo = (family: string, qv_screen: string) => getBaseDeeplink(family, { qv_action: 'navigate', qv_screen });

const arePartnersOpen = (): boolean =>
  Boolean(DependencyContainer.find(DomainStoreTypes.OpenPracticePartners)?.showOnCreateGameList) &&
  DependencyContainer.get(DomainStoreTypes.Connectivity).isOnline;

/** The running game of a kind, or a new one. */
function practise(family: string, qv_game: string, isOfKind: (game: GameModel) => boolean) {
  const game = DependencyContainer.get(ScreenStoreTypes.GameList).yourTurnGames.find(isOfKind);
  return game ? getDeeplinkForGame(game, family) : getBaseDeeplink(family, { qv_action: 'open', qv_game });
}

/** Leads to the game that runs, else to the ladder: the one of a few days only where no other is left to climb. */
function soloSeriesLink(): string | undefined {
  const flash = DependencyContainer.find(DomainStoreTypes.FlashSoloChallenge);
  const ladders = [DependencyContainer.find(DomainStoreTypes.SoloChallenge), flash].filter(
    series => series?.currentChallengeSequence?.isMasteryCompleted === false,
  );
  const game = ladders.find(series => series?.hasActiveCurrentChallengeGame)?.mostRecentGame;
  if (game) return getDeeplinkForGame(game, 'solo_challenge');
  if (ladders.length === 0) return undefined;
  return ladders[0] === flash
    ? getBaseDeeplink('solo_challenge', { qv_action: 'open', qv_game: 'flash_solo_challenge' })
    : navigateTo('solo_challenge', 'solo_series_ladder');
}

/** Boards may be left of a day without a challenge. */
function dailyChallengeLink(): string | undefined {
  const daily = DependencyContainer.find(DomainStoreTypes.DailyChallenge);
  const isOpen = daily?.shouldShowFeature && daily.currentChallenge.isValid;
  return isOpen ? navigateTo('daily_word_play', 'gameboard_daily_challenge') : undefined;
}

function casualGameLink(): string | undefined {
  const events = DependencyContainer.find(DomainStoreTypes.CasualGameEvent);
  const challenge = events?.isEnabled ? events.currentChallenges[0]?.challengeModel : undefined;
  const isOpen = challenge && !challenge.isExpired && !challenge.isCompleted;
  return isOpen ? navigateTo('word_wheel', 'casual_game') : undefined;
}

const newGameLink = (): string =>
  DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.playingNowOptOut
    ? navigateTo('game_creates_screen', 'create_game')
    : getBaseDeeplink('discover_games_list', {
        qv_action: 'navigate',
        qv_screen: 'games_list',
        qv_section: 'discover',
      });

const way = (type: IOSWidgetCellType, linkOf: () => string | undefined): WidgetWay => ({
  type,
  offer: () => {
    const deeplink = linkOf();
    return deeplink === undefined ? undefined : { deeplink };
  },
});

/** The ways that the widget knows by itself. Those whose feature has not come are closed. */
export const knownWays: readonly WidgetWay[] = [
  way(IOSWidgetCellType.SoloChallenge, soloSeriesLink),
  way(IOSWidgetCellType.DWP, dailyChallengeLink),
  way(IOSWidgetCellType.QPE, () =>
    DependencyContainer.find(ScreenStoreTypes.QuickPlayEvents)?.includeInEventsTab
      ? navigateTo('quick_play_events', 'quick_play_events')
      : undefined,
  ),
  way(IOSWidgetCellType.CasualGame, casualGameLink),
  way(IOSWidgetCellType.PracticePartners, () =>
    arePartnersOpen()
      ? practise('open_practice_partner', 'open_practice_partners', game => game.isAgainstOpenPracticePartner)
      : undefined,
  ),
  way(IOSWidgetCellType.PracticeMode, () =>
    arePartnersOpen() ? undefined : practise('practice_mode', 'practice_mode', game => game.isPracticeMode),
  ),
  way(IOSWidgetCellType.WOTD, () =>
    getBaseDeeplink('WOTD', {
      qv_action: 'navigate',
      qv_screen: 'dictionary',
      qv_word: DependencyContainer.find(DomainStoreTypes.WOTD)?.todaysWord?.word ?? kSomeWord,
    }),
  ),
  {
    type: IOSWidgetCellType.MOTD,
    offer: () => {
      const { isAvailable, user } = DependencyContainer.find(DomainStoreTypes.MatchOfTheDay) ?? {};
      if (!isAvailable || !user) return undefined;
      return {
        deeplink: getBaseDeeplink('MOTD', { qv_action: 'create', qv_user_id: user.id }),
        displayName: user.displayName,
        imageUrl: getProfilePicUrl(user.id, kPicture, user.profile?.image),
      };
    },
  },
  way(IOSWidgetCellType.NewGame, newGameLink),
  way(IOSWidgetCellType.Social, () => navigateTo('social_create_screen', 'social')),
];
