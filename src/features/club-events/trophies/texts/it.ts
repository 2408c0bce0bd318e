/**
 * Italian texts for what has brought trophies, behind a loader in trophyTexts. The keys match
 * those in en.ts; singular and plural stand apart, as in "+1 trofeo" and "+3 trofei".
 */
export default {
  guilds_trophy_source_classic_game_cumulative_score: '%s punti in una partita',
  guilds_trophy_source_solo_challenge_game_mastery_score: '%s stelle sulla scala',
  guilds_trophy_source_watch_to_earn: 'Video guardato',
  guilds_trophy_source_classic_end_of_game_complete: 'Partita finita',
  guilds_trophy_source_classic_end_of_game_won: 'Partita vinta',
  guilds_trophy_source_bot_defeat: 'Bot battuto',
  guilds_trophy_source_daily_puzzle_complete: 'Enigma risolto',
  guilds_trophy_source_reward_description: '+%s trofeo',
  guilds_trophy_source_reward_description_plural: '+%s trofei',
  guilds_trophy_source_reward_boost_description: '+%s dal potenziamento',
};
