import { loc } from '@/core/text/loc';
import './texts/memoryTexts';
import { MemoriesTypes } from './MemoriesTypes';

interface MemoryWords {
  readonly title: string;
  /** Takes the friend's name and the figure. */
  readonly subtitle: string;
  readonly badgeLabel: string;
}

const nostalgicTitle = 'memories_nostalgic_dialog_title';

const keys: ReadonlyMap<string, MemoryWords> = new Map([
  [
    MemoriesTypes.NostalgiaGameCompletes,
    {
      title: nostalgicTitle,
      subtitle: 'memories_nostalgic_games_completed_dialog_subtitle',
      badgeLabel: 'memories_nostalgic_games_badge_label',
    },
  ],
  [
    MemoriesTypes.NostalgiaMovesPlayed,
    {
      title: nostalgicTitle,
      subtitle: 'memories_nostalgic_moves_played_dialog_subtitle',
      badgeLabel: 'memories_nostalgic_moves_badge_label',
    },
  ],
  [
    MemoriesTypes.NostalgiaWordsPlayed,
    {
      title: nostalgicTitle,
      subtitle: 'memories_nostalgic_words_played_dialog_subtitle',
      badgeLabel: 'memories_nostalgic_words_badge_label',
    },
  ],
  [
    MemoriesTypes.RivalryGamesWon,
    {
      title: 'memories_rivalry_winning_streak_dialog_title',
      subtitle: 'memories_rivalry_winning_streak_dialog_subtitle',
      badgeLabel: 'memoreis_rivalry_winning_streak_badge_label',
    },
  ],
  [
    MemoriesTypes.RivalryLongestWinStreak,
    {
      title: 'memories_rivalry_longest_streak_dialog_title',
      subtitle: 'memories_rivalry_longest_streak_dialog_subtitle',
      badgeLabel: 'memories_rivalry_longest_streak_badge_label',
    },
  ],
]);

/** What is said of a kind of memory. Empty texts for one that this version does not know. */
export function memoryWords(kind: string): MemoryWords {
  const { title, subtitle, badgeLabel } = keys.get(kind) ?? {};
  return {
    title: title ? loc(title) : '',
    subtitle: subtitle ? loc(subtitle) : '',
    badgeLabel: badgeLabel ? loc(badgeLabel) : '',
  };
}
