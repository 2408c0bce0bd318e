/** What a memory is about, in the server's words. */
export const MemoriesTypes = {
  NostalgiaGameCompletes: 'nostalgia_game_completes',
  NostalgiaMovesPlayed: 'nostalgia_moves_played',
  NostalgiaWordsPlayed: 'nostalgia_words_played',
  RivalryGamesWon: 'rivalry_games_won',
  RivalryLongestWinStreak: 'rivalry_longest_win_streak',
} as const;
export type MemoriesTypes = (typeof MemoriesTypes)[keyof typeof MemoriesTypes];
