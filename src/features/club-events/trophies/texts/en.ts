/**
 * English texts for what has brought trophies, registered at once and not through a loader. The
 * other languages use the same keys; %s holds the number's place, as in "+3 trophies".
 */
export default {
  guilds_trophy_source_classic_game_cumulative_score: '%s points in one game',
  guilds_trophy_source_solo_challenge_game_mastery_score: '%s stars on the ladder',
  guilds_trophy_source_watch_to_earn: 'Film watched',
  guilds_trophy_source_classic_end_of_game_complete: 'Game finished',
  guilds_trophy_source_classic_end_of_game_won: 'Game won',
  guilds_trophy_source_bot_defeat: 'Bot beaten',
  guilds_trophy_source_daily_puzzle_complete: 'Puzzle solved',
  guilds_trophy_source_reward_description: '+%s trophy',
  guilds_trophy_source_reward_description_plural: '+%s trophies',
  guilds_trophy_source_reward_boost_description: '+%s from the boost',
};
