import { count, countFlow } from '@/core/analytics/count';
import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import type { LocaleCode } from '@/core/text/LocaleCode';

const kFirstMove = 'first_move';
const kMaxGamesDialog = 'soloplay_maxgame_dialog';

const countCreation = (kingdom: string, genus: LocaleCode, words: Partial<CountRecord>) =>
  count({ counter: Taxonomy.newGameCreations, kingdom, ...words, genus });

/** From where practice games are begun. */
export const PracticeModeSource = {
  CreateScreen: 'solo_play_create_screen',
  Fab: 'solo_play_fab',
  GamesList: 'solo_play_gameslist',
  Onboarding: 'solo_play_onboarding',
  Rematch: 'solo_play_rematch',
} as const;

/** How practice games begin, and how often there is no room for one. */
export class PracticeModeTaxonomy {
  static trackPracticeModeCreateSuccess = (source: string, locale: LocaleCode) =>
    countCreation(source, locale, { phylum: Taxonomy.succeeded });
  static trackPracticeModeFirstMove = (source: string, locale: LocaleCode) =>
    countCreation(source, locale, { phylum: kFirstMove });
  static trackPracticeModeCreateFailedTooMany = (source: string, locale: LocaleCode) =>
    countCreation(source, locale, { phylum: kFirstMove, class: 'too_many_games_limit' });
  static trackPracticeModeMaxGamesErrorDialogView = () =>
    countFlow({ kingdom: kMaxGamesDialog, phylum: Taxonomy.view });
  static trackPracticeModeMaxGamesErrorDialogClick = () =>
    countFlow({ kingdom: kMaxGamesDialog, phylum: Taxonomy.click });
}
