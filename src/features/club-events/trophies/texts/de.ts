/**
 * German texts for what has brought trophies, loaded only when asked for. The keys match those in
 * en.ts, and %s holds the number's place: 3 trophies read "+3 Pokale".
 */
export default {
  guilds_trophy_source_classic_game_cumulative_score: '%s Punkte in einer Partie',
  guilds_trophy_source_solo_challenge_game_mastery_score: '%s Sterne auf der Leiter',
  guilds_trophy_source_watch_to_earn: 'Film angesehen',
  guilds_trophy_source_classic_end_of_game_complete: 'Partie beendet',
  guilds_trophy_source_classic_end_of_game_won: 'Partie gewonnen',
  guilds_trophy_source_bot_defeat: 'Bot besiegt',
  guilds_trophy_source_daily_puzzle_complete: 'Rätsel gelöst',
  guilds_trophy_source_reward_description: '+%s Pokal',
  guilds_trophy_source_reward_description_plural: '+%s Pokale',
  guilds_trophy_source_reward_boost_description: '+%s durch den Schub',
};
