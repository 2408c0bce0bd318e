import { count } from '@/core/analytics/count';
import type { CountWords } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

// The servers' tables know these words: they never change.
export const GuildsDailyPuzzleFeatureTaxonomy = {
  active: 'active',
  clubDailyPuzzle: 'club_daily_puzzle',
  clubHubButton: 'club_hub_button',
  clubs: 'clubs',
  clubsDailyPuzzleInstantBuy: 'clubs_daily_puzzle_instant_buy',
  complete: 'complete',
  dailyPuzzle: 'daily_puzzle',
  dailyPuzzleFTUE: 'daily_puzzle_ftue',
  dailyPuzzlePowerup: 'daily_puzzle_powerup',
  eog: 'eog',
  gameList: 'game_list',
  introDialog: 'intro_dialog',
  notAvaliable: 'not_avaliable',
  returnToGameList: 'return_to_game_list',
  tooltip: 'tooltip',
  win: 'win',
} as const;
const words = GuildsDailyPuzzleFeatureTaxonomy;

const puzzle = () => DependencyContainer.find(DomainStoreTypes.GuildsDailyPuzzle);
const stage = () => (puzzle()?.isPuzzleComplete ? words.complete : words.active);
const track = (record: CountWords) =>
  count({
    counter: words.clubs,
    value: DependencyContainer.find(DomainStoreTypes.Guilds)?.currentGuild?.guildId ?? '',
    ...record,
  });

const { click, close, dismiss, view } = Taxonomy;
const cell = () => ({ phylum: words.dailyPuzzle, class: words.gameList, family: stage() });
const intro = { phylum: words.dailyPuzzle, class: words.introDialog };
const end = { kingdom: words.clubDailyPuzzle, phylum: words.eog };
const foresight = { kingdom: words.dailyPuzzleFTUE, phylum: words.dailyPuzzlePowerup };
const tooltip = { kingdom: words.dailyPuzzleFTUE, phylum: words.tooltip };

/** What players do with the daily puzzle. */
export class GuildsDailyPuzzleTaxonomy {
  static trackGameListView = () => track({ kingdom: view, ...cell() });
  static trackGameListClick = () => track({ kingdom: click, ...cell() });
  static trackHubFabClick = () =>
    track({ kingdom: click, phylum: words.dailyPuzzle, class: words.clubHubButton, family: stage() });

  static trackIntroDialogView = () => track({ kingdom: view, ...intro });
  static trackIntroDialogClick = () => track({ kingdom: click, ...intro });
  static trackIntroDialogClose = () => track({ kingdom: close, ...intro });

  static trackEOGView = () => track({ ...end, class: view });
  static trackEOGClick = (button: string) => track({ ...end, class: button });
  static trackPlayerStreak = (streak: string) => track({ ...end, class: words.win, family: streak });

  static trackForesightFTUEView = () => track({ ...foresight, class: view });
  static trackForesightFTUEDismissed = () => track({ ...foresight, class: dismiss });
  static trackForesightNotAvaliable = () => track({ ...foresight, class: words.notAvaliable });
  static trackTooltipFTUEView = () => track({ ...tooltip, class: view });
  static trackTooltipFTUEClick = () => track({ ...tooltip, class: click });
}
